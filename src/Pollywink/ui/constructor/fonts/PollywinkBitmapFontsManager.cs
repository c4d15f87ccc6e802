using pellatrove.quorlin;
using pellatrove.ui.constructor.fonts;
using Platform;
using quorlin.text;

namespace pollywink.ui.constructor.fonts;

/// <summary>Gives every text the game's one typeface.</summary>
public class PollywinkBitmapFontsManager : BitmapFontsManager
{
    public const string BubbleBodySdf = "BubbleBodySdf";

    const string FACE = "Bubbleboddy Neue Trial Bold*";
    const int SIZE = 18;

    public override string scoreTextFont => BubbleBodySdf;
    public override string locationLevelFont => BubbleBodySdf;
    public override string defaultFont => BubbleBodySdf;

    public override void initFontsConfigs() => _list.Add(new BitmapFontConfig(BubbleBodySdf, FACE, SIZE));

    public override void registerExtraFonts() => registerFont(BubbleBodySdf);

    /// <summary>Makes the fonts that come with the game, unless they are there.</summary>
    public static void load()
    {
        var fonts = getInstance() ?? new PollywinkBitmapFontsManager();
        if (TextField.getBitmapFont(fonts.defaultFont) == null)
            fonts.initAllFontsFromAsset(new ZipAssetWrapper(Host.Shipped.Bytes("Embed/quorlinLibs/fonts")!));
    }
}
