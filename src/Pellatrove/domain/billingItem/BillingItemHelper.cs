namespace pellatrove.domain.billingItem;

/// <summary>Makes items of the shop.</summary>
[NotBuiltYet]
public class BillingItemHelper;
