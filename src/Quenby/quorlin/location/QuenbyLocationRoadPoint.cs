/*
 * Writes the level's number on its button. The text field and its glow are made by the first
 * setText that finds none, and later calls change only the text.
 */
using pellatrove.misc;
using pellatrove.quorlin.location;
using pellatrove.ui.constructor.fonts;

namespace quenby.quorlin.location;

/// <summary>The button of a level on this game's maps.</summary>
public class QuenbyLocationRoadPoint : LocationRoadPoint
{
    public override void setText(string name)
    {
        if (txtLevelNumber == null)
        {
            txtLevelNumber = addText(
                getTextContainer(), TEXT_WIDTH, TEXT_HEIGHT, -19, -11, BitmapFontsManager.getInstance()!.locationLevelFont, 16, WHITE);
            txtLevelNumber?.style = TextStyleHelper.createGlow(4, 2000, 0x0B4599);
        }
        txtLevelNumber?.text = name;
    }
}
