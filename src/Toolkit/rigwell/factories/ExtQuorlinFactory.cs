using System.IO;
using System.IO.Compression;
using quorlin.textures;
using rigwell.objects;
using rigwell.objects.amfReader;
using rigwell.utils;

namespace rigwell.factories;

/// <summary>The skeletons of an asset library.</summary>
public class ExtQuorlinFactory : EngineFactory
{
    /// <summary>Reads a skeleton file and its atlas file, both as they lie in the library.</summary>
    /// <param name="skeleton">What was read from the first file before, if it was.</param>
    public virtual void gfxParseFiles(byte[] skeletonData, byte[] textureData, QuorlinTexture textureAtlas, RigwellData? skeleton = null)
    {
        var gfx = new GfxObject { skeletonData = skeleton, textureAtlas = textureAtlas };
        if (skeleton == null)
            gfx.skeletonDataFromAmf(skeletonData);
        gfx.textureDataFromAmf(textureData);
        readGfxObkect(gfx);
    }

    public static AmfCompressedInput createInput(byte[] bytes) => new(inflate(bytes));

    /// <summary>Everything at once, as files that are known to be small may be read.</summary>
    public static byte[] decompressBytes(byte[] input)
    {
        var bytes = new MemoryStream();
        inflate(input).CopyTo(bytes);
        return bytes.ToArray();
    }

    static ZLibStream inflate(byte[] bytes) => new(new MemoryStream(bytes), CompressionMode.Decompress);
}
