using System.Text;
using Platform;
using quorlin.display;
using vantex.geom;

namespace quorlin.text;

/// <remarks>This part lays the text out and measures it.</remarks>
public partial class TextField
{
    /// <summary>The length of a side that follows the text, while the text is laid out.</summary>
    const float ENDLESS = 2147483648;

    static readonly Point sCorner = new(0, 0);

    /// <summary>How far the text's box lies to the left of the field's origin, and above it.</summary>
    float mXAlign, mYAlign;

    Rectangle? mTextBounds;

    /// <summary>The size of what is drawn, at the place (0, 0). Not to be changed.</summary>
    public Rectangle textBounds
    {
        get
        {
            forceRedraw();
            return mTextBounds ??= new Rectangle(0, 0, mMesh.Extent.Size.X, mMesh.Extent.Size.Y);
        }
    }

    /// <summary>Lets the given side or middle of the text's box be the field's origin, from the next layout on.</summary>
    public override void alignPivot(string? hAlign, string? vAlign)
    {
        mXAlign = hAlign switch
        {
            HAlign.LEFT => 0,
            HAlign.CENTER => mHitArea.width / 2,
            HAlign.RIGHT => mHitArea.width,
            _ => mXAlign,
        };
        mYAlign = vAlign switch
        {
            VAlign.TOP => 0,
            VAlign.CENTER => mHitArea.height / 2,
            VAlign.BOTTOM => mHitArea.height,
            _ => mYAlign,
        };
    }

    /// <summary>The text's box, whether the text fills it or not.</summary>
    public override Rectangle getBounds(DisplayObject? targetSpace, Rectangle? resultRect = null)
    {
        forceRedraw();
        resultRect ??= new Rectangle(0, 0, 0, 0);
        if (targetSpace == this)
        {
            resultRect.copyFrom(mHitArea);
            return resultRect;
        }
        var target = targetSpace ?? this;
        sCorner.setTo(mHitArea.x - mXAlign, mHitArea.y - mYAlign);
        var corner = target.globalToLocal(localToGlobal(sCorner, sCorner), sCorner);
        var (own, other) = (mSceneNode.WorldScale, target.mSceneNode.WorldScale);
        resultRect.setTo(
            corner.x, corner.y,
            other.X == 0 ? 0 : mHitArea.width * own.X / other.X,
            other.Y == 0 ? 0 : mHitArea.height * own.Y / other.Y);
        return resultRect;
    }

    public override void redraw()
    {
        base.redraw();
        if (mBitmapFont != null)
            composeText();
    }

    /// <summary>Lays the text out now. The font calls it when its glyphs have moved.</summary>
    internal void composeText()
    {
        if (mSceneNode.Removed)
            warnOfDisposed();
        var growsX = mAutoSize is TextFieldAutoSize.HORIZONTAL or TextFieldAutoSize.BOTH_DIRECTIONS;
        var growsY = mAutoSize is TextFieldAutoSize.VERTICAL or TextFieldAutoSize.BOTH_DIRECTIONS;
        var font = mBitmapFont!.hasChars(mText) ? mBitmapFont : Quorlin.fallbackFont ?? mBitmapFont;

        // Also chooses the paint again: a style may have come since it was chosen last.
        useFont(font);
        font.fillTextField(
            this, growsX ? ENDLESS : mHitArea.width, growsY ? ENDLESS : mHitArea.height, mXAlign, mYAlign, mText, mFontSize,
            growsX ? HAlign.LEFT : mHAlign, growsY ? VAlign.TOP : mVAlign, mAutoScale, mKerning, mLeading, mLineHeight);

        mTextBounds = null;
        if (growsX)
            mHitArea.width = textBounds.width;
        if (growsY)
            mHitArea.height = textBounds.height;
    }

    void warnOfDisposed()
    {
        var path = new StringBuilder("Object path: ").Append(name);
        for (var link = parent; link != null; link = link.parent)
            path.Append('.').Append(link.name);
        Host.Log.Write(LogKind.Warning, "Warning ! Textfield is disposed");
        Host.Log.Write(LogKind.Warning, $"Path: {path}");
        Host.Log.Write(LogKind.Warning, $"Text: {mText}");
    }
}
