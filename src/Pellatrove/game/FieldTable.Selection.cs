using pellatrove.game.selector;
using pellatrove.matrix;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game;

/// <summary>
/// Selections. They go column by column from the left, and down each column: random draws, and so the replay of a level
/// from its seed, depend on that order.
/// </summary>
public partial class FieldTable
{
    public static readonly GameStoneByPrioritySorter checkerPrioritySorter = new();
    public static readonly IStoneSelector BLOCKERS_CELLS_CHECKER = StoneSelector.BLOCKERS_CELLS;

    /// <summary>The stones, by their own places, that a priority selection must not take, or has taken.</summary>
    protected Table<GameStone> _skipTable;

    readonly List<GameStone> _selected = [];

    /// <summary>
    /// The stones of an area that a condition accepts, appended to a given list or in a new one. The condition's limit
    /// counts what the list already holds.
    /// </summary>
    public List<GameStone> selectStones(IStoneSelector? condition, SelectType selectType, Area? area = null,
        List<GameStone>? stones = null)
    {
        area ??= this.area;
        stones ??= [];
        var limit = condition?.getMaximumCountToSelect() ?? 0;
        var (left, top, right, bottom) = clip(area, selectType);
        for (var x = left; x < right; x++)
            for (var y = top; y < bottom; y++)
            {
                if (isInner(area, x, y)) continue;
                if (getCell(x, y) is not { isNull: false } cell || cell.getStone() is not { } stone) continue;
                if (condition != null && !condition.check(cell)) continue;

                stones.Add(stone);
                if (limit > 0 && stones.Count >= limit) return stones;
            }
        return stones;
    }

    /// <summary>The cells of an area that a condition accepts, holes among them; without a condition all but the holes.</summary>
    public List<GameCell> selectCells(ICellSelector? condition, SelectType selectType, Area? area = null)
    {
        area ??= this.area;
        var cells = new List<GameCell>();
        var (left, top, right, bottom) = clip(area, selectType);
        for (var x = left; x < right; x++)
            for (var y = top; y < bottom; y++)
            {
                if (isInner(area, x, y) || getCell(x, y) is not { } cell) continue;
                if (condition?.check(cell) ?? !cell.isNull) cells.Add(cell);
            }
        return cells;
    }

    /// <summary>
    /// At most <paramref name="count"/> stones of the window, those of earlier selectors first. Only when there are more
    /// does chance decide among the last ones, and only then is a number drawn.
    /// </summary>
    /// <param name="skip">Stones to leave out. Whatever stands on the place of one is left out too.</param>
    public virtual List<GameStone> prioritySelector(List<IStoneSelector> selectors, IStoneSelector commonRule, int count,
        Dictionary<GameStone, bool>? skip = null)
    {
        var result = new List<GameStone>();
        updateSkipTable(skip);
        for (var i = 0; i < selectors.Count && result.Count <= count; i++)
        {
            _selected.Clear();
            selectStones(selectors[i], SelectType.ACTIVE_FIELD, null, _selected);
            filterByRule(_selected, commonRule);
            setPriority(result, _selected, i);
        }
        if (result.Count <= count) return result;

        ArrayUtils.randomSort(result, _random);
        ArrayUtils.sortArray(result, checkerPrioritySorter);
        return result.GetRange(0, Math.Max(count, 0));
    }

    public virtual void updateSkipTable(Dictionary<GameStone, bool>? skip)
    {
        _skipTable.dispose();
        if (skip == null) return;
        foreach (var stone in skip.Keys) _skipTable.putItem(stone.posX, stone.posY, stone);
    }

    /// <summary>Removes the stones whose cells fail the rule.</summary>
    public virtual void filterByRule(List<GameStone> selected, IStoneSelector commonRule) =>
        selected.RemoveAll(stone => !commonRule.check(getCell(stone.posX, stone.posY)!));

    /// <summary>Appends the stones that a blast may still aim at and that are not taken yet, and gives them the priority.</summary>
    public virtual List<GameStone> setPriority(List<GameStone> list, List<GameStone> select, int priority)
    {
        foreach (var stone in select)
        {
            if (_skipTable.getItem(stone.posX, stone.posY) != null || !isTarget(stone)) continue;
            _skipTable.putItem(stone.posX, stone.posY, stone);
            stone.priority = priority;
            list.Add(stone);
        }
        return list;
    }

    bool isTarget(GameStone stone)
    {
        if (stone.explodedCount != 0 || stone.destroyFromSquare) return false;
        if (stone.isDestroyed() || stone.isDelayedExplosion()) return false;
        return stone.stoneType != StoneType.EMPTY || BLOCKERS_CELLS_CHECKER.check(getCell(stone.posX, stone.posY)!);
    }

    /// <summary>The part of an area that lies on the table and, if asked for, in the window.</summary>
    (int left, int top, int right, int bottom) clip(Area area, SelectType selectType)
    {
        var left = Math.Max(area.posX, 0);
        var top = Math.Max(area.posY, 0);
        var right = Math.Min(area.boundsX, width);
        var bottom = Math.Min(area.boundsY, height);
        if (selectType != SelectType.ACTIVE_FIELD) return (left, top, right, bottom);

        return (Math.Max(left, activeArea.posX), Math.Max(top, activeArea.posY),
            Math.Min(right, activeArea.boundsX), Math.Min(bottom, activeArea.boundsY));
    }

    static bool isInner(Area area, int x, int y) =>
        x >= area.inX && x < area.inBoundsX && y >= area.inY && y < area.inBoundsY;
}
