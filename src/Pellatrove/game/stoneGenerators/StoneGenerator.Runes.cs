using pellatrove.game.pathFinders;
using pellatrove.game.selector;

namespace pellatrove.game.stoneGenerators;

/// <summary>Runes, which wait until nothing is in their way, and climbing stones.</summary>
public partial class StoneGenerator
{
    protected static readonly CellCondition checkEmpty = StoneSelector.EMPTY_ALLOW_MOVE;

    /// <summary>Whether a rune may come in at a cell: not before the column below is full.</summary>
    public virtual bool checkAllowRunes(List<StoneGeneratorItem> stoneGeneratorItems, int posX, int posY)
    {
        if (!checkHasRune(stoneGeneratorItems) || _field.getCell(posX, posY) is not { } cell) return false;

        // What comes in at the entrance of a teleport does not stay in this column.
        return cell.isTeleportIn() || (isColumnFull(cell) && !isOpenAside(cell));
    }

    public virtual bool checkHasRune(List<StoneGeneratorItem> items) => items.Exists(item => item.config.stoneType.rune);

    /// <summary>Whether the stone from which a cell is fed can move.</summary>
    public virtual bool isSourceMovable(GameCell cell)
    {
        // Holes may feed each other in a ring.
        for (var steps = _field.width * _field.height; steps > 0; steps--)
        {
            if (findSource(cell) is not { } source) return false;
            if (!source.isNull) return !StoneSelector.BLOCKERS.check(source);
            cell = source;
        }
        return false;
    }

    /// <summary>A rune for a chest or a cell that asks for one: a stone or, when only asked whether there is one, true.</summary>
    public virtual object? forceGetRune(bool firstRune, bool chest, bool onlyCheckExist)
    {
        var isLimited = !firstRune && !chest;
        var items = getRunes(_stoneItemsCommon, isLimited);
        if (items.Count == 0)
            foreach (var group in _stoneItemsSpecialArr) items.AddRange(getRunes(group, isLimited));

        if (items.Count == 0) return null;
        if (onlyCheckExist) return true;
        return createStone(randomStoneType(items)!, 0, 0, updatePeriod: !firstRune, isFake: false);
    }

    /// <summary>Whether a rune is still to come for a cell.</summary>
    public virtual bool checkRuneIsPending(int posX, int posY)
    {
        if (getSpecialCellGeneratorGroup(posX, posY, createIfNotExists: false) is { } special) return isPending(special);
        return isPending(_stoneItemsCommon)
            || _stoneItemsCommonForCameras.Exists(entry => isInWindow(entry, posX, posY) && isPending(entry.group));

        bool isPending(StoneGeneratorGroup group) => group.getSubGroup(StoneGeneratorGroup.SUBGROUP_RUNES)
            .getItemsFiltered(filterFieldMax: true, filterLevelCount: true, filterStartFall: false, checkCamera: false, 0, 0)
            .Count > 0;
    }

    /// <summary>A climbing stone, if one is due.</summary>
    public virtual GameStone? getClimb(int posX, int posY)
    {
        var item = getClimbGroup(posX, posY)
            .getItemsFiltered(filterFieldMax: true, filterLevelCount: true, filterStartFall: true, checkCamera: true, posX, posY)
            .Find(item => item.isReady || item.isMinimumUnresolved(-1, -1, checkCamera: true));
        return item == null ? null : createStone(item, posX, posY, updatePeriod: item.config.isGlobalPeriod, isFake: false);
    }

    /// <summary>Starts new periods of the climbing stones, except of those that share one.</summary>
    public virtual void climbUpdatePeriodCounter(int posX, int posY)
    {
        foreach (var item in getClimbGroup(posX, posY).stoneGeneratorItems)
            if (!item.config.isGlobalPeriod) item.updatePeriodCounter();
    }

    bool isColumnFull(GameCell cell)
    {
        var direction = cell.fallDirection;
        while (cell.isNull && nextCell(cell, direction) is { } next) cell = next;

        var below = nextCell(cell, cell.fallDirection);
        while (below != null && below.fallDirection == direction)
        {
            if (checkEmpty.check(below)) return false;
            below = nextCell(below, direction);
        }
        return true;
    }

    /// <summary>Whether a stone could slide from a cell into an empty one that nothing else fills.</summary>
    bool isOpenAside(GameCell cell)
    {
        foreach (var side in StepStonePathFinder.FALL_DIRECTIONS_SECONDARY[cell.fallDirection])
            if (_field.getCell(cell.posX + side.x, cell.posY + side.y) is { } beside
                && checkEmpty.check(beside) && !isSourceMovable(beside)) return true;
        return false;
    }

    GameCell? nextCell(GameCell cell, Direction direction) =>
        _field.getCellNear(cell.posX, cell.posY, direction, SelectType.ACTIVE_FIELD);

    /// <summary>The neighbour from which stones fall into a cell.</summary>
    GameCell? findSource(GameCell cell)
    {
        foreach (var side in Direction.NORMAL)
            if (_field.getCell(cell.posX + side.x, cell.posY + side.y) is { } neighbour
                && Direction.isOpposite(neighbour.fallDirection, side)) return neighbour;
        return null;
    }

    static List<StoneGeneratorItem> getRunes(StoneGeneratorGroup group, bool isLimited) =>
        group.getSubGroup(StoneGeneratorGroup.SUBGROUP_RUNES).getItemsFiltered(
            filterFieldMax: isLimited, filterLevelCount: true, filterStartFall: isLimited, checkCamera: false, 0, 0);

    StoneGeneratorGroup getClimbGroup(int posX, int posY) =>
        getCommonItemsGroup(posX, posY, _field.currentCamera).getSubGroup(StoneGeneratorGroup.SUBGROUP_CLIMB);
}
