using System;
using pellatrove.domain.billingItem;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the shop of coins.</summary>
public class ShopCoinsWindowParams(Action<BillingItem>? onClose) : DialogWindowParams
{
    public Action<BillingItem>? onClose = onClose;
}
