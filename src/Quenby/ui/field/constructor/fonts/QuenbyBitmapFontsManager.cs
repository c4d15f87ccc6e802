/*
 * Answers the base class's questions about fonts with a single name. The same constant fills the
 * one configuration and the registration, so a change to it reaches all these places together.
 */
using pellatrove.ui.constructor.fonts;

namespace quenby.ui.field.constructor.fonts;

/// <summary>Gives every text the game's one typeface.</summary>
public class QuenbyBitmapFontsManager : BitmapFontsManager
{
    public const string DR_AGU_SANS_BOLD = "DRAguSans-Bold";

    const int SIZE = 18;

    public override string scoreTextFont => DR_AGU_SANS_BOLD;
    public override string locationLevelFont => DR_AGU_SANS_BOLD;
    public override string defaultFont => DR_AGU_SANS_BOLD;

    public override void initFontsConfigs() => _list.Add(new BitmapFontConfig(DR_AGU_SANS_BOLD, DR_AGU_SANS_BOLD, SIZE));

    public override void registerExtraFonts() => registerFont(DR_AGU_SANS_BOLD);
}
