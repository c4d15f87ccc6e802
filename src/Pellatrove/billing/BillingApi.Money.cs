using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.game;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.events;

namespace pellatrove.billing;

/// <remarks>This part sells for money: the server opens a transaction, the store is paid, and the player gets what he has bought.</remarks>
public partial class BillingApi
{
    void buyForMoney()
    {
        addBusListeners();
        _dialogManager.setWaitScreenVisible(true, true);
        startTransaction(
            _currentItem, place, (float)CategoryLevels.progress, CategoryLevels.currentLevel, CategoryLevels.currentAttempt, onTransactionStarted);
    }

    /// <param name="state">The screen on which the player is; what follows says how far in which level.</param>
    public virtual void startTransaction(BillingItem item, string state, float goal, int level, int attempt, Action<ValueMap> callback)
    {
        var transaction = new ValueMap
        {
            ["item"] = item.nameItem, ["state"] = state, ["goal"] = goal, ["level"] = level, ["attempt"] = attempt,
        };
        foreach (var (key, value) in item.getClientParams() ?? []) transaction[key] = value;
        item.saveClientParams();

        var method = new MethodBiliingStartTransaction(transaction);
        method.setOnNetworkErrorHandlers(startAgain, giveUp);
        ApiConnector.getInstance().addQueuedCommand(method, callback);
    }

    /// <summary>Buys with what the network adds to a first payment.</summary>
    public virtual void getPayerPromotion(BillingItem item, string state, float goal, int level, int attempt)
    {
        _currentItem = item;
        startTransaction(item, state, goal, level, attempt, answer =>
        {
            if (answer.ContainsKey(ERROR))
            {
                Cc.logch(CHANNEL, "onPayerTransactionStarted error");
                // Whoever waits for this purchase waits for the news of it.
                _ed.dispatchEvent(new Event(BILLING_FAIL));
                return;
            }
            _social.getPayerPromotion(item.nameItem!);
        });
    }

    /// <summary>The player gets what he has paid for, though the game ended in between.</summary>
    public virtual void checkForNotFinishedPurchaes()
    {
        if (!ApiConnector.getInstance().online || _social.getNotFinishedItems() is not [var item, ..]) return;

        item.restoreClientParams();
        buy(item, checkForNotFinishedPurchaes, static () => Cc.errorch(CHANNEL, "ERROR ! Can't finish non finished transaction"));
    }

    /// <summary>Asks the server what the player has.</summary>
    /// <param name="list">Only these parts; none for the usual ones.</param>
    public virtual void updateUserCustomParams(List<object?>? list = null) => refresh(list, offerRestart);

    void startAgain(MethodQueueNode node)
    {
        Cc.logch(CHANNEL, "reStartLastTransaction");
        _dialogManager.setWaitScreenVisible(true, true);
        ApiConnector.getInstance().call(node.method, node.callback);
    }

    void giveUp(MethodQueueNode node)
    {
        Cc.logch(CHANNEL, "cancelStartTransaction");
        node.method.clearOnNetworkErrorHandlers();
        stopWaiting();
    }

    void onTransactionStarted(ValueMap answer)
    {
        if (!answer.ContainsKey(ERROR))
        {
            _social.showOrderBox(_currentItem.nameItem!, _currentItem.pricepointId);
            return;
        }
        Cc.logch(CHANNEL, "onBuyTransactionStarted error");
        stopWaiting();
        _onFail?.Invoke();
        ConnectDialog.showIfOffline();
    }

    // The store's answers

    /// <summary>The player comes first: what he has paid for is saved before anybody else hears of it.</summary>
    void onOrderSuccess(Event @event)
    {
        var order = (SocialEvent)@event;
        Cc.logch(CHANNEL, "order SUCCESS, id:" + order.orderId);
        var item = _repository.billingItemManager.getItemById(order.orderId!);
        // A new configuration may have come while the player was in the store.
        if (item == null && _currentItem?.nameItem == order.orderId) item = _currentItem;
        if (item != null)
        {
            LocalUserDataProcessor.getInstance().applyPurchase(order.signedRequest!, item.rewards);
            refresh(null, takeOwnCopy);
        }
        report(item ?? _currentItem);
    }

    void onOrderCanceled(Event @event)
    {
        Cc.logch(CHANNEL, "order canceled");
        _ed.dispatchEvent(new Event(BILLING_CANCEL));
    }

    void onOrderFail(Event @event)
    {
        Cc.errorch(CHANNEL, "order failed");
        _ed.dispatchEvent(new Event(BILLING_FAIL));
    }

    void onBillingFail(Event @event)
    {
        Cc.logch(CHANNEL, "billingFailEventHandler");
        endOrder();
        _onFail?.Invoke();
        tellServerOfCancel();
    }

    void onBillingCancel(Event @event)
    {
        Cc.logch(CHANNEL, "billingCancelEventHandler");
        endOrder();
        if (_onCancel == null)
        {
            _onFail?.Invoke();
        }
        else
        {
            if (_repository.user.isNotPayed()) markAsCancelled(_repository.user);
            _onCancel();
        }
        tellServerOfCancel();
    }

    void endOrder()
    {
        stopWaiting();
        _currentItem.clearCliendParams();
    }

    static void markAsCancelled(User user)
    {
        user.updateShopProfileType(ProfileTypes.PROFILE_CANCELED_PAYMENT_ACTIVE);
        user.updateProfileType(ProfileTypes.PROFILE_CANCELED_PAYMENT_ACTIVE);
    }

    static void tellServerOfCancel() => ApiConnector.getInstance().call(Methods.billingCancelPayment());

    /// <summary>Whoever collects reports must not stand between the player and what he has paid for.</summary>
    void report(BillingItem? item)
    {
        try
        {
            if (item != null) Trackers.trackPurchase(item);
            _ed.dispatchEvent(new SocialEvent(BILLING_CONFIRM));
        }
        catch (Exception e)
        {
            Cc.errorch(CHANNEL, $"The purchase was not reported: {e}");
        }
    }

    // What the player has now

    void refresh(List<object?>? list, Action<ValueMap> otherwise) =>
        ApiConnector.getInstance().call(new MethodUserGetCustomParams(list), answer =>
        {
            if (answer[RESPONSE] is ValueMap player)
            {
                succeed(player);
                return;
            }
            Cc.errorch(CHANNEL, $"booster updating error: {JsonExtension.toJson(answer)}");
            otherwise(answer);
        });

    /// <summary>The server will hear of the purchase later.</summary>
    void takeOwnCopy(ValueMap answer)
    {
        var store = LocalUserDataProcessor.getInstance();
        store.sync.setLocalChanged(true);
        succeed(new ValueMap
        {
            ["currency"] = store.user.getCurrency(), ["boosters"] = store.user.getBoosters(), ["lives"] = store.user.getLives(),
        });
    }

    /// <summary>With a new start the game learns what it doesn't know now.</summary>
    void offerRestart(ValueMap answer)
    {
        if (answer[ERROR] is not ValueMap error || error["message"] is not "no_internet") return;
        if (_dialogManager.isWindowOpened(DialogList.ERROR)) return;

        _dialogManager.showEnabled = true;
        _dialogManager.createWindow(DialogList.CONNECT_DIALOG, new ConnectDialogParams { onOk = _repository.reloadPage }, top: true);
    }
}
