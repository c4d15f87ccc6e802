using System.ComponentModel;
using System.Diagnostics;
using System.Threading;

namespace Platform;

/// <summary>Notices on the player's desktop while he does something else, also while the window is minimised. They end with the program.</summary>
public sealed class DesktopNotifier : INotifier, IDisposable
{
    /// <summary>Windows shows notices of known programs only; this game becomes one by its entry in the registry.</summary>
    const string WindowsToast = """
        $program = $env:NOTICE_PROGRAM
        $entry = 'HKEY_CURRENT_USER\Software\Classes\AppUserModelId\' + $program
        [Microsoft.Win32.Registry]::SetValue($entry, 'DisplayName', $program)
        [Microsoft.Win32.Registry]::SetValue($entry, 'IconUri', $env:NOTICE_ICON)
        $manager = [Windows.UI.Notifications.ToastNotificationManager, Windows.UI.Notifications, ContentType = WindowsRuntime]
        $toast = $manager::GetTemplateContent([Windows.UI.Notifications.ToastTemplateType]::ToastText02)
        $lines = $toast.GetElementsByTagName('text')
        [void]$lines.Item(0).AppendChild($toast.CreateTextNode($env:NOTICE_TITLE))
        [void]$lines.Item(1).AppendChild($toast.CreateTextNode($env:NOTICE_TEXT))
        $manager::CreateToastNotifier($program).Show([Windows.UI.Notifications.ToastNotification]::new($toast))
        """;

    /// <summary>Timers stand still while the computer sleeps, but a notice goes by the clock.</summary>
    static readonly TimeSpan _betweenLooks = TimeSpan.FromSeconds(5);

    readonly Dictionary<int, Timer> _waiting = [];
    bool _isPlaying;

    public DesktopNotifier() => App.Focused += on => _isPlaying = on;

    public void Schedule(int id, int seconds, string title, string text)
    {
        Cancel(id);
        var due = DateTime.UtcNow.AddSeconds(seconds);
        _waiting[id] = new Timer(timer =>
        {
            if (DateTime.UtcNow < due) return;
            ((Timer)timer!).Dispose();
            if (!_isPlaying) Show(title, text);
        });
        _waiting[id].Change(_betweenLooks, _betweenLooks);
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

    // The desktop's own program shows it; the texts are arguments or variables, and never part of a command.
    static void Show(string title, string text)
    {
        string[] command =
            OperatingSystem.IsMacOS() ? ["osascript", "-e", "on run argv", "-e", "display notification (item 2 of argv) with title (item 1 of argv)", "-e", "end run", title, text]
            : OperatingSystem.IsWindows() ? ["powershell", "-NoProfile", "-Command", WindowsToast]
            : ["notify-send", "--app-name", Nameplate.Name, "--icon", Nameplate.Icon, "--", title, text];
        var start = new ProcessStartInfo(command[0], command[1..]) { CreateNoWindow = true, RedirectStandardError = true };
        (start.Environment["NOTICE_PROGRAM"], start.Environment["NOTICE_ICON"]) = (Nameplate.Name, Nameplate.Icon);
        (start.Environment["NOTICE_TITLE"], start.Environment["NOTICE_TEXT"]) = (title, text);
        try
        {
            Process.Start(start)?.Dispose();
        }
        catch (Win32Exception)
        {
            // A desktop without notices, which is no fault.
        }
    }
}
