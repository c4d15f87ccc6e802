namespace Platform;

/// <summary>What the store says about a product.</summary>
/// <param name="PriceText">As the player reads it, with the currency.</param>
/// <param name="Currency">Its ISO code.</param>
/// <param name="IsForSale">False for one that only shows an old price.</param>
public sealed record StoreProduct(string Id, string Title, decimal Price, string PriceText, string Currency, bool IsForSale = true);
