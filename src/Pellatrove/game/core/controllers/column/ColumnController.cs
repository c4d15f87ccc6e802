using System.Collections.Generic;

namespace pellatrove.game.core.controllers.column;

/// <summary>Columns that shield the stones on their cells.</summary>
[NotBuiltYet]
public class ColumnController
{
    /// <summary>Takes out the stones that may not explode yet; changes the list in place.</summary>
    public virtual void filterExplodeStones(List<GameStone> gameStones, List<GameStone> explodedStones, ExplosionEffect? effect)
    {
    }

    /// <summary>Damages the columns that an explosion step reached.</summary>
    public virtual void update(List<Explosion> explosions)
    {
    }

    /// <summary>The stone stands in a column that a match beside it may damage; false on any other cell.</summary>
    public virtual bool availableExplode(GameStone stone) => false;

    public virtual void setupSource()
    {
    }
}
