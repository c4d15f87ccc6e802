using pellatrove.domain.billingItem;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>An offer that only shows what one would look like: it can't be bought.</summary>
public class FakeBillingAction : BillingAction
{
    public FakeBillingAction(BillingItem billingItem) =>
        (actionType, item, itemInfo) = (SPECIAL_OFFER, billingItem.nameItem, billingItem);

    /// <summary>The server knows nothing of it.</summary>
    public override void parse(ValueMap? data) { }
}
