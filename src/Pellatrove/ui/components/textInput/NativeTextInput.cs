using Platform;
using quorlin.text;
using quorlin.utils;
using vantex.geom;

namespace pellatrove.ui.components.textInput;

/// <summary>Lies over a text of the game while the player types, and looks like it.</summary>
public class NativeTextInput(TextField quorlinTextField)
{
    public readonly MyInputField mainInputField = new();

    protected readonly TextField _quorlinTextField = quorlinTextField;
    protected Action<string>? _completeHandler;

    /// <summary>Begins typing.</summary>
    /// <param name="completeHandler">Gets the text at the end.</param>
    public virtual void addToStage(string initialText, Action<string> completeHandler)
    {
        _completeHandler = completeHandler;
        mainInputField.onFocusLost = onInputFocusLost;
        var (place, size, scale) = measure();
        mainInputField.entry.Show(
            place, size, scale, Color.toEngineColor(_quorlinTextField.color, 1), _quorlinTextField.fontSize, initialText);
    }

    /// <summary>The text of the game has another place or size.</summary>
    public virtual void alignToQuorlinTextfield()
    {
        var (place, size, scale) = measure();
        mainInputField.entry.Move(place, size, scale);
    }

    public virtual void onInputFocusLost()
    {
        _completeHandler?.Invoke(mainInputField.entry.Text);
        removeFromParent();
    }

    /// <summary>Ends typing without telling anybody.</summary>
    public virtual void removeFromParent() => mainInputField.entry.Hide();

    public virtual void dispose() => removeFromParent();

    (Vec2 place, Vec2 size, Vec2 scale) measure()
    {
        var topLeft = _quorlinTextField.localToGlobal(new Point(0, 0));
        var bottomRight = _quorlinTextField.localToGlobal(new Point(_quorlinTextField.width, _quorlinTextField.height));
        var scale = _quorlinTextField.sceneNode.WorldScale;
        return (new Vec2(topLeft.x - Surface.Width / 2, Surface.Height / 2 - topLeft.y),
            new Vec2((bottomRight.x - topLeft.x) / scale.X, (bottomRight.y - topLeft.y) / scale.Y), new Vec2(scale.X, scale.Y));
    }
}
