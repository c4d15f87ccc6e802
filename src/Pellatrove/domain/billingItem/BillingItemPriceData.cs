namespace pellatrove.domain.billingItem;

/// <summary>What the store says about the price of a product.</summary>
public class BillingItemPriceData
{
    /// <summary>As the player reads it, with the currency.</summary>
    public string? priceText;

    public string? oldPriceText;

    /// <summary>Its ISO code.</summary>
    public string? currency;

    public float localizedPrice;
    public float localizedOldPrice;

    /// <summary>The product can be bought now.</summary>
    public bool isAvaliable;
}
