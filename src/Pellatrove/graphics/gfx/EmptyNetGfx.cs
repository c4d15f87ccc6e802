using pellatrove.game;
using pellatrove.graphics.layers;

namespace pellatrove.graphics.gfx;

/// <summary>A net without a stone. What breaks it is shown over it.</summary>
public class EmptyNetGfx() : BlockerGfx("netLvl", "netLvl")
{
    const float DELAY = 0.05f;

    public override string defaultLayer => LayersSortOrder.LAYER_FIELD_STONE_MIDDLE;
    public override double explodeDuration => 0;

    public override void explode() => Delayed.call0(DELAY, destroyCallback);

    public override IStoneGfx? clone() => cloneInto(new EmptyNetGfx());
}
