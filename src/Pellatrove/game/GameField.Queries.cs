using pellatrove.game.directionRules;
using pellatrove.game.selector;

namespace pellatrove.game;

/// <summary>Reading the board.</summary>
public partial class GameField
{
    /// <summary>The stone of a place; none in a hole and off the table.</summary>
    public virtual GameStone? getStone(int posX, int posY) => _fieldTable.getStone(posX, posY);

    /// <summary>The cell of a place, holes included; none off the table.</summary>
    public GameCell? getCell(int posX, int posY) => _fieldTable.getCell(posX, posY);

    public virtual GameStone? getStoneNear(int posX, int posY, Direction direction, SelectType selectType)
    {
        var (x, y) = (posX + direction.x, posY + direction.y);
        return checkStoneInActiveField(x, y, selectType) ? getStone(x, y) : null;
    }

    public GameCell? getCellNear(int posX, int posY, Direction direction, SelectType selectType)
    {
        var (x, y) = (posX + direction.x, posY + direction.y);
        return checkStoneInActiveField(x, y, selectType) ? getCell(x, y) : null;
    }

    /// <summary>The neighbours above, below, left and right that lie in the window.</summary>
    public virtual List<GameStone> selectAround(GameStone sand)
    {
        var found = new List<GameStone>(4);
        foreach (var direction in Direction.NORMAL)
            if (getStoneNear(sand.posX, sand.posY, direction, SelectType.ACTIVE_FIELD) is { } stone) found.Add(stone);
        return found;
    }

    /// <inheritdoc cref="FieldTable.selectStones"/>
    public List<GameStone> selectStones(IStoneSelector? condition, SelectType selectType, Area? area = null,
        List<GameStone>? array = null) => _fieldTable.selectStones(condition, selectType, area, array);

    /// <inheritdoc cref="FieldTable.selectCells"/>
    public List<GameCell> selectCells(ICellSelector? condition, SelectType selectType, Area? area = null) =>
        _fieldTable.selectCells(condition, selectType, area);

    /// <inheritdoc cref="FieldTable.prioritySelector"/>
    public List<GameStone> prioritySelector(List<IStoneSelector> selectors, IStoneSelector commonRule, int count,
        Dictionary<GameStone, bool>? skip = null) => _fieldTable.prioritySelector(selectors, commonRule, count, skip);

    /// <summary>
    /// Walks from a place in one direction, over holes too, and appends the stones that it takes to the list, until that
    /// holds <paramref name="maxStonesCount"/>.
    /// </summary>
    /// <param name="checkRule">Ends the walk where it answers false.</param>
    /// <param name="skipRule">Leaves out the stones for which it answers false; the walk goes on.</param>
    public virtual List<GameStone> selectStonesByDirection(Direction direction, StoneType? stoneType, int posX, int posY,
        int maxStonesCount, IDirectionRule checkRule, IDirectionRule? skipRule = null, List<GameStone>? list = null)
    {
        list ??= [];
        var window = activeArea;
        var previous = getCell(posX, posY)?.getStone();
        while (true)
        {
            posX += direction.x;
            posY += direction.y;
            if (!window.contains(posX, posY)) return list;
            if (getCell(posX, posY) is not { } cell || cell.getStone() is not { } stone) return list;
            if (!checkRule.check(previous, stone, stoneType)) return list;

            if (!cell.isNull && !stone.isDelayedExplosion() && skipRule?.check(previous, stone, stoneType) != false)
            {
                list.Add(stone);
                if (list.Count == maxStonesCount) return list;
            }
            previous = stone;
        }
    }

    /// <summary>Appends a stone if it is one of the seven colours.</summary>
    public static void pushIfNeed(List<GameStone> array, GameStone? value)
    {
        if (value != null && value.stoneType.regular) array.Add(value);
    }
}
