using pellatrove.ui.constructor.fonts;
using vantex.errors;

namespace pellatrove.loader.resourceDecoders;

/// <summary>Makes the fonts of a pack known to all texts.</summary>
public class FontsDecoder : ResourceDecoderBase
{
    public override void decode(object? item, string libId)
    {
        var fonts = BitmapFontsManager.getInstance() ?? throw new Error("The game has not said which fonts it has");
        fonts.initAllFontsFromAsset(getAssetWrapper(item, libId));
    }
}
