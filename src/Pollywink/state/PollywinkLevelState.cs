using System.Collections.Generic;
using injection;
using pellatrove.domain.top;
using pellatrove.graphics;
using pellatrove.state;
using vantex.events;

namespace pollywink.state;

/// <summary>A level with this game's music, and with the results of friends.</summary>
public class PollywinkLevelState : LevelState
{
    public new const string STATE_NAME = LEVEL_STATE;

    const string MUSIC = "music_gameplay";
    const int FRIENDS = 5;

    [Injected] protected LevelTopHelper _levelTopHelper;

    public override void start()
    {
        base.start();
        playMusicAtTheBeginningState();
    }

    public override void playMusicAtTheBeginningState() => _soundManager.playMusic(MUSIC);

    /// <summary>The player can move before the first stones fall.</summary>
    public override void dispatchEvents()
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        _ed.dispatchEvent(new GameEvent(GameEvent.FALL_STONES_ON_START));
        base.dispatchEvents();
    }

    public override void initLevelDependedUI()
    {
        base.initLevelDependedUI();
        _ed.addEventListener(GameEvent.CURRENT_TOP_UPDATED, bestResultHelperInitHandler);
        _levelTopHelper.makeTopForLevel(getLevel(), FRIENDS);
    }

    public virtual void bestResultHelperInitHandler(Event @event) =>
        _ui!.scoresPanel.updateFriendScore((List<FriendTopData>)((GameEvent)@event).data!);

    public override void stop()
    {
        base.stop();
        _ed.removeEventListener(GameEvent.CURRENT_TOP_UPDATED, bestResultHelperInitHandler);
    }
}
