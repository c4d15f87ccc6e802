using System.IO;
using System.Text;
using System.Threading.Tasks;

namespace Platform;

/// <summary>The files of a folder, found by their path without the last extension.</summary>
public class ShippedFiles : IShippedFiles
{
    enum Kind { Data, Picture, Sound }

    readonly Dictionary<(string Path, Kind Kind), Func<byte[]>> _files = [];

    readonly Dictionary<string, Task<Func<object?>>> _expected = [];

    /// <summary>Whoever asks for one of these while it isn't removed shares it.</summary>
    readonly Dictionary<string, Picture> _shown = [];

    /// <param name="folders">Of files with the same path, the last one counts. A missing folder has none.</param>
    public ShippedFiles(params string[] folders)
    {
        foreach (var folder in folders)
        {
            if (!Directory.Exists(folder))
                continue;
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                Include(Path.GetRelativePath(folder, file).Replace('\\', '/'), () => Disk.Read(file) ?? throw new FileNotFoundException(null, file));
        }
    }

    public byte[]? Bytes(string path) => Read(path, Kind.Data);

    public string? Text(string path) => Bytes(path) is { } bytes ? new StreamReader(new MemoryStream(bytes), Encoding.UTF8).ReadToEnd() : null;

    public Picture? Picture(string path)
    {
        if (IsShown(path))
            return _shown[path];
        var picture = _expected.Remove(path, out var expected) ? expected.Result() as Picture
            : Read(path, Kind.Picture) is { } bytes ? Platform.Picture.Prepare(bytes, path)() : null;
        if (picture != null)
            _shown[path] = picture;
        return picture;
    }

    public IClip? Sound(string path) => Read(path, Kind.Sound) is { } bytes ? Clip.Read(bytes) : null;

    public void Expect(string path)
    {
        if (!IsShown(path))
            _expected[path] = Task.Run(() => Prepare(path));
    }

    public ShippedLoad Begin(string path) => new(path, Task.Run(() => Prepare(path)));

    protected void Include(string file, Func<byte[]> read)
    {
        var extension = Path.GetExtension(file);
        _files[(file[..^extension.Length], KindOf(extension))] = read;
    }

    bool IsShown(string path) => _shown.TryGetValue(path, out var picture) && picture.HasPixels;

    static Kind KindOf(string extension) => extension.ToLowerInvariant() switch
    {
        ".png" or ".jpg" or ".jpeg" => Kind.Picture,
        ".wav" => Kind.Sound,
        _ => Kind.Data,
    };

    /// <summary>Does on any thread what takes long. The step it gives back belongs to the main thread.</summary>
    Func<object?> Prepare(string path)
    {
        if (Read(path, Kind.Picture) is { } picture)
            return Platform.Picture.Prepare(picture, path);
        if (Read(path, Kind.Sound) is { } sound)
            return () => Clip.Read(sound);
        var data = Bytes(path);
        return () => data;
    }

    byte[]? Read(string path, Kind kind) => _files.TryGetValue((path, kind), out var read) ? read() : null;
}
