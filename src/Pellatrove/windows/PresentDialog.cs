using injection;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Says when the chest opens that the player has touched on the map.</summary>
public class PresentDialog : DialogWindowQuorlin
{
    public const string TRANSLATION_DOMAIN = "bonusPresentDialog";
    public const string TEMPLATE = "PopupPresent.json";

    [Element("PopupCanvas.ButtonOk")] protected UIButton _buttonOk;
    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescription;

    public PresentDialog() => useLayout(getTemplateLandscapeName());

    public virtual string getTemplateLandscapeName() => TEMPLATE;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "PresentDialog";
        _buttonOk.addEventListener(Event.TRIGGERED, onCloseClick);
        setText();
    }

    public virtual void setText()
    {
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "chest_title");
        _tfDescription.text = T.domainText(TRANSLATION_DOMAIN, "chest_message");
        _buttonOk.label = T.domainText(TRANSLATION_DOMAIN, "btnOk");
    }
}
