namespace pellatrove.misc.sort;

/// <summary>An item with the weight that <see cref="PriorityRandomSorter"/> gives it; told apart by identity.</summary>
public class PrioritySortItem(object? item, int priority)
{
    public object? item = item;
    public int priority = priority;
}
