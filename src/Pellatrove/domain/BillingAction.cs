using pellatrove.domain.billingItem;

namespace pellatrove.domain;

/// <summary>An offer for a limited time.</summary>
[NotBuiltYet]
public class BillingAction
{
    public virtual bool available => false;
    public virtual BillingItem? itemInfo => null;
}
