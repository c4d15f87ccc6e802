using System.Collections;
using System.Globalization;

namespace pellatrove.utils;

/// <summary>Goes alike through the keys of a map and the items of an array.</summary>
/// <typeparam name="T">What the items are, or what the texts of the keys stand for.</typeparam>
public class IteratorWrapper<T>
{
    readonly IEnumerator _iterator;
    bool _hasNext;

    public IteratorWrapper(IEnumerator iterator)
    {
        _iterator = iterator;
        _hasNext = iterator.MoveNext();
    }

    public virtual bool hasNext() => _hasNext;

    public virtual T next()
    {
        var item = _iterator.Current;
        _hasNext = _iterator.MoveNext();
        return item is T known ? known : (T)Convert.ChangeType(item, typeof(T), CultureInfo.InvariantCulture)!;
    }
}
