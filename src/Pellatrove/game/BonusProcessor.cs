using System.Collections.Generic;

namespace pellatrove.game;

/// <summary>Knows what a bonus stone does when it explodes.</summary>
[NotBuiltYet]
public class BonusProcessor
{
    /// <summary>The combination of two swapped bonus stones; none unless there are exactly two stones.</summary>
    public virtual List<Combination>? findSuperCombinations(List<GameStone> stones) => null;

    /// <summary>The second blasts of the given stones.</summary>
    public virtual List<Combination> explodeDelayed(List<GameStone> stones) => [];

    /// <summary>Sets off every bonus stone in the tree of a combination, and those that their blasts reach.</summary>
    public virtual void explodeBonuses(Explosion explosion, List<Combination> combinations, List<Explosion> explosions)
    {
    }
}
