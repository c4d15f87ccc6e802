using pellatrove.game.generators;

namespace pellatrove.misc.sort;

/// <summary>An order for <see cref="ArrayUtils.sortArray"/>.</summary>
public interface ISorter
{
    /// <summary>Above 0 puts a after b, below 0 before it; 0 leaves their order to the sort, which is not stable.</summary>
    int compare(object a, object b);
}

/// <summary>Base of the orders that know what they sort.</summary>
public abstract class Sorter<T> : ISorter
{
    public int compare(object a, object b) => compare((T)a, (T)b);

    protected abstract int compare(T a, T b);
}

/// <summary>Anything by its text.</summary>
public class StringSorter : ISorter
{
    public virtual int compare(object a, object b) => TextForm.compare(TextForm.of(a), TextForm.of(b));
}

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

/// <summary>An item with the weight that <see cref="PriorityRandomSorter"/> gives it.</summary>
public record PrioritySortItem(object? item, int priority);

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
