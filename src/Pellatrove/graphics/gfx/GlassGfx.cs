namespace pellatrove.graphics.gfx;

/// <summary>Glass, which breaks layer by layer.</summary>
public class GlassGfx() : BlockerGfx("glass", GRAPHICS_NAME_PREFIX, ANIMATION_NAME_PREFIX)
{
    public const string GRAPHICS_NAME_PREFIX = "glassLvl";
    public const string ANIMATION_NAME_PREFIX = "glassDestroyLvl";
    public const double GLASS_DELAY = 0.55;

    public override string? explodeName => $"{ANIMATION_NAME_PREFIX}{_level}";
    public override double explodeDuration => GLASS_DELAY;

    public override IStoneGfx? clone() => cloneInto(new GlassGfx());
}
