using System;

namespace pellatrove.game.controllers;

/// <summary>Stones that travel along roads and through portals.</summary>
[NotBuiltYet]
public class MotionController
{
    /// <summary>The place of a portal: its cell, the next one in the direction of its pivot, and what lies between.</summary>
    public static Area createArea(int posX, int posY, Direction d) => new(
        Math.Min(posX, posX + d.x), Math.Min(posY, posY + d.y),
        Math.Max(posX, posX + d.x) + 1, Math.Max(posY, posY + d.y) + 1);
}
