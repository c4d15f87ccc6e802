using pellatrove.misc;
using rigwell.events;

namespace pellatrove.graphics.gfx;

/// <summary>An inkwell, which spills its ink now and then.</summary>
public class InkwellGfx : ArmatureMultilevelGfx
{
    public const string ANIMATION_NAME = "inkwellLvl";
    public const string ANIMATION_DELETE = "inkwellDestroyLvl";
    public const string ANIMATION_SPREAD = "inkwellSpreadLvl";

    // In seconds.
    public const double INKWELL_DESTROY_DELAY = 0.6;
    public const double INKWELL_SPREAD_DELAY = 0.4;

    const string ASSET = "inkwell";

    /// <summary>The ink is being spilled.</summary>
    protected bool _playOnceAnimation;

    public override string? graphicsName => $"{ANIMATION_NAME}{_level}";
    public override string? explodeName => $"{ANIMATION_DELETE}{_level}";

    public override void beginCreate()
    {
        setGfx(ASSET, true, null);
        base.beginCreate();
    }

    public override void updateCurrentFrame() => start(graphicsName);

    public override void playOnceAnimation()
    {
        if (_playOnceAnimation || _armatureObj == null)
            return;
        _playOnceAnimation = true;
        E.once(_armatureObj.armature, AnimationEvent.COMPLETE, animationCallback);
        start($"{ANIMATION_SPREAD}{_level}");
    }

    public virtual void animationCallback()
    {
        _playOnceAnimation = false;
        updateCurrentFrame();
    }

    public override IStoneGfx? clone() => cloneInto(new InkwellGfx());
}
