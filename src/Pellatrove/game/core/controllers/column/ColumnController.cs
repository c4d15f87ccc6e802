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
}
