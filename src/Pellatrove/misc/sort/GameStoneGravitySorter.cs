using System.Collections.Generic;
using pellatrove.game;
using pellatrove.game.generators;

namespace pellatrove.misc.sort;

/// <summary>Stones by a priority that the caller gives; a stone without one counts as 0.</summary>
public class GameStoneGravitySorter(Dictionary<GameStone, int> priorityStones, RandomGenerator random) : RandomTieSorter(random)
{
    protected Dictionary<GameStone, int> _priorityStones = priorityStones;

    protected override int compareKeys(GameStone a, GameStone b) =>
        _priorityStones.GetValueOrDefault(a).CompareTo(_priorityStones.GetValueOrDefault(b));
}
