using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>For what a variant of the game lets pass over a belt.</summary>
public class ConveyorWaveLayer : BaseCellLayer
{
    public ConveyorWaveLayer() : base(LayersSortOrder.LAYER_FIELD_STONE_WAVE) => touchable = false;

    public override DisplayObject? getView(int posX, int posY) => null;
}
