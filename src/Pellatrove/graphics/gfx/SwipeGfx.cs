using quorlin.display;

namespace pellatrove.graphics.gfx;

/// <summary>The swipe stone, which gives way while it is touched.</summary>
public class SwipeGfx : SparklingGfx
{
    public const string SWIPE_IDLE = "swipe_effect_swipe";
    public const string SWIPE_DOWN = "swipe_effect_swipe_down";
    public const string SWIPE_DESTROY = "swipe_effect_destroy";

    const string ASSET = "swipe";

    bool _frozen;

    public override void beginCreate()
    {
        setGfx(ASSET, false, null);
        base.beginCreate();
        upState();
        createBonus();
    }

    public override void explode() => start(SWIPE_DESTROY);

    public override void setCapture(bool captured)
    {
        if (captured)
            downState();
        else
            upState();
    }

    public virtual void downState() => start(SWIPE_DOWN);

    public virtual void upState() => start(SWIPE_IDLE);

    /// <summary>What covers the stone leaves it in sight, but it stands still.</summary>
    public override void setGfxVisible(bool visible)
    {
        if (visible && _frozen)
            _armatureObj?.armature.animation.play();
        else if (!visible)
            _armatureObj?.armature.animation.stop();
        _frozen = !visible;
        if (_bonus != null)
            setVisible((DisplayObject)_bonus.armature.display, visible);
    }

    public virtual void setVisible(DisplayObject display, bool value) => display.visible = value;

    public override IStoneGfx? clone() => cloneInto(new SwipeGfx());
}
