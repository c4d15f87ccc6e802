using injection;
using pellatrove.game.selector.cells;
using quorlin;

namespace pellatrove.game.pathFinders;

/// <summary>
/// Solves a fall over several frames, for boards that take too long for one. The entrance of a teleport may have several exits,
/// and new stones are drawn ahead and wait in their cells until there is room.
/// </summary>
public class RecursiveStonePathFinder : StepStonePathFinder, IAnimatable
{
    public const int ITERATIONS_PER_FRAME = 30;
    public const int MAX_ITERATIONS = 4000;

    readonly Dictionary<GameCell, GameStone> _spawnTemp = [];
    List<GameCell> _teleports = [];
    int _iterations;

    public override Dictionary<GameCell, GameStone> getSpawnTempCells() => _spawnTemp;

    public override void buildTeleportsDirections()
    {
        base.buildTeleportsDirections();
        _teleports = _field.selectCells(CellSelector.TELEPORT_CELLS, SelectType.ALL_FIELD);
    }

    public override void findStonesPaths()
    {
        _iterations = 0;
        readBoard();
        Quorlin.current?.juggler.add(this);
    }

    public virtual void advanceTime(float time)
    {
        for (var i = 0; i < ITERATIONS_PER_FRAME; i++)
        {
            openExits();
            drawStones();
            if (_iterations < MAX_ITERATIONS && moveStones(++_iterations)) continue;

            stop();
            finishPathfinding();
            return;
        }
    }

    [BeforeTeardown]
    public void stop() => Quorlin.current?.juggler.remove(this);

    protected override GameStone nextStone(GameCell cell) =>
        _spawnTemp.Remove(cell, out var stone) ? stone : base.nextStone(cell);

    void drawStones()
    {
        foreach (var cell in _spawnCells)
        {
            if (_spawnTemp.ContainsKey(cell)) continue;
            var stone = base.nextStone(cell);
            if (stone.stoneType != StoneType.EMPTY) _spawnTemp[cell] = stone;
        }
    }

    /// <summary>Leads each entrance to an exit that has room.</summary>
    void openExits()
    {
        foreach (var entrance in _teleports)
        {
            if (!entrance.isTeleportIn()) continue;
            var exit = _teleports.Find(cell => cell.teleportOutId == entrance.teleportInId && at(cell.posX, cell.posY)!.isFree);
            if (exit != null) at(entrance.posX, entrance.posY)!.next = at(exit.posX, exit.posY);
        }
    }
}
