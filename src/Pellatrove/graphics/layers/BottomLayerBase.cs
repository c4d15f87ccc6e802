using injection;
using pellatrove.game;
using pellatrove.graphics.cell;
using pellatrove.matrix;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Something that covers the ground of some cells, and wears off level by level as they are hit.</summary>
public class BottomLayerBase(string layerName) : BaseCellLayer(layerName), IVisibleClipLayer
{
    protected Table<CellViewBase> _cellViews = new(0, 0);

    [AfterInjection]
    public virtual void initialize() => _cellViews = new Table<CellViewBase>(_table.width, _table.height);

    /// <summary>Whether the layer covers the cell.</summary>
    public virtual bool checkView(GameCell cell) => false;

    public virtual CellViewBase? createCellView(GameCell cell) => null;

    public override void updateCellGraphics(GameCell cell)
    {
        if (!cell.isNull && checkView(cell)) viewFactory(cell);
        else removeCellView(cell);
    }

    public virtual void viewFactory(GameCell cell)
    {
        if (_cellViews.getItem(cell.posX, cell.posY) is { } shown)
        {
            shown.update(cell);
            return;
        }
        var view = createCellView(cell)!;
        view.update(cell);
        (view.x, view.y) = CellsLayer.center(cell.posX, cell.posY);
        addChild(view);
        _cellViews.putItem(cell.posX, cell.posY, view);
    }

    /// <summary>Always true, so that it can be the answer to a hit.</summary>
    public virtual bool removeCellView(GameCell cell)
    {
        if (_cellViews.putItem(cell.posX, cell.posY, null) is { } view) removeChild(view, dispose: true);
        return true;
    }

    /// <summary>Shows one level less. True when none was left.</summary>
    public virtual bool explodeCell(Explosion explosion, GameCell cell) =>
        _cellViews.getItem(cell.posX, cell.posY) is { } view
        && view.isRepresentingCell(cell) && view.explode(cell) && removeCellView(cell);

    public override DisplayObject? getView(int posX, int posY) => _cellViews.getItem(posX, posY);

    public override DisplayObject? getClone(DisplayObject view) => ((CellViewBase)view).clone();

    public virtual void updateVisibility(int posX, int posY, bool visibility)
    {
        if (_cellViews.getItem(posX, posY) is { } view) view.visible = visibility;
    }

    public virtual bool hasAnyClipVisibleItem() => numChildren > 0;
}
