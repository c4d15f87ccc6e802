/*
 * Lets a tap on a game text open a native field over it, and writes what was typed back into that
 * text. After activate, a touch that ends inside the text leads to startInput, which hides the
 * text and shows the field. When the field loses focus, NativeTextInput hands its text to
 * nativeInput_completeHandler and then hides itself. Both objects share the same TextField, so a
 * resize only needs to measure it again.
 */
using pellatrove.domain;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace pellatrove.ui.components.textInput;

/// <summary>Lets the player change a text of the game by clicking on it.</summary>
/// <param name="defaultSearchText">Stands there while there is no text. The owner puts it back.</param>
/// <param name="inputChangeCallback">Runs after every change.</param>
public class TextInputWrapper(TextField quorlinTextField, string defaultSearchText, Action? inputChangeCallback = null)
{
    /// <summary>None before the first change.</summary>
    public NativeTextInput? txtNativeInput;

    protected readonly TextField _quorlinTextField = quorlinTextField;
    protected readonly string _defaultSearchText = defaultSearchText;
    protected Action? _inputChangeCallback = inputChangeCallback;

    /// <summary>Enter ends typing.</summary>
    public virtual bool hasOneLine { get; init; }

    public virtual void activate() => _quorlinTextField.addEventListener(TouchEvent.TOUCH, onTouch);

    public virtual void deactivate()
    {
        _quorlinTextField.removeEventListener(TouchEvent.TOUCH, onTouch);
        Repository.getInstance().resizer.removeEventListener(GameResizer.GAME_RESIZE_EVENT, onGameResize);
        // Before the first edit there is no field, and the game text was never hidden here.
        if (txtNativeInput == null) return;

        txtNativeInput.removeFromParent();
        _quorlinTextField.visible = true;
    }

    public virtual void onTouch(Event @event)
    {
        // Looks at the first touch alone. A finger lifted outside the text starts nothing.
        if (((TouchEvent)@event).touches is [{ phase: TouchPhase.ENDED, cancelled: false } touch, ..] && isClickedInBounds(touch))
            startInput();
    }

    public virtual bool isClickedInBounds(Touch touch) =>
        _quorlinTextField.getBounds(_quorlinTextField.stage).contains(touch.globalX, touch.globalY);

    public virtual void startInput()
    {
        Repository.getInstance().resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, onGameResize);
        txtNativeInput ??= new NativeTextInput(_quorlinTextField);
        txtNativeInput.mainInputField.entry.HasOneLine = hasOneLine;
        var text = _quorlinTextField.text;
        // The default text opens as an empty field, so the player needn't delete it first.
        txtNativeInput.addToStage(text == _defaultSearchText ? "" : text, nativeInput_completeHandler);
        _quorlinTextField.visible = false;
    }

    public virtual void onGameResize(BusEvent @event) => updateTextFieldPosition();

    public virtual void updateTextFieldPosition() => txtNativeInput?.alignToQuorlinTextfield();

    public virtual void nativeInput_completeHandler(string text)
    {
        _quorlinTextField.visible = true;
        _quorlinTextField.text = text;
        // Comes last, so the callback already reads the new text. It also runs when the player
        // changed nothing.
        _inputChangeCallback?.Invoke();
    }

    public virtual void dispose()
    {
        // Must precede the clearing below, because deactivate needs txtNativeInput to know that
        // the game text has to be shown again.
        deactivate();
        txtNativeInput?.dispose();
        txtNativeInput = null;
        _inputChangeCallback = null;
    }
}
