namespace com.morvane.pellatrove.analytics;

/// <summary>Names what happens with boosters.</summary>
[NotBuiltYet]
public static class CategoryBooster
{
    /// <summary>The player buys lives, not boosters.</summary>
    public static bool isLife;

    /// <summary>The next booster is bought within a level.</summary>
    public static void buyBoosterSetPlaceLevel() { }

    /// <summary>The next booster is bought after the last move.</summary>
    public static void buyBoosterSetPlaceLoseDialog() { }

    /// <summary>Where the next booster is bought: a level, or a location of the map.</summary>
    public static string area = "";

    public static void setBoosterNameForBuy(string booster) { }

    /// <summary>A present from the letter box was taken.</summary>
    public static string boostFreeMail(string? type) =>
        type == "coins" ? "Purchases:GetCoins:Mail" : "Boost:Free:Mail:" + type;

    /// <summary>The treat of the day.</summary>
    public static string boostFreeDaily(string? type) =>
        type == "coins" ? "Purchases:GetCoins:Daily" : "Boost:Free:Daily:" + type;

    /// <summary>The player has got to know a booster, and some of it with that.</summary>
    public static string boostFreeGift(string? type) =>
        type == "coins" ? "Purchases:GetCoins:Gift" : "Boost:Free:Gift:" + type;
}
