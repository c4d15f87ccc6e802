namespace com.morvane.pellatrove.analytics;

/// <summary>Names what happens with boosters, and keeps where the next one is bought until it is.</summary>
public static class CategoryBooster
{
    public const string BOOST_USED = "Boost:Use:";

    const string PLACE = "Boost:PlaceOfPurchase:", UNKNOWN_PLACE = PLACE + "UNKNOWN:", UNKNOWN_BOOSTER = "UnknownBooster";

    public static string boosterPlace = UNKNOWN_PLACE;
    public static string boosterName = UNKNOWN_BOOSTER;

    /// <summary>Where the next booster is bought: a level, or a location of the map.</summary>
    public static string area = "";

    /// <summary>The player buys lives, not boosters.</summary>
    public static bool isLife;

    public static void setBoosterNameForBuy(string booster) => boosterName = booster;

    public static void buyBoosterSetPlaceMap() => boosterPlace = PLACE + "Map:";

    /// <summary>The next booster is bought within a level.</summary>
    public static void buyBoosterSetPlaceLevel() => boosterPlace = PLACE + "WhilePlaying:";

    /// <summary>The next booster is bought after the last move.</summary>
    public static void buyBoosterSetPlaceLoseDialog() => boosterPlace = PLACE + "LoseDialog:";

    public static void buyBoosterSetPlaceFortuneDialog() => boosterPlace = PLACE + "FortuneDialog:";
    public static void buyBoosterSetPlaceBestBuyDialog() => boosterPlace = PLACE + "BestBuyDialog:";
    public static void buyBoosterSetPlaceShopCoinsDialog() => boosterPlace = PLACE + "ShopCoinsDialog:";
    public static void buyBoosterSetPlaceReqPanel() => boosterPlace = PLACE + "ReqPanel:";

    public static string buyBoosterEvent() => boosterPlace + boosterName;

    public static void buyBoosterClear() => (boosterPlace, boosterName, area, isLife) = (UNKNOWN_PLACE, UNKNOWN_BOOSTER, "", false);

    public static string boostFreeBonus(string? type) => free("Bonus", type);
    public static string boostFreeFortune(string? type) => free("Fortune", type);
    public static string boostFreeStars(string? type) => free("Stars", type);

    /// <summary>The treat of the day.</summary>
    public static string boostFreeDaily(string? type) => free("Daily", type);

    /// <summary>A present from the letter box was taken.</summary>
    public static string boostFreeMail(string? type) => free("Mail", type);

    /// <summary>The player has got to know a booster, and some of it with that.</summary>
    public static string boostFreeGift(string? type) => free("Gift", type);

    static string free(string source, string? type) =>
        type == "coins" ? "Purchases:GetCoins:" + source : $"Boost:Free:{source}:{type ?? "null"}";
}
