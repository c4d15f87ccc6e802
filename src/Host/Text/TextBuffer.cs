namespace Platform;

/// <summary>A text being edited: its characters, the caret and what is selected.</summary>
sealed class TextBuffer
{
    internal string Text { get; private set; } = "";

    internal int Caret { get; private set; }

    /// <summary>The selection lies between this place and the caret.</summary>
    internal int Anchor { get; private set; }

    internal int SelectionStart => Math.Min(Caret, Anchor);

    internal int SelectionEnd => Math.Max(Caret, Anchor);

    internal string Selected => Text[SelectionStart..SelectionEnd];

    /// <summary>Starts with the caret behind the text.</summary>
    internal void Begin(string text)
    {
        Text = Clean(text);
        Caret = Anchor = Text.Length;
    }

    /// <summary>Replaces what is selected.</summary>
    internal void Insert(string text)
    {
        text = Clean(text);
        var at = SelectionStart + text.Length;
        Text = string.Concat(Text.AsSpan(0, SelectionStart), text, Text.AsSpan(SelectionEnd));
        Caret = Anchor = at;
    }

    /// <summary>Deletes the selection, or else the character before (-1) or after (1) the caret.</summary>
    internal void Delete(int direction)
    {
        if (Caret == Anchor)
            Caret = Neighbour(direction);
        Insert("");
    }

    /// <summary>Puts the caret at a place; the selection's other end stays when it is to be extended.</summary>
    internal void MoveTo(int place, bool extend)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!extend)
            Anchor = Caret;
    }

    /// <summary>Moves by one character, or out of the selection on that side.</summary>
    internal void Step(int direction, bool extend)
    {
        var leaves = Caret != Anchor && !extend;
        MoveTo(!leaves ? Neighbour(direction) : direction < 0 ? SelectionStart : SelectionEnd, extend);
    }

    internal void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    /// <summary>Never between the two halves of one character.</summary>
    int Neighbour(int direction)
    {
        var place = Math.Clamp(Caret + direction, 0, Text.Length);
        return place > 0 && place < Text.Length && char.IsLowSurrogate(Text[place]) ? place + direction : place;
    }

    static string Clean(string text) => text.ReplaceLineEndings("\n").Replace("\t", " ");
}
