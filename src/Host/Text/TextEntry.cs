namespace Platform;

/// <summary>A field in which the player types several lines; it lies above everything and takes all keys while it is open.</summary>
public sealed class TextEntry
{
    readonly TextBuffer _buffer = new();
    TextEntryPicture? _picture;
    string _first = "", _composed = "";
    bool _selecting;

    /// <summary>The whole text, once typing is over.</summary>
    public event Action<string>? Ended;

    /// <summary>With a subscriber the field has one line: Enter hands it over and begins the next.</summary>
    public event Action<string>? Entered;

    /// <summary>Follows <see cref="Ended"/>.</summary>
    public event Action? FocusLost;

    /// <summary>Enter ends typing.</summary>
    public bool HasOneLine { get; set; }

    public string Text => _buffer.Text;

    /// <summary>The field that has the keyboard, if one is open.</summary>
    internal static TextEntry? Open { get; private set; }

    /// <summary>The picture of the text as it is now: several events may come between two frames.</summary>
    TextEntryPicture Arranged
    {
        get
        {
            Refresh();
            return _picture!;
        }
    }

    /// <summary>Opens the field and gives it the keyboard; another open field ends.</summary>
    /// <param name="place">Its top left corner, measured from the middle of the surface, y up.</param>
    /// <param name="size">Before <paramref name="scale"/>.</param>
    public void Show(Vec2 place, Vec2 size, Vec2 scale, Rgba colour, float fontSize, string text)
    {
        if (Open != this)
            Open?.End();
        Hide();
        _buffer.Begin(text);
        _first = text;
        _picture = new TextEntryPicture(colour, fontSize);
        Open = this;
        Host.ListenForText(true);
        Move(place, size, scale);
    }

    /// <summary>Follows the text field that it covers, without disturbing the player.</summary>
    public void Move(Vec2 place, Vec2 size, Vec2 scale)
    {
        if (_picture == null)
            return;
        _picture.Move(place, size, scale);
        Host.PlaceTextInput(new Vec2(Surface.Width / 2 + place.X, Surface.Height / 2 - place.Y), new Vec2(size.X * scale.X, size.Y * scale.Y));
    }

    /// <summary>Closes the field without telling anybody.</summary>
    public void Hide()
    {
        _picture?.Remove();
        _picture = null;
        _composed = "";
        _selecting = false;
        if (Open != this)
            return;
        Open = null;
        Host.ListenForText(false);
    }

    /// <summary>True when the event was meant for this field alone.</summary>
    internal bool Takes(in InputEvent e)
    {
        switch (e.Kind)
        {
            case InputKind.Press:
                return TakesPress(e);
            case InputKind.Move when _selecting:
                _buffer.MoveTo(Arranged.PlaceAt(e.Place), extend: true);
                return true;
            case InputKind.Release when _selecting:
                _selecting = false;
                return true;
            case InputKind.Text:
                _composed = "";
                _buffer.Insert(e.Text);
                return true;
            case InputKind.Composing:
                _composed = e.Text;
                return true;
            case InputKind.KeyDown or InputKind.KeyRepeat:
                // While a word is being composed, the keys belong to the input method.
                if (_composed == "")
                    Edit(e);
                return true;
            default:
                return e.Kind == InputKind.KeyUp;
        }
    }

    /// <summary>Shows what changed since the last frame.</summary>
    internal void Refresh() => _picture?.Refresh(_buffer, _composed);

    internal static void Reset()
    {
        Open?.Hide();
        TextEntryPicture.Reset();
    }

    /// <summary>A press elsewhere ends typing, and still does what it does there; a field for lines stays open.</summary>
    bool TakesPress(in InputEvent e)
    {
        _selecting = _picture!.Covers(e.Place);
        if (_selecting)
            _buffer.MoveTo(Arranged.PlaceAt(e.Place), e.Shift);
        else if (Entered == null)
            End();
        return _selecting || Entered != null;
    }

    void Edit(in InputEvent e)
    {
        switch (e.Key)
        {
            case Key.Escape:
                _buffer.Begin(_first);
                End();
                break;
            // It has opened the console.
            case Key.F1 when Entered != null:
                End();
                break;
            case Key.Enter when Entered != null:
                var line = Text;
                _buffer.Begin("");
                App.Guard(() => Entered(line));
                break;
            case Key.Enter when HasOneLine:
                End();
                break;
            case Key.Enter:
                _buffer.Insert("\n");
                break;
            case Key.Backspace:
                _buffer.Delete(-1);
                break;
            case Key.Delete:
                _buffer.Delete(1);
                break;
            case Key.Left:
                _buffer.Step(-1, e.Shift);
                break;
            case Key.Right:
                _buffer.Step(1, e.Shift);
                break;
            case Key.Up:
                _buffer.MoveTo(Arranged.PlaceInLine(_buffer.Caret, -1), e.Shift);
                break;
            case Key.Down:
                _buffer.MoveTo(Arranged.PlaceInLine(_buffer.Caret, 1), e.Shift);
                break;
            case Key.Home:
                _buffer.MoveTo(Arranged.LineStart(_buffer.Caret), e.Shift);
                break;
            case Key.End:
                _buffer.MoveTo(Arranged.LineEnd(_buffer.Caret), e.Shift);
                break;
            case Key.A or Key.C or Key.X or Key.V when e.Control:
                UseClipboard(e.Key);
                break;
        }
    }

    void UseClipboard(Key key)
    {
        if (key == Key.A)
            _buffer.SelectAll();
        if (key is Key.C or Key.X && _buffer.Selected != "")
            Host.Clipboard = _buffer.Selected;
        if (key == Key.X)
            _buffer.Insert("");
        if (key == Key.V)
            _buffer.Insert(Host.Clipboard);
    }

    void End()
    {
        Hide();
        App.Guard(() => Ended?.Invoke(Text));
        App.Guard(() => FocusLost?.Invoke());
    }
}
