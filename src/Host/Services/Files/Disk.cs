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
    const double LongestWait = 3;

    /// <summary>Stores a file, or the names in a folder. Tests play slow and full disks here.</summary>
    internal static Action<string> Store = StoreNow;

    /// <summary>On Windows, programs that look for viruses or make copies may keep a file to themselves for a moment.</summary>
    internal static byte[] Read(string path)
    {
        for (var since = Stopwatch.GetTimestamp(); ; Thread.Sleep(50))
        {
            try
            {
                return File.ReadAllBytes(path);
            }
            catch (IOException) when (File.Exists(path) && Stopwatch.GetElapsedTime(since).TotalSeconds < LongestWait)
            {
                // Perhaps next time.
            }
        }
    }

    /// <summary>A disk that doesn't answer, as one in the network, says of no file that it is there. Whoever took it for missing would write over it.</summary>
    /// <exception cref="IOException">Nobody knows.</exception>
    internal static bool Has(string path)
    {
        const FileAttributes none = (FileAttributes)(-1);
        try
        {
            return new FileInfo(path).Attributes != none;
        }
        catch (UnauthorizedAccessException)
        {
            // Where nobody may look, nobody writes.
            return false;
        }
    }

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
