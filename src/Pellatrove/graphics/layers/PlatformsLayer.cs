using pellatrove.game;
using pellatrove.graphics.cell;

namespace pellatrove.graphics.layers;

/// <summary>The ground of platforms.</summary>
public class PlatformsLayer() : BottomLayerBase(LayersSortOrder.LAYER_FIELD_PLATFORM)
{
    public override bool checkView(GameCell cell) => cell.platformOrUnion();

    public override CellViewBase createCellView(GameCell cell) => new PlatformView(cell.posX, cell.posY);

    public override bool explodeCell(Explosion explosion, GameCell cell) => false;

    public override bool getRotate() => true;
}
