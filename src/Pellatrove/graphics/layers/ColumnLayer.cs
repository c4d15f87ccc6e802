/*
 * Builds one tile for each cell of a column, once after injection, choosing its picture from the
 * cell's number in the column and from whether that piece is still whole. Tiles are kept by cell,
 * and calls that come with a place find the cell through the table first. A hit doesn't alter a
 * tile: it is thrown away and built again from the column's data.
 */
using injection;
using pellatrove.game;
using pellatrove.game.selector.cells;
using pellatrove.game.stonesComponents;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Columns, a piece on each of their cells.</summary>
public class ColumnLayer : BaseCellLayer, IVisibleClipLayer
{
    public const string TOP = "top";
    public const string MIDDLE = "middle";
    public const string BOTTOM = "bottom";

    const string DESTROYED = "_destroyed";

    protected readonly Dictionary<GameCell, ColumnTile> _animations = [];

    public ColumnLayer() : base(LayersSortOrder.LAYER_FIELD_COLUMN) => touchable = false;

    [AfterInjection]
    public virtual void createdView()
    {
        foreach (var cell in _table.selectCells(CellSelector.COLUMN_CELLS, SelectType.ALL_FIELD)) createView(cell);
    }

    /// <summary>The piece of a column that stands on its cell of this number.</summary>
    public static string getPartId(ColumnData columnData, int index)
    {
        var direction = columnData.direction;
        var isFirst = index == 0;
        // Numbers run from the foot, except for direction TOP, where they start at the top. With
        // three cells, TOP gives top, middle, bottom; the other directions give bottom, middle,
        // top. A column of one cell is a top for TOP, else a bottom.
        var part = !isFirst && index < columnData.area.Count - 1 ? MIDDLE
            : isFirst == (direction == Direction.TOP) ? TOP : BOTTOM;
        return part + (Direction.isHorizontal(direction) ? "_horizontal" : "_vertical");
    }

    /// <summary>Pieces lie to the right of the column's foot, unless it is the other way round.</summary>
    public static float getScale(ColumnData columnData) => columnData.direction == Direction.RIGHT ? -1 : 1;

    public virtual void createView(GameCell cell)
    {
        var column = cell.columnData!;
        var part = getPartId(column, getIndex(column, cell));
        var piece = new ColumnTile(getGraphic(part, column.cells[cell]));
        (piece.x, piece.y) = CellsLayer.center(cell.posX, cell.posY);
        piece.scaleX = getScale(column);
        _animations[cell] = piece;
        addChild(piece);
    }

    public virtual string getGraphic(string partId, bool whole) => whole ? partId : partId + DESTROYED;

    /// <summary>
    /// A place that isn't in the area gives -1 from the search, which is raised to 0, so the cell
    /// is drawn as the first piece.
    /// </summary>
    static int getIndex(ColumnData column, GameCell cell) =>
        System.Math.Max(0, column.area.FindIndex(place => place.x == cell.posX && place.y == cell.posY));

    public virtual void removeView(int posX, int posY)
    {
        if (_table.getCell(posX, posY) is { } cell && _animations.Remove(cell, out var piece)) piece.remove();
    }

    /// <summary>Shows a hit. False when it has not hit a column.</summary>
    public virtual bool explodeCell(Explosion explosion, GameCell cell)
    {
        // Both are needed: an explosion that damages columns, and a piece on this cell.
        if (!explosion.existSubEffect(ConcreteEffect.COLUMN_DAMAGE) || !_animations.ContainsKey(cell)) return false;

        // The old piece goes first, because createView overwrites the entry and the old one would
        // stay on the layer. The new picture follows the flag in column.cells, so that must
        // already hold the result of the hit.
        removeView(cell.posX, cell.posY);
        createView(cell);
        return true;
    }

    public override DisplayObject? getView(int posX, int posY) =>
        _table.getCell(posX, posY) is { } cell ? _animations.GetValueOrDefault(cell) : null;

    public override DisplayObject? getClone(DisplayObject view) => EffectsPool.getFromPool(((ColumnTile)view).id);

    /// <summary>
    /// Refreshing a cell redraws nothing in this layer, so pieces have to stay where a motion has
    /// left them.
    /// </summary>
    public override bool getRevert() => false;

    public virtual void updateVisibility(int posX, int posY, bool visibility)
    {
        if (getView(posX, posY) is { } view) view.visible = visibility;
    }

    public virtual bool hasAnyClipVisibleItem() => _animations.Count > 0;
}

/// <summary>A piece of a column.</summary>
public class ColumnTile : Sprite
{
    /// <param name="id">Of its picture.</param>
    public ColumnTile(string id)
    {
        this.id = id;
        addChild(EffectsPool.getFromPool(id, loop: true));
    }

    public string id { get; }

    public virtual void remove() => removeFromParent(dispose: true);
}
