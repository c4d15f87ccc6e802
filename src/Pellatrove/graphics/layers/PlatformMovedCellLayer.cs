using injection;
using pellatrove.game;
using pellatrove.matrix;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>
/// A layer whose pictures either travel with the cells of a platform or stay where they are: each is kept under the cell that it
/// belongs to, and whoever moves a platform says which cells change owners.
/// </summary>
public class PlatformMovedCellLayer(string layerName) : BaseCellLayer(layerName)
{
    protected Table<DisplayObject>? _items;
    protected Dictionary<GameCell, DisplayObject>? _cells;

    [AfterInjection]
    public virtual void initialize()
    {
        _items = new Table<DisplayObject>(_table.width, _table.height);
        _cells = [];
    }

    public override DisplayObject? getView(int posX, int posY) => _items?.getItem(posX, posY);

    /// <summary>A picture that a platform carries stays where it has been carried to.</summary>
    public override bool getRevert() => false;

    /// <summary>Shows something of a cell, turned as stones fall there.</summary>
    protected void add(GameCell cell, DisplayObject view)
    {
        (view.x, view.y) = CellsLayer.center(cell.posX, cell.posY);
        view.rotation = (float)cell.fallDirection.rotation;
        addChild(view);
        _items!.putItem(cell.posX, cell.posY, view);
        _cells![cell] = view;
    }

    protected void remove(GameCell cell)
    {
        if (_items!.putItem(cell.posX, cell.posY, null) is not { } view) return;

        removeByView(view);
        removeChild(view, dispose: true);
    }

    /// <summary>Lets a picture fade at the edge of the window.</summary>
    protected static void clip(DisplayObject? view, bool visible, float alpha)
    {
        if (view == null) return;
        view.visible = visible;
        if (visible) view.alpha = alpha;
    }

    public override void swapCells(Dictionary<GameCell, GameCell> cells)
    {
        var carried = cells.Select(move => (cell: move.Value, view: getView(move.Key.posX, move.Key.posY))).ToList();
        foreach (var (cell, view) in carried)
        {
            _items!.putItem(cell.posX, cell.posY, view);
            if (view == null) _cells!.Remove(cell);
            else _cells![cell] = view;
        }
    }

    /// <summary>Before a platform moves.</summary>
    public virtual void duplicateCells()
    {
    }

    /// <summary>Leaves the pictures of two cells where they are, for what a platform doesn't carry.</summary>
    /// <param name="cell1">Has just moved.</param>
    /// <param name="cell2">Stands where it was before.</param>
    public virtual void swap(GameCell cell1, GameCell cell2)
    {
        give(getView(cell1.posX, cell1.posY), cell1);
        give(getView(cell2.posX, cell2.posY), cell2);
    }

    void give(DisplayObject? view, GameCell owner)
    {
        if (view == null)
        {
            _cells!.Remove(owner);
            return;
        }
        removeByView(view);
        _cells![owner] = view;
    }

    /// <summary>After all platforms have moved.</summary>
    public virtual void updateTable()
    {
        if (_items == null || _cells == null) return;

        _items.dispose();
        foreach (var (cell, view) in _cells) _items.putItem(cell.posX, cell.posY, view);
    }

    public virtual void removeByView(DisplayObject view)
    {
        foreach (var (cell, other) in _cells!)
        {
            if (other != view) continue;
            _cells.Remove(cell);
            return;
        }
    }
}
