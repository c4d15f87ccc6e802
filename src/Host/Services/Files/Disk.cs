using System.Collections.Concurrent;
using System.Diagnostics;
using System.IO;
using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.Win32.SafeHandles;

namespace Platform;

/// <summary>Reads when nobody else holds a file, and stores for good, so that a power cut changes nothing any more. Both may take a while.</summary>
static class Disk
{
    /// <summary>Seconds in which others may hold the game's files.</summary>
    internal static double LongestWait = 8;

    /// <summary>Since when a file or a folder can't be read. Nobody waits for it twice.</summary>
    static readonly ConcurrentDictionary<string, long> _failing = [];

    /// <summary>Stores a file, or the names in a folder. Tests play slow and full disks here.</summary>
    internal static Action<string> Store = StoreNow;

    /// <returns>None only when there is surely no such file: whoever takes one that can't be read for missing writes over it.</returns>
    internal static byte[]? Read(string path) => Find(path, static path => File.ReadAllBytes(path));

    /// <param name="isDeep">Also those in the folders below.</param>
    internal static string[] FilesIn(string folder, string names, bool isDeep = false) =>
        Find(folder, folder => Directory.GetFiles(folder, names, isDeep ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly)) ?? [];

    /// <summary>On Windows, programs that look for viruses or make copies may keep a file to themselves for a while. A disk in the network may need one.</summary>
    static T? Find<T>(string path, Func<string, T> look) where T : class
    {
        for (; ; Thread.Sleep(50))
        {
            T? found = null;
            try
            {
                found = look(path);
            }
            catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
            {
                if (LeadsNowhere(path))
                    throw new IOException($"A part of the path {path} leads nowhere.", e);
            }
            catch (Exception e) when (MayPass(e) && SecondsOfFailing(path) < LongestWait)
            {
                continue;
            }
            _failing.TryRemove(path, out _);
            return found;
        }
    }

    /// <summary>Windows refuses a file that was deleted while others still look at it.</summary>
    static bool MayPass(Exception e) => e is IOException || (e is UnauthorizedAccessException && OperatingSystem.IsWindows());

    /// <summary>After one that was waited for in vain, each other file gets only a moment: the player sees nothing meanwhile.</summary>
    static double SecondsOfFailing(string path)
    {
        var now = Stopwatch.GetTimestamp();
        var earliest = now - (long)(LongestWait * 0.9 * Stopwatch.Frequency);
        return Stopwatch.GetElapsedTime(_failing.GetOrAdd(path, _ => long.Max(earliest, _failing.Values.Append(now).Min())), now).TotalSeconds;
    }

    /// <summary>As when the player keeps his files on a disk that isn't there today.</summary>
    static bool LeadsNowhere(string? path) =>
        !string.IsNullOrEmpty(path) && ((new FileInfo(path).LinkTarget != null && !Directory.Exists(path)) || LeadsNowhere(Path.GetDirectoryName(path)));

    /// <summary>Together they take hardly longer than one of them.</summary>
    internal static void StoreAll(IEnumerable<string> paths) =>
        Task.WhenAll(paths.Select(static path => Task.Factory.StartNew(() => Store(path), TaskCreationOptions.LongRunning))).GetAwaiter().GetResult();

    internal static void StoreNow(string path)
    {
        if (Directory.Exists(path))
        {
            StoreNames(path);
            return;
        }
        using var file = File.OpenHandle(path, FileMode.Open, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
        RandomAccess.FlushToDisk(file);
    }

    static void StoreNames(string folder)
    {
        // Windows stores them in their order by itself.
        if (OperatingSystem.IsWindows())
            return;
        using var names = new SafeFileHandle(open(folder, 0), ownsHandle: true);
        try
        {
            if (!names.IsInvalid)
                RandomAccess.FlushToDisk(names);
        }
        catch (IOException)
        {
            // Not every file system can do so, and a broken disk is noticed with the files.
        }
    }

    [DllImport("libc")]
    static extern int open([MarshalAs(UnmanagedType.LPUTF8Str)] string path, int flags);
}
