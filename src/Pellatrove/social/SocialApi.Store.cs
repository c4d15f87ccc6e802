/*
 * Takes readiness and prices from the device's MobileBillingApi, while orders made here end in
 * failure.
 */
using System.Collections.Generic;
using pellatrove.billing;
using pellatrove.domain.billingItem;
using pellatrove.game;

namespace pellatrove.social;

/// <remarks>This part sells for money, through the device's store.</remarks>
public partial class SocialApi
{
    public bool isBillingReady() => MobileBillingApi.getInstance().initialized;
    public void initBilling() { }
    public BillingItemPriceData getBillingItemPriceData(BillingItem item) => MobileBillingApi.getInstance().getItemPriceData(item.nameItem);
    /// <summary>
    /// Neither argument is read. ORDER_FAIL is passed to tell through Delayed with a delay of 0,
    /// and getPayerPromotion ends the same way.
    /// </summary>
    public void showOrderBox(string item, string? pricepointId) => Delayed.call1(0, tell, SocialEvent.ORDER_FAIL);
    public void getPayerPromotion(string item) => showOrderBox(item, null);
    public List<BillingItem>? getNotFinishedItems() => null;
}
