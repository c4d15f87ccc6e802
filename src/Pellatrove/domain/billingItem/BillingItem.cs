using System.Collections.Generic;
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.billingItem;

/// <summary>An item of the shop.</summary>
[NotBuiltYet]
public class BillingItem
{
    public BillingItem(ValueMap? data = null)
    {
        if (data == null) return;
        id = data.integer("id");
        nameItem = data.text("name");
        price = data.integer("priceCoins");
        oldPrice = data.integer("priceCoinsOld");
        isRealPayment = data.integer("priceFb") > 0 || data.integer("priceYm") > 0;
        testAB = data.integer("testAB");
        profileGroup = data.integer("profileGroup");
        count = data.integer("count");
        rewards = BillingItemHelper.parseRewards(data.text("rewards"));
    }

    public int id { get; set; }
    public string? nameItem { get; }

    /// <summary>In coins.</summary>
    public double price { get; private set; }

    /// <summary>Before the sale; 0 without one.</summary>
    public double oldPrice { get; }

    public string priceText => "";
    public string oldPriceText => "";
    public bool hasUnlimitedLife => rewards.Exists(static reward => reward.name == Reward.TH_UNLIM_LIFE);
    public bool isRealPayment { get; }
    public int testAB { get; }
    public int profileGroup { get; }
    public int count { get; set; }
    public float localizedPrice { get; set; }
    public bool isAvaliable { get; }
    public List<Reward> rewards { get; set; } = [];

    public virtual void setDbPrice(double value) => price = value;
}
