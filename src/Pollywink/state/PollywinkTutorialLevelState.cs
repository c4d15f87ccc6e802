using pellatrove.graphics;
using pellatrove.tutorial;
using pollywink.graphics;

namespace pollywink.state;

/// <summary>A level of this game in which a lesson is given.</summary>
public class PollywinkTutorialLevelState : TutorialLevelState
{
    public new const string STATE_NAME = TUTORIAL_LEVEL;

    protected StoneEntrance? _entrance;

    /// <summary>The player can move before the first stones fall.</summary>
    public override void dispatchEvents()
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        _ed.dispatchEvent(new GameEvent(GameEvent.FALL_STONES_ON_START));
        base.dispatchEvents();
        _entrance = new StoneEntrance(injector!);
    }

    /// <summary>The lesson waits for the stones that it is about.</summary>
    public override void levelStarted()
    {
        if (_entrance == null) base.levelStarted();
        else _entrance.afterwards(base.levelStarted);
    }

    public override void stop()
    {
        _entrance?.stop();
        base.stop();
    }
}
