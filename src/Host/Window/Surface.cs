namespace Platform;

/// <summary>What the game draws on, measured in the pixels that are really drawn.</summary>
public static class Surface
{
    public static int Width { get; private set; } = 850;

    public static int Height { get; private set; } = 640;

    public static float Dpi { get; internal set; } = 96;

    /// <summary>Frames a second that the loop aims at.</summary>
    public static int TargetRate { get; set; } = 60;

    /// <summary>A minimised window reports a size of nothing: it keeps its last one.</summary>
    internal static void Resize(int width, int height)
    {
        if (width > 0 && height > 0)
            (Width, Height) = (width, height);
    }
}
