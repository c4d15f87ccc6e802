using quorlin.display;
using quorlin.text;
using vantex.errors;

namespace pellatrove.ui.constructor.elements;

/// <summary>A button whose looks are drawn by the layout template: one picture and one label for each state.</summary>
/// <remarks>Whoever moves a button uses <see cref="setPosition"/>, or the next press takes it back.</remarks>
public partial class UIButton : UIElement
{
    public const string LABEL_NAME = "tfLabel";

    protected DisplayObject? mUpState, mDownState, mOverState, mDisabledState;
    protected TextField? mUpLabel, mDownLabel, mOverLabel, mDisabledLabel;
    protected float mScaleWhenOver = 1;
    protected float mAlphaWhenDown = 1;
    protected float mAlphaWhenDisabled = 1;
    protected string? mLabelStr;

    public UIButton()
    {
        enabled = true;
        initTouch(false);
    }

    /// <summary>How small the button gets while it is pressed, if its template has no picture for that.</summary>
    public virtual float scaleWhenDown
    {
        get => mScaleWhenDown;
        set => change(ref mScaleWhenDown, value, TouchState.DOWN);
    }

    public virtual float scaleWhenOver
    {
        get => mScaleWhenOver;
        set => change(ref mScaleWhenOver, value, TouchState.OVER);
    }

    public virtual float alphaWhenDown
    {
        get => mAlphaWhenDown;
        set => change(ref mAlphaWhenDown, value, TouchState.DOWN);
    }

    public virtual float alphaWhenDisabled
    {
        get => mAlphaWhenDisabled;
        set => change(ref mAlphaWhenDisabled, value, TouchState.DISABLED);
    }

    /// <summary>The picture at rest, which also stands for those that are missing.</summary>
    public virtual DisplayObject? upState
    {
        get => mUpState;
        set
        {
            if (value == null) throw new ArgumentError("Texture 'upState' cannot be null");
            if (value == mUpState) return;

            mUpState = value;
            var isShown = mState switch
            {
                TouchState.UP => true,
                TouchState.DISABLED => mDisabledState == null,
                TouchState.DOWN => mDownState == null,
                TouchState.OVER => mOverState == null,
                _ => false,
            };
            if (isShown) setStateTexture(value);
        }
    }

    public virtual DisplayObject? downState
    {
        get => mDownState;
        set => change(ref mDownState, value, TouchState.DOWN);
    }

    public virtual DisplayObject? overState
    {
        get => mOverState;
        set => change(ref mOverState, value, TouchState.OVER);
    }

    public virtual DisplayObject? disabledState
    {
        get => mDisabledState;
        set => change(ref mDisabledState, value, TouchState.DISABLED);
    }

    /// <summary>The text of all states.</summary>
    public virtual string? label
    {
        get => mLabelStr;
        set
        {
            mLabelStr = value;
            updateLabels();
        }
    }

    /// <summary>Reads the pictures and labels again, after the template has built or changed them.</summary>
    public virtual void updateStates()
    {
        mNormalPosition.setTo(x, y);
        (mUpState, mDownState) = (getChildByName(TouchState.UP), getChildByName(TouchState.DOWN));
        (mOverState, mDisabledState) = (getChildByName(TouchState.OVER), getChildByName(TouchState.DISABLED));
        mUpLabel = findLabel(TouchState.UP) ?? getChildByName(LABEL_NAME) as TextField;
        (mDownLabel, mOverLabel, mDisabledLabel) =
            (findLabel(TouchState.DOWN), findLabel(TouchState.OVER), findLabel(TouchState.DISABLED));
        if (mLabelStr != null) updateLabels();

        choosePressing();
        mAlphaWhenDisabled = mDisabledState != null ? 1 : 0.5f;
        mDisableAnim = true;
        refreshState();
        mDisableAnim = false;
    }

    /// <param name="art">None for the picture at rest.</param>
    public virtual void setStateTexture(DisplayObject? art) =>
        showOnly(art ?? mUpState, mUpState, mDownState, mOverState, mDisabledState);

    /// <inheritdoc cref="setStateTexture"/>
    public virtual void setStateLabel(TextField? label) =>
        showOnly(label ?? mUpLabel, mUpLabel, mDownLabel, mOverLabel, mDisabledLabel);

    public virtual void updateLabels()
    {
        foreach (var field in (ReadOnlySpan<TextField?>)[mUpLabel, mDownLabel, mOverLabel, mDisabledLabel])
            field?.text = mLabelStr;
    }

    public override void refreshState()
    {
        stopTween();
        switch (mState)
        {
            case TouchState.DISABLED:
                show(mDisabledState, mDisabledLabel);
                break;
            case TouchState.OVER:
                show(mOverState, mOverLabel);
                break;
            case TouchState.DOWN:
                show(mDownState, mDownLabel);
                break;
            case TouchState.UP:
                show(mUpState, mUpLabel);
                break;
            default:
                throw new ArgumentError("Invalid button state: " + mState);
        }
        if (mUseScaleWhenDown) followState();
    }

    TextField? findLabel(string state) => getChildByName($"{LABEL_NAME}_{state}") as TextField;

    void show(DisplayObject? art, TextField? label)
    {
        setStateTexture(art);
        setStateLabel(label);
    }

    static void showOnly(DisplayObject? shown, params ReadOnlySpan<DisplayObject?> all)
    {
        foreach (var each in all) each?.visible = false;
        shown?.visible = true;
    }

    void change(ref float property, float value, string stateShowing)
    {
        property = value;
        if (mState == stateShowing) refreshState();
    }

    void change(ref DisplayObject? property, DisplayObject? value, string stateShowing)
    {
        if (value == property) return;

        property = value;
        if (mState == stateShowing) setStateTexture(value);
    }
}
