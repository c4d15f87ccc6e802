using System.Collections.Generic;

namespace pellatrove.game;

/// <summary>Finds the matches that stones of the board take part in.</summary>
[NotBuiltYet]
public class CombinationFinder
{
    public virtual List<Combination> findAll(List<GameStone> stones) => [];
}
