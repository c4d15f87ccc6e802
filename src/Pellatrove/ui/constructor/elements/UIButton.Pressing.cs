using corvant;
using corvant.data;
using pellatrove.domain;
using vantex.geom;
using Back = corvant.easing.Back;
using Quad = corvant.easing.Quad;

namespace pellatrove.ui.constructor.elements;

/// <remarks>This part lets a pressed button shrink around its centre.</remarks>
public partial class UIButton
{
    const float PRESS_TIME = 0.15f;
    const float PRESSED_SCALE = 0.9f;

    /// <summary>Where the button is when nobody presses it.</summary>
    protected readonly Point mNormalPosition = new(0, 0);

    protected bool mUseScaleWhenDown;
    protected float mScaleWhenDown;
    protected TweenLite? mCurrrentTween;

    /// <summary>States are shown at once.</summary>
    protected bool mDisableAnim;

    public virtual void setPosition(float x, float y)
    {
        mNormalPosition.setTo(x, y);
        (this.x, this.y) = (x, y);
    }

    public virtual void stopTween()
    {
        mCurrrentTween?.kill();
        mCurrrentTween = null;
    }

    public override void onPositionUpdated() => mNormalPosition.setTo(x, y);

    public override void dispose()
    {
        stopTween();
        base.dispose();
    }

    void choosePressing()
    {
        mUseScaleWhenDown = Repository.getInstance().isMobile && mDownState == null && mUpState != null;
        if (mUseScaleWhenDown) mScaleWhenDown = PRESSED_SCALE;
    }

    /// <summary>Also a button that its own click has switched off gets its size back.</summary>
    void followState()
    {
        if (mState == TouchState.DOWN) shrink();
        else comeBack();
    }

    void shrink()
    {
        var (scaleX, scaleY) = (templateLayer!.scaleX, templateLayer.scaleY);
        var box = getBounds(this, HELPER_BOOUNDS);
        var half = (1 - mScaleWhenDown) / 2;
        var x = mNormalPosition.x + half * (box.width + 2 * box.x) * scaleX;
        var y = mNormalPosition.y + half * (box.height + 2 * box.y) * scaleY;
        move(x, y, scaleX * mScaleWhenDown, scaleY * mScaleWhenDown, Quad.easeOut);
    }

    void comeBack() => move(mNormalPosition.x, mNormalPosition.y, templateLayer!.scaleX, templateLayer.scaleY, Back.easeOut);

    void move(float x, float y, float scaleX, float scaleY, int ease)
    {
        if (mDisableAnim)
        {
            (this.scaleX, this.scaleY, this.x, this.y) = (scaleX, scaleY, x, y);
            return;
        }
        mCurrrentTween = TweenLite.to(this, PRESS_TIME,
            new TweenLiteVars().prop("x", x).prop("y", y).prop("scaleX", scaleX).prop("scaleY", scaleY).ease(ease));
    }
}
