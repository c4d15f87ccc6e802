using pellatrove.game;
using pellatrove.graphics.layers;
using pellatrove.misc;
using rigwell.events;

namespace pellatrove.graphics.gfx;

/// <summary>The sand on a stone, which trickles now and then.</summary>
public class SandGfx : StoneBlockerGfx
{
    public const string GRAPHICS = "sandLvl";

    /// <summary>By level.</summary>
    public static readonly string?[] ACTIVE_IDLE = [null, "sandLvl1Active", "sandLvl2Active"];

    protected bool _playSandCreateAnimation;

    public override string layer => LayersSortOrder.LAYER_FIELD_STONE_BLOCKER_SAND;

    public override bool animated => true;

    public override string? gfxName() => GRAPHICS;

    public override string? animationName() => $"{GRAPHICS}{_level}";

    public override int getBlockerLevel() => _stone.sandLevel;

    /// <remarks>Another armature doesn't know of an animation that the last one played.</remarks>
    public override void updateView(int newLevel)
    {
        _playSandCreateAnimation = false;
        base.updateView(newLevel);
    }

    /// <summary>The sand has just covered the stone.</summary>
    public override void playCreateAnimation(GameStone stone)
    {
        if (_playSandCreateAnimation)
            return;
        update(stone);
        if (_armature == null)
            return;
        _playSandCreateAnimation = true;
        E.once(_armature.armature, AnimationEvent.COMPLETE, sandCreateAnimationCallback);
        start($"{StoneAssets.SAND_CREATE}{_level}");
    }

    public virtual void sandCreateAnimationCallback()
    {
        _playSandCreateAnimation = false;
        start(animationName());
    }

    public override void playActiveAnimation()
    {
        if (_level >= 0 && _level < ACTIVE_IDLE.Length)
            start(ACTIVE_IDLE[_level]);
    }

    public override StoneBlockerGfx clone() => cloneInto(new SandGfx());
}
