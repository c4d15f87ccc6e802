using pellatrove.state;

namespace com.morvane.pellatrove.analytics;

/// <summary>Names what the player buys and gets.</summary>
[NotBuiltYet]
public static class CategoryPayments
{
    public static StateManager? stateManager;

    /// <summary>What kind of thing the player buys next.</summary>
    public static string? ITEM_TYPE;

    // What the player buys now. The price is in coins or US cents.
    public static string? ITEM;
    public static float COST;
    public static int COUNT;

    /// <summary>Notes in which level the player buys.</summary>
    public static void updateLevel() { }

    /// <summary>The kind of a present.</summary>
    public static string id2Type(string? giftType) => giftType switch
    {
        not null when giftType.Contains("Life") => "Life",
        not null when giftType.Contains("coins") => "Coins",
        _ => "Boost",
    };

    /// <summary>A step of a purchase.</summary>
    /// <param name="isBoosterShop">Whether it is about boosters. Other steps count only after one that is.</param>
    public static void sendBuyBoosterEvent(string @event, bool isBoosterShop) { }

    /// <summary>Where the player buys.</summary>
    public static string? getDesignBuyArea() => null;
}
