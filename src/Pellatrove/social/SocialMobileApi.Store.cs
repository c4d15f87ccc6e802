/*
 * Sells the game's items for real money through the device's store and reports each outcome as an
 * event of this object. initBilling makes the store know the items, and COMPLETE or ERROR tells
 * how that ended. showOrderBox then starts a purchase, which comes back through onOrderSuccess or
 * onFailBuy. Purchases the store still holds as unfinished are found again with
 * getNotFinishedItems.
 */
using dorrel.console;
using pellatrove.billing;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.misc;
using vantex.events;

namespace pellatrove.social;

/// <remarks>This part sells for money, through the device's store.</remarks>
public partial class SocialMobileApi
{
    const string STORE_CHANNEL = "MobileBillingApi", CANCELLED = "UserCancelled", UNAVAILABLE = "ProductUnavailable";

    static MobileBillingApi store => MobileBillingApi.getInstance();

    public override bool isBillingReady() => store.initialized;

    public override void initBilling()
    {
        var items = Repository.getInstance().billingItemManager.getBillingItemsForRealPayments();
        var missing = items.FindAll(static item => !store.hasProduct(item.nameItem!));
        // With nothing to ask the store, COMPLETE goes out at once, before this method returns, so
        // listeners must be added before the call.
        if (missing.Count == 0)
        {
            Cc.logch(STORE_CHANNEL, "billing is ready");
            dispatchEvent(new Event(Event.COMPLETE));
            return;
        }
        missing.ForEach(register);
        if (InternetExtension.isConnectionAvaliable)
        {
            store.addEventListener(Event.COMPLETE, forwardBillingEvent);
            store.addEventListener(ErrorEvent.ERROR, forwardBillingEvent);
            store.initProductList();
            return;
        }
        Cc.logch(STORE_CHANNEL, "no connection, some items can be not avaliable");
        // With 10 items and 3 missing this logs "7 of 10"; ERROR follows even if just one is
        // missing.
        Cc.logch(STORE_CHANNEL, $"{items.Count - missing.Count} of {items.Count} are avaliable");
        dispatchEvent(new ErrorEvent(ErrorEvent.ERROR));
    }

    public override BillingItemPriceData getBillingItemPriceData(BillingItem item) => store.getItemPriceData(item.nameItem);

    public override void showOrderBox(string item, string? pricepointId)
    {
        // An unfinished purchase may go to the store again even when its product is no longer
        // available.
        if (store.getItemPriceData(item).isAvaliable || store.getNotFinishedProducts().Contains(item))
            store.buyProduct(item, onOrderSuccess, onFailBuy);
        else
            onFailBuy(UNAVAILABLE);
    }

    /// <summary>Here no network adds anything, so the player pays as always.</summary>
    public override void getPayerPromotion(string item) => showOrderBox(item, null);

    /// <summary>
    /// Only "UserCancelled" counts as canceled; "ProductUnavailable" and other reasons become
    /// ORDER_FAIL, and the reason itself isn't passed on.
    /// </summary>
    public void onFailBuy(string reason) =>
        dispatchEvent(new SocialEvent(reason == CANCELLED ? SocialEvent.ORDER_CANCELED : SocialEvent.ORDER_FAIL));

    public override List<BillingItem>? getNotFinishedItems()
    {
        // Null means the store isn't ready or holds nothing unfinished.
        if (!store.initialized || store.getNotFinishedProducts() is not { Count: > 0 } products) return null;

        var catalogue = Repository.getInstance().billingItemManager;
        // Products the catalogue doesn't know can't be handed out, so they are confirmed here and
        // left out below; the list may therefore be empty.
        foreach (var unknown in products.Where(name => catalogue.getItemById(name) == null)) store.confirmPurchase(unknown);
        return [.. products.Select(catalogue.getItemById).OfType<BillingItem>()];
    }

    static void register(BillingItem item)
    {
        store.addProduct(item.nameItem!, true);
        // A nonzero old price is a second product, named with the OLD_PRICE suffix.
        if (item.oldPrice != 0) store.addProduct(item.nameItem + MobileBillingApi.OLD_PRICE, true);
    }

    /// <summary>The store answers each question once.</summary>
    void forwardBillingEvent(Event e)
    {
        // Both listeners go before the event is passed on, so a handler may call initBilling again
        // without losing its new listeners.
        store.removeEventListener(Event.COMPLETE, forwardBillingEvent);
        store.removeEventListener(ErrorEvent.ERROR, forwardBillingEvent);
        dispatchEvent(e);
    }

    /// <summary>The player gets it first: if that fails, the store still knows that he has paid.</summary>
    void onOrderSuccess(string item, string receipt)
    {
        dispatchEvent(new SocialEvent(SocialEvent.ORDER_SUCCESS, [item, receipt]));
        store.confirmPurchase(item);
    }
}
