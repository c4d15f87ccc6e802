using System;
using pellatrove.domain.billingItem;

namespace pellatrove.billing;

/// <summary>Carries out purchases.</summary>
[NotBuiltYet]
public class BillingApi
{
    /// <summary>The player gets what he has paid for, though the game ended in between.</summary>
    public virtual void checkForNotFinishedPurchaes() { }

    /// <param name="successDialog">After the shop of coins, which opens when there are too few.</param>
    /// <param name="isVideo">The player pays with a film that he watches.</param>
    public virtual void buy(
        BillingItem item, Action? onSuccess = null, Action? onFail = null, Action? onCancel = null,
        Action<BillingItem>? successDialog = null, Action? failDialog = null, bool isVideo = false) => onFail?.Invoke();
}
