using Platform;

namespace pellatrove.ui.components.textInput;

/// <summary>The device's field for typing, which tells when the player has finished.</summary>
public class MyInputField
{
    public Action? onFocusLost;

    public readonly TextEntry entry = new();

    public MyInputField() => entry.Ended += endEdit;

    public virtual void endEdit(string text) => onFocusLost?.Invoke();
}
