/*
 * Runs a promotional purchase around BillingApi.getPayerPromotion and passes its outcome on. It
 * listens on the application's bus, shows the wait screen and starts the transaction; the event
 * that comes back removes the listeners, hides the screen and is sent again from this object.
 * Callers should therefore add their listeners here before they call buyNewPlayerPromo.
 */
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.domain.singleton;
using vantex.events;

namespace pellatrove.billing;

/// <summary>Buys the offer for players who have never paid. Sends "billingSuccess" or "billingFail" when it is over.</summary>
public class NewPlayerPromotionHelper : EventDispatcher, ISingleton
{
    static NewPlayerPromotionHelper? _instance;

    protected readonly Repository _repository = Repository.getInstance();

    public NewPlayerPromotionHelper() => SingletonManager.getInstance().addSingleton(this);

    public static NewPlayerPromotionHelper getInstance() => _instance ??= new NewPlayerPromotionHelper();

    /// <summary>
    /// The next getInstance makes a new object, which lacks the listeners that callers added to
    /// this one.
    /// </summary>
    public virtual void destroy() => _instance = null;

    public virtual void buyNewPlayerPromo(BillingItem item)
    {
        CategoryInterface.buttonClickDialog("btnBuy");
        CategoryPayments.ITEM_TYPE = CategoryPayments.TYPE_ACTIONS;
        var bus = _repository.eventDispatcher;
        // Added before the purchase starts, since getPayerPromotion takes no callbacks and reports
        // a refused transaction as BILLING_FAIL on the bus.
        bus.addEventListener(BillingApi.BILLING_SUCCESS, successBuy);
        bus.addEventListener(BillingApi.BILLING_FAIL, failBuy);
        bus.addEventListener(BillingApi.BILLING_CANCEL, failBuy);
        // BillingApi hides the screen after a purchase through listeners that getPayerPromotion
        // doesn't add, so end has to do it here.
        _repository.dialogManager.setWaitScreenVisible(true, true);
        _repository.injector.Get<BillingApi>().getPayerPromotion(item, _repository.currentStateName ?? "",
            (float)CategoryLevels.progress, CategoryLevels.currentLevel, CategoryLevels.currentAttempt);
    }

    public virtual void successBuy(Event @event)
    {
        end();
        // Set before the event goes out, so that listeners already find the player no longer
        // eligible.
        _repository.socialUser?.isEligiblePromo = false;
        dispatchEvent(new Event(BillingApi.BILLING_SUCCESS));
    }

    /// <summary>
    /// Also handles BILLING_CANCEL, so callers of this class see a cancellation as a failure.
    /// </summary>
    public virtual void failBuy(Event @event)
    {
        end();
        dispatchEvent(new Event(BillingApi.BILLING_FAIL));
    }

    public virtual void removeEvents()
    {
        var bus = _repository.eventDispatcher;
        bus.removeEventListener(BillingApi.BILLING_SUCCESS, successBuy);
        bus.removeEventListener(BillingApi.BILLING_FAIL, failBuy);
        bus.removeEventListener(BillingApi.BILLING_CANCEL, failBuy);
    }

    void end()
    {
        removeEvents();
        _repository.dialogManager.setWaitScreenVisible(false);
    }
}
