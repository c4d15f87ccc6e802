using injection;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.graphics.specialDrop;
using quorlin.display;
using Event = vantex.events.Event;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.graphics.layers;

/// <summary>
/// Shows at entrances with stones of their own which stones these are. The views lie in two other layers, of which the upper one
/// holds those of single entrances; a view that several entrances share is kept under each of them.
/// </summary>
public class SpecialDropLayer : PlatformMovedCellLayer, IAlphaClipLayer
{
    static readonly Direction[] DIR_CHECK_POLY_ARROW = [Direction.LEFT, Direction.RIGHT, Direction.TOP, Direction.BOTTOM];

    [Injected] protected SpecialDropArrowFactory _specialDropArrowFactory;
    [Injected] protected FieldItemsVisibilityController _visibilityController;
    [Injected] protected IEventDispatcher _ed;

    public SpecialDropLayer() : base(LayersSortOrder.LAYER_FIELD_SPECIAL_DROP_BIG)
    {
    }

    public BaseLayer layerForSmallViews { get; } = new(LayersSortOrder.LAYER_FIELD_SPECIAL_DROP_SMALL) { touchable = false };
    public BaseLayer layerForBigViews { get; } = new(LayersSortOrder.LAYER_FIELD_SPECIAL_DROP_BIG) { touchable = false };

    public override void initialize()
    {
        base.initialize();
        _ed.addEventListener(GameEvent.NEXT_FALL_STONE, nextFallStone_Handler);
    }

    public virtual void nextFallStone_Handler(Event @event)
    {
        if (((GameEvent)@event).data is Position place && _table.getCell(place.x, place.y) is { } cell) getSpecialDropArrow(cell)?.actionAnimate(cell);
    }

    public virtual SpecialDropArrowView? getSpecialDropArrow(GameCell cell) => _cells!.GetValueOrDefault(cell) as SpecialDropArrowView;

    // Views

    public override void updateCellGraphics(GameCell cell)
    {
        var hasView = getSpecialDropArrow(cell) != null;
        if (CellDropArrowType.hasDropArrow(cell.dropData))
        {
            var stones = CellDropArrowType.isSpecialDropArrow(cell.dropData) ? cell.dropData!.getSpecialDropStones() : null;
            if (hasView && stones == null) removeSpecialDropArrow(cell);
            else if (!hasView && stones != null && getMasterPolySpecialCell(cell) == null) setThumbStones(cell, stones, [cell]);
        }
        else if (getSpecialPolyArrowSourceCells(cell) is { Count: > 0 } sources && !isExistView(sources))
        {
            if (mergeStonesFromSources(sources) is not { Count: > 0 } stones) return;
            setThumbStones(cell, stones, sources);
            cell.dropData?.setDropArrow(CellDropArrowType.SPECIAL_SURROUNDED);
        }
    }

    public virtual bool isExistView(List<GameCell> sources) => sources.Exists(source => getSpecialDropArrow(source) != null);

    /// <summary>Shows stones in a cell.</summary>
    /// <param name="sources">The entrances that they come from: the cell itself, or those around it.</param>
    protected virtual void setThumbStones(GameCell cell, List<GameStone> stones, List<GameCell> sources)
    {
        var isPoly = sources[0] != cell;
        var view = _specialDropArrowFactory.createSpecialDropArrowView(
            cell, stones, isPoly ? getDirectionByNeighbours(cell, sources) : null);
        if (!isPoly) view.rotation = (float)cell.fallDirection.rotation;
        addSpecialDropArrow(view, cell, isPoly);
        foreach (var source in sources)
        {
            _cells![source] = view;
            _items!.putItem(source.posX, source.posY, view);
        }
    }

    protected virtual void addSpecialDropArrow(SpecialDropArrowView view, GameCell cell, bool isPoly)
    {
        (view.x, view.y) = CellsLayer.center(cell.posX, cell.posY);
        (isPoly ? layerForBigViews : layerForSmallViews).addChild(view);
    }

    /// <summary>Its stones have run out. What several entrances share stays.</summary>
    protected virtual void removeSpecialDropArrow(GameCell cell)
    {
        var view = getSpecialDropArrow(cell)!;
        if (view.isPolydropArrow) return;

        _cells!.Remove(cell);
        _items!.putItem(cell.posX, cell.posY, null);
        view.removeFromParent(dispose: true);
    }

    public override DisplayObject getClone(DisplayObject view) => ((SpecialDropArrowView)view).clone();

    // Views that several entrances share

    /// <summary>The entrances beside a cell from which stones fall away from it.</summary>
    public virtual List<GameCell>? getSpecialPolyArrowSourceCells(GameCell cell) => !_specialDropArrowFactory.isSupportingPolyArrows
        ? null
        : [.. neighbours(cell).Where(static near => near.cell.dropData?.getDropArrow() == CellDropArrowType.SPECIAL
            && near.cell.fallDirection == near.direction).Select(static near => near.cell)];

    /// <summary>The cell beside an entrance that shows its stones, with those of others.</summary>
    public virtual GameCell? getMasterPolySpecialCell(GameCell cell) => !_specialDropArrowFactory.isSupportingPolyArrows
        ? null
        : neighbours(cell).Select(static near => near.cell).FirstOrDefault(near =>
            !CellDropArrowType.hasDropArrow(near.dropData) && getSpecialPolyArrowSourceCells(near)!.Contains(cell));

    /// <summary>Where the entrances lie, seen from the cell.</summary>
    public static List<Direction> getDirectionByNeighbours(GameCell cell, List<GameCell> sources) =>
        sources.ConvertAll(source => Direction.getDirection(source.posX - cell.posX, source.posY - cell.posY)!);

    IEnumerable<(Direction direction, GameCell cell)> neighbours(GameCell cell)
    {
        foreach (var direction in DIR_CHECK_POLY_ARROW)
            if (_table.getCell(cell.posX + direction.x, cell.posY + direction.y) is { } near) yield return (direction, near);
    }

    /// <summary>All that the entrances bring, each once.</summary>
    public static List<GameStone> mergeStonesFromSources(List<GameCell> sources) =>
    [
        .. sources.SelectMany(static source => source.dropData?.getSpecialDropStones() ?? [])
            .DistinctBy(static stone => (stone.stoneType, stone.effect, stone.mark, stone.level)),
    ];

    // The window

    /// <summary>What several entrances share is seen as long as one of them is.</summary>
    public virtual void updateAlphaClipping(int posX, int posY, bool visible, float alpha)
    {
        if (getView(posX, posY) is not SpecialDropArrowView view) return;

        if (view.isPolydropArrow)
            foreach (var (cell, other) in _cells!)
                if (other == view && (cell.posX != posX || cell.posY != posY) && _visibilityController.visiblePosition(cell.posX, cell.posY))
                    (visible, alpha) = (true, 1);
        clip(view, visible, alpha);
    }

    public virtual bool hasAnyClipAlphaItem() => _cells is { Count: > 0 };
}
