namespace Platform;

/// <remarks>This part plays the player, for tests and scripted runs.</remarks>
public static partial class Host
{
    static bool _pointedDown;

    internal static string Clipboard
    {
        get => _window?.Clipboard ?? field;
        set
        {
            field = value;
            _window?.Clipboard = value;
        }
    } = "";

    public static void Resize(int width, int height)
    {
        if (_window == null)
            Surface.Resize(width, height);
        else
            _window.Resize(width, height);
    }

    /// <summary>The pointer is at this place from the next step on, counted from the top left, with its button pressed or not.</summary>
    public static void Point(float x, float y, bool down)
    {
        var kind = down == _pointedDown ? InputKind.Move : down ? InputKind.Press : InputKind.Release;
        _pointedDown = down;
        InputQueue.Add(new(kind, new Vec2(x, y)));
    }

    /// <summary>Turns the wheel, positive away from the player.</summary>
    public static void Turn(float notches) => InputQueue.Add(new(InputKind.Wheel, new Vec2(notches, 0)));

    /// <summary>Presses a key and lets it go.</summary>
    public static void Press(Key key, bool control = false, bool shift = false)
    {
        InputQueue.Add(new(InputKind.KeyDown, Key: key, Control: control, Shift: shift));
        InputQueue.Add(new(InputKind.KeyUp, Key: key, Control: control, Shift: shift));
    }

    /// <summary>Types into the open <see cref="TextEntry"/>.</summary>
    public static void Type(string text) => InputQueue.Add(new(InputKind.Text, Text: text));

    internal static void ListenForText(bool on) => _window?.ListenForText(on);

    /// <summary>Says where the player types, in drawn pixels from the top left.</summary>
    internal static void PlaceTextInput(Vec2 corner, Vec2 size) => _window?.PlaceTextInput(corner, size);
}
