using pellatrove.game;
using pellatrove.graphics.cell;

namespace pellatrove.graphics.layers;

/// <summary>Ink on the ground.</summary>
public class InkLayer() : BottomLayerBase(LayersSortOrder.LAYER_FIELD_INK)
{
    public override bool checkView(GameCell cell) => cell.hasInk();

    public override CellViewBase createCellView(GameCell cell) => new InkView(cell.posX, cell.posY);

    public override bool explodeCell(Explosion explosion, GameCell cell) =>
        explosion.existSubEffect(ConcreteEffect.INK) && base.explodeCell(explosion, cell);
}
