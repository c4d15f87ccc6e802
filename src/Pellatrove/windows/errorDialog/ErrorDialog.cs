using injection;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.errorDialog;

/// <summary>The game can't go on. There is one button, and whoever opened the dialog says what follows.</summary>
/// <remarks>It is there at once and never closes. It doesn't count as opened, so the back key does nothing.</remarks>
public class ErrorDialog : DialogWindowQuorlin
{
    public const string TRANSLATION_DOMAIN = "error";
    public const string TEMPLATE_NAME_UNIVERSAL = "PopupGameUpdate.json";

    [Element("PopupCanvas.ButtonUpdate")] protected UIButton _buttonUpdate;
    [Element("PopupCanvas.tfText")] protected TextField _tfText;

    public ErrorDialog()
    {
        _analyticsKey = "ErrorDialog";
        useLayout(TEMPLATE_NAME_UNIVERSAL);
    }

    public override string getDialogContainerName() => DialogWindowConstants.CONTAINER_TOP;

    public override void openTween() { }

    public override void initialize()
    {
        _tfTitle.text = _params!.title;
        _tfText.text = _params.message;
        _buttonClose?.visible = false;
        _buttonUpdate.label = T.domainText("common", "continue");
        _buttonUpdate.addEventListener(Event.TRIGGERED, onRefreshClick);
    }

    public virtual void onRefreshClick(Event e) => onCloseClick(e);

    public override void onCloseClick(Event? e) => _params?.callback?.Invoke();
}
