using pellatrove.game;
using pellatrove.graphics.cell;

namespace pellatrove.graphics.layers;

/// <summary>Ice on the ground.</summary>
public class IceLayer() : BottomLayerBase(LayersSortOrder.LAYER_FIELD_ICE)
{
    public override bool checkView(GameCell cell) => cell.hasIce();

    public override CellViewBase createCellView(GameCell cell) => new IceView(cell.posX, cell.posY);

    public override bool explodeCell(Explosion explosion, GameCell cell) =>
        (explosion.existSubEffect(ConcreteEffect.ICE) || explosion.existSubEffect(ConcreteEffect.ICE_DESTROYED))
        && base.explodeCell(explosion, cell);
}
