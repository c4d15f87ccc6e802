namespace Platform;

/// <summary>The log, drawn over the game for testers, with a line in which they enter commands.</summary>
public static class LogConsole
{
    const int KeptLines = 200;

    static readonly Queue<(LogKind Kind, string Text)> _lines = new();
    static readonly TextEntry _entry = NewEntry();
    static LogPanel? _panel;
    static bool _gestureAllowed;

    /// <summary>Told of every command line. The subscriber belongs to the program and outlives <see cref="Host.Reset"/>.</summary>
    public static event Action<string>? LineEntered;

    public static bool Visible
    {
        get => _panel is { Removed: false };
        set
        {
            if (value == Visible)
                return;
            _entry.Hide();
            _panel?.Remove();
            _panel = value ? new LogPanel(_lines, _entry) : null;
        }
    }

    /// <summary>From now on F1 or a press held for long shows the console.</summary>
    public static void AllowGesture()
    {
        if (_gestureAllowed)
            return;
        _gestureAllowed = true;
        Host.EachFrame(Turns.Entry, new LogGesture().Watch);
    }

    /// <summary>Adds a line; the oldest ones are forgotten.</summary>
    public static void Add(LogKind kind, string text)
    {
        if (_lines.Count == KeptLines)
            _lines.Dequeue();
        _lines.Enqueue((kind, text));
        _panel?.Change();
    }

    /// <summary>Shows what changed since the last frame.</summary>
    internal static void Refresh()
    {
        if (Visible)
            _panel!.Refresh();
    }

    internal static void Reset()
    {
        Visible = _gestureAllowed = false;
        _lines.Clear();
    }

    static TextEntry NewEntry()
    {
        var entry = new TextEntry();
        entry.Entered += static line => LineEntered?.Invoke(line);
        entry.Ended += static _ => Visible = false;
        return entry;
    }
}
