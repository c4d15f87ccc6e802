using System.Diagnostics;
using System.IO;
using System.Threading;

namespace Platform;

/// <summary>Keeps what was written until it is in its place for good, so that no frame waits for the disk.</summary>
/// <remarks>
/// Whoever writes only hands one record to the system: a new file with everything that isn't in its place yet. So the newest whole one is
/// enough, whenever the program or the computer stops. A thread stores it for good, brings the files to their places and removes it.
/// </remarks>
sealed class UnsavedFiles : IDisposable
{
    /// <summary>Milliseconds until the next try.</summary>
    const int Pause = 300;

    /// <summary>How long the end of the program waits for the disk, and the player for the news that it stores nothing.</summary>
    static readonly TimeSpan _patience = TimeSpan.FromSeconds(5);

    readonly string _root, _folder;

    /// <summary>Nobody else takes these records for what a killed run has left.</summary>
    readonly FileStream _held;

    readonly Thread _thread;
    readonly AutoResetEvent _changed = new(false);
    readonly Lock _turn = new();
    volatile UnsavedRecord _newest = new(0, []);
    volatile bool _ends;

    /// <summary>Runs while a power cut could take the newest record.</summary>
    readonly Stopwatch _danger = new();

    /// <summary>Why it still could after all this time. Whoever writes next hears of it.</summary>
    Exception? _fault;

    UnsavedFiles(string root)
    {
        _root = Path.GetFullPath(root);
        _folder = Path.Combine(_root, "unsaved");
        Directory.CreateDirectory(_folder);
        _held = new FileStream(Path.Combine(_folder, "held"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        foreach (var number in Numbers().OrderDescending().TakeWhile(_ => _newest.Number == 0))
        {
            if (UnsavedRecord.TryRead(number, PathOf(number), _root) is { } record) _newest = record;
            else SafeFile.TryDelete(PathOf(number));
        }
        _thread = new Thread(Work) { IsBackground = true, Name = "disk" };
        _thread.Start();
    }

    /// <summary>The files that aren't in their places yet. One without content is to be deleted.</summary>
    internal IReadOnlyDictionary<string, byte[]?> Files => _newest.Files;

    /// <returns>None when another copy of the program is at work in the folder, or nothing can be written there.</returns>
    internal static UnsavedFiles? TryOpen(string root)
    {
        // A copy that was killed may still wait for the disk.
        for (var tries = 0; tries < 4; tries++)
        {
            try
            {
                return new UnsavedFiles(root);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(Pause);
            }
        }
        return null;
    }

    /// <summary>When it throws, nothing has changed.</summary>
    internal void Add(Dictionary<string, byte[]?> files)
    {
        if (Interlocked.Exchange(ref _fault, null) is { } fault)
            throw new IOException(fault.Message, fault) { HResult = fault.HResult };
        lock (_turn)
        {
            var all = new Dictionary<string, byte[]?>(_newest.Files);
            foreach (var (path, content) in files)
                all[Path.GetFullPath(path)] = content;
            var record = new UnsavedRecord(_newest.Number + 1, all);
            record.Write(PathOf(record.Number), _root);
            _newest = record;
        }
        _changed.Set();
    }

    public void Dispose()
    {
        _ends = true;
        _changed.Set();
        // If it still works, the folder is free when the program has ended.
        if (_thread.Join(_patience))
            _held.Dispose();
    }

    void Work()
    {
        while (true)
        {
            var isDone = TrySettle();
            if (isDone && _newest.Files.Count > 0)
                continue;
            if (_ends)
                return;
            _changed.WaitOne(isDone ? Timeout.Infinite : Pause);
        }
    }

    /// <returns>Whether everything that was written until now is in its place.</returns>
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
                // Gone for good before the newest goes, they can't come back and count as that.
                Remove(number - 1);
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
            {
                _fault = e;
                _danger.Reset();
            }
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
    void Store(IEnumerable<string> paths) => Disk.StoreAll(paths.Union([PathOf(_newest.Number), _folder, _root]));

    void Remove(long last)
    {
        foreach (var number in Numbers().Where(number => number <= last))
            File.Delete(PathOf(number));
    }

    IEnumerable<long> Numbers() => Directory.GetFiles(_folder)
        .Select(static file => long.TryParse(Path.GetFileName(file), out var number) ? number : 0).Where(static number => number > 0);

    string PathOf(long number) => Path.Combine(_folder, FormattableString.Invariant($"{number}"));
}
