using System;

namespace Platform;

/// <summary>A field in which the player types several lines; it lies above everything and takes all keys while it is open.</summary>
public sealed class TextEntry
{
    /// <summary>The whole text, once typing is over.</summary>
    public event Action<string>? Ended;

    /// <summary>Follows <see cref="Ended"/>.</summary>
    public event Action? FocusLost;

    public string Text { get; private set; } = "";

    /// <summary>The field that has the keyboard, if one is open.</summary>
    internal static TextEntry? Open { get; private set; }

    /// <summary>Opens the field and gives it the keyboard.</summary>
    /// <param name="place">Its top left corner, measured from the middle of the surface, y up.</param>
    /// <param name="size">Before <paramref name="scale"/>.</param>
    public void Show(Vec2 place, Vec2 size, Vec2 scale, Rgba colour, float fontSize, string text) => throw new NotImplementedException();

    /// <summary>Follows the text field that it covers, without disturbing the player.</summary>
    public void Move(Vec2 place, Vec2 size, Vec2 scale) => throw new NotImplementedException();

    /// <summary>Closes the field without telling anybody.</summary>
    public void Hide() => Open = Open == this ? null : Open;

    /// <summary>True when the event was meant for this field alone.</summary>
    internal bool Takes(in InputEvent e) => throw new NotImplementedException();

    internal static void Reset() => Open = null;

    void End()
    {
        Hide();
        Ended?.Invoke(Text);
        FocusLost?.Invoke();
    }
}
