/*
 * Puts the store between the parameters and the opening of a dialog. If the store is needed and
 * not ready, checkAdditionalData hides the dialog and waits for one of two events; initialize and
 * the opening follow only then. On an error the dialog either goes on without the store, if
 * _allowOffline is set, or closes and tells the player why.
 */
using dorrel.console;
using injection;
using pellatrove.billing;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.events;

namespace pellatrove.windows.@base;

/// <summary>A dialog that sells something, and opens when the store is ready.</summary>
public class DialogWindowWithBilling : DialogWindowQuorlin
{
    [Injected] protected BillingApi _billingApi;

    /// <summary>Whether it has something to show without the store.</summary>
    protected bool _allowOffline;

    /// <summary>It went on without the store.</summary>
    protected bool _isBillingOffline;

    /// <summary>Whether it sells anything this time.</summary>
    protected virtual bool needsStore => true;

    public override void checkAdditionalData()
    {
        var store = SocialApi.getInstance();
        if (!needsStore || store.isBillingReady())
        {
            base.checkAdditionalData();
            return;
        }
        hideWhileLoadData();
        // Both listeners are added before initBilling, so an answer that comes during the call
        // isn't missed.
        store.addEventListener(Event.COMPLETE, onBillingReady);
        store.addEventListener(ErrorEvent.ERROR, onBillingError);
        store.initBilling();
    }

    public virtual void onBillingReady(Event e)
    {
        // Both listeners go at the first answer. A later event of the store would otherwise fill
        // in and open the dialog a second time.
        stopWaiting();
        showComleteLoadData();
        base.checkAdditionalData();
    }

    public virtual void onBillingError(Event e)
    {
        stopWaiting();
        if (!_allowOffline)
        {
            // It stays hidden: nothing is filled in.
            close();
            explain((e as ErrorEvent)?.text);
            return;
        }
        showComleteLoadData();
        // Set before the base runs initialize, which can then leave out what needs the store.
        _isBillingOffline = true;
        base.checkAdditionalData();
    }

    public override void close()
    {
        // If the dialog closes while it waits, a late answer must not open it again.
        stopWaiting();
        base.close();
    }

    public override void dispose()
    {
        base.dispose();
        stopWaiting();
    }

    void explain(string? error)
    {
        Cc.warn("The store can't be used: ", error);
        // A timeout leads straight to the connection dialog. With other errors that dialog comes
        // only if the player is offline; if not, an alert in the top layer explains the failure.
        if (error == MobileBillingApi.ERROR_TIMEOUT) ConnectDialog.show();
        else if (!ConnectDialog.showIfOffline())
            _dialogManager!.createWindow(DialogList.ALERT_DIALOG,
                new AlertDialogParams { title = text("txtTitle"), message = text("txtLabel"), textOk = text("btnOk") }, top: true);

        static string text(string id) => T.domainText(PurchaseFailedDialog.TRANSLATION_DOMAIN, id);
    }

    void stopWaiting()
    {
        var store = SocialApi.getInstance();
        store.removeEventListener(Event.COMPLETE, onBillingReady);
        store.removeEventListener(ErrorEvent.ERROR, onBillingError);
    }
}
