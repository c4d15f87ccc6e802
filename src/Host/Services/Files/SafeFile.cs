using System.IO;
using System.Runtime.ExceptionServices;
using System.Threading.Tasks;

namespace Platform;

/// <summary>Writes files so that a failure, a full disk or a power cut leaves the old content as it was.</summary>
public static class SafeFile
{
    const string Fresh = ".new";

    /// <summary>Makes missing folders too. An <see cref="IOException"/> comes with the words of <see cref="IFolders.Explain"/>.</summary>
    public static void Write(string path, byte[] content) => Write([(path, content)]);

    /// <summary>The same for files that belong together: none is replaced before all are on the disk, and then they are in this order.</summary>
    public static void Write(IReadOnlyCollection<(string Path, byte[] Content)> files)
    {
        try
        {
            // Together they wait for the disk hardly longer than one of them.
            Parallel.Invoke([.. files.Select(static file => (Action)(() => WriteFresh(file.Path, file.Content)))]);
            foreach (var (path, _) in files)
                File.Move(path + Fresh, path, overwrite: true);
        }
        catch (Exception e)
        {
            foreach (var (path, _) in files)
                TryDelete(path + Fresh);
            var first = e is AggregateException { InnerException: { } inner } ? inner : e;
            if (first is IOException error)
                throw Host.Folders.Explain(error);
            ExceptionDispatchInfo.Throw(first);
        }
    }

    static void WriteFresh(string path, byte[] content)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        using var file = new FileStream(path + Fresh, FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(content);
        file.Flush(flushToDisk: true);
    }

    static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // It is in the way of nothing: the next writing replaces it.
        }
    }
}
