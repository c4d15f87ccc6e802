using Platform;

namespace quorlin.text;

/// <summary>Tells a distance-field font when its text is shown at another size.</summary>
public class SdfTextFieldHelper : Script
{
    /// <summary>The one that the text's edges are made for.</summary>
    public float mLastScale;

    TextField mTarget;
    SdfBitmapFont mFont;

    public override int Turn => Turns.TextWatchers;

    public void setTarget(TextField field) => (mTarget, mLastScale) = (field, SdfBitmapFont.getAbsoluteTargetScale(field));

    public void setFont(SdfBitmapFont font) => mFont = font;

    public override void EachFrame()
    {
        var scale = SdfBitmapFont.getAbsoluteTargetScale(mTarget);
        if (scale != mLastScale)
            mFont.updateScale(mTarget, scale);
    }
}
