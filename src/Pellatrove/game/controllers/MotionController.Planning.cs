using pellatrove.game.selector;
using pellatrove.game.selector.cells;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.controllers;

/// <remarks>
/// This part plans the steps. Stones take turns, one step each, until all have gone as far as they can: so a row of them moves on
/// together, each into the cell that the one before it has left.
/// </remarks>
public partial class MotionController
{
    /// <summary>The turns that a stone waits for another one to leave its next cell.</summary>
    const int PATIENCE = 11;

    /// <summary>The cells that stones stand on, or are just leaving.</summary>
    protected readonly HashSet<GameCell> _notFree = [];

    /// <summary>All steps, in the order in which they are to be taken.</summary>
    readonly List<(GameStone stone, MotionSwaps step)> _steps = [];

    /// <summary>Plans the steps that the stones of the window owe, and gives the stones that take any.</summary>
    public virtual List<GameStone> getMotionStones()
    {
        _notFree.Clear();
        _steps.Clear();
        var stones = _field.selectStones(MOTION_STONES, SelectType.ACTIVE_FIELD);
        foreach (var stone in stones)
        {
            stone.motionSwaps = [];
            stone.motionPause = 0;
            _notFree.Add(cellOf(stone));
        }
        moveStones([.. stones]);
        return stones.FindAll(static stone => stone.motionSwaps!.Count > 0);
    }

    /// <param name="stones">Is empty afterwards.</param>
    public virtual void moveStones(List<GameStone> stones)
    {
        if (stones.Count == 0) return;

        var portals = getAreaCells(CellSelector.ALL_MOTION_CONTROLLER);
        for (var i = 0; stones.Count > 0;)
        {
            if (i >= stones.Count) i = 0;
            if (takeTurn(stones[i], portals)) i++;
            else stones.RemoveAt(i);
        }
    }

    /// <returns>False when the stone goes no further in this move.</returns>
    bool takeTurn(GameStone stone, Dictionary<GameCell, GameCell> portals)
    {
        freePrevious(stone);
        var left = (stone.roadCells?.Count ?? 0) - getNextIndex(stone);
        if (left <= stone.getLevel()) return false;

        var (current, next) = (getPositionCell(stone), getNextCell(stone));
        if (next == null) return stop(stone, left);
        if (stone.motionNeighbour && !isBeside(current, next))
        {
            addStep(stone, current, next, MotionData.TYPE_BLOCKED);
            return stop(stone, left);
        }
        if (_notFree.Contains(next)) return ++stone.motionPause < PATIENCE;

        var exit = findPortalOut(next);
        if (!roadFree(stone, next, exit, portals))
        {
            var bumps = stone.motionSwaps!.Count > 0 && (BLOCKERS_CHECKER.check(next) || isLockPortal(next, portals));
            if (bumps) addStep(stone, current, next, MotionData.TYPE_BLOCKED);
            return stop(stone, left);
        }

        var type = typeOfStep(next);
        _notFree.Add(next);
        addStep(stone, current, next, type, stone.motionPause);
        stone.motionPause = 0;
        if (type == MotionData.TYPE_BLOCKED) return stop(stone, left);
        if (type == MotionData.TYPE_PORTAL_IN) jump(stone, next, exit!);
        return type != MotionData.TYPE_FINISH;
    }

    /// <summary>The stone forgets the steps that it owes.</summary>
    static bool stop(GameStone stone, int left)
    {
        stone.setLevel(left);
        return false;
    }

    /// <summary>From a portal the stone goes on along the road behind its exit, and owes nothing there.</summary>
    void jump(GameStone stone, GameCell entrance, GameCell exit)
    {
        freePrevious(stone);
        _notFree.Add(exit);
        updateStone(stone, exit);
        _counter.addCounterValue(LevelCounter.MOTION_IN_PORTAL, 1);
        addStep(stone, entrance, findFreeOut(exit)!, MotionData.TYPE_PORTAL_OUT);
    }

    void addStep(GameStone stone, GameCell from, GameCell to, int type, int pause = 0)
    {
        var step = new MotionSwaps(from, to, type, pause);
        stone.motionSwaps!.Add(step);
        _steps.Add((stone, step));
    }

