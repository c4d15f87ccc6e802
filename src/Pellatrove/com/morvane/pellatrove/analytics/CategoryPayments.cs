using pellatrove.domain;
using pellatrove.state;

namespace com.morvane.pellatrove.analytics;

/// <summary>Names what the player buys and gets, and keeps what he buys now until the shop has answered.</summary>
public static class CategoryPayments
{
    public const string FIRST_PAYMENT = "Purchases:FirstPayment";
    public const string BUY_BOOSTER_DIALOG = "Purchases:Boost:Dialog";
    public const string BUY_BOOSTER_BILLING = "Purchases:Boost:Billing";
    public const string BUY_BOOSTER_SUCCESS = "Purchases:Boost:Success";
    public const string BUY_BOOSTER_CANCEL = "Purchases:Boost:Cancel";
    public const string BUY_BOOSTER_FAIL = "Purchases:Boost:Fail";
    public const string BUY_GOODS_SUCCESS = "Purchases:Goods:Success";
    public const string BUY_GOODS_CANCEL = "Purchases:Goods:Cancel";
    public const string BUY_GOODS_FAIL = "Purchases:Goods:Fail";

    public const string CURRENCY_DAILY = "Daily";
    public const string CURRENCY_QUEST = "Quest";
    public const string CURRENCY_MAIL = "Mail";
    public const string CURRENCY_VIRTUAL = "Virtual";
    public const string CURRENCY_REAL = "Real";

    public const string TYPE_BOOST = "Boost";
    public const string TYPE_COINS = "Coins";
    public const string TYPE_LIFE = "Life";
    public const string TYPE_ACTIONS = "Actions";
    public const string TYPE_LOTTERY = "Lottery";

    const int NONE = -1;

    static int _level = NONE;

    public static StateManager? stateManager;

    /// <summary>What kind of thing the player buys next.</summary>
    public static string? ITEM_TYPE;

    // What the player buys now. The price is in coins or US cents.
    public static string? ITEM;
    public static double COST = NONE;
    public static double COUNT = NONE;

    /// <summary>A booster is being bought.</summary>
    public static bool buyBooster;

    /// <summary>The player's first payment since the game was started has been reported.</summary>
    public static bool payedUser;

    /// <summary>The level in which the player buys; on the map the one that he is to win next.</summary>
    public static int level => _level >= 1 ? _level : Repository.getInstance().user.findLastLevel();

    public static string getDesignBuyEvent() => "Purchases:Real:" + (ITEM ?? "null");
    public static string getBusinessBuyEvent() => getDesignBuyEvent();
    public static string getDesignBuyVirtualEvent() => "Purchases:Virtual:" + (ITEM ?? "null");

    /// <summary>Where the player buys.</summary>
    public static string getDesignBuyArea() => Analytics.areaLevel(level);

    /// <summary>The purchase is over.</summary>
    public static void resetItemPurchase() => (ITEM_TYPE, ITEM, COST, _level) = (null, null, NONE, NONE);

    /// <summary>What a dollar is in the player's currency.</summary>
    public static double getCurrencyFactor() => Repository.getInstance().socialUser?.exchangeRate.usdExchange ?? 1;

    /// <param name="value">In US cents.</param>
    /// <returns>Hundredths of the player's currency.</returns>
    public static int votesToCurrency(double value) => (int)(getCurrencyFactor() * value);

    /// <summary>A step of a purchase.</summary>
    /// <param name="isBoosterShop">Whether it is about boosters. Other steps count only after one that is.</param>
    public static void sendBuyBoosterEvent(string @event, bool isBoosterShop)
    {
        if (!isBoosterShop && !buyBooster) return;
        Analytics.trackDesign(@event, 1);
        buyBooster = isBoosterShop;
    }

    /// <summary>Notes in which level the player buys.</summary>
    public static void updateLevel() => _level = levelOf(GameState.LEVEL_STATE) ?? levelOf(GameState.TUTORIAL_LEVEL) ?? NONE;

    /// <summary>The kind of a present.</summary>
    public static string id2Type(string? giftType) => giftType switch
    {
        not null when giftType.Contains("Life") => TYPE_LIFE,
        not null when giftType.Contains("coins") => TYPE_COINS,
        _ => TYPE_BOOST,
    };

    static int? levelOf(string state) => stateManager?.getState(state) is LevelState screen && screen.getLevel() >= 1 ? screen.getLevel() : null;
}
