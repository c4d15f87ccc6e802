using System;
using System.Collections.Generic;
using pellatrove.game.pathFinders;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.core.controllers.swapblock;

/// <summary>A fence at the sides of a cell, over which no stone is swapped. It may wander from cell to cell.</summary>
public class Swapblock
{
    protected readonly List<GameCell?> _cells = [];

    /// <param name="index">Which one it is of the fences of its cell.</param>
    public Swapblock(GameCell cell, SwapblockData data, int index)
    {
        (currentCell, this.data) = (cell, data);
        key = FormattableString.Invariant($"_{cell.posX}_{cell.posY}_{index}");
        addPathCell(cell);
    }

    /// <summary>Tells it from the other fences of the level.</summary>
    public virtual string key { get; }

    public virtual SwapblockData data { get; }

    /// <summary>Where it goes, from its first cell on. Places outside the board have none.</summary>
    public virtual List<GameCell?> pathCells => _cells;

    /// <summary>How many cells it has travelled since the level began.</summary>
    public virtual int movedCount { get; private set; }

    public GameCell currentCell;

    /// <summary>It is on its way back, as its rule saw it last.</summary>
    public bool backward;

    /// <summary>The way of the last move, first the cell that it left.</summary>
    public List<PathItem> path = [];

    public virtual void addPathCell(GameCell? cell) => _cells.Add(cell);

    public virtual void addMoveCount(int value) => movedCount += value;
}
