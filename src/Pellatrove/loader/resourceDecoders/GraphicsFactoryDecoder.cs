using pellatrove.assets;

namespace pellatrove.loader.resourceDecoders;

/// <summary>Makes an asset library of a pack.</summary>
public class GraphicsFactoryDecoder : ResourceDecoderBase
{
    public override void decode(object? item, string libId) => AssetManager.addAssetsFromAsset(libId, getAssetWrapper(item, libId));
}
