using injection;
using pellatrove.game.selector;
using pellatrove.game.selector.cells;
using pellatrove.game.stonesComponents;
using pellatrove.game.timeline;
using pellatrove.game.timeline.actions;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>
/// Stones that travel along roads, one cell for each hit, through portals to their finish. When a move has come to rest, all
/// steps that they owe are planned and taken together.
/// </summary>
public partial class MotionController : CycleEndMechanicBase
{
    static readonly CellCondition BLOCKERS_CHECKER = StoneSelector.MOTION_BLOCKERS_CELLS;
    static readonly MOTION_STONE MOTION_STONES = new();

    [Injected] protected GameTimeline _gameTimeline;
    [Injected] protected LevelCounter _counter;
    [Injected] protected FieldBuilderDO _level;

    /// <summary>The cells of roads, but for those on which stones start, each with whether it has a portal beside it.</summary>
    protected readonly Dictionary<GameCell, bool> _cells = [];

    /// <summary>The places of portals, for the edge of the board.</summary>
    protected readonly HashSet<(int x, int y)> _areas = [];

    [AfterInjection]
    public virtual void initialise()
    {
        _ed.addEventListener(GameEvent.GHOST_MOVE, ghostMoveHandler);
        _ed.addEventListener(GameEvent.MOTION_MOVE_COMLETE, motionMoveComleteHandler);
        _ed.addEventListener(GameEvent.MOVE_END, moveEndHandler);
    }

    // The level

    /// <summary>Clears the portals and gives the travelling stones their roads.</summary>
    public virtual void updateMotionStones()
    {
        _cells.Clear();
        var cells = _field.selectCells(CellSelector.MOTION_CELLS, SelectType.ALL_FIELD);
        foreach (var cell in cells)
        {
            var data = cell.motionData!;
            data.roadCells = data.road.ConvertAll(place => _field.getCell(place.x, place.y));
            if (data.motionType == MotionData.TYPE_START) setOut(cell, data);
            else clear(cell, data);
        }
        canExecute = cells.Count > 0;
        if (canExecute) updateStonesUnderMotion();
    }

    void setOut(GameCell cell, MotionData data)
    {
        if (cell.getStone() is not { } stone) return;

        if (stone.stoneType == StoneType.MOTION && StoneEffect.getMotionEffect(data.subType) is { } look) stone.effect = look;
        stone.motionNeighbour = data.neighbour;
        updateStone(stone, cell);
    }

    void clear(GameCell cell, MotionData data)
    {
        _cells[cell] = data.portalPivot != null;
        remove(cell.getStone());
        if (data.portalPivot == null) return;
        foreach (var covered in cellsBeside(cell))
            if (covered.getStone() is { } stone && stone.stoneType != StoneType.MOTION) remove(stone);
    }

    void remove(GameStone? stone)
    {
        if (stone == null || stone.stoneType == StoneType.EMPTY) return;

        _field.replaceStoneType(stone, StoneType.EMPTY);
        stone.effect = StoneEffect.NONE;
    }

    /// <summary>Sends a stone along the road that begins at a cell.</summary>
    public virtual void updateStone(GameStone stone, GameCell cell)
    {
        stone.roadCells = cell.motionData!.roadCells;
        stone.setLevel(stone.roadCells.Count);
    }

    /// <summary>What lies on roads' own cells and at portals stays there, and nothing harms it.</summary>
    public virtual void updateStonesUnderMotion()
    {
        var covered = getAreaCells(CellSelector.ALL_MOTION_CONTROLLER);
        foreach (var cell in _field.selectCells(CellSelector.ALL_MOTION_CONTROLLER, SelectType.ALL_FIELD))
            cell.getStone()!.underMotion = covered.ContainsKey(cell);
    }

    /// <summary>Platforms or belts have carried stones away from portals, and others there.</summary>
    public virtual void stonesCarried()
    {
        if (canExecute) updateStonesUnderMotion();
        reset();
    }

    // Portals

    /// <summary>The place of a portal: its cell, the next one in the direction of its pivot, and what lies between.</summary>
    public static Area createArea(int posX, int posY, Direction d) => new(
        Math.Min(posX, posX + d.x), Math.Min(posY, posY + d.y),
        Math.Max(posX, posX + d.x) + 1, Math.Max(posY, posY + d.y) + 1);

    /// <summary>The cells of roads and portals, each with the cell that it belongs to.</summary>
    /// <param name="selector">Chooses among the cells at the sides of portals.</param>
    public virtual Dictionary<GameCell, GameCell> getAreaCells(ICellSelector selector)
    {
        var owners = new Dictionary<GameCell, GameCell>();
        foreach (var (cell, hasPortal) in _cells)
        {
            if (hasPortal)
                foreach (var beside in cellsBeside(cell))
                    if (!_cells.ContainsKey(beside) && selector.check(beside)) owners[beside] = cell;
            owners[cell] = cell;
        }
        return owners;
    }

    List<GameCell> cellsBeside(GameCell portal) => _field.selectCells(
        CellSelector.ALL_CELLS, SelectType.ALL_FIELD, createArea(portal.posX, portal.posY, portal.motionData!.portalPivot!));

