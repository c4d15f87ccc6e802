using pellatrove.game;
using pellatrove.game.generators;

namespace pellatrove.misc.sort;

/// <summary>Base of the orders of stones in which a coin flip decides between equals.</summary>
public abstract class RandomTieSorter(RandomGenerator random) : Sorter<GameStone>
{
    protected RandomGenerator _random = random;

    protected sealed override int compare(GameStone a, GameStone b)
    {
        if (a == b) return 0;
        var order = compareKeys(a, b);
        if (order != 0) return order;
        return _random.nextDouble() > 0.5 ? 1 : -1;
    }

    protected abstract int compareKeys(GameStone a, GameStone b);
}
