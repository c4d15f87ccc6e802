namespace pellatrove.graphics.gfx;

/// <summary>Glass, which breaks layer by layer.</summary>
public class GlassGfx : ArmatureMultilevelGfx
{
    public const string GRAPHICS_NAME_PREFIX = "glassLvl";
    public const string ANIMATION_NAME_PREFIX = "glassDestroyLvl";
    public const double GLASS_DELAY = 0.55;

    const string ASSET = "glass";

    public override string defaultLayer => "layer_field_stone_bottom";
    public override string? graphicsName => $"{GRAPHICS_NAME_PREFIX}{_level}";
    public override string? explodeName => $"{ANIMATION_NAME_PREFIX}{_level}";
    public override double explodeDuration => GLASS_DELAY;

    public override void beginCreate()
    {
        setGfx(ASSET, false, null);
        base.beginCreate();
    }

    public override IStoneGfx? clone() => cloneInto(new GlassGfx());
}
