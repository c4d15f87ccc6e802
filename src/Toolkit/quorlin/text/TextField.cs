using System.Diagnostics.CodeAnalysis;
using Platform;
using quorlin.display;
using quorlin.utils;
using vantex.errors;
using vantex.geom;

namespace quorlin.text;

/// <summary>Shows a text in a registered font, or in one of the computer's own when that font lacks a character.</summary>
/// <remarks>A new colour is seen at once; all else is laid out before the frame is drawn, or when bounds are asked for.</remarks>
public partial class TextField : DisplayObject
{
    /// <summary>The size that the last layout ended with.</summary>
    public float mRealFontSize;

    public TextStyle? mStyle;
    public readonly Painter mRenderer;
    public readonly TriMesh mMesh = new();

    /// <summary>The painter's own values: colour and effects.</summary>
    public readonly PaintValues mProperty = new();

    public readonly SdfTextFieldHelper mSdfHelper;

    readonly Rectangle mHitArea;
    string mText;
    float mFontSize;
    uint mColor;
    string mHAlign = HAlign.CENTER;
    string mVAlign = VAlign.CENTER;
    string mAutoSize = TextFieldAutoSize.NONE;
    bool mAutoScale;
    bool mKerning = true;
    float mLeading, mLineHeight;

    /// <param name="fontSize">Below 0 a multiple of the font's own size.</param>
    /// <param name="color">As 0xRRGGBB.</param>
    /// <param name="bold">Without effect: a font has the weight that it has.</param>
    public TextField(int width, int height, string? text, string fontName, float fontSize, uint color, bool bold = false)
    {
        name = "TextField";
        (mText, mFontSize, mColor) = (text ?? "", fontSize, color);
        mHitArea = new Rectangle(0, 0, width, height);
        mRenderer = mSceneNode.Add<Painter>();
        mRenderer.Mesh = mMesh;
        mSdfHelper = mSceneNode.Add<SdfTextFieldHelper>();
        mSdfHelper.Enabled = false;
        mSdfHelper.setTarget(this);
        this.fontName = fontName;
        UpdateColor();
    }

    [AllowNull]
    public string text
    {
        get => mText;
        set => change(ref mText, value ?? "");
    }

    public float fontSize
    {
        get => mFontSize;
        set => change(ref mFontSize, value);
    }

    /// <summary>As 0xRRGGBB.</summary>
    public uint color
    {
        get => mColor;
        set
        {
            if (value == mColor)
                return;
            mColor = value;
            UpdateColor();
        }
    }

    /// <summary>One of <see cref="HAlign"/>.</summary>
    public string hAlign
    {
        get => mHAlign;
        set => change(ref mHAlign, HAlign.isValid(value) ? value : throw new ArgumentError($"Invalid horizontal align: {value}"));
    }

    /// <summary>One of <see cref="VAlign"/>.</summary>
    public string vAlign
    {
        get => mVAlign;
        set => change(ref mVAlign, VAlign.isValid(value) ? value : throw new ArgumentError($"Invalid vertical align: {value}"));
    }

    /// <summary>One of <see cref="TextFieldAutoSize"/>.</summary>
    public string autoSize
    {
        get => mAutoSize;
        set => change(ref mAutoSize, value);
    }

    /// <summary>Shrinks the text until it fits.</summary>
    public bool autoScale
    {
        get => mAutoScale;
        set => change(ref mAutoScale, value);
    }

    public bool kerning
    {
        get => mKerning;
        set => change(ref mKerning, value);
    }

    /// <summary>Added between lines, in the font's own pixels.</summary>
    public float leading
    {
        get => mLeading;
        set => change(ref mLeading, value);
    }

    /// <summary>0 for the font's own.</summary>
    public float lineHeight
    {
        get => mLineHeight;
        set => change(ref mLineHeight, value);
    }

    /// <summary>Set it again after a change in it.</summary>
    public TextStyle? style
    {
        get => mStyle;
        set
        {
            mStyle = value;
            invalidate();
        }
    }

    /// <summary>Writing it changes the box in which the text is laid out, not the scale.</summary>
    public override float width
    {
        set
        {
            mHitArea.width = value;
            invalidate();
        }
    }

    /// <inheritdoc cref="width"/>
    public override float height
    {
        set
        {
            mHitArea.height = value;
            invalidate();
        }
    }

    public override int engineLayer
    {
        set => mLayer = mRenderer.Layer = value;
    }

    public override void UpdateColor()
    {
        mProperty.Set("_Color", Color.toEngineColor(mColor, mRealAlpha));
        mRenderer.SetValues(mProperty);
    }

    public override void UpdateDrawIndex() => mRenderer.Order = mDrawIndex;

    public override void updateDrawMode() => mCurFont?.updateMaterialForTextfield(this);

    public override void dispose()
    {
        mCurFont?.removeManagedTextfield(this);
        mMesh.Clear();
        base.dispose();
    }

    void change<T>(ref T property, T value)
    {
        if (EqualityComparer<T>.Default.Equals(property, value))
            return;
        property = value;
        invalidate();
    }
}
