namespace Platform;

/// <summary>The keys that the game and the text entry know.</summary>
public enum Key
{
    None,
    Escape,
    LeftControl,
    RightControl,
    LeftShift,
    RightShift,
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    F1,
    A,
    C,
    V,
    X,
}
