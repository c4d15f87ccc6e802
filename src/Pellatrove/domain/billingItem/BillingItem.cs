namespace pellatrove.domain.billingItem;

/// <summary>An item of the shop.</summary>
[NotBuiltYet]
public class BillingItem
{
    public int id { get; set; }
    public int count { get; set; }
    public float localizedPrice { get; set; }
}
