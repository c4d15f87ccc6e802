/*
 * Registers a texture made from the loaded picture under the library's name; content of another
 * type fails the cast.
 */
using pellatrove.assets;
using quorlin.textures;

namespace pellatrove.loader.resourceDecoders;

/// <summary>Makes a texture of a picture.</summary>
public class NativeTextureDecoder : ResourceDecoderBase
{
    public override void decode(object? item, string libId) =>
        AssetManager.addTexture(libId, QuorlinTexture.fromBitmapData((NativeTextureWrapper)item!));
}
