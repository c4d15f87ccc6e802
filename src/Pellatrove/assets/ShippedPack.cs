/*
 * Builds an AssetsLibrary straight from a zip among the game's shipped files, without the
 * library's own loading. read fills in the factory and the atlas if the pack has them, so both can
 * be used on return; isReady stays false, no "complete" is sent and AssetManager doesn't learn of
 * the library. readTexture takes a single picture that lies outside a pack.
 */
using System.IO;
using System.IO.Compression;
using System.Text;
using pellatrove.ui;
using Platform;
using quorlin.textures;
using rigwell.factories;

namespace pellatrove.assets;

/// <summary>Reads packs with skeletons that come with the game, at once and on demand.</summary>
[NotBuiltYet]
public static class ShippedPack
{
    /// <summary>None when the game comes without it.</summary>
    public static AssetsLibrary? read(string name)
    {
        // The extension is cut off: "hero.zip" is looked up as "Embed/hero". readTexture uses its
        // name as it is.
        if (Host.Shipped.Bytes("Embed/" + Path.ChangeExtension(name, null)) is not { } bytes)
            return null;
        using var pack = new ZipArchive(new MemoryStream(bytes));
        var library = new AssetsLibrary();
        if (pack.GetEntry("skeleton.amf3") != null)
            library._factory = readFactory(pack, name);
        if (pack.GetEntry("atlas.xml") != null)
        {
            library._atlasArry = new AtlasArray();
            // GetString keeps a byte order mark as a first character, which can make XML parsing
            // fail, so it is trimmed.
            library._atlasArry.addAtlas(new TextureAtlas(readPicture(pack, name, "atlas.png"), Encoding.UTF8.GetString(read(pack, "atlas.xml")).TrimStart('\uFEFF')));
        }
        return library;
    }

    /// <summary>None when the game comes without it.</summary>
    public static QuorlinTexture? readTexture(string name) => Host.Shipped.Picture("Embed/" + name) is { } picture
        ? QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(picture))
        : null;

    static ExtQuorlinFactory readFactory(ZipArchive pack, string name)
    {
        var factory = new ExtQuorlinFactory();
        // Once a pack has a skeleton, texture.amf3 and texture.png must be there too, or read
        // throws.
        factory.gfxParseFiles(read(pack, "skeleton.amf3"), read(pack, "texture.amf3"), readPicture(pack, name, "texture.png"));
        return factory;
    }

    static QuorlinTexture readPicture(ZipArchive pack, string name, string file) => Picture.TryDecode(read(pack, file), out var picture)
        ? QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(picture))
        : throw new InvalidDataException($"{name}: {file} is no picture");

    static byte[] read(ZipArchive pack, string name)
    {
        using var file = (pack.GetEntry(name) ?? throw new InvalidDataException($"A pack lacks {name}")).Open();
        // Copied whole, so that the bytes outlive the archive, which is closed when the public
        // read returns.
        var bytes = new MemoryStream();
        file.CopyTo(bytes);
        return bytes.ToArray();
    }
}
