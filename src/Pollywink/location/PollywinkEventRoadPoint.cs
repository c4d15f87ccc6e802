using pellatrove.quorlin.location;

namespace pollywink.location;

/// <summary>The button of a level on this game's maps that brings a reward of the season's event.</summary>
public class PollywinkEventRoadPoint : EventRoadPoint
{
    public const uint COLOR = 0x931111;
    public const int TIMER_TEXT_WIDTH = 37;
    public const int TIMER_TEXT_HEIGHT = 20;

    /// <param name="text">Japanese has a blank in it, where the small field would begin a second line.</param>
    public override void setTimerText(string text)
    {
        _txtTimer ??= addText(getTimerTextContainer(), TIMER_TEXT_WIDTH, TIMER_TEXT_HEIGHT, -19, -10, "BubbleBodySdf", 29, COLOR);
        _txtTimer?.text = text.Replace(" ", "");
    }
}
