using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.ui.menu;
using quorlin.text;

namespace pollywink.ui.menu;

/// <summary>Leads to an offer of the season, and counts the time that is left.</summary>
public class PollywinkSaleButtonQuorlin : CountdownButton
{
    public const string TRANSLATION_DOMAIN = "valentinesDay";

    [Element("tfTitle")] protected TextField? tfTitle;

    protected BillingAction? _action;

    protected override double expires => _action?.expires ?? 0;
    protected override bool isOffered => checkSaleVisible();

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _action = _repository.user.billingAction;
        onLangChanged();
        update();
    }

    public override void onLangChanged() => tfTitle?.text = T.domainText(TRANSLATION_DOMAIN, "action");

    public virtual bool checkSaleVisible() =>
        _action is { available: true, isManyStateAction: true, isPaymentAction: false, expires: > 0 };

    public override void triggered()
    {
        CategoryInterface.buttonClickState("btnHoliday");
        _repository.dialogManager.createWindow(_action!.windowName, null, top: true);
    }
}
