using pellatrove.assets;

namespace pellatrove.loader.resourceDecoders;

/// <summary>Keeps a text as it is; it may be anything but a web page.</summary>
public class StringResourceDecoder : ResourceDecoderBase
{
    const string WEB_PAGE = "<html";

    public override void decode(object? item, string libId)
    {
        if (item is string text && text.Contains(WEB_PAGE, StringComparison.OrdinalIgnoreCase))
            throw new FormatException("This is a web page");

        AssetManager.addObject(libId, item);
    }
}
