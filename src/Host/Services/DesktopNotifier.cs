using System;
using System.Collections.Generic;
using System.ComponentModel;
using System.Diagnostics;
using System.Threading;

namespace Platform;

/// <summary>Notices on the player's desktop, also while the window is minimised. They end with the program.</summary>
public sealed class DesktopNotifier : INotifier, IDisposable
{
    readonly Dictionary<int, Timer> _waiting = [];

    public void Schedule(int id, int seconds, string title, string text)
    {
        Cancel(id);
        _waiting[id] = new Timer(_ => Show(title, text), null, TimeSpan.FromSeconds(seconds), Timeout.InfiniteTimeSpan);
    }

    public void Cancel(int id)
    {
        if (_waiting.Remove(id, out var timer)) timer.Dispose();
    }

    public void Dispose()
    {
        foreach (var timer in _waiting.Values) timer.Dispose();
        _waiting.Clear();
    }

    // The desktop's own program shows it; the texts are arguments, and never part of a command.
    static void Show(string title, string text)
    {
        string[] command = OperatingSystem.IsMacOS()
            ? ["osascript", "-e", "on run argv", "-e", "display notification (item 2 of argv) with title (item 1 of argv)", "-e", "end run", title, text]
            : ["notify-send", "--", title, text];
        try
        {
            Process.Start(command[0], command[1..])?.Dispose();
        }
        catch (Win32Exception)
        {
            // A desktop without notices, which is no fault.
        }
    }
}
