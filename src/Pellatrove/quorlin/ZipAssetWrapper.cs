using System.IO;
using System.IO.Compression;
using System.Text;
using pellatrove.sound;
using Platform;
using quorlin.textures;
using rigwell.objects;

namespace pellatrove.quorlin;

/// <summary>The files of a zip archive, which stays in memory. Nothing is ever unpacked to the disk.</summary>
public class ZipAssetWrapper : IAssetWrapper
{
    /// <summary>The largest file that is unpacked, so that a damaged archive can't fill the memory.</summary>
    const int MOST_BYTES = 64 << 20;

    protected ZipArchive? _zip;

    readonly DecodedPack? _decoded;

    /// <summary>A damaged archive throws here, not when its files are asked for.</summary>
    /// <param name="decoded">What was decoded of it before.</param>
    public ZipAssetWrapper(byte[] bytes, DecodedPack? decoded = null)
    {
        _decoded = decoded;
        _zip = new ZipArchive(new MemoryStream(bytes), ZipArchiveMode.Read);
        _ = _zip.Entries;
    }

    /// <summary>Unpacks everything and compares it with the archive's own checksums, which nothing else looks at.</summary>
    public void verify()
    {
        foreach (var entry in _zip!.Entries)
            if (Crc32.of(getEntryStream(entry.FullName)) != entry.Crc32) throw new InvalidDataException($"{entry.FullName} is damaged.");
    }

    public virtual bool hasFile(string path) => find(path) != null;

    public virtual string? getText(string path)
    {
        using var reader = new StreamReader(getEntryStream(path), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    public virtual byte[]? getBytes(string path) => getEntry(path);

    /// <summary>What is no picture gives a small blank one, and a warning.</summary>
    public virtual void getBitmapData(string path, Action<NativeTextureWrapper?> callback)
    {
        var make = _decoded?.takePicture(path) ?? Picture.Prepare(getEntry(path), path);
        callback(NativeTextureWrapper.getTextureWrapper(make()));
    }

    /// <summary>The archive's skeleton, if it was read before.</summary>
    public RigwellData? takeSkeleton() => _decoded?.takeSkeleton();

    public virtual SoundExt? getSound(string path) => Clip.Read(getEntry(path)) is { } clip ? new SoundExt(clip) : null;

    public virtual List<string> getFileList() => _zip!.Entries.Select(entry => entry.FullName).ToList();

    /// <summary>Empty when there is no such file; so with the other one.</summary>
    public virtual byte[] getEntry(string path) => getEntryStream(path).ToArray();

    public virtual MemoryStream getEntryStream(string path)
    {
        var content = new MemoryStream();
        if (find(path) is not { } entry) return content;

        using var packed = entry.Open();
        var buffer = new byte[1 << 16];
        while (packed.Read(buffer) is > 0 and var count)
        {
            if (content.Length + count > MOST_BYTES) throw new InvalidDataException($"{path} is too large.");
            content.Write(buffer, 0, count);
        }
        content.Position = 0;
        return content;
    }

    public virtual void dispose()
    {
        _zip?.Dispose();
        _zip = null;
    }

    ZipArchiveEntry? find(string path) => _zip!.GetEntry(path);
}
