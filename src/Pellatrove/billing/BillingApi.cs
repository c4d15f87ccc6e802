using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.misc;
using pellatrove.social;
using pellatrove.windows.dialogManager;
using vantex.events;

namespace pellatrove.billing;

/// <summary>Carries out every purchase: for coins, for money, or for watching a film.</summary>
/// <remarks>There is one at a time: the next one forgets whom the last would have told.</remarks>
public partial class BillingApi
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

    const string CHANNEL = "BillingApi";

    // What an answer of the server holds: one of them.
    const string ERROR = "error", RESPONSE = "response";

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected DialogManager _dialogManager;

    protected readonly Repository _repository = Repository.getInstance();
    protected readonly ISocialApi _social = SocialApi.getInstance();

    protected BillingItem _currentItem;
    protected Action? _onSuccess, _onFail, _onCancel;

    public BillingApi()
    {
        _social.addEventListener(SocialEvent.ORDER_SUCCESS, onOrderSuccess);
        _social.addEventListener(SocialEvent.ORDER_CANCELED, onOrderCanceled);
        _social.addEventListener(SocialEvent.ORDER_FAIL, onOrderFail);
    }

    /// <param name="onCancel">The player has changed his mind in the store; without it that is a failure.</param>
    /// <param name="successDialog">The player had too few coins, and has got more in the shop that opened then.</param>
    /// <param name="failDialog">He hasn't.</param>
    /// <param name="isVideo">The player pays with a film that he watches.</param>
    public virtual void buy(
        BillingItem item, Action? onSuccess = null, Action? onFail = null, Action? onCancel = null,
        Action<BillingItem>? successDialog = null, Action? failDialog = null, bool isVideo = false)
    {
        Cc.logch(CHANNEL, "buy " + item.nameItem);
        (_currentItem, _onSuccess, _onFail, _onCancel) = (item, onSuccess, onFail, onCancel);
        (CategoryPayments.ITEM, CategoryPayments.COST, CategoryPayments.COUNT) = (item.nameItem, item.getDbPrice(), item.count);
        CategoryPayments.updateLevel();

        if (isVideo) buyForVideo();
        else if (item.isRealPayment) buyForMoney();
        else buyForCoins(successDialog, failDialog);
    }

    [BeforeTeardown]
    public virtual void destroy()
    {
        _social.removeEventListener(SocialEvent.ORDER_SUCCESS, onOrderSuccess);
        _social.removeEventListener(SocialEvent.ORDER_CANCELED, onOrderCanceled);
        _social.removeEventListener(SocialEvent.ORDER_FAIL, onOrderFail);
        removeBusListeners();
        stopAskingForReward();
    }

    string place => _repository.currentStateName ?? "";

    void addBusListeners()
    {
        _ed.addEventListener(BILLING_SUCCESS, onBillingSuccess);
        _ed.addEventListener(BILLING_FAIL, onBillingFail);
        _ed.addEventListener(BILLING_CANCEL, onBillingCancel);
    }

    void removeBusListeners()
    {
        _ed.removeEventListener(BILLING_SUCCESS, onBillingSuccess);
        _ed.removeEventListener(BILLING_FAIL, onBillingFail);
        _ed.removeEventListener(BILLING_CANCEL, onBillingCancel);
    }

    void stopWaiting()
    {
        _dialogManager.setWaitScreenVisible(false);
        removeBusListeners();
    }

    void onBillingSuccess(Event @event)
    {
        Cc.logch(CHANNEL, "billingSuccessEventHandler");
        stopWaiting();
        _onSuccess?.Invoke();
    }

    /// <summary>Takes over what the server says that the player has.</summary>
    void succeed(ValueMap player)
    {
        _repository.user.updateData(player);
        _ed.dispatchEvent(new Event(BILLING_SUCCESS));
    }
}
