namespace pellatrove.graphics.gfx;

/// <summary>A shell that three of its kind open further, until its pearl comes free.</summary>
public class CraftGfx : BlockerGfx
{
    public const string GRAPHICS_NAME_PREFIX = "craftLvl";
    public const string ANIMATION_NAME_PREFIX = "craftDestroyLvl";

    public CraftGfx() : base("craft", GRAPHICS_NAME_PREFIX, ANIMATION_NAME_PREFIX) => setAvailableHitByBounds();

    public override string? explodeName => $"{ANIMATION_NAME_PREFIX}{_level}";

    public override void explode()
    {
        base.explode();
        if (_level == 1) destroyMirror();
    }

    /// <summary>The shell stirs, unless a hit was the last that it has shown.</summary>
    public override double playEffect()
    {
        if (!_gfxVisible || _armatureObj?.armature.animation is not { } animation) return 0;
        if (animation.lastAnimationName?.StartsWith(ANIMATION_NAME_PREFIX, System.StringComparison.Ordinal) == true) return 0;

        animation.play();
        return animation.lastAnimationState.realTotalTime;
    }

    public override IStoneGfx? clone() => cloneInto(new CraftGfx());
}
