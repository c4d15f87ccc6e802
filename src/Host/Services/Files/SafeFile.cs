using System.IO;

namespace Platform;

/// <summary>Writes files so that a failure, a full disk or a power cut leaves the old content as it was.</summary>
public static class SafeFile
{
    /// <summary>Makes missing folders too. An <see cref="IOException"/> comes with the words of <see cref="IFolders.Explain"/>.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        var fresh = path + ".new";
        try
        {
            if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
                Directory.CreateDirectory(folder);
            using (var file = new FileStream(fresh, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            File.Move(fresh, path, overwrite: true);
        }
        catch (IOException e)
        {
            TryDelete(fresh);
            throw Host.Folders.Explain(e);
        }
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
