using System.Diagnostics;
using System.IO;
using System.Threading;

namespace Platform;

/// <summary>Has the player's files to itself, and with them the <see cref="Journal"/>: nobody else writes over what it has saved.</summary>
/// <remarks>Whoever starts a second one sees the first come to the front. An automatic run leaves the folder to him.</remarks>
sealed class OnlyCopy : IDisposable
{
    const double SecondsBetweenLooks = 0.5, LongestWait = 10;

    readonly FileStream? _held;
    readonly string _call;
    long _looked = Stopwatch.GetTimestamp();

    OnlyCopy(FileStream? held, string folder, string call) => (_held, Folder, _call) = (held, folder, call);

    internal string Folder { get; }

    /// <param name="calls">Not for an automatic run: it disturbs nobody, and can do without the folder.</param>
    /// <returns>None when another copy runs in this folder; it has been called.</returns>
    /// <exception cref="IOException">Nobody has heard the call.</exception>
    internal static OnlyCopy? TryBe(string folder, bool calls = true)
    {
        var call = Path.Combine(folder, "called");
        var only = Hold(folder, call);
        if (only != null || !calls)
            return only;
        try
        {
            File.WriteAllBytes(call, []);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written, copies can't hurt each other.
            return new OnlyCopy(null, folder, call);
        }
        // A copy that is just being closed hears no call. It soon makes room.
        for (var since = Stopwatch.GetTimestamp(); File.Exists(call) && Stopwatch.GetElapsedTime(since).TotalSeconds < LongestWait;)
        {
            Thread.Sleep(50);
            if (Hold(folder, call) is { } next)
                return next;
        }
        return File.Exists(call) ? throw new IOException($"The game still runs, or another program holds its files in {folder}.") : null;
    }

    static OnlyCopy? Hold(string folder, string call)
    {
        try
        {
            Directory.CreateDirectory(folder);

            // The system lets go of the file even when the program is killed.
            var held = new FileStream(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            SafeFile.TryDelete(call);
            return new OnlyCopy(held, folder, call);
        }
        catch (IOException) when (File.Exists(Path.Combine(folder, "running")))
        {
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return new OnlyCopy(null, folder, call);
        }
    }

    /// <summary>Whether another copy was started meanwhile.</summary>
    /// <param name="answers">Sends it away. Else it waits for the folder.</param>
    internal bool WasCalled(bool answers = true)
    {
        if (Stopwatch.GetElapsedTime(_looked).TotalSeconds < SecondsBetweenLooks)
            return false;
        _looked = Stopwatch.GetTimestamp();
        if (!File.Exists(_call))
            return false;
        // On Windows the caller may still hold it, or a program that looks for viruses. Then the next look counts.
        if (answers)
            SafeFile.TryDelete(_call);
        return !answers || !File.Exists(_call);
    }

    public void Dispose() => _held?.Dispose();
}
