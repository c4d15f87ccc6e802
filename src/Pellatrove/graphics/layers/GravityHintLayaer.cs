/*
 * Adds a single gravity tip, then passes it to show for each cell selected in the active field,
 * with that cell's fallDirection as the direction.
 */
using injection;
using pellatrove.game;

namespace pellatrove.graphics.layers;

/// <summary>Shows in every cell which way its stones fall.</summary>
public class GravityHintLayaer() : RepeatedTipLayer(LayersSortOrder.LAYER_FIELD_GRAVITY_HINT)
{
    [Injected] protected FieldTable _table;

    public override void createHintAnimations()
    {
        var tip = add(StoneAssets.GRAVITY_TIP);
        foreach (var cell in _table.selectCells(null, SelectType.ACTIVE_FIELD)) show(tip, cell, cell.fallDirection);
    }
}
