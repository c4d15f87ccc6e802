using pellatrove.game.core.controllers.activation;
using pellatrove.game.core.controllers.platform;
using pellatrove.game.pathFinders;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.core.controllers.swapblock;

/// <summary>A fence at the sides of a cell, over which no stone is swapped. It may wander from cell to cell.</summary>
public class Swapblock : ITimed
{
    protected readonly List<GameCell?> _cells = [];

    /// <param name="index">Which one it is of the fences of its cell.</param>
    public Swapblock(GameCell cell, SwapblockData data, int index)
    {
        (currentCell, this.data) = (cell, data);
        key = FormattableString.Invariant($"_{cell.posX}_{cell.posY}_{index}");
        addPathCell(cell);
    }

    public virtual string key { get; }

    public virtual SwapblockData data { get; }

    /// <summary>Where it goes, from its first cell on. Places outside the board have none.</summary>
    public virtual List<GameCell?> pathCells => _cells;

    /// <summary>How many cells it has travelled since the level began.</summary>
    public virtual int movedCount { get; private set; }

    public GameCell currentCell;

    public List<int> period => data.period;
    public List<int> backwardPeriod => data.backwardPeriod;
    public bool isReturning => TypeMove.isReturning(movedCount, pathCells.Count, data.typeMove);
    public bool backward { get; set; }

    /// <summary>The way of the last move, first the cell that it left.</summary>
    public List<PathItem> path = [];

    public virtual void addPathCell(GameCell? cell) => _cells.Add(cell);

    public virtual void addMoveCount(int value) => movedCount += value;
}

/// <summary>What sets a fence going.</summary>
public static class SwapblockTypeActivation
{
    /// <summary>A number of moves; it knows nothing else.</summary>
    public const int PERIODICAL = PlatformTypeActivation.PERIODICAL;
}
