using System.IO;
using Platform;
using rigwell.factories;
using rigwell.objects;
using rigwell.utils;

namespace pellatrove.quorlin;

/// <summary>What takes long to decode in an archive. It is made on a thread of its own, so that no frame waits for it.</summary>
/// <remarks>Each thing is taken once: it is large, and belongs to whoever took it.</remarks>
public sealed class DecodedPack
{
    const string SKELETON = "skeleton.amf3";

    readonly byte[] _bytes;
    readonly Dictionary<string, Func<Picture>> _pictures = [];
    readonly Exception? _fault;
    RigwellData? _skeleton;

    /// <param name="isDownloaded">It may have been damaged on its way or on the device.</param>
    public DecodedPack(byte[] bytes, bool isDownloaded = false)
    {
        _bytes = bytes;
        try
        {
            var pack = new ZipAssetWrapper(bytes);
            if (isDownloaded) pack.verify();
            read(pack);
        }
        catch (Exception fault)
        {
            _fault = fault;
        }
    }

    public static bool isPack(byte[] bytes) => BytesType.getType(bytes) == BytesType.ZIP;

    /// <exception cref="InvalidDataException">The archive is damaged.</exception>
    public ZipAssetWrapper open() => _fault == null ? new(_bytes, this) : throw new InvalidDataException(_fault.Message, _fault);

    /// <summary>A step that makes the picture; none if it isn't here.</summary>
    public Func<Picture>? takePicture(string path) => _pictures.Remove(path, out var make) ? make : null;

    public RigwellData? takeSkeleton()
    {
        var skeleton = _skeleton;
        _skeleton = null;
        return skeleton;
    }

    void read(ZipAssetWrapper pack)
    {
        foreach (var file in pack.getFileList())
            if (Path.GetExtension(file) is ".png" or ".jpg") _pictures[file] = Picture.Prepare(pack.getBytes(file)!, file);
        if (pack.hasFile(SKELETON)) _skeleton = DataParser.parseData(ExtQuorlinFactory.createInput(pack.getBytes(SKELETON)!));
        pack.dispose();
    }
}
