using pellatrove.game;
using pellatrove.graphics.cell;

namespace pellatrove.graphics.layers;

/// <summary>Puddles, of which some are there only for the eye until the board has them, too.</summary>
public class PuddleLayer() : BottomLayerBase(LayersSortOrder.LAYER_FIELD_PUDDLE)
{
    public override bool checkView(GameCell cell) => cell.hasPuddle() || cell.existAddedEffect(AddedCellEffect.PUDLE);

    public override CellViewBase createCellView(GameCell cell) => new PuddleView(cell.posX, cell.posY);

    public override bool explodeCell(Explosion explosion, GameCell cell)
    {
        if (!explosion.existSubEffect(ConcreteEffect.PUDDLE)) return false;

        cell.removeAddedEffect(AddedCellEffect.PUDLE);
        base.explodeCell(explosion, cell);
        return true;
    }
}
