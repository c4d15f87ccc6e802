using System;

namespace pellatrove.graphics.gfx;

/// <summary>A wooden plate, which loses board after board.</summary>
public class PlateGfx : ArmatureMultilevelGfx
{
    public const string ANIMATION_NAME_PREFIX = "plateDestroyLvl";
    public const string GRAPHICS_NAME_PREFIX = "plateLvl";

    const string ASSET = "plate";

    public override string defaultLayer => "layer_field_stone_bottom";
    public override string? graphicsName => $"{GRAPHICS_NAME_PREFIX}{_level}";
    public override string? explodeName => $"{ANIMATION_NAME_PREFIX}{Math.Max(_level, 1)}";

    /// <summary>The board goes on while the last splinters fly.</summary>
    public override double explodeDuration => base.explodeDuration * 0.9;

    public override void beginCreate()
    {
        setGfx(ASSET, false, null);
        base.beginCreate();
    }

    public override IStoneGfx? clone() => cloneInto(new PlateGfx());
}
