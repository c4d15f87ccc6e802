using System.Collections.Generic;
using System.Linq;
using pellatrove.domain.billingItem;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>Everything that can be bought.</summary>
[NotBuiltYet]
public class BillingItemManager
{
    public const int DEFAULT_TEST_AB = 0;
    public const string UNLIMITED_LIVES_OFFER = "unlimited_lives_offer_1";

    protected Dictionary<string, BillingItem> _itemList = [];

    /// <summary>A later item takes the place of an earlier one with its name.</summary>
    public virtual void parse(List<object?>? items)
    {
        _itemList = [];
        foreach (var item in (items ?? []).OfType<ValueMap>().Select(BillingItemHelper.createFromData))
            if (item.nameItem != null) _itemList[item.nameItem] = item;
    }

    public virtual BillingItem? getItemById(string name) => _itemList.GetValueOrDefault(name);

    public virtual BillingItem? getUnlimitedLivesOffer(int testAB, int profileGroup) =>
        getOfferByName(UNLIMITED_LIVES_OFFER, testAB, profileGroup);

    /// <summary>An offer for the player's groups, or else for all players.</summary>
    public virtual BillingItem? getOfferByName(string offerName, int testAB, int profileGroup)
    {
        var offers = _itemList.Values.Where(item => item.nameItem!.Contains(offerName)).ToList();
        return find(testAB, profileGroup) ?? find(DEFAULT_TEST_AB, profileGroup) ?? find(testAB, 0) ?? find(DEFAULT_TEST_AB, 0);

        BillingItem? find(int test, int group) => offers.Find(item => item.testAB == test && item.profileGroup == group);
    }

    /// <summary>All offers of moves whose names contain one of these.</summary>
    public virtual List<BillingItem> getBonusMovesInfo(string lot1, string lot2) =>
        [.. _itemList.Values.Where(item => item.nameItem!.Contains(lot1) || item.nameItem.Contains(lot2))];

    /// <summary>What a film can bring to a player who needs lives.</summary>
    public virtual List<BillingItem> getLivesVideoInfo() =>
        [.. _itemList.Values.Where(static item => item.nameItem!.Contains("lives_video"))];

    public virtual BillingItem? getNewPayerPromotionOffer() => getItemById("new_payer_promotion");
}
