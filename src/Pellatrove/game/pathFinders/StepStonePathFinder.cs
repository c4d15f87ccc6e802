using injection;
using pellatrove.game.generators;
using pellatrove.game.selector;
using pellatrove.game.selector.cells;
using pellatrove.graphics;
using pellatrove.misc;

namespace pellatrove.game.pathFinders;

/// <summary>
/// Lets stones fall in steps: in each, every stone moves by one cell at most, and every spawn cell brings at most one stone.
/// </summary>
/// <remarks>Every step shuffles the spawn cells, so the number of steps decides about all later draws of the level.</remarks>
public partial class StepStonePathFinder : AbstractStonePathfinder
{
    const int MAX_STEPS = 201;

    /// <summary>The ways in which a stone slides when it can't fall in a direction.</summary>
    public static readonly Dictionary<Direction, Direction[]> FALL_DIRECTIONS_SECONDARY = new()
    {
        [Direction.TOP] = [Direction.TOP_LEFT, Direction.TOP_RIGHT],
        [Direction.BOTTOM] = [Direction.BOTTOM_LEFT, Direction.BOTTOM_RIGHT],
        [Direction.LEFT] = [Direction.TOP_LEFT, Direction.BOTTOM_LEFT],
        [Direction.RIGHT] = [Direction.TOP_RIGHT, Direction.BOTTOM_RIGHT],
    };

    static readonly Dictionary<GameCell, GameStone> NO_WAITING_STONES = [];

    [Injected] protected RandomGenerator _random;

    protected GameField _field;

    /// <summary>From each entrance to its exit, by the number of the teleport.</summary>
    protected readonly Dictionary<int, Direction> _teleportDirections = [];

    protected List<GameCell> _spawnCells = [];
    protected readonly List<GameStone> _stonesToMove = [];

    /// <summary>Column by column.</summary>
    FallCell[] _cells = [];

    bool _moved;
    int _searches;

    public override void setField(GameField field) => _field = field;

    public override void buildTeleportsDirections()
    {
        _teleportDirections.Clear();
        var teleports = _field.selectCells(CellSelector.TELEPORT_CELLS, SelectType.ALL_FIELD);
        foreach (var exit in teleports)
        {
            if (exit.isTeleportOut() && teleports.FindLast(cell => cell.teleportInId == exit.teleportOutId) is { } entrance)
                _teleportDirections[exit.teleportOutId] =
                    Direction.createTeleportDirection(exit.posX - entrance.posX, exit.posY - entrance.posY);
        }
    }

    public override void findSpawnPoint() => _spawnCells = _field.selectCells(SPAWN_CELLS, SelectType.ALL_FIELD);

    public override List<GameCell> getSpawnCells() => _spawnCells;

    /// <summary>None: whatever comes in finds its place at once.</summary>
    public override Dictionary<GameCell, GameStone> getSpawnTempCells() => NO_WAITING_STONES;

    public override void findStonesPaths()
    {
        readBoard();
        findPath();
        finishPathfinding();
    }

    void findPath()
    {
        var step = 1;
        while (step <= MAX_STEPS && moveStones(step)) step++;
    }

    /// <summary>One step. False when nothing could move in it, which ends the fall.</summary>
    protected bool moveStones(int step)
    {
        _moved = false;
        analizePrimaryAvaliableCells();
        moveByPrimaryTrajection();
        spawnStones(step);
        return _moved;
    }

    protected void finishPathfinding()
    {
        _stonesToMove.Clear();
        dispatchEvent(new GameEvent(GameEvent.PATH_FOUND, _field.selectStones(StoneSelector.MOVED, SelectType.ALL_FIELD)));
    }

    /// <summary>Marks the cells that stones will reach by falling straight.</summary>
    void analizePrimaryAvaliableCells()
    {
        foreach (var cell in _cells) cell.isFed = false;
        foreach (var cell in _cells)
        {
            // Nothing enters through a hole that lets nothing in.
            if (cell is { isSpawn: true, canFallThru: true, cell.blockEmptyFall: true }) continue;
            if (cell.isSpawn ? cell.isPassable : cell.canFall && !cell.isHole) unlockPrimaryCells(cell);
            if (cell.isSpawn) cell.isFed = true;
        }
    }

    static void unlockPrimaryCells(FallCell cell)
    {
        while (cell.next is { isFed: false, isPassable: true } next && !(next.isHole && cell.cell.blockEmptyFall))
        {
            next.isFed = true;
            cell = next;
        }
    }

    // Stones that enter

    void spawnStones(int step)
    {
        ArrayUtils.shuffleArray(_spawnCells, _random);
        foreach (var cell in _spawnCells)
        {
            var spawn = at(cell.posX, cell.posY)!;
            if (spawn.isFree)
            {
                generateStone(spawn, spawn, null, step);
            }
            else if (spawn.canFallThru && !cell.blockEmptyFall)
            {
                List<FallCell> crossed = [];
                if (findExit(spawn, crossed) is { } exit) generateStone(spawn, exit, crossed, step);
            }
        }
    }

    protected virtual GameStone nextStone(GameCell cell) => _field.generateFallStone(cell.posX, cell.posY);

    /// <summary>A stone that enters in a later step waits before its cell as long as it takes the others to make room.</summary>
    void generateStone(FallCell spawn, FallCell target, List<FallCell>? crossed, int step)
    {
        var stone = nextStone(spawn.cell);
        if (stone.stoneType == StoneType.EMPTY) return;

        stone.setPosition(target.cell.posX, target.cell.posY);
        _field.manualStoneInsert(target.cell.posX, target.cell.posY, stone);
        target.fill();
        _stonesToMove.Add(stone);
        stone.isNew = stone.moved = _moved = true;

        var direction = spawn.cell.fallDirection;
        var (x, y) = (spawn.cell.posX - direction.x, spawn.cell.posY - direction.y);
        for (var i = 0; i < step; i++) stone.movePath.Add(item(x, y));
        addWay(stone.movePath, crossed, target);
    }
}
