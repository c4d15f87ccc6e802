using System.Globalization;
using System.Runtime.InteropServices;
using pellatrove.game.generators;
using pellatrove.misc.sort;

namespace pellatrove.misc;

/// <summary>
/// Sorts, shuffles and random picks. A level replays from its seed only while each of them makes exactly these
/// comparisons and draws in exactly this order, so none may be replaced by a library's.
/// </summary>
public static class ArrayUtils
{
    public static void sortArray<T>(List<T> array, ISorter sorter) => quicksort(array, 0, array.Count - 1, sorter);

    /// <summary>Sorts the items lo to hi, both included.</summary>
    public static void quicksort<T>(List<T> array, int lo, int hi, ISorter sorter)
    {
        if (lo < hi) quicksort(CollectionsMarshal.AsSpan(array), lo, hi, sorter);
    }

    public static void sortFunc<T>(List<T> array, Func<T, T, int> sortFunction) =>
        quicksortFunc(array, 0, array.Count - 1, sortFunction);

    /// <summary>Sorts the items lo to hi, both included.</summary>
    public static void quicksortFunc<T>(List<T> buf, int lo, int hi, Func<T, T, int> f) =>
        quicksort(buf, lo, hi, new FunctionSorter<T>(f));

    /// <summary>A random order that draws one number for every comparison of two different items.</summary>
    public static void randomSort<T>(List<T> array, RandomGenerator? random) => sortArray(array, new RandomSorter(random));

    /// <summary>A random order in which items of higher priority tend to come first; a missing priority counts as 0.</summary>
    public static void sortRandomlyWithPriority<T>(List<T> arrayItems, List<int> arrayPriorities, RandomGenerator? random)
    {
        var items = new List<PrioritySortItem>(arrayItems.Count);
        for (var i = 0; i < arrayItems.Count; i++)
            items.Add(new PrioritySortItem(arrayItems[i], i < arrayPriorities.Count ? arrayPriorities[i] : 0));

        sortArray(items, new PriorityRandomSorter(random));
        for (var i = 0; i < items.Count; i++) arrayItems[i] = (T)items[i].item!;
    }

    /// <summary>Sorts by the items' texts, upper and lower case alike.</summary>
    public static void sortStringsArray<T>(List<T> array) => sortFunc(array, (a, b) => _stringSortuingFunc(a, b));

    public static int _stringSortuingFunc(object? ai, object? bi) =>
        TextForm.compare(TextForm.of(ai).ToLowerInvariant(), TextForm.of(bi).ToLowerInvariant());

    public static void shuffleArray<T>(List<T> array, RandomGenerator? random)
    {
        for (var i = array.Count - 1; i >= 1; i--)
            swapInArray(array, i, (int)Math.Floor(randRange(0, i, random) + 0.5));
    }

    /// <summary>A number from lower up to, but without, upper; without a generator from the unseeded source.</summary>
    public static double randRange(double lower, double upper, RandomGenerator? random) =>
        lower + (upper - lower) * nextDouble(random);

    public static void swapInArray<T>(List<T> array, int first, int second) =>
        (array[first], array[second]) = (array[second], array[first]);

    /// <summary>Appends a random selection to dest, last items first; every selection of that size is equally likely.</summary>
    public static void fillRandomVec<T>(List<T> from, List<T> dest, int numToSelect, RandomGenerator? random)
    {
        for (var left = from.Count; numToSelect > 0 && left > 0; left--)
        {
            if (nextDouble(random) >= (double)numToSelect / left) continue;
            dest.Add(from[left - 1]);
            numToSelect--;
        }
    }

    /// <summary>Appends the first items of from to dest.</summary>
    public static void fillList<T>(List<T> from, List<T> dest, int numToSelect)
    {
        for (var i = 0; i < from.Count && i < numToSelect; i++) dest.Add(from[i]);
    }

    /// <summary>Sets every item that the array has.</summary>
    public static void fillArray<T>(List<T> array, T number) => CollectionsMarshal.AsSpan(array).Fill(number);

    /// <summary>Whether both hold the same objects, equal numbers and equal texts in the same order.</summary>
    public static bool listsEqual<A, B>(List<A> a, List<B> b)
    {
        if (a.Count != b.Count) return false;
        for (var i = 0; i < a.Count; i++)
            if (!isSame(a[i], b[i])) return false;
        return true;
    }

    public static void clearArray<T>(List<T> array) => array.Clear();

    internal static double nextDouble(RandomGenerator? random) => random?.nextDouble() ?? Random.Shared.NextDouble();

    /// <summary>Objects by identity, whatever their Equals says; numbers and texts by value.</summary>
    internal static bool isSame(object? a, object? b)
    {
        if (ReferenceEquals(a, b)) return true;
        if (a is string text) return b is string other && text == other;
        if (a is not ValueType || b is not ValueType) return false;
        return a.GetType() == b.GetType() ? a.Equals(b) : isNumber(a) && isNumber(b) && toDouble(a) == toDouble(b);
    }

    static bool isNumber(object value) => value is not Enum && Convert.GetTypeCode(value) is >= TypeCode.SByte and <= TypeCode.Decimal;

    static double toDouble(object number) => Convert.ToDouble(number, CultureInfo.InvariantCulture);

    static void quicksort<T>(Span<T> items, int lo, int hi, ISorter sorter)
    {
        while (lo < hi)
        {
            object pivot = items[(lo + hi) / 2]!;
            var i = lo;
            var j = hi;
            while (i <= j)
            {
                while (i < hi && sorter.compare(items[i]!, pivot) < 0) i++;
                while (j > lo && sorter.compare(items[j]!, pivot) > 0) j--;
                if (i > j) break;
                (items[i], items[j]) = (items[j], items[i]);
                i++;
                j--;
            }
            quicksort(items, lo, j, sorter);
            lo = i;
        }
    }

    class FunctionSorter<T>(Func<T, T, int> function) : ISorter
    {
        public int compare(object a, object b) => function((T)a, (T)b);
    }
}
