using pellatrove.game.generators;

namespace pellatrove.misc.sort;

/// <summary>A random order in which an item of higher priority more often comes first.</summary>
public class PriorityRandomSorter(RandomGenerator? random) : ISorter
{
    protected RandomGenerator? _random = random;

    public virtual int compare(object a, object b)
    {
        var first = ((PrioritySortItem)a).priority;
        var second = ((PrioritySortItem)b).priority;
        if (first == second) return 0;

        return ArrayUtils.nextDouble(_random) * ((double)first + second) > first ? 1 : -1;
    }
}
