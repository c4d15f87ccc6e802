using System;
using System.Collections.Generic;

namespace Platform;

/// <summary>The program's life as its player sees it: put aside, taken up again, closed; and what it logged.</summary>
public static class App
{
    static readonly List<string> _messages = [];
    static bool _telling;

    /// <summary>The window was minimised (true) or restored (false). No frame runs in between.</summary>
    public static event Action<bool>? Paused;

    /// <summary>The window gained (true) or lost the keyboard.</summary>
    public static event Action<bool>? Focused;

    /// <summary>The program ends; everything still works while this is being told.</summary>
    public static event Action? Quitting;

    /// <summary>Every message, warning and uncaught exception: the message, its stack, its kind.</summary>
    /// <remarks>What a listener logs itself is not sent round again.</remarks>
    public static event Action<string, string, LogKind>? Logged;

    /// <summary>The loop ends after the current frame.</summary>
    public static bool QuitAsked { get; private set; }

    /// <summary>Everything that was logged without a window, where nobody else would notice it.</summary>
    internal static IReadOnlyList<string> Messages => _messages;

    public static void Quit() => QuitAsked = true;

    public static void Log(LogKind kind, string message, string stack = "")
    {
        var line = stack == "" ? message : message + "\n" + stack;
        if (Host.Mode != HostMode.Window)
            _messages.Add($"{kind}: {line}");
        else
            (kind == LogKind.Message ? Console.Out : Console.Error).WriteLine(line);

        if (_telling)
            return;
        _telling = true;
        try
        {
            Logged?.Invoke(message, stack, kind);
        }
        finally
        {
            _telling = false;
        }
    }

    internal static void Log(Exception e) => Log(LogKind.Exception, $"{e.GetType().Name}: {e.Message}", e.StackTrace ?? "");

    internal static void TellPaused(bool on) => Guard(() => Paused?.Invoke(on));

    internal static void TellFocused(bool on) => Guard(() => Focused?.Invoke(on));

    internal static void TellQuitting() => Guard(() => Quitting?.Invoke());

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

    internal static void Reset()
    {
        Paused = Focused = null;
        Quitting = null;
        Logged = null;
        QuitAsked = false;
        _messages.Clear();
    }
}
