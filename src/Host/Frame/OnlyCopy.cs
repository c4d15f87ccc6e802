using System.Diagnostics;
using System.IO;
using System.Threading;

namespace Platform;

/// <summary>Has the player's files to itself, and with them the <see cref="Journal"/>: nobody else writes over what it has saved.</summary>
/// <remarks>Whoever starts a second one sees the first come to the front.</remarks>
sealed class OnlyCopy : IDisposable
{
    const double SecondsBetweenLooks = 0.5;

    // The low half of Windows' code, and the numbers of Linux and macOS.
    const int WindowsHeld = 32, LinuxHeld = 11, MacHeld = 35;

    readonly string _call;
    FileStream? _held;
    long _looked = Stopwatch.GetTimestamp();

    OnlyCopy(string folder) => (Folder, _call) = (folder, Path.Combine(folder, "called"));

    internal string Folder { get; }

    /// <summary>Why this run must leave the files as they are, whatever becomes of the disk; none when it has them.</summary>
    internal Exception? Fault { get; private set; }

    /// <param name="calls">Not for an automatic run: it disturbs nobody, and can do without saving.</param>
    /// <returns>None when another copy runs in this folder; it has been called.</returns>
    /// <exception cref="IOException">Nobody has heard the call.</exception>
    internal static OnlyCopy? TryBe(string folder, bool calls = true)
    {
        var (copy, hasCalled) = (new OnlyCopy(folder), false);
        // A copy that is just being closed hears no call, nor does a program that looks for viruses. Both soon make room.
        for (var since = Stopwatch.GetTimestamp(); !copy.TryHold(); Thread.Sleep(50))
        {
            if (hasCalled && !File.Exists(copy._call))
                return null;
            if (Stopwatch.GetElapsedTime(since).TotalSeconds > Disk.LongestWait)
            {
                if (!calls)
                    return copy;
                SafeFile.TryDelete(copy._call);
                throw new IOException($"The game still runs, or another program holds its files in {folder}.");
            }
            hasCalled = hasCalled || (calls && copy.TryCall());
        }
        // Others who wait see this one come. An automatic run stays unseen, and lets them wait.
        if (calls && copy.Fault == null)
            SafeFile.TryDelete(copy._call);
        return copy;
    }

    /// <returns>Not while somebody else has the files.</returns>
    bool TryHold()
    {
        try
        {
            Directory.CreateDirectory(Folder);
            var file = new FileInfo(Path.Combine(Folder, "running"));
            // One that comes from a backup may be read-only. In the network, only who may write has it to himself.
            var access = file is { Exists: true, IsReadOnly: true } ? FileAccess.Read : FileAccess.ReadWrite;
            // The system lets go of the file even when the program is killed.
            _held = file.Open(FileMode.OpenOrCreate, access, FileShare.None);
            Fault = null;
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Fault = e;
            return (e.HResult & 0xFFFF) is not (WindowsHeld or LinuxHeld or MacHeld);
        }
    }

    bool TryCall()
    {
        try
        {
            File.WriteAllBytes(_call, []);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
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
