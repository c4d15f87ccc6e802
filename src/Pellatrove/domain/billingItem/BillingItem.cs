using System.Globalization;
using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.social;

namespace pellatrove.domain.billingItem;

/// <summary>An item of the shop: what it gives, and what it costs in coins or in money.</summary>
public class BillingItem
{
    /// <summary>The parameter that says which bonus location is bought.</summary>
    public const string PARAM_BONUS_LOCATION = "bonusLocation";

    const string CHANNEL = "BillingApi";
    const double SECONDS_OF_HOUR = 3600;

    protected readonly string? _title;
    protected readonly string? _description;
    protected float _price;
    protected readonly float _oldPrice;
    protected ValueMap? _clientParams;

    public BillingItem(ValueMap? data = null)
    {
        data ??= [];
        id = data.integer("id");
        nameItem = data.text("name");
        _title = data.text("title");
        _description = data.text("description");
        iconUrl = data.text("iconUrl");
        country = data.text("country");
        pricepointId = data.text("pricepoint_id");
        testAB = data.integer("testAB");
        profileGroup = data.integer("profileGroup");
        stage = data.integer("stage");
        oldCount = data.integer("oldCount");
        isShopItem = data.flag("isShopItem");
        popular = data.flag("popular");
        profitably = data.flag("profitably");
        rewards = BillingItemHelper.parseRewards(data.text("rewards"));

        priceFb = data.integer("priceFb");
        priceYm = data.integer("priceYm");
        priceYmOld = data.integer("priceYmOld");
        isRealPayment = priceFb > 0 || priceYm > 0;
        (_price, _oldPrice) = priceFb > 0 ? (priceFb, data.integer("priceFbOld"))
            : priceYm > 0 ? (priceYm, priceYmOld)
            : (data.integer("priceCoins"), data.integer("priceCoinsOld"));
        catalogPrice = _price;

        count = pricepointId == null ? getCount() : data.integer("count");
        hasUnlimitedLife = hasReward(Reward.TH_UNLIM_LIFE);
    }

    public virtual int id { get; }

    /// <summary>By this name the catalogue, the server and the store know the item.</summary>
    public virtual string? nameItem { get; }

    public virtual string? iconUrl { get; }
    public virtual string? country { get; }

    /// <summary>The step of the store's price list; none for most items.</summary>
    public virtual string? pricepointId { get; }

    /// <summary>Only for players of this test group; 0 for all.</summary>
    public virtual int testAB { get; }

    /// <summary>Only for players of this profile group; 0 for all.</summary>
    public virtual int profileGroup { get; }

    /// <summary>Of an offer that goes on in stages.</summary>
    public virtual int stage { get; }

    /// <summary>Stands in the shop of coins.</summary>
    public virtual bool isShopItem { get; }

    public virtual bool popular { get; }

    /// <summary>Gives most for the money.</summary>
    public virtual bool profitably { get; }

    public virtual List<Reward> rewards { get; set; }
    public virtual bool hasUnlimitedLife { get; }

    /// <summary>Of its main reward.</summary>
    public virtual int count { get; }

    /// <summary>Before the sale.</summary>
    public virtual int oldCount { get; }

    /// <summary>What the rewards hold on top of their counts.</summary>
    public virtual int extraCount => rewards.Sum(static reward => reward.extraCount);

    // Prices

    /// <summary>Costs money, not coins.</summary>
    public virtual bool isRealPayment { get; }

    /// <summary>In US cents; 0 for an item that the store doesn't sell.</summary>
    public virtual int priceFb { get; }

    public virtual int priceYm { get; }
    public virtual int priceYmOld { get; }

    /// <summary>In coins, or in the player's currency.</summary>
    public virtual float price => isRealPayment ? inCurrencyOfPlayer(_price) : _price;

    /// <summary>Before the sale; 0 without one.</summary>
    public virtual float oldPrice => isRealPayment ? inCurrencyOfPlayer(_oldPrice) : _oldPrice;

    public virtual string? priceText => storePrice.priceText;
    public virtual string? oldPriceText => storePrice.oldPriceText;
    public virtual string priceTextWithoutCurrecy => withCents(localizedPrice);
    public virtual string oldPriceTextWithoutCurrecy => withCents(localizedOldPrice);
    public virtual float localizedPrice => storePrice.localizedPrice;
    public virtual float localizedOldPrice => storePrice.localizedOldPrice;

    /// <summary>The store sells it now; never true for an item that costs coins.</summary>
    public virtual bool isAvaliable => storePrice.isAvaliable;

    BillingItemPriceData storePrice => SocialApi.getInstance().getBillingItemPriceData(this);

    /// <summary>In coins or US cents, as configured.</summary>
    public virtual float getDbPrice() => _price;

    /// <summary>What <see cref="getDbPrice"/> was before an offer changed it.</summary>
    public virtual float catalogPrice { get; }

    public virtual void setDbPrice(float price) => _price = price;

    static float inCurrencyOfPlayer(float cents)
    {
        var rate = Repository.getInstance().socialUser?.exchangeRate ?? new ExchangeRate();
        return (float)(ExchangeRate.round(rate.convertPrice(cents) / rate.delimiter * ExchangeRate.CENTS) / (double)ExchangeRate.CENTS);
    }

    static string withCents(float price) => price.ToString("0.00", CultureInfo.InvariantCulture);

    // Texts

    public virtual string title => _title == null ? "Item has no title" : T.text(_title);
    public virtual string description => _description == null ? "Item has no description" : T.text(_description);

    /// <summary>All that the player gets, in words.</summary>
    public virtual string titleByRewards => rewards.Count == 0 ? title : string.Join(" + ", rewards.Select(titleOf));

    static string titleOf(Reward reward)
    {
        var id = reward.name == "bonusLocation" ? "bonus_location_title" : $"bill_{reward.name}_title";
        var amount = reward.name == Reward.TH_UNLIM_LIFE ? reward.countPlusExtras / SECONDS_OF_HOUR : reward.countPlusExtras;
        return T.text(id).Replace("{{" + reward.name + "}}", TextForm.of(amount));
    }

    // Rewards

    /// <summary>How much it gives of the first known reward that its own name holds.</summary>
    public virtual int getCount() => Reward.ALL_REWARD.Find(name => nameItem?.Contains(name) == true) is { } main ? getReward(main)?.count ?? 0 : 0;

    public virtual bool hasReward(string name) => getReward(name) != null;

    public virtual Reward? getReward(string name) => rewards.Find(reward => reward.name == name);

    // What the server has to know of this purchase. It waits on the disk until the purchase is over, for it may end in a later run.

    public virtual void addClientParam(string key, object? value) => (_clientParams ??= [])[key] = value;

    public virtual ValueMap? getClientParams() => _clientParams;

    public virtual void saveClientParams()
    {
        if (Repository.getInstance().isMobile && _clientParams != null)
            LocalData.getInstance().setString(nameItem!, JsonExtension.toJson(_clientParams)!);
    }

    public virtual void restoreClientParams()
    {
        if (!Repository.getInstance().isMobile || _clientParams != null) return;
        var saved = LocalData.getInstance().getString(nameItem!);
        if (saved == "") return;

        _clientParams = JsonExtension.jsonToDictionary(saved);
        if (_clientParams != null) Cc.logch(CHANNEL, "Succesfully restored billing params for " + nameItem);
        else Cc.errorch(CHANNEL, "Can't restore params for " + nameItem);
        Cc.logch(CHANNEL, saved);
    }

    public virtual void clearCliendParams()
    {
        if (Repository.getInstance().isMobile && _clientParams != null) LocalData.getInstance().setString(nameItem!, "");
    }
}
