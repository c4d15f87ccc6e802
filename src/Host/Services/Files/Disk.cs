using System.IO;
using System.Runtime.InteropServices;
using System.Threading.Tasks;
using Microsoft.Win32.SafeHandles;

namespace Platform;

/// <summary>Stores for good, so that a power cut changes nothing any more. That may take as long as half a second.</summary>
static class Disk
{
    /// <summary>Stores a file, or the names in a folder. Tests play slow and full disks here.</summary>
    internal static Action<string> Store = StoreNow;

    /// <summary>Together they take hardly longer than one of them.</summary>
    internal static void StoreAll(IEnumerable<string> paths) =>
        Task.WhenAll(paths.Select(static path => Task.Factory.StartNew(() => Store(path), TaskCreationOptions.LongRunning))).GetAwaiter().GetResult();

    internal static void StoreNow(string path)
    {
        // Windows stores the names in their order by itself.
        var isFolder = Directory.Exists(path);
        if (isFolder && OperatingSystem.IsWindows())
            return;
        using var handle = isFolder
            ? new SafeFileHandle(open(path, 0), ownsHandle: true)
            : File.OpenHandle(path, FileMode.Open, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
        if (!handle.IsInvalid)
            RandomAccess.FlushToDisk(handle);
    }

    [DllImport("libc")]
    static extern int open([MarshalAs(UnmanagedType.LPUTF8Str)] string path, int flags);
}
