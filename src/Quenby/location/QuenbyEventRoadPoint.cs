using pellatrove.quorlin.location;
using quenby.ui.field.constructor.fonts;

namespace quenby.location;

/// <summary>The button of a level that brings a reward of the season's event. It shows the time, but no number.</summary>
public class QuenbyEventRoadPoint : EventRoadPoint
{
    public const uint COLOR = 0xFFFFFF;
    public const int TIMER_TEXT_WIDTH = 54;
    public const int TIMER_TEXT_HEIGHT = 32;

    public override void setText(string name) { }

    public override void setTimerText(string text)
    {
        _txtTimer ??= addText(
            getTimerTextContainer(), TIMER_TEXT_WIDTH, TIMER_TEXT_HEIGHT, -27, -16, QuenbyBitmapFontsManager.DR_AGU_SANS_BOLD, 29, COLOR);
        _txtTimer?.text = text;
    }
}
