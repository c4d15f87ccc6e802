using System;
using pellatrove.domain.billingItem;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the shop of coins.</summary>
/// <param name="onClose">Gets what the player has wanted to buy last; none when he only looked.</param>
public class ShopCoinsWindowParams(Action<BillingItem?>? onClose) : DialogWindowParams
{
    public Action<BillingItem?>? onClose = onClose;
}
