namespace Platform;

/// <summary>The time of the current frame; it stands still while a frame runs.</summary>
public static class Clock
{
    /// <summary>Seconds that this frame covers.</summary>
    public static float Step { get; private set; }

    public static double SinceStart { get; private set; }

    /// <summary>Seconds since the current scene was loaded.</summary>
    public static double SinceScene { get; private set; }

    /// <summary>Number of the frame, 1 for the first.</summary>
    public static int Frame { get; private set; }

    internal static void Advance(float seconds)
    {
        Step = seconds;
        SinceStart += seconds;
        SinceScene += seconds;
        Frame++;
    }

    internal static void BeginScene() => SinceScene = 0;

    internal static void Reset()
    {
        Step = 0;
        SinceStart = SinceScene = 0;
        Frame = 0;
    }
}
