using injection;
using pellatrove.locale;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Says that a purchase has failed.</summary>
public class PurchaseFailedDialog : DialogWindowQuorlin
{
    public const string TEMPLATE = "PopupPurchaseFailed.json";
    public const string TRANSLATION_DOMAIN = "purchaseFailedDialog";

    [Element("PopupCanvas.ButtonClose")] protected UIButton _buttonClose;
    [Element("PopupCanvas.ButtonContinue")] protected UIButton _buttonContinue;
    [Element("PopupCanvas.ButtonContinue.tfLabel")] protected TextField _tfButtonContinue;
    [Element("PopupCanvas.tfTitle")] protected TextField _tfTitle;
    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescription;
    [Element("PopupCanvas.tfCount")] protected TextField _tfCount;

    protected readonly TemplateData _templateLandscape;

    public PurchaseFailedDialog()
    {
        _templateLandscape = layout(getTemplateLandscapeName());
        onResize(null);
    }

    public virtual string getTemplateLandscapeName() => TEMPLATE;
    public override TemplateData getTemplateSocialLandscape() => _templateLandscape;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "PurchaseFailedDialog";
        _buttonClose.addEventListener(Event.TRIGGERED, onCloseClick);
        _buttonContinue.addEventListener(Event.TRIGGERED, onCloseClick);
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _tfDescription.text = T.domainText(TRANSLATION_DOMAIN, "txtLabel");
        _buttonContinue.label = T.domainText(TRANSLATION_DOMAIN, "btnOk");
        _tfCount.text = "+0";
    }

    public virtual void onCloseClick(Event? @event) => close();
}
