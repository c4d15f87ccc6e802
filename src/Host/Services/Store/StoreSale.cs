namespace Platform;

/// <summary>A purchase in the test store.</summary>
/// <param name="IsConfirmed">The game has given the player what he bought.</param>
public sealed record StoreSale(string Receipt, string Product, bool IsConfirmed);
