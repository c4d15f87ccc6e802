using Platform;

namespace quorlin.text;

/// <summary>Tells a distance-field font when its text is shown at another size.</summary>
public class SdfTextFieldHelper : Script
{
    public TextField mTarget;

    SdfBitmapFont mFont;
    float mLastScale;

    public override int Turn => Turns.TextWatchers;

    public void watch(SdfBitmapFont font)
    {
        mFont = font;
        Enabled = true;
    }

    public override void EachFrame()
    {
        var scale = mTarget.mSceneNode.WorldScale.X;
        if (scale == mLastScale)
            return;
        mLastScale = scale;
        mFont.updateScale(mTarget, scale);
    }
}
