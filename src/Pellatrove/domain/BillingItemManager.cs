using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.domain.billingItem;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The catalogue: everything that can be bought. Each new configuration brings new items.</summary>
public class BillingItemManager
{
    public const int DEFAULT_TEST_AB = 0;
    public const string UNLIMITED_LIVES_OFFER = "unlimited_lives_offer_1";
    public const string BONUS_LOCATION_OFFER = "bonus_location_offer_1";
    public const string NEW_PAYER_PROMOTION_OFFER = "new_payer_promotion";
    public const string LIFE_RESTORE = "l_restoreLife_1";
    public const string BONUSMOVES_FREE = "bonusMoves_lot2_profile4_ask";
    public const string BONUSMOVES_VIDEO = "bonusMoves_lot2_video";
    public const string BONUSMOVES_VIDEO_BOOSTER = "bonusMoves_lot2_video_booster";
    public const string LIVES_VIDEO = "lives_video";

    const string CHANNEL = "BillingApi";

    // Ordered, so that every computer finds the same offer first.
    protected OrderedDictionary<string, BillingItem> _itemList = [];
    protected readonly List<BillingItem> _shopItemList = [];

    public virtual void reset()
    {
        _shopItemList.Clear();
        _itemList = [];
    }

    /// <summary>A later item takes the place of an earlier one with its name. What can't be read is not for sale.</summary>
    public virtual void parse(List<object?>? array)
    {
        reset();
        foreach (var entry in array ?? [])
        {
            if (entry is not ValueMap data || data.text("name") is not { } name || !BillingItemHelper.canRead(data["rewards"]))
            {
                Cc.errorch(CHANNEL, "Not for sale, because it can't be read: " + JsonExtension.toJson(entry));
                continue;
            }
            var item = BillingItemHelper.createFromData(data);
            if (item.isShopItem) _shopItemList.Add(item);
            _itemList[name] = item;
        }
    }

    public virtual BillingItem? getItemById(string name) => _itemList.GetValueOrDefault(name);

    /// <summary>The shop of coins: what is meant for the player's groups, or else for all.</summary>
    public virtual List<BillingItem> getShopCoins(string? network, int testAB, string? currency, int? profileGroup = null) =>
        ofGroups(_shopItemList, testAB, profileGroup ?? 0);

    public virtual BillingItem? getNewPayerPromotionOffer() => getItemById(NEW_PAYER_PROMOTION_OFFER);

    /// <summary>All lives at once.</summary>
    public virtual BillingItem? getLifeResporeItem() => getItemById(LIFE_RESTORE);

    public virtual BillingItem? getBonusLocationOffer(int testAB, int profileGroup) =>
        getOfferByName(BONUS_LOCATION_OFFER, testAB, profileGroup);

    public virtual BillingItem? getUnlimitedLivesOffer(int testAB, int profileGroup) =>
        getOfferByName(UNLIMITED_LIVES_OFFER, testAB, profileGroup);

    /// <summary>An offer for the player's groups, or else for all players.</summary>
    /// <param name="offerName">May be followed by more in the item's name.</param>
    public virtual BillingItem? getOfferByName(string offerName, int testAB, int profileGroup) =>
        ofGroups(itemsNamed(offerName), testAB, profileGroup).FirstOrDefault();

    /// <summary>All offers of moves whose names contain one of these.</summary>
    public virtual List<BillingItem> getBonusMovesInfo(string lot1, string lot2) => itemsNamed(lot1, lot2);

    /// <summary>What a film can bring to a player who needs lives.</summary>
    public virtual List<BillingItem> getLivesVideoInfo() => itemsNamed(LIVES_VIDEO);

    /// <summary>What the store sells.</summary>
    public virtual List<BillingItem> getBillingItemsForRealPayments() => [.. _itemList.Values.Where(static item => item.priceFb > 0)];

    List<BillingItem> itemsNamed(params string[] parts) =>
        [.. _itemList.Where(entry => Array.Exists(parts, entry.Key.Contains)).Select(static entry => entry.Value)];

    static List<BillingItem> ofGroups(List<BillingItem> items, int testAB, int profileGroup)
    {
        foreach (var (test, group) in new[] { (testAB, profileGroup), (DEFAULT_TEST_AB, profileGroup), (testAB, 0), (DEFAULT_TEST_AB, 0) })
            if (items.FindAll(item => item.testAB == test && item.profileGroup == group) is { Count: > 0 } found) return found;
        return [];
    }
}
