using pellatrove.domain.billingItem;

namespace pellatrove.misc.sort;

/// <summary>Shop items by count; whatever is no shop item stays where it is.</summary>
public class CountSorter(bool ascending = true) : ISorter
{
    protected bool _ascending = ascending;

    public virtual int compare(object a, object b)
    {
        if (a is not BillingItem first || b is not BillingItem second) return 0;
        return _ascending ? first.count.CompareTo(second.count) : second.count.CompareTo(first.count);
    }
}
