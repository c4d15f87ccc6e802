using pellatrove.graphics.layers;

namespace pellatrove.graphics.gfx;

/// <summary>The net over a stone.</summary>
public class NetGfx : StoneBlockerGfx
{
    public const string GRAPHICS = "netLvl";

    public override string layer => LayersSortOrder.LAYER_FIELD_STONE_BLOCKER_NET;

    public override string? gfxName() => GRAPHICS;

    public override string? animationName() => $"{GRAPHICS}{_level}";

    public override int getBlockerLevel() => _stone.netLevel;

    /// <summary>Changes nothing that is seen.</summary>
    public virtual void setLevel(int value) => _level = value;

    public override StoneBlockerGfx clone() => cloneInto(new NetGfx());
}
