using pellatrove.assets;

namespace pellatrove.loader.resourceDecoders;

/// <summary>Keeps the map that a text in JSON describes; none when it describes something else.</summary>
public class JsonResourceDecoder : ResourceDecoderBase
{
    public override void decode(object? item, string libId) =>
        AssetManager.addObject(libId, readJson(item as string));
}
