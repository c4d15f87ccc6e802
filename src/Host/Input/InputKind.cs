namespace Platform;

/// <summary>What the player did.</summary>
enum InputKind
{
    Move,
    Press,
    Release,
    Wheel,
    KeyDown,
    KeyUp,

    /// <summary>A key that repeats by itself, which only typing heeds.</summary>
    KeyRepeat,
    Text,

    /// <summary>What an input method has composed but not finished.</summary>
    Composing,
}
