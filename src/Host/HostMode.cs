namespace Platform;

/// <summary>Whether and where the program is seen.</summary>
public enum HostMode
{
    /// <summary>Nothing is drawn; no library of the window or the graphics card is loaded.</summary>
    Headless,

    /// <summary>Everything is drawn, but into no window; needs no display.</summary>
    OffScreen,

    Window,
}
