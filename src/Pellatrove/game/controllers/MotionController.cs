using System;
using System.Collections.Generic;

namespace pellatrove.game.controllers;

/// <summary>Stones that travel along roads and through portals.</summary>
[NotBuiltYet]
public class MotionController : MechanicToCome
{
    /// <summary>The place of a portal: its cell, the next one in the direction of its pivot, and what lies between.</summary>
    public static Area createArea(int posX, int posY, Direction d) => new(
        Math.Min(posX, posX + d.x), Math.Min(posY, posY + d.y),
        Math.Max(posX, posX + d.x) + 1, Math.Max(posY, posY + d.y) + 1);

    /// <summary>Gives stones that can't take their next step the priority 1, and the others 0.</summary>
    public virtual void updateBlokedProirity(List<GameStone> stones)
    {
        foreach (var stone in stones)
            stone.priority = 0;
    }

    /// <summary>Finds the travelling stones of the board.</summary>
    public virtual void updateMotionStones()
    {
    }

    /// <summary>The cell of the portal that a cell belongs to, or a travelling stone's own cell.</summary>
    public virtual GameCell? cellParent(GameCell? cell) => null;

    /// <summary>The side to which a stone would travel next but can't; none when the way is free.</summary>
    public virtual Direction? nextCellBloked(GameStone stone) => null;

    /// <summary>For how many moves no stone has been able to travel.</summary>
    public virtual int cycleWithoutMove => 0;

    public virtual void resetCycleWithoutMove()
    {
    }
}
