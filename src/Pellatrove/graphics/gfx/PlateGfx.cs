namespace pellatrove.graphics.gfx;

/// <summary>A wooden plate, which loses board after board.</summary>
public class PlateGfx() : BlockerGfx("plate", GRAPHICS_NAME_PREFIX, ANIMATION_NAME_PREFIX)
{
    public const string ANIMATION_NAME_PREFIX = "plateDestroyLvl";
    public const string GRAPHICS_NAME_PREFIX = "plateLvl";

    /// <summary>The board goes on while the last splinters fly.</summary>
    public override double explodeDuration => base.explodeDuration * 0.9;

    public override IStoneGfx? clone() => cloneInto(new PlateGfx());
}
