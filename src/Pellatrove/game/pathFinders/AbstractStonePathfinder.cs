using vantex.events;

namespace pellatrove.game.pathFinders;

/// <summary>Solves where stones fall and where new ones come in.</summary>
public abstract class AbstractStonePathfinder : EventDispatcher
{
    public virtual void setField(GameField field)
    {
    }

    /// <summary>Pairs the teleport entrances and exits of the board.</summary>
    public virtual void buildTeleportsDirections()
    {
    }

    /// <summary>Lets all stones fall at once, and then sends those that moved with "pathFound".</summary>
    public abstract void findStonesPaths();

    /// <summary>Collects the cells where new stones enter the board.</summary>
    public virtual void findSpawnPoint()
    {
    }

    public abstract List<GameCell> getSpawnCells();

    /// <summary>New stones that wait in their spawn cells for a way to fall.</summary>
    public abstract Dictionary<GameCell, GameStone> getSpawnTempCells();
}
