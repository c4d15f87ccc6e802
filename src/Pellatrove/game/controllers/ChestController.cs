using System.Collections.Generic;
using pellatrove.game.stoneGenerators;

namespace pellatrove.game.controllers;

/// <summary>Chests: what they drop, and when.</summary>
[NotBuiltYet]
public class ChestController
{
    public virtual void reset()
    {
    }

    public virtual void updateChests(GameField gameField, GeneratorContainer generator)
    {
    }

    /// <summary>A chest in the window holds something of this colour.</summary>
    public virtual bool haveCellColor(CellColor cellColor) => false;

    /// <summary>What the chests drop now.</summary>
    public virtual List<Explosion> chestDropExplosions() => [];
}
