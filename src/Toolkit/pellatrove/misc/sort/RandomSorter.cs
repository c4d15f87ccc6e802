using pellatrove.game.generators;

namespace pellatrove.misc.sort;

/// <summary>A random order: every comparison of two different items is a coin flip.</summary>
public class RandomSorter(RandomGenerator? random) : ISorter
{
    protected RandomGenerator? _random = random;

    public virtual int compare(object a, object b)
    {
        if (ArrayUtils.isSame(a, b)) return 0;
        return ArrayUtils.nextDouble(_random) > 0.5 ? 1 : -1;
    }
}
