using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Threading.Tasks;

namespace Platform;

/// <summary>Settings in one JSON file. What is saved there is replaced whole or not at all.</summary>
public sealed class FileSettings : MemorySettings
{
    static readonly JsonSerializerOptions _format = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    readonly string _path;
    bool _read;
    volatile bool _dirty;

    /// <summary>Writes what was last given to it, one after the other.</summary>
    Task _writing = Task.CompletedTask;
    volatile byte[]? _newest;

    /// <summary>Why a writing beside the frames failed. Only their thread may log it.</summary>
    volatile Exception? _fault;

    public FileSettings(string path)
    {
        _path = path;
        TryRead();
        // The serializer needs several frames' time to get ready. Here nobody waits for it.
        Task.Run(static () => ToJson(new Saved([], [], [])));
    }

    public override void DeleteAll()
    {
        _read = true;
        base.DeleteAll();
    }

    public override void Flush()
    {
        _writing.Wait();
        if (TakeChanges() is { } json) Write(json);
        TellFault();
    }

    public override void FlushSoon()
    {
        TellFault();
        if (TakeChanges() is not { } json) return;
        _newest = json;
        _writing = _writing.ContinueWith(_ =>
        {
            if (json == _newest) Write(json);
        }, TaskScheduler.Default);
    }

    /// <summary>None when there is nothing to save.</summary>
    byte[]? TakeChanges()
    {
        // A file that could not be read, because something held it, must not be overwritten unseen.
        if (!_dirty || (!_read && !TryRead())) return null;
        _dirty = false;
        return ToJson(new Saved(Integers, Fractions, Texts));
    }

    void Write(byte[] json)
    {
        try
        {
            SafeFile.Write(_path, json);
        }
        catch (Exception e)
        {
            (_fault, _dirty) = (e, true);
        }
    }

    void TellFault()
    {
        if (_fault is { } fault) Host.Log.Write(LogKind.Warning, $"Settings were not saved: {fault.Message}");
        _fault = null;
    }

    protected override void Changed() => _dirty = true;

    static byte[] ToJson(Saved settings) => JsonSerializer.SerializeToUtf8Bytes(settings, _format);

    bool TryRead()
    {
        try
        {
            if (File.Exists(_path))
                Take(JsonSerializer.Deserialize<Saved>(File.ReadAllBytes(_path), _format));
            return _read = true;
        }
        catch (JsonException e)
        {
            var aside = _path + ".damaged";
            Host.Log.Write(LogKind.Warning, $"The settings in {_path} are damaged ({e.Message}). New ones begin, and these move to {aside}.");
            App.Guard(() => File.Move(_path, aside, overwrite: true));
            return _read = true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Host.Log.Write(LogKind.Warning, $"The settings can't be read: {e.Message}");
            return false;
        }
    }

    /// <summary>Values set before a late reading are newer than the saved ones.</summary>
    void Take(Saved? saved)
    {
        Add(saved?.Integers, Integers);
        Add(saved?.Fractions, Fractions);
        Add(saved?.Texts, Texts);

        static void Add<T>(Dictionary<string, T>? from, Dictionary<string, T> to)
        {
            foreach (var (key, value) in from ?? [])
                to.TryAdd(key, value);
        }
    }

    sealed record Saved(Dictionary<string, int>? Integers, Dictionary<string, float>? Fractions, Dictionary<string, string>? Texts);
}
