using System;
using System.Collections.Generic;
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
    RigwellData? _skeleton;

    /// <summary>What is damaged is left out: the reader of the archive finds it, and can deal with it.</summary>
    public DecodedPack(byte[] bytes)
    {
        _bytes = bytes;
        try
        {
            read(new ZipAssetWrapper(bytes));
        }
        catch (Exception)
        {
            _pictures.Clear();
        }
    }

    public static bool isPack(byte[] bytes) => BytesType.getType(bytes) == BytesType.ZIP;

    /// <exception cref="InvalidDataException">The archive is damaged.</exception>
    public ZipAssetWrapper open() => new(_bytes, this);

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
