using System.Collections.Generic;
using pellatrove.game.directionRules;

namespace pellatrove.game;

/// <summary>Finds the moves that would make a match.</summary>
[NotBuiltYet]
public class CombinationHintFinder
{
    public virtual List<Combination> findPossibleCombination(GameField field, IDirectionRule checkRule) => [];

    /// <summary>The same among stones that have no colour yet.</summary>
    public virtual List<Combination> findPossibleCombinationForRandomStones(GameField field) => [];
}
