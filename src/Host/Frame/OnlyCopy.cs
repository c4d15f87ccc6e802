using System.Diagnostics;
using System.IO;
using System.Threading;

namespace Platform;

/// <summary>Keeps a second copy of the program from writing over what the first has saved.</summary>
/// <remarks>Whoever starts a second one sees the first come to the front.</remarks>
sealed class OnlyCopy : IDisposable
{
    const double SecondsBetweenLooks = 0.5, LongestWait = 10;

    readonly FileStream? _held;
    readonly string _call;
    long _looked = Stopwatch.GetTimestamp();

    OnlyCopy(FileStream? held, string call) => (_held, _call) = (held, call);

    /// <returns>None when another copy runs in this folder; it has been called.</returns>
    internal static OnlyCopy? TryBe(string folder)
    {
        var call = Path.Combine(folder, "called");
        if (Hold(folder, call) is { } only)
            return only;
        try
        {
            File.WriteAllBytes(call, []);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written, copies can't hurt each other.
            return new OnlyCopy(null, call);
        }
        // A copy that is just being closed hears no call. It soon makes room.
        for (var since = Stopwatch.GetTimestamp(); File.Exists(call) && Stopwatch.GetElapsedTime(since).TotalSeconds < LongestWait;)
        {
            Thread.Sleep(50);
            if (Hold(folder, call) is { } next)
                return next;
        }
        return null;
    }

    static OnlyCopy? Hold(string folder, string call)
    {
        try
        {
            Directory.CreateDirectory(folder);

            // The system lets go of the file even when the program is killed.
            var held = new FileStream(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            SafeFile.TryDelete(call);
            return new OnlyCopy(held, call);
        }
        catch (IOException) when (File.Exists(Path.Combine(folder, "running")))
        {
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return new OnlyCopy(null, call);
        }
    }

    /// <summary>Whether another copy was started meanwhile.</summary>
    internal bool WasCalled()
    {
        if (Stopwatch.GetElapsedTime(_looked).TotalSeconds < SecondsBetweenLooks)
            return false;
        _looked = Stopwatch.GetTimestamp();
        if (!File.Exists(_call))
            return false;
        // On Windows the caller may still hold it, or a program that looks for viruses. Then the next look counts.
        SafeFile.TryDelete(_call);
        return !File.Exists(_call);
    }

    public void Dispose() => _held?.Dispose();
}
