using injection;
using pellatrove.game;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Lets sparks stream along the edge of the board.</summary>
public class FieldGlow() : BaseLayer(LayersSortOrder.LAYER_FIELD_GLOW)
{
    [Injected] protected CellsLayer _cells;
    [Injected] protected FieldTable _table;

    /// <summary>None while nothing glows.</summary>
    protected EdgeSparks? _sparks;

    public virtual void populate()
    {
        if (_sparks != null || EdgeSparks.create(this) is not { } sparks) return;

        _sparks = sparks;
        var area = _table.activeArea;
        for (var y = area.posY; y < area.boundsY; y++)
            for (var x = area.posX; x < area.boundsX; x++)
                if (isShown(x, y)) sparks.outline(x, y, isShown);
        sparks.start();
    }

    public virtual void hideGlow()
    {
        _sparks?.dispose();
        _sparks = null;
    }

    public override void dispose()
    {
        if (mDisposed) return;

        hideGlow();
        base.dispose();
    }

    /// <summary>Cells between the arrows of a spawner belong to the board, though nothing is seen of them.</summary>
    bool isShown(int x, int y) =>
        _table.activeArea.contains(x, y) && _cells.getCell(x, y) is { } view
        && (view.visible || CellDropArrowType.isSpecialDropArrowsSurrounded(_table.getCell(x, y)?.dropData));
}
