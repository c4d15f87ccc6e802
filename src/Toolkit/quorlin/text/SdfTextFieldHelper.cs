using Platform;

namespace quorlin.text;

/// <summary>Tells a distance-field font when its text is shown at another size.</summary>
public class SdfTextFieldHelper : Script
{
    TextField mTarget;
    SdfBitmapFont mFont;
    float mLastScale;

    public override int Turn => Turns.TextWatchers;

    public void setTarget(TextField field) => (mTarget, mLastScale) = (field, SdfBitmapFont.getAbsoluteTargetScale(field));

    public void setFont(SdfBitmapFont font) => mFont = font;

    public override void EachFrame()
    {
        var scale = SdfBitmapFont.getAbsoluteTargetScale(mTarget);
        if (scale == mLastScale)
            return;
        mLastScale = scale;
        mFont.updateScale(mTarget, scale);
    }
}
