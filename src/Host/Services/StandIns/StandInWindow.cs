namespace Platform;

/// <summary>A window over the game in which the player decides what an outside service would do that isn't there.</summary>
public sealed class StandInWindow
{
    readonly string _title;
    readonly (string Name, Action Act)[] _choices;
    StandInPicture? _picture;
    string? _pressed;

    StandInWindow(string title, string text, (string Name, Action Act)[] choices) => (_title, Text, _choices) = (title, text, choices);

    /// <summary>The one that the player must answer now.</summary>
    public static StandInWindow? Open { get; private set; }

    public bool IsOpen => Open == this;

    public string Text
    {
        get;
        internal set
        {
            field = value;
            _picture?.Remove();
            _picture = null;
        }
    }

    /// <param name="choices">The last one is also what the Escape key means.</param>
    internal static StandInWindow Ask(string title, string text, params (string Name, Action Act)[] choices)
    {
        Open?.Close();
        return Open = new StandInWindow(title, text, choices);
    }

    /// <summary>Presses a button.</summary>
    public void Choose(string name)
    {
        if (!IsOpen)
            return;
        Close();
        StandIn.Later(_choices.First(choice => choice.Name == name).Act);
    }

    /// <summary>Without an answer.</summary>
    internal void Close()
    {
        _picture?.Remove();
        if (IsOpen)
            Open = null;
    }

    /// <summary>The game feels neither pointer nor keys, except that what was pressed before is let go.</summary>
    internal bool Takes(in InputEvent e)
    {
        switch (e.Kind)
        {
            case InputKind.Press:
                _pressed = ButtonAt(e.Place);
                break;
            case InputKind.Release:
                if (_pressed != null && _pressed == ButtonAt(e.Place))
                    Choose(_pressed);
                _pressed = null;
                return !Pointer.Down;
            case InputKind.KeyDown when e.Key == Key.Escape:
                Choose(_choices[^1].Name);
                break;
        }
        return true;
    }

    internal void Refresh()
    {
        if (_picture is { IsCurrent: true })
            return;
        _picture?.Remove();
        _picture = new StandInPicture(_title, Text, [.. _choices.Select(static choice => choice.Name)]);
    }

    string? ButtonAt(Vec2 place) => _picture?.ButtonAt(place);
}
