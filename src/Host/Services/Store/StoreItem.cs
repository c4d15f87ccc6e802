namespace Platform;

/// <summary>A product that the game wants to sell.</summary>
/// <param name="IsConsumable">Can be bought again.</param>
public sealed record StoreItem(string Id, bool IsConsumable);
