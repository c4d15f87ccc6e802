using pellatrove.assets;

namespace pellatrove.loader.resourceDecoders;

/// <summary>Keeps a text as it is.</summary>
public class StringResourceDecoder : ResourceDecoderBase
{
    public override void decode(object? item, string libId) => AssetManager.addObject(libId, item);
}
