using System.Collections.Concurrent;
using System.Diagnostics;
using System.IO;
using System.Threading;

namespace Platform;

/// <summary>Holds what was written until it is in its place for good, so that no frame waits for the disk.</summary>
/// <remarks>
/// Whoever writes only hands one record to the system: a new file with everything that isn't in its place yet. So the newest whole one is
/// enough, whenever the program or the computer stops. A thread stores it for good and, once nobody writes any more, replaces the files.
/// </remarks>
sealed class Journal : IDisposable
{
    /// <summary>Milliseconds without a new record until the files are replaced: the more the disk has to do, the more others wait for it.</summary>
    internal static int Quiet = 5000;

    /// <summary>Milliseconds until the next try.</summary>
    const int Pause = 300;

    /// <summary>How long the end of the program waits for the disk, and the player for the news that it stores nothing.</summary>
    static readonly TimeSpan _patience = TimeSpan.FromSeconds(5);

    readonly string _root, _path;

    /// <summary>Nobody else takes these records for what a killed run has left.</summary>
    readonly OnlyCopy _copy;

    /// <summary>What this run has written, and what the last one had no time to put in its place.</summary>
    readonly ConcurrentDictionary<string, byte[]?> _files;

    readonly Thread _thread;
    readonly AutoResetEvent _changed = new(false);
    readonly Lock _turn = new();
    volatile JournalRecord _newest = new(0, []);
    volatile bool _ends;

    /// <summary>Runs while a power cut could take the newest record.</summary>
    readonly Stopwatch _danger = new();

    /// <summary>Why it still could after all this time. Whoever writes hears of it, as long as it lasts.</summary>
    volatile Exception? _fault;

    /// <exception cref="IOException">Somebody holds the newest record. Without it the player would go on from older files.</exception>
    internal Journal(OnlyCopy copy)
    {
        _copy = copy;
        _root = Path.GetFullPath(copy.Folder);
        _path = Path.Combine(_root, "journal");
        try
        {
            foreach (var number in Numbers().OrderDescending().TakeWhile(_ => _newest.Number == 0))
            {
                if (JournalRecord.TryRead(number, PathOf(number), _root) is { } record) _newest = record;
                else if (CanWrite) SafeFile.TryDelete(PathOf(number));
            }
        }
        catch (UnauthorizedAccessException) when (!CanWrite)
        {
            // Whose home is locked can play all the same.
        }
        _files = new(_newest.Files);
        _thread = new Thread(Work) { IsBackground = true, Name = "journal" };
        _thread.Start();
    }

    /// <summary>Files that nobody need read, whatever becomes of the disk. One without content was deleted.</summary>
    internal IReadOnlyDictionary<string, byte[]?> Files => _files;

    internal bool CanWrite => _copy.Fault == null;

    /// <exception cref="IOException">The files are as they were, or a power cut could still take what they are now.</exception>
    internal void Add(Dictionary<string, byte[]?> files)
    {
        ThrowFor(_copy.Fault);
        lock (_turn)
        {
            var all = new Dictionary<string, byte[]?>(_newest.Files);
            foreach (var (path, content) in files)
                all[Path.GetFullPath(path)] = content;
            var record = new JournalRecord(_newest.Number + 1, all);
            record.Write(PathOf(record.Number), _root);
            _newest = record;
            foreach (var (path, content) in all)
                _files[path] = content;
        }
        _changed.Set();
        ThrowFor(_fault);
    }

    public void Dispose()
    {
        _ends = true;
        _changed.Set();
        // If it still works, the folder is free when the program has ended.
        if (_thread.Join(_patience))
            _copy.Dispose();
    }

    static void ThrowFor(Exception? fault)
    {
        if (fault != null)
            throw new IOException(fault.Message, fault) { HResult = fault.HResult };
    }

    void Work()
    {
        while (CanWrite)
        {
            var isDone = TrySettle();
            if (isDone && _newest.Files.Count > 0)
                continue;
            if (_ends)
                return;
            _changed.WaitOne(isDone ? Timeout.Infinite : Pause);
        }
    }

    /// <returns>Whether nothing has failed.</returns>
    bool TrySettle()
    {
        var (number, files) = _newest;
        try
        {
            if (files.Count > 0)
            {
                _danger.Start();
                Store([]);
                _danger.Reset();
                _fault = null;
                // Gone for good before the newest goes, they can't come back and count as that.
                Remove(number - 1);
                if (!_ends && _changed.WaitOne(Quiet))
                    return true;
                // Others may hold a file for a moment. It is safe in the record, and keeps nobody back.
                if (!TryPlace(files) && files.Count(file => TryPlace(new() { [file.Key] = file.Value })) < files.Count)
                    return false;
            }
            Remove(number);
            return true;
        }
        catch (Exception e)
        {
            if (_danger.Elapsed > _patience)
                _fault = e;
            return false;
        }
    }

    bool TryPlace(Dictionary<string, byte[]?> files)
    {
        try
        {
            SafeFile.Place(files, Store);
            lock (_turn)
                _newest = _newest with { Files = new(_newest.Files.Except(files)) };
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    /// <summary>Stores the newest record along with anything else. So it never waits for more than one step before its own.</summary>
    void Store(IEnumerable<string> paths) => Disk.StoreAll(paths.Union([PathOf(_newest.Number), _root]));

    void Remove(long last)
    {
        foreach (var number in Numbers().Where(number => number <= last))
            File.Delete(PathOf(number));
    }

    IEnumerable<long> Numbers() => Disk.FilesIn(_root, "journal*")
        .Select(static file => long.TryParse(Path.GetExtension(file).TrimStart('.'), out var number) ? number : 0).Where(static number => number > 0);

    string PathOf(long number) => $"{_path}.{number}";
}
