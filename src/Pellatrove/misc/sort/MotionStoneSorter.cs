using pellatrove.game;
using pellatrove.game.generators;

namespace pellatrove.misc.sort;

/// <summary>Stones by priority, then those that fewer keys are already on their way to.</summary>
public class MotionStoneSorter(RandomGenerator random) : RandomTieSorter(random)
{
    protected override int compareKeys(GameStone a, GameStone b) =>
        a.priority != b.priority ? a.priority.CompareTo(b.priority) : a.usedKeys.CompareTo(b.usedKeys);
}
