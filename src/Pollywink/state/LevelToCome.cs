using pellatrove.game;
using vantex.events;

namespace pollywink.state;

/// <summary>Leads on to the next level, until there is a map, and begins a lost one again, until there is a dialog for that.</summary>
[NotBuiltYet]
public class LevelToCome : PollywinkLevelState
{
    public new const string STATE_NAME = LEVEL_STATE;

    const float SECONDS = 2;

    public override bool needOpenNextLevel() => true;

    public override void onLevelFail(Event ev)
    {
        base.onLevelFail(ev);
        if (!_dialogManager.hasWindow(getLifeLoseDialogName())) Delayed.call0(SECONDS, replayState);
    }

    public override void stop()
    {
        Delayed.killCallsTo(replayState);
        base.stop();
    }
}
