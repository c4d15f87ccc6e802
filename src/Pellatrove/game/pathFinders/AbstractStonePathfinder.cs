namespace pellatrove.game.pathFinders;

/// <summary>Solves where stones fall and where new ones come in.</summary>
[NotBuiltYet]
public class AbstractStonePathfinder
{
    public virtual void setField(GameField field)
    {
    }

    /// <summary>Pairs the teleport entrances and exits of the board.</summary>
    public virtual void buildTeleportsDirections()
    {
    }

    /// <summary>Collects the cells where new stones enter the board.</summary>
    public virtual void findSpawnPoint()
    {
    }
}
