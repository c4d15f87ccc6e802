using com.morvane.pellatrove.analytics;
using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using quorlin.text;
using vantex.events;

namespace pollywink.ui.menu;

/// <summary>Leads to an offer of the season, and counts the time that is left.</summary>
public class PollywinkSaleButtonQuorlin : UIButton
{
    public const string TRANSLATION_DOMAIN = "valentinesDay";

    [Element("tfTitle")] protected TextField? tfTitle;
    [Element("tfTimer")] protected TextField? tfTimer;

    protected readonly Repository _repository = Repository.getInstance();
    protected BillingAction? _action;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _repository.addEventListener(UserEvent.UPDATED, updateUserHandler);
        _action = _repository.user.billingAction;
        onLangChanged();
        update();
    }

    public override void onLangChanged() => tfTitle?.text = T.domainText(TRANSLATION_DOMAIN, "action");

    public virtual void updateUserHandler(Event @event) => update();

    public virtual void update()
    {
        if (_action == null || !checkSaleVisible())
        {
            Ticker.getInstance().removeListenerSec1(updateTime, true);
            visible = false;
            return;
        }
        updateTime(0);
        if (_action.expires > 0 && visible) Ticker.getInstance().addListenerSec1(updateTime);
    }

    public virtual void updateTime(float time)
    {
        var isCounting = _action!.expires > 0;
        var seconds = isCounting ? (int)((_action.expires - _repository.timeUtil.serverTimeMs) / 1000) : 0;
        visible = (!isCounting || seconds > 0) && checkSaleVisible();
        if (visible) tfTimer?.text = TimeUtil.formatDynamicDate(seconds, ApplicationConfig.getInstance().serverLang);
        else Ticker.getInstance().removeListenerSec1(updateTime, true);
    }

    public virtual bool checkSaleVisible() =>
        _action is { available: true, isManyStateAction: true, isPaymentAction: false, expires: > 0 };

    public override void triggered()
    {
        CategoryInterface.buttonClickState("btnHoliday");
        _repository.dialogManager.createWindow(_action!.windowName, null, top: true);
    }

    public override void onDesrtoying()
    {
        Ticker.getInstance().removeListenerSec1(updateTime, true);
        _repository.removeEventListener(UserEvent.UPDATED, updateUserHandler);
        base.onDesrtoying();
    }
}
