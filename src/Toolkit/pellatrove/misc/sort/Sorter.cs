namespace pellatrove.misc.sort;

/// <summary>Base of the orders that know what they sort.</summary>
public abstract class Sorter<T> : ISorter
{
    public int compare(object a, object b) => compare((T)a, (T)b);

    protected abstract int compare(T a, T b);
}
