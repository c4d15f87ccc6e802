using pellatrove.state;

namespace com.morvane.pellatrove.analytics;

/// <summary>Names what the player buys and gets.</summary>
[NotBuiltYet]
public static class CategoryPayments
{
    public static StateManager? stateManager;

    /// <summary>What kind of thing the player buys next.</summary>
    public static string? ITEM_TYPE;

    /// <summary>The kind of a present.</summary>
    public static string id2Type(string? giftType) => giftType switch
    {
        not null when giftType.Contains("Life") => "Life",
        not null when giftType.Contains("coins") => "Coins",
        _ => "Boost",
    };

    /// <summary>Where the player buys.</summary>
    public static string? getDesignBuyArea() => null;
}
