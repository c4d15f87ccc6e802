using System;
using System.Collections.Generic;
using pellatrove.domain.billingItem;
using Platform;
using EventDispatcher = vantex.events.EventDispatcher;

namespace pellatrove.billing;

/// <summary>Talks to the store: loads its products, buys them, and keeps what is paid for until the player has it.</summary>
[NotBuiltYet]
public class MobileBillingApi : EventDispatcher
{
    public static MobileBillingApi getInstance() => _instance ??= new MobileBillingApi();

    static MobileBillingApi? _instance;

    /// <summary>The store has told what it sells.</summary>
    public virtual bool initialized => false;

    public virtual void init() { }
    public virtual bool hasProduct(string gameId) => false;
    public virtual void addProduct(string gameId, bool consumable) { }
    public virtual void initProductList() => Delayed0(() => DispatchErrorEvent("timeout"));
    public virtual BillingItemPriceData getItemPriceData(string? gameId) => new() { priceText = "Not found", currency = "USD" };
    public virtual void buyProduct(string gameId, Action<string> onSuccess, Action<string> onFail) => onFail("ProductUnavailable");
    public virtual List<string> getNotFinishedProducts() => [];
    public virtual void confirmPurchase(string gameId) { }
    public virtual void clearCallbacks() { }

    static void Delayed0(Action action) => action();
}
