using System;
using System.Diagnostics;
using System.IO;

namespace Platform;

/// <summary>Keeps a second copy of the program from writing over what the first has saved.</summary>
/// <remarks>Whoever starts a second one sees the first come to the front.</remarks>
sealed class OnlyCopy : IDisposable
{
    const double SecondsBetweenLooks = 0.5;

    readonly FileStream? _held;
    readonly string _call;
    long _looked = Stopwatch.GetTimestamp();

    OnlyCopy(FileStream? held, string call) => (_held, _call) = (held, call);

    /// <returns>None when another copy runs in this folder; it has been called.</returns>
    internal static OnlyCopy? TryBe(string folder)
    {
        var call = Path.Combine(folder, "called");
        try
        {
            Directory.CreateDirectory(folder);

            // The system lets go of the file even when the program is killed.
            var held = new FileStream(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            File.Delete(call);
            return new OnlyCopy(held, call);
        }
        catch (UnauthorizedAccessException)
        {
            // Where nothing can be written, copies can't hurt each other.
            return new OnlyCopy(null, call);
        }
        catch (IOException) when (File.Exists(Path.Combine(folder, "running")))
        {
            App.Guard(() => File.WriteAllBytes(call, []));
            return null;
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
        App.Guard(() => File.Delete(_call));
        return true;
    }

    public void Dispose() => _held?.Dispose();
}
