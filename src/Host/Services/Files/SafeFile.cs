using System.IO;

namespace Platform;

/// <summary>The player's files. Each is whole whatever happens, and those that were written together are of one age.</summary>
/// <remarks>In the game <see cref="Journal"/> takes them, and nobody waits for the disk. Other runs need no such care.</remarks>
public static class SafeFile
{
    const string Fresh = ".new";

    static Journal? _journal;

    /// <summary>Whether it can be found. Whoever would else write over it asks <see cref="Read"/>, which says when nobody knows.</summary>
    public static bool Exists(string path) =>
        _journal?.Files.TryGetValue(Path.GetFullPath(path), out var content) == true ? content != null : File.Exists(path);

    /// <summary>What was written last; none when there is no such file. It must not be changed.</summary>
    public static byte[]? Read(string path)
    {
        if (_journal?.Files.TryGetValue(Path.GetFullPath(path), out var content) == true)
            return content;
        try
        {
            return Disk.Read(path);
        }
        catch (UnauthorizedAccessException) when (_journal is { CanWrite: false })
        {
            // Whose home is locked can play all the same: this run writes over nothing.
            return null;
        }
    }

    /// <summary>All files that lie in a folder or deeper.</summary>
    public static List<string> FilesUnder(string folder)
    {
        var start = Path.GetFullPath(folder + Path.DirectorySeparatorChar);
        var written = _journal?.Files.Where(file => file.Key.StartsWith(start, StringComparison.Ordinal)).ToLookup(static file => file.Value != null, static file => file.Key);
        return [.. Disk.FilesIn(start, "*", isDeep: true).Union(written?[true] ?? []).Except(written?[false] ?? [])];
    }

    /// <inheritdoc cref="Write(Dictionary{string, byte[]})"/>
    public static void Write(string path, byte[] content) => Write(new Dictionary<string, byte[]?> { [path] = content });

    /// <inheritdoc cref="Write(Dictionary{string, byte[]})"/>
    public static void Delete(string path) => Write(new Dictionary<string, byte[]?> { [path] = null });

    /// <summary>Writes all of them or, when it throws, none. Makes missing folders too. A file without content is deleted.</summary>
    /// <exception cref="IOException">In the words of <see cref="IFolders.Explain"/>.</exception>
    public static void Write(Dictionary<string, byte[]?> files)
    {
        try
        {
            if (_journal != null) _journal.Add(files);
            else Place(files, static _ => { });
        }
        catch (IOException e)
        {
            throw Host.Folders.Explain(e);
        }
    }

    /// <summary>From now on nobody waits for the disk. What the last run could not store any more is there again.</summary>
    internal static void Begin(OnlyCopy copy) => _journal = new Journal(copy);

    /// <summary>Waits for the disk, but not for ever: the next run stores the rest. Then others may have the folder.</summary>
    internal static void End()
    {
        _journal?.Dispose();
        _journal = null;
    }

    /// <summary>Replaces files, but none of them before all are ready.</summary>
    /// <param name="store">Stores files and folders for good.</param>
    internal static void Place(Dictionary<string, byte[]?> files, Action<IEnumerable<string>> store)
    {
        var written = files.Where(static file => file.Value != null).ToList();
        // A folder may be new, too. Its name lies in the one above.
        var folders = files.Keys.Select(static path => Path.GetDirectoryName(Path.GetFullPath(path))!)
            .SelectMany(static folder => new[] { folder, Path.GetDirectoryName(folder) ?? folder }).Distinct().ToList();
        try
        {
            folders.ForEach(static folder => Directory.CreateDirectory(folder));
            written.ForEach(static file => File.WriteAllBytes(file.Key + Fresh, file.Value!));
            store(written.Select(static file => file.Key + Fresh));
            foreach (var (path, content) in files)
            {
                if (content != null) File.Move(path + Fresh, path, overwrite: true);
                else File.Delete(path);
            }
            store(folders);
        }
        catch
        {
            written.ForEach(static file => TryDelete(file.Key + Fresh));
            throw;
        }
    }

    internal static void TryDelete(string path)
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
