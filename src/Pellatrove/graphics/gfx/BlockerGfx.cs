using pellatrove.graphics.layers;

namespace pellatrove.graphics.gfx;

/// <summary>A blocker that loses a layer with every hit. Blockers without a class of their own are drawn by this one.</summary>
/// <param name="asset">The clip, called like the kind of stone.</param>
/// <param name="picture">What the clip calls its pictures, but for the level; the clip's own name and "Lvl" if none.</param>
/// <param name="hit">The same for the hits; the clip's own name and "DestroyLvl" if none.</param>
public class BlockerGfx(string asset, string? picture = null, string? hit = null) : ArmatureMultilevelGfx
{
    readonly string _picture = picture ?? $"{asset}Lvl";
    readonly string _hit = hit ?? $"{asset}DestroyLvl";

    public string asset { get; } = asset;
    public override string defaultLayer => LayersSortOrder.LAYER_FIELD_STONE_BOTTOM;
    public override string? graphicsName => $"{_picture}{_level}";
    public override string? explodeName => $"{_hit}{Math.Max(_level, 1)}";

    public override void beginCreate()
    {
        setGfx(asset, false, null);
        base.beginCreate();
    }

    public override IStoneGfx? clone() => cloneInto(new BlockerGfx(asset, _picture, _hit));
}
