using pellatrove.graphics.layers;

namespace pellatrove.graphics.gfx;

/// <summary>A stone mask, which looks the same however many hits it still takes.</summary>
public class LockGfx : ArmatureMultilevelGfx
{
    public const string GRAPHICS_NAME = "stoneMaskIdle";
    public const string DESTROY_NAME = "stoneMaskDestroy";

    const string ASSET = "lock";

    public override string defaultLayer => LayersSortOrder.LAYER_FIELD_STONE_BOTTOM;
    public override string? graphicsName => GRAPHICS_NAME;
    public override string? explodeName => DESTROY_NAME;

    public override void beginCreate()
    {
        setGfx(ASSET, false, null);
        base.beginCreate();
    }

    public override IStoneGfx? clone() => cloneInto(new LockGfx());
}
