/*
 * Reports how a purchase ended, from what CategoryPayments and CategoryBooster hold about it in
 * static fields. Cancel and fail differ only in the event name they give their base class. Confirm
 * reports a payment in money, the server command one in coins. The first three clear the notes
 * after reporting, so the next purchase doesn't inherit them.
 */
using dorrel.console;
using pellatrove;

namespace com.morvane.pellatrove.analytics.commands;

// What became of a purchase. Those who began it have noted what it is about.

/// <summary>Reports a purchase for money that didn't come about.</summary>
public abstract class AnalyticsBillingEndCommand(string boosterEvent) : AnalyticsCommand
{
    /// <summary>
    /// The event is sent before the notes are cleared.
    /// </summary>
    protected override void report()
    {
        CategoryPayments.sendBuyBoosterEvent(boosterEvent, false);
        CategoryPayments.resetItemPurchase();
        CategoryBooster.buyBoosterClear();
    }
}

/// <summary>The player has thought better of it.</summary>
public class AnalyticsBillingCancelCommand() : AnalyticsBillingEndCommand(CategoryPayments.BUY_GOODS_CANCEL);

/// <summary>The store has refused.</summary>
public class AnalyticsBillingFailCommand() : AnalyticsBillingEndCommand(CategoryPayments.BUY_GOODS_FAIL);

/// <summary>Reports something bought for money.</summary>
public class AnalyticsBillingConfirmCommand : AnalyticsCommand
{
    protected override void report()
    {
        var price = CategoryPayments.COST;
        var hasPaidBefore = ApplicationConfig.getInstance().isPayedUser;
        Cc.log("billing:success", price, hasPaidBefore, CategoryPayments.payedUser);
        CategoryPayments.sendBuyBoosterEvent(CategoryPayments.BUY_GOODS_SUCCESS, false);
        // Lives get no booster event, only the purchase event above.
        if (!CategoryBooster.isLife) Analytics.trackDesign(CategoryBooster.buyBoosterEvent(), 1, CategoryBooster.area);
        // A price of 0 is no payment. It is the first one only if neither the settings nor an
        // earlier purchase in this run says that the player has paid.
        if (price > 0) trackPayment(price, isFirst: !hasPaidBefore && !CategoryPayments.payedUser);
        CategoryBooster.buyBoosterClear();
        CategoryPayments.resetItemPurchase();
    }

    static void trackPayment(double price, bool isFirst)
    {
        var area = CategoryPayments.getDesignBuyArea();
        if (isFirst)
        {
            Analytics.trackDesign(CategoryPayments.FIRST_PAYMENT, price, area);
            // Keeps the next purchase in this run from being reported as the first again, even if
            // the settings haven't changed.
            CategoryPayments.payedUser = true;
        }
        // The first-payment report carries the price as noted, this one the price converted by
        // votesToCurrency.
        Analytics.trackDesign(CategoryPayments.getDesignBuyEvent(), CategoryPayments.votesToCurrency(price), area);
        Analytics.trackResource(Analytics.FLOW_TYPE_SOURCE, CategoryPayments.CURRENCY_REAL,
            CategoryPayments.ITEM_TYPE!, CategoryPayments.ITEM, CategoryPayments.COUNT, area);
    }
}

/// <summary>Reports something bought for coins.</summary>
public class AnalyticsBillingServerCommand : AnalyticsCommand
{
    protected override void report()
    {
        // Comes first, before the area and the events are put together. The cost is then reported
        // unconverted.
        CategoryPayments.updateLevel();
        var area = CategoryPayments.getDesignBuyArea();
        Analytics.trackDesign(CategoryPayments.getDesignBuyVirtualEvent(), CategoryPayments.COST, area);
        Analytics.trackResource(Analytics.FLOW_TYPE_SOURCE, CategoryPayments.CURRENCY_VIRTUAL,
            CategoryPayments.ITEM_TYPE!, CategoryPayments.ITEM, CategoryPayments.COUNT, area);
    }
}
