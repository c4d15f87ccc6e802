namespace Platform;

/// <summary>One thing the player did.</summary>
/// <param name="Place">Of the pointer, or in x the notches of the wheel.</param>
/// <param name="Control">Control, or Command on a Mac, was held.</param>
readonly record struct InputEvent(
    InputKind Kind, Vec2 Place = default, Key Key = default, string Text = "", bool Control = false, bool Shift = false);
