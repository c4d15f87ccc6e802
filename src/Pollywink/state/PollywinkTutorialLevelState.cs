using pellatrove.graphics;
using pellatrove.tutorial;

namespace pollywink.state;

/// <summary>A level of this game in which a lesson is given.</summary>
public class PollywinkTutorialLevelState : TutorialLevelState
{
    public new const string STATE_NAME = TUTORIAL_LEVEL;

    /// <summary>The player can move before the first stones fall.</summary>
    public override void dispatchEvents()
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        _ed.dispatchEvent(new GameEvent(GameEvent.FALL_STONES_ON_START));
        base.dispatchEvents();
    }
}
