using pellatrove.game;
using pellatrove.game.generators;

namespace pellatrove.misc.sort;

/// <summary>Stones that fewer keys are already on their way to, then those that need fewer more.</summary>
public class GameStoneByKeysSorter(RandomGenerator random) : RandomTieSorter(random)
{
    protected override int compareKeys(GameStone a, GameStone b) =>
        a.usedKeys != b.usedKeys ? a.usedKeys.CompareTo(b.usedKeys) : a.getTotalLevel().CompareTo(b.getTotalLevel());
}
