/*
 * Shows a title, a message and one or two buttons, all taken from the AlertDialogParams that the
 * window was opened with. Each button runs its own optional callback and then closes the window.
 * The cross takes the same path as the cancel button.
 */
using injection;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Says something, and takes one answer or offers two.</summary>
public class AlertDialog : DialogWindowQuorlin
{
    [Element("PopupCanvas.ButtonExit")] protected UIButton _buttonCancel;
    [Element("PopupCanvas.ButtonContinue")] protected UIButton _buttonOk;
    [Element("PopupCanvas.tfText")] protected TextField _tfText;

    public AlertDialog() => useLayout(getTemplateLandscapeName());

    AlertDialogParams question => (AlertDialogParams)_params!;

    /// <summary>
    /// The constructor calls this, so an override must not rely on anything that its own
    /// constructor body sets.
    /// </summary>
    public virtual string getTemplateLandscapeName() => "PopupGamePause.json";

    public override void initialize()
    {
        _tfTitle.text = question.title;
        _tfText.text = question.message;
        _buttonOk.label = question.textOk;
        _buttonCancel.label = question.textCancel;
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
        _buttonCancel.addEventListener(Event.TRIGGERED, onCancelClick);
        if (question.textCancel != null) return;

        _buttonCancel.visible = false;
        // The only button goes midway between the two places: with x at 100 and 300 it lands on
        // 200.
        _buttonOk.setPosition((_buttonCancel.x + _buttonOk.x) / 2, _buttonOk.y);
    }

    public virtual void onOkClick(Event e)
    {
        question.onOk?.Invoke();
        close();
    }

    public virtual void onCancelClick(Event? e)
    {
        question.onCancel?.Invoke();
        close();
    }

    /// <summary>
    /// Cancelling this way runs onCancel even when the cancel button is hidden for want of a text.
    /// </summary>
    public override void onCloseClick(Event? e) => onCancelClick(e);
}
