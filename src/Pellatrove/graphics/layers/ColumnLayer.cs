using pellatrove.game;

namespace pellatrove.graphics.layers;

/// <summary>Columns that cover cells.</summary>
[NotBuiltYet]
public class ColumnLayer() : LayerToCome(LayersSortOrder.LAYER_FIELD_COLUMN)
{
    /// <summary>Shows a hit. False when it has not hit a column.</summary>
    public virtual bool explodeCell(Explosion explosion, GameCell cell) => false;
}
