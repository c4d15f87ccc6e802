/*
 * Tells StoneBlockerGfx which layer, clip and animation to use, and reads the blocker's level from
 * the stone's amberLevel.
 */
using pellatrove.graphics.layers;

namespace pellatrove.graphics.gfx;

/// <summary>The ice cube around a stone.</summary>
public class AmberGfx : StoneBlockerGfx
{
    public const string GRAPHICS = "iceCubeLvl";

    public override string layer => LayersSortOrder.LAYER_FIELD_STONE_BLOCKER_AMBER;

    public override string? gfxName() => GRAPHICS;

    /// <summary>
    /// The level picks the animation: 2 gives iceCubeLvl2.
    /// </summary>
    public override string? animationName() => $"{GRAPHICS}{_level}";

    public override int getBlockerLevel() => _stone.amberLevel;

    public override StoneBlockerGfx clone() => cloneInto(new AmberGfx());
}
