namespace pellatrove.misc.sort;

/// <summary>An order for <see cref="ArrayUtils.sortArray"/>.</summary>
public interface ISorter
{
    /// <summary>Above 0 puts a after b, below 0 before it; 0 leaves their order to the sort, which is not stable.</summary>
    int compare(object a, object b);
}
