using injection;
using pellatrove.game;
using quorlin.display;
using vantex.errors;

namespace pellatrove.graphics.layers;

/// <summary>A layer whose pictures belong to cells, so that they can be refreshed, and moved, cell by cell.</summary>
public class BaseCellLayer(string layerName) : BaseLayer(layerName)
{
    [Injected] protected FieldTable _table;

    /// <summary>Shows the cell as it is now.</summary>
    public virtual void updateCellGraphics(GameCell cell)
    {
    }

    /// <summary>The one picture of a place, if any.</summary>
    public virtual DisplayObject? getView(int posX, int posY) => throw new Error("BaseLayer getView must be overwritten");

    /// <summary>For a layer that keeps several pictures a cell: each with whether it may be carried away.</summary>
    public virtual Dictionary<DisplayObject, bool>? getListView(GameCell cell) => null;

    /// <summary>A double, for the far side of a portal while the picture passes it.</summary>
    public virtual DisplayObject? getClone(DisplayObject view) => null;

    /// <summary>A belt has carried what the layer shows: from each cell to another one. Both are redrawn when it has stopped.</summary>
    public virtual void swapCells(Dictionary<GameCell, GameCell> cells)
    {
    }

    /// <summary>Whether pictures return to their start when a motion of cells ends, because the layer then redraws them.</summary>
    public virtual bool getRevert() => true;

    /// <summary>Whether pictures turn with the cells of a turning platform.</summary>
    public virtual bool getRotate() => false;
}
