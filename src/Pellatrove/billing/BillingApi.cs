using System;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.windows.dialogManager;
using vantex.events;

namespace pellatrove.billing;

/// <summary>Carries out purchases. Those for coins are built, those for money and films not yet.</summary>
[NotBuiltYet]
public class BillingApi
{
    // Sent on the application's bus.

    /// <summary>The player has what he paid for with money, or with watching a film.</summary>
    public const string BILLING_SUCCESS = "billingSuccess";

    /// <summary>The store has been paid.</summary>
    public const string BILLING_CONFIRM = "billingConfirm";

    public const string BILLING_CANCEL = "billingCancel";
    public const string BILLING_FAIL = "billingFail";

    /// <summary>Something was bought for coins.</summary>
    public const string BILLING_SERVER = "billingServer";

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected DialogManager _dialogManager;

    /// <summary>The player gets what he has paid for, though the game ended in between.</summary>
    public virtual void checkForNotFinishedPurchaes() { }

    /// <param name="successDialog">After the shop of coins, which opens when there are too few.</param>
    /// <param name="isVideo">The player pays with a film that he watches.</param>
    public virtual void buy(
        BillingItem item, Action? onSuccess = null, Action? onFail = null, Action? onCancel = null,
        Action<BillingItem>? successDialog = null, Action? failDialog = null, bool isVideo = false)
    {
        var repository = Repository.getInstance();
        if (isVideo || item.isRealPayment || repository.user.currency.coins < item.price)
        {
            onFail?.Invoke();
            return;
        }
        _dialogManager.setWaitScreenVisible(true);
        var purchase = Methods.makeBuyItem(item.nameItem!, repository.currentStateName ?? "", (float)CategoryLevels.progress,
            repository.currentLevel, repository.sesionAttempt);
        purchase.setOnNetworkErrorHandlers(onNetworkError, onNetworkError);
        ApiConnector.getInstance().call(purchase, answer => onServerAnswer(answer, onSuccess, onFail));
    }

    void onServerAnswer(ValueMap answer, Action? onSuccess, Action? onFail)
    {
        _dialogManager.setWaitScreenVisible(false);
        if (answer["response"] is not ValueMap response)
        {
            onFail?.Invoke();
            return;
        }
        Repository.getInstance().user.updateData(response);
        _ed.dispatchEvent(new Event(BILLING_SERVER));
        onSuccess?.Invoke();
    }

    void onNetworkError(MethodQueueNode node)
    {
        node.method.clearOnNetworkErrorHandlers();
        _dialogManager.setWaitScreenVisible(false);
    }
}