    /// <summary>Whether something lies where a road or a portal wants nothing.</summary>
    public virtual bool cellsExists(int posX, int posY) =>
        _field.getCell(posX, posY) is { } cell && cell.getStone() is { } stone && stone.stoneType != StoneType.EMPTY
        && getAreaCells(CellSelector.ALL_MOTION_CONTROLLER).ContainsKey(cell);

    /// <summary>The cell of the road or portal that a cell belongs to.</summary>
    public virtual GameCell? cellParent(GameCell? cell) => cell == null || _cells.Count == 0 ? null
        : _cells.ContainsKey(cell) ? cell
        : getAreaCells(CellSelector.ALL_REAL_CELLS).GetValueOrDefault(cell);

    /// <summary>Looks where the portals are now.</summary>
    public virtual void updateAreaPosition()
    {
        _areas.Clear();
        foreach (var (cell, hasPortal) in _cells)
            if (hasPortal)
                foreach (var beside in cellsBeside(cell)) _areas.Add((beside.posX, beside.posY));
    }

    public virtual bool isAreaPosition(int pX, int pY) => _areas.Contains((pX, pY));

    // What others ask

    /// <summary>The side to which a stone would travel next but can't; none when the way is free.</summary>
    public virtual Direction? nextCellBloked(GameStone stone)
    {
        if (getNextCell(stone) is not { } next || !isBlocked(next)) return null;

        resetCycleWithoutMove();
        return Direction.getDirection(next.posX - stone.posX, next.posY - stone.posY)
            ?? (next.posX > stone.posX ? Direction.RIGHT : Direction.LEFT);
    }

    /// <summary>Gives stones that can't take their next step the priority 1, and the others 0.</summary>
    public virtual void updateBlokedProirity(List<GameStone> stones)
    {
        foreach (var stone in stones) stone.priority = canGoOn(getNextCell(stone)) ? 0 : 1;
    }

    bool canGoOn(GameCell? next) => next is { isNull: false } && isInWindow(next)
        && !(_level.motionPriorityFree && isBlocked(next))
        && next.getStone()?.getStoneType() != StoneType.MOTION;

    /// <summary>All that lies before the travelling stones of the window, each cell once.</summary>
    public virtual List<GameCell> getForwardCells()
    {
        List<GameCell> cells = [];
        foreach (var stone in _field.selectStones(MOTION_STONES, SelectType.ACTIVE_FIELD))
            for (var i = getNextIndex(stone); i < stone.roadCells?.Count; i++)
                if (stone.roadCells[i] is { } cell && !cells.Contains(cell)) cells.Add(cell);
        return cells;
    }

    /// <summary>For how many moves no stone has travelled.</summary>
    public virtual int cycleWithoutMove { get; private set; }

    public virtual void resetCycleWithoutMove() => cycleWithoutMove = 0;

    public virtual void moveEndHandler(Event @event) => cycleWithoutMove++;

    bool isInWindow(GameCell cell) => _field.checkStoneInActiveField(cell.posX, cell.posY, SelectType.ACTIVE_FIELD);

    bool isBlocked(GameCell cell) =>
        BLOCKERS_CHECKER.check(cell) || isLockPortal(cell, getAreaCells(CellSelector.ALL_MOTION_CONTROLLER));

    // The end of a move

    /// <summary>It is asked again in the same cycle, after its stones have arrived.</summary>
    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        var stones = getMotionStones();
        if (stones.Count == 0)
        {
            markExecuted();
            return null;
        }
        resetCycleWithoutMove();
        takeSteps();
        return new CycleEndMechanicResult(CycleEndMechanicResult.MOTION_MOVE, stones);
    }

    public override bool permitExecute(int levelState) =>
        base.permitExecute(levelState) && levelState != GameField.LEVEL_STATUS_FIRST_DROP;

    /// <summary>Other stones are in the window now.</summary>
    public override void cameraWasChanged() => reset();

    /// <summary>Ghosts may have left a road.</summary>
    public virtual void ghostMoveHandler(Event @event) => reset();

    /// <summary>The stones have been seen to arrive. Those at their finish leave the board.</summary>
    public virtual void motionMoveComleteHandler(Event @event)
    {
        var stones = (List<GameStone>)((GameEvent)@event).data!;
        List<Combination> finished = [];
        foreach (var stone in stones)
        {
            if (stone.motionSwaps![^1].getMotionType() == MotionData.TYPE_FINISH)
            {
                stone.finishedMotion = true;
                stone.setLevel(1);
                finished.Add(new Combination(stone, null, [], []));
            }
            passSteps(stone);
        }

        if (finished.Count > 0) _gameTimeline.addAction(new ExplodeCombinationsAction(finished));
        updateStonesUnderMotion();
        if (finished.Count == 0) _ed.dispatchEvent(new Event(Exploder.STONES_EXPLODED));
    }

    static void passSteps(GameStone stone)
    {
        foreach (var step in stone.motionSwaps!)
        {
            if (step.getMotionType() == MotionData.TYPE_PORTAL_OUT)
            {
                stone.currentMotionIndex = 0;
                break;
            }
            if (step.getMotionType() == MotionData.TYPE_MOVED) stone.currentMotionIndex++;
        }
        stone.motionSwaps = [];
    }
}
