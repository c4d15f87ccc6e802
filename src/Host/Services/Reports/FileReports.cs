using System.IO;
using System.Threading.Tasks;

namespace Platform;

/// <summary>Reports in a file on this computer, one a line. It begins anew when it is full; the one before is kept.</summary>
public sealed class FileReports(string path) : IReports, IDisposable
{
    const long Full = 1_000_000;

    /// <summary>How long the end of the program waits for the last lines.</summary>
    static readonly TimeSpan _patience = TimeSpan.FromSeconds(1);

    /// <summary>Lines are written beside the frames, one after the other.</summary>
    Task _written = Task.CompletedTask;

    public void Add(string service, string what, string details)
    {
        var line = FormattableString.Invariant($"{Host.Time.GetUtcNow():yyyy-MM-dd HH:mm:ss} {service}: {what} {details}\n");
        _written = _written.ContinueWith(_ => Write(line), TaskScheduler.Default);
    }

    public void Dispose() => _written.Wait(_patience);

    void Write(string line)
    {
        try
        {
            if (new FileInfo(path) is { Exists: true, Length: > Full })
                File.Move(path, Path.ChangeExtension(path, ".old.txt"), overwrite: true);
            File.AppendAllText(path, line);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Only developers read them. A full disk is the player's concern elsewhere.
        }
    }
}
