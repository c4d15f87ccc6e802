/*
 * Announces an opened bonus location with fixed, translated texts and a single button. The button
 * and the cross both end in onOkClick(), which just closes the window.
 */
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Tells the player that a bonus location has opened.</summary>
public class BonusLocationOpenDialog : DialogWindowQuorlin
{
    public const string TEMPLATE = "PopupBonusLocOpen.json";
    public const string TRANSLATION_DOMAIN = "bonusLocOpenDialog";

    [Element("PopupCanvas.tfDescr")] protected TextField _tfSaleDescr;
    [Element("PopupCanvas.ButtonOk")] protected UIButton _buttonOk;

    protected LocationData locationData;

    public BonusLocationOpenDialog() => useLayout(TEMPLATE);

    public override void initialize()
    {
        // The window has to be opened with BonusLocationOpenDialogParams; any other type fails at
        // this cast.
        locationData = ((BonusLocationOpenDialogParams)_params!).locationsData;
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _tfSaleDescr.text = T.domainText(TRANSLATION_DOMAIN, "txtLabel");
        _buttonOk.label = T.domainText("common", "continue");
    }

    public virtual void onOkClick(Event? @event) => close();

    /// <summary>
    /// Goes through onOkClick(), so a subclass that overrides that method changes what the cross
    /// does too.
    /// </summary>
    public override void onCloseClick(Event? @event) => onOkClick(@event);
}
