namespace Platform;

/// <summary>How a window lies on its screen, without title bar and frame.</summary>
/// <remarks>While it is maximised or fills the screen, size and place are those that it goes back to.</remarks>
sealed record WindowPlace(int Width, int Height)
{
    /// <summary>The proportions in which all pictures of the game are seen to their edges.</summary>
    const double Proportions = 1.6;

    /// <summary>The height of a title bar with the window's frame, in points.</summary>
    const int TitleBar = 40;

    /// <summary>How much of the screen a new window takes. Some desktops don't tell of their panels, which have to fit into the rest.</summary>
    const double Share = 0.9;

    public Screen Screen { get; init; }

    /// <summary>From the screen's left edge. Without it the window opens in the middle.</summary>
    public int? X { get; init; }

    public int? Y { get; init; }

    public bool Maximised { get; init; }

    public bool FullScreen { get; init; }

    /// <summary>A screen may have shrunk or gone while the window lay on it, and the system may have left it there.</summary>
    bool IsInReach => Fits(X ?? 0, Width, Screen.Width) && Fits(Y ?? 0, Height, Screen.Height);

    /// <summary>The window of somebody who plays for the first time.</summary>
    /// <param name="width">What the panels leave of the screen, as far as the system knows.</param>
    internal static WindowPlace First(Screen screen, int width, int height)
    {
        var high = Math.Min(Share * (height - TitleBar * screen.Scale), Share * width / Proportions);
        return new WindowPlace((int)(high * Proportions), (int)high) { Screen = screen };
    }

    /// <summary>The same place on the screens that there are now. If its own is gone, the window looks as large as before, where there is room.</summary>
    internal WindowPlace On(IReadOnlyCollection<Screen> screens, WindowPlace first)
    {
        if (screens.Contains(Screen) && IsInReach)
            return this;
        var zoom = first.Screen.Scale / Screen.Scale;
        return first with
        {
            Width = (int)Math.Min(Width * zoom, first.Width),
            Height = (int)Math.Min(Height * zoom, first.Height),
            Maximised = Maximised,
            FullScreen = FullScreen,
        };
    }

    static bool Fits(int start, int length, int room) => length <= room && start + length / 2 >= 0 && start + length / 2 < room;
}
