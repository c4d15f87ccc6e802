using pellatrove.domain;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net.apiconnector;

namespace pellatrove.net.methods;

/// <summary>Asks what can be paid for by phone.</summary>
public class MethodBillingGetMobileShopData(string? network, bool sale, string currency, int testAB, int profileType)
    : PlainMethod("billing.getMobileShopData", new MethodParams
    {
        network = network,
        sale = sale,
        currency = currency,
        testAB = testAB,
        profileType = profileType,
    }, MULTI_TRIES);

/// <summary>Tells that a purchase for money begins.</summary>
/// <param name="transactionParams">The item, and where in the game the player is.</param>
public class MethodBiliingStartTransaction(ValueMap transactionParams) : Method("billing.startTransaction", tellsVersion: false)
{
    protected readonly ValueMap _transactionParams = transactionParams;

    public override void addParamsIntoDictionary(ValueMap map) => map["data"] = JsonExtension.toJson(_transactionParams);
}

/// <summary>Tells that a purchase for money has come to nothing.</summary>
public class MethodBillingCancelPayment() : Method("billing.cancelPayment", tellsVersion: false);

/// <summary>Gives the player an item of the shop. Offline the game sells it itself.</summary>
public abstract class LocalPurchaseMethod(string method, string item) : Method(method)
{
    public override ValueMap? emulateServerResponse()
    {
        if (isOnline()) return null;

        var store = LocalUserDataProcessor.getInstance();
        if (!store.shop.buy(item))
            return new ValueMap { ["error"] = new ValueMap { ["code"] = ApiErrorCodes.BILLING_ITEM_NOT_FOUND, ["message"] = $"{item} is not sold" } };
        return makeResponse(new ValueMap
        {
            ["currency"] = store.user.getCurrency(),
            ["boosters"] = store.user.getBoosters(),
            ["lives"] = store.user.getLives(),
            ["completed"] = true,
        });
    }
}

/// <summary>Buys an item of the shop for coins.</summary>
public class MethodBillingBuyItem : LocalPurchaseMethod
{
    readonly string _goal;

    /// <param name="place">The screen on which the player is; what follows says how far in which level.</param>
    public MethodBillingBuyItem(string item, string place, float goal, int level, int attempt) : base("billing.buyItem", item)
    {
        _goal = TextForm.of(goal);
        var time = Repository.getInstance().timeUtil.serverTimeMs;
        setParams(new MethodParams
        {
            item = item,
            place = place,
            goal = goal,
            level = level,
            attempt = attempt,
            time = time,
            sig = SignatureUtil.make(item, place, _goal, level, attempt, time),
        });
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["item"] = _params!.item;
        map["place"] = _params.place;
        map["goal"] = _goal;
        map["level"] = _params.level;
        map["attempt"] = _params.attempt;
        map["time"] = _params.time;
        map["sig"] = _params.sig;
    }
}

/// <summary>Asks for the reward of a film that the player has seen.</summary>
/// <param name="provider">Who showed it.</param>
/// <param name="item">The reward, as an item of the shop.</param>
public class MethodCheckVideoReward(string provider, string item, string transactionId) : LocalPurchaseMethod(nameOf(provider), item)
{
    protected string _item = item;
    protected string _transactionId = transactionId;

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["item"] = _item;
        map["transactionId"] = _transactionId;
    }

    public override ValueMap? emulateServerResponse()
    {
        var answer = base.emulateServerResponse();
        if (answer?.response() is { } given) given["offline"] = true;
        return answer;
    }

    static string nameOf(string provider) => provider switch
    {
        "amazonAds" => "amazon.checkVideoReward",
        "audienceNetwork" => "fbAudience.checkVideoReward",
        "lifeStreetMedia" => "lifestreet.checkVideoReward",
        "unityAds" => "unityAds.checkVideoReward",
        _ => "",
    };
}

/// <summary>Buys an item of a special offer for coins.</summary>
public class MethodBillingBuyActionItem(string item, int price, string place, float goal, int level, int attempt)
    : PlainMethod("billing.buyActionItem", new MethodParams
    {
        item = item,
        price = price,
        place = place,
        goal = goal,
        level = level,
        attempt = attempt,
    });

/// <summary>Takes a special offer that costs nothing.</summary>
public class MethodBillingUseSpecialOffer(string item) : PlainMethod("billing.useSpecialOffer", new MethodParams { item = item });

/// <summary>Buys an offer of the shop.</summary>
public class MethodShopBuyOffer(int offerId) : PlainMethod("shop.buyOffer", new MethodParams { offerId = offerId });

/// <summary>Takes the reward for the status in the social network.</summary>
public class MethodStatusOfferGet(string network) : PlainMethod("status.offerGet", new MethodParams { network = network });

/// <summary>Asks for the offer that a status in the social network brings.</summary>
public class MethodStatusOfferInfo(string network) : PlainMethod("status.offerInfo", new MethodParams { network = network });

/// <summary>Gives the player a special offer, for developers. Numbers below 1 are left to the server.</summary>
public class MethodUserSetOffer(string offerType, int offerStage, int userProfile, int dayNum) : Method("user.setOffer")
{
    protected string _offerType = offerType;
    protected int _offerStage = offerStage, _userProfile = userProfile, _dayNum = dayNum;

    public override bool wrapInCommand => false;

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["offerType"] = _offerType;
        if (_offerStage > 0) map["offerStage"] = _offerStage;
        if (_userProfile > 0) map["userProfile"] = _userProfile;
        if (_dayNum > 0) map["dayNum"] = _dayNum;
    }
}
