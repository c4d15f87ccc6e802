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
    bool _read, _dirty;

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
        // A file that could not be read, because something held it, must not be overwritten unseen.
        if (!_dirty || (!_read && !TryRead())) return;
        try
        {
            SafeFile.Write(_path, ToJson(new Saved(Integers, Fractions, Texts)));
            _dirty = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Host.Log.Write(LogKind.Warning, $"Settings were not saved: {e.Message}");
        }
    }

    protected override void Changed() => _dirty = true;

    static byte[] ToJson(Saved settings) => JsonSerializer.SerializeToUtf8Bytes(settings, _format);

    bool TryRead()
    {
        byte[]? content = null;
        try
        {
            content = SafeFile.Read(_path);
            if (content != null) Take(JsonSerializer.Deserialize<Saved>(content, _format));
            return _read = true;
        }
        catch (JsonException e)
        {
            var aside = _path + ".damaged";
            Host.Log.Write(LogKind.Warning, $"The settings in {_path} are damaged ({e.Message}). New ones begin, and these move to {aside}.");
            App.Guard(() => SafeFile.Write(new() { [aside] = content, [_path] = null }));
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