    /// <summary>Roads may lead over the start of another one, and over its exit.</summary>
    static int typeOfStep(GameCell next) => next.motionData?.motionType switch
    {
        null or MotionData.TYPE_START or MotionData.TYPE_PORTAL_OUT => MotionData.TYPE_MOVED,
        MotionData.TYPE_PORTAL_IN when next.getStone()?.getTotalLevel() >= 2 => MotionData.TYPE_MOVED,
        { } type => type,
    };

    /// <summary>Changes the board. Stones on the way change places with the travellers; at a portal there is no place for them.</summary>
    void takeSteps()
    {
        foreach (var (stone, step) in _steps)
        {
            if (step.getMotionType() == MotionData.TYPE_BLOCKED || step.getNextCell().getStone() is not { } partner) continue;

            _field.swap(stone, partner);
            step.partner = partner;
            step.isPartnerGone = cellsExists(partner.posX, partner.posY);
            if (step.isPartnerGone) remove(partner);
        }
        _steps.Clear();
    }

    // The way

    /// <summary>Whether a stone can step onto its next cell. Stones that can move make way.</summary>
    public virtual bool roadFree(
        GameStone stone, GameCell nextCell, GameCell? portalOut, Dictionary<GameCell, GameCell> portalMap)
    {
        if (!isInWindow(nextCell)) return false;
        if (!isObstructed(nextCell)) return true;
        if (!portalMap.TryGetValue(nextCell, out var owner)) return false;
        if (owner.motionData!.motionType != MotionData.TYPE_PORTAL_IN) return true;

        // Who goes in must be able to come out.
        return owner.motionData.keyCount == 0
            && (owner != nextCell || portalOut != null && !_notFree.Contains(portalOut) && findFreeOut(portalOut) != null);
    }

    static bool isObstructed(GameCell cell) =>
        cell.isNull || BLOCKERS_CHECKER.check(cell)
        || cell.getStone() is not { underMotion: false } other
        || !other.isMovable() && other.stoneType != StoneType.EMPTY && other.stoneType != StoneType.MOTION;

    /// <summary>Whether a cell belongs to an entrance that still wants keys.</summary>
    public virtual bool isLockPortal(GameCell cell, Dictionary<GameCell, GameCell> portalMap) =>
        portalMap.GetValueOrDefault(cell)?.motionData is { motionType: MotionData.TYPE_PORTAL_IN, keyCount: > 0 };

    /// <summary>The exit of the portal that a cell is the entrance of.</summary>
    public virtual GameCell? findPortalOut(GameCell cell) =>
        cell.motionData is { motionType: MotionData.TYPE_PORTAL_IN } entrance
        && _field.selectStones(new MOTION_PORTAL_OUT(entrance.id), SelectType.ALL_FIELD) is [.., var last]
            ? cellOf(last)
            : null;

    /// <summary>Where a stone comes out: beside the exit, if another one stands on it.</summary>
    public virtual GameCell? findFreeOut(GameCell cell)
    {
        if (!isTaken(cell)) return cell;
        return cell.motionData!.portalPivot == null
            ? null
            : cellsBeside(cell).Find(static beside => !beside.isNull && !isTaken(beside));
    }

    static bool isTaken(GameCell cell) => cell.getStone()?.getStoneType() == StoneType.MOTION;

    // Where a stone is in its plan

    public virtual int getNextIndex(GameStone stone) => stone.currentMotionIndex + (stone.motionSwaps?.Count ?? 0);

    public virtual GameCell getPositionCell(GameStone stone) =>
        stone.motionSwaps is [.., var last] ? last.getNextCell() : cellOf(stone);

    /// <summary>The cell that a stone has just left.</summary>
    public virtual GameCell? getPreviousCell(GameStone stone) => stone.motionSwaps switch
    {
        [.., var previous, _] => previous.getNextCell(),
        [_] => cellOf(stone),
        _ => null,
    };

    public virtual void freePrevious(GameStone stone)
    {
        if (getPreviousCell(stone) is { } previous) _notFree.Remove(previous);
    }

    GameCell? getNextCell(GameStone stone)
    {
        var index = getNextIndex(stone);
        return index < stone.roadCells?.Count ? stone.roadCells[index] : null;
    }

    GameCell cellOf(GameStone stone) => _field.getCell(stone.posX, stone.posY)!;

    static bool isBeside(GameCell one, GameCell other)
    {
        var (x, y) = (one.posX - other.posX, one.posY - other.posY);
        return x * x + y * y <= 1;
    }
}
