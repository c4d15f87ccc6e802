using pellatrove.misc;
using rigwell.events;

namespace pellatrove.graphics.gfx;

/// <summary>The swirl.</summary>
public class SwirlGfx : ArmatureGfx
{
    public const string GRAPGHICS_NAME = "swirl";
    public const string ACTIVE_ANIM_NAME = "swirlActive";
    public const string DESTROY_ANIM_NAME = "swirlDestroy";

    public override bool hasExplodeAnimation() => true;

    public override void beginCreate()
    {
        setGfx(GRAPGHICS_NAME, false, null);
        base.beginCreate();
        start(GRAPGHICS_NAME);
    }

    public override bool needSetCurrentLevel => false;

    public override void explode()
    {
        start(DESTROY_ANIM_NAME);
        destroyMirror();
    }

    /// <summary>All levels look the same. A swirl that is left only trembles.</summary>
    public override void stoneLevel(int level)
    {
        if (level > 0) playAnimation(new PlayAnimationData(ACTIVE_ANIM_NAME, 0));
    }

    /// <summary>Afterwards it goes on as before, unless something else has begun.</summary>
    public override double playAnimation(PlayAnimationData data)
    {
        if (_armatureObj is not { armature: { } armature }) return double.NaN;

        E.once(armature, AnimationEvent.COMPLETE, rest);
        start(data.animId);
        return armature.animation.lastAnimationState.realTotalTime;
    }

    void rest()
    {
        if (_armatureObj?.armature.animation.lastAnimationName == ACTIVE_ANIM_NAME) start(GRAPGHICS_NAME);
    }

    public override IStoneGfx? clone() => cloneInto(new SwirlGfx());
}
