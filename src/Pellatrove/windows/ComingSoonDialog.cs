using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Says that the map goes no further yet, and shows the way to the other players, if they have a page.</summary>
public class ComingSoonDialog : DialogWindowQuorlin
{
    public const string TEMPLATE = "PopupComingSoon.json";
    public const string TRANSLATION_DOMAIN = "comingSoonDialog";

    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescr;
    [Element("PopupCanvas.ButtonOk")] protected UISecurityButton _buttonOk;

    /// <summary>From within that network the page can't be seen.</summary>
    protected readonly bool _isYahoo = PlatformInfo.getSocialPlatform() == "YM";

    public ComingSoonDialog() => useLayout(TEMPLATE);

    protected bool hasPage => !_isYahoo && !string.IsNullOrEmpty(ApplicationConfig.getInstance().communityUrl);

    /// <summary>What reports call the button that leads to the page.</summary>
    protected virtual string pageButton => "btnCommunity";

    public override void initialize()
    {
        _analyticsKey = "ComingSoonDialog";
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _tfDescr.text = T.domainText(TRANSLATION_DOMAIN, "txtDescription");
        _buttonOk.label = hasPage ? T.domainText(TRANSLATION_DOMAIN, "btnCommunity") : T.domainText("common", "continue");
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
    }

    /// <summary>Who looks at the page finds the dialog still open when he comes back.</summary>
    public virtual void onOkClick(Event @event)
    {
        if (!hasPage)
        {
            onCloseClick(@event);
            return;
        }
        CategoryInterface.buttonClickDialog(pageButton);
        OpenURL.open(ApplicationConfig.getInstance().communityUrl);
    }

    public override void onCloseClick(Event? @event)
    {
        CategoryInterface.buttonClickDialog("btnClose");
        close();
    }
}
