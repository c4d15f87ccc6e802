namespace Platform;

/// <summary>The program's life as its player sees it: put aside, taken up again, closed.</summary>
public static class App
{
    /// <summary>The window was minimised (true) or restored (false). No frame runs in between.</summary>
    public static event Action<bool>? Paused;

    /// <summary>The window gained (true) or lost the keyboard.</summary>
    public static event Action<bool>? Focused;

    /// <summary>The program ends; everything still works while this is being told, once only.</summary>
    public static event Action? Quitting;

    /// <summary>Every message, warning and uncaught exception: the message, its stack, its kind.</summary>
    public static event Action<string, string, LogKind>? Logged
    {
        add => Host.Log.Written += value;
        remove => Host.Log.Written -= value;
    }

    /// <summary>The loop ends after the current frame.</summary>
    public static bool QuitAsked { get; private set; }

    public static void Quit() => QuitAsked = true;

    internal static void Log(Exception e) => Host.Log.Write(LogKind.Exception, $"{e.GetType().Name}: {e.Message}", e.StackTrace ?? "");

    /// <summary>An exception is logged and ends only this action.</summary>
    internal static void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            Log(e);
        }
    }

    internal static void TellPaused(bool on)
    {
        Guard(() => Paused?.Invoke(on));
        Host.Sound.Paused = on;
        Host.Settings.Flush();
    }

    internal static void TellFocused(bool on) => Guard(() => Focused?.Invoke(on));

    internal static void TellQuitting()
    {
        Guard(() => Quitting?.Invoke());
        Quitting = null;
        Host.Settings.Flush();
    }

    internal static void Reset()
    {
        Paused = Focused = null;
        Quitting = null;
        QuitAsked = false;
    }
}
