using pellatrove.domain.billingItem;

namespace pellatrove.misc.sort;

/// <summary>Shop items by id.</summary>
public class BillingItemIdSorter(bool ascending = true) : Sorter<BillingItem>
{
    protected bool _ascending = ascending;

    protected override int compare(BillingItem a, BillingItem b) =>
        _ascending ? a.id.CompareTo(b.id) : b.id.CompareTo(a.id);
}
