/*
 * Pays for the current item with coins. The price is compared with the balance the game holds,
 * then the server carries out the purchase and its answer updates the player's data. With too few
 * coins the shop may open instead, and that path reports through the two dialog callbacks rather
 * than those stored by buy.
 */
using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain.billingItem;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.events;

namespace pellatrove.billing;

/// <remarks>This part sells for coins.</remarks>
public partial class BillingApi
{
    void buyForCoins(Action<BillingItem>? successDialog, Action? failDialog)
    {
        // A balance equal to the price is enough: 50 coins buy an item for 50, while 49 end up in
        // this branch.
        if (_repository.user.currency.coins < _currentItem.price)
        {
            if (!ConnectDialog.showIfOffline(lacksCoins: true)) openShop(successDialog, failDialog);
            return;
        }
        _dialogManager.setWaitScreenVisible(true);
        var purchase = Methods.makeBuyItem(
            _currentItem.nameItem!, place, (float)CategoryLevels.progress, CategoryLevels.currentLevel, CategoryLevels.currentAttempt);
        purchase.setOnNetworkErrorHandlers(onNetworkError, onNetworkError);
        ApiConnector.getInstance().call(purchase, onServerAnswer);
    }

    /// <summary>What is bought there takes the place of this purchase, so its own callers are kept apart.</summary>
    void openShop(Action<BillingItem>? successDialog, Action? failDialog)
    {
        // Both are read before the window opens, since a purchase made there replaces _currentItem
        // and changes the balance.
        var (item, coins) = (_currentItem, _repository.user.currency.coins);
        _dialogManager.createWindow(DialogList.SHOP_COINS, new ShopCoinsWindowParams(_ =>
        {
            removeBusListeners();
            // Any rise counts, whatever the item's price: going from 30 coins to 80 calls
            // successDialog, staying at 30 calls failDialog.
            if (_repository.user.currency.coins > coins) successDialog?.Invoke(item);
            else failDialog?.Invoke();
        }), top: true);
    }

    void onServerAnswer(ValueMap answer)
    {
        // Comes before the callbacks, because one that starts another purchase would otherwise
        // lose its new bus listeners and wait screen.
        stopWaiting();
        if (answer[RESPONSE] is not ValueMap response)
        {
            Cc.logch(CHANNEL, "serverCallback fail");
            _onFail?.Invoke();
            return;
        }
        Cc.logch(CHANNEL, "order server");
        _repository.user.updateData(response);
        _ed.dispatchEvent(new Event(BILLING_SERVER));
        _onSuccess?.Invoke();
    }

    void onNetworkError(MethodQueueNode node)
    {
        Cc.logch(CHANNEL, "[apply] network error cancelled");
        node.method.clearOnNetworkErrorHandlers();
        stopWaiting();
    }
}
