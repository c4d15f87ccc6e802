using injection;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>The base of the dialogs that say how a purchase has ended.</summary>
public abstract class PurchaseResultDialog : DialogWindowQuorlin
{
    [Element("PopupCanvas.ButtonContinue")] protected UIButton _buttonContinue;
    [Element("PopupCanvas.ButtonContinue.tfLabel")] protected TextField _tfButtonContinue;
    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescription;
    [Element("PopupCanvas.tfCount")] protected TextField _tfCount;

    protected PurchaseResultDialog() => useLayout(getTemplateLandscapeName());

    /// <summary>Where its texts are.</summary>
    protected abstract string textDomain { get; }

    public abstract string getTemplateLandscapeName();

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _buttonContinue.addEventListener(Event.TRIGGERED, onCloseClick);
        _tfTitle.text = T.domainText(textDomain, "txtTitle");
        _tfDescription.text = T.domainText(textDomain, "txtLabel");
        _buttonContinue.label = T.domainText(textDomain, "btnOk");
    }
}
