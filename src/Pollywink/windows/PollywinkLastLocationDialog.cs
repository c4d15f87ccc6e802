using com.morvane.pellatrove.analytics;
using injection;
using pellatrove;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.events;
using quorlin.text;

namespace pollywink.windows;

/// <summary>Says that a cat can't be visited yet, and shows the way to the other players, if they have a page.</summary>
public class PollywinkLastLocationDialog : DialogWindowQuorlin
{
    public const string TEMPLATE = "PopupComingSoon.json";
    public const string TRANSLATION_DOMAIN = "locationUnlockDialog";

    [Element("PopupCanvas.ButtonClose")] protected UIButton _buttonClose;
    [Element("PopupCanvas.tfTitle")] protected TextField _tfTitle;
    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescr;
    [Element("PopupCanvas.ButtonOk")] protected UISecurityButton _buttonOk;

    [Injected] protected LocationFactory _locationFactory;

    public PollywinkLastLocationDialog()
    {
        _templateUnversal = layout(TEMPLATE);
        _analyticsKey = "LastLocationDialog";
        onResize(null);
    }

    static string? page => ApplicationConfig.getInstance().communityUrl;
    static bool hasPage => !string.IsNullOrEmpty(page);

    public override void initialize()
    {
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _tfDescr.text = T.domainText(TRANSLATION_DOMAIN, hasPage ? "txtStory" : "txtNoPage");
        _buttonOk.label = hasPage ? T.domainText(TRANSLATION_DOMAIN, "btnAsk") : T.domainText("common", "btnOk");
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
        _buttonClose.addEventListener(Event.TRIGGERED, onCloseClick);
    }

    public virtual void onOkClick(Event @event)
    {
        if (!hasPage)
        {
            close();
            return;
        }
        CategoryInterface.buttonClickDialog("btnAsk_group");
        OpenURL.open(page!);
    }

    public virtual void onCloseClick(Event? @event) => close();

    public override bool onEscapeButtonClicked()
    {
        onCloseClick(null);
        return true;
    }
}
