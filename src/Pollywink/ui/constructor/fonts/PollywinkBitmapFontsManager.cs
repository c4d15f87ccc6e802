using pellatrove.ui.constructor.fonts;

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
}
