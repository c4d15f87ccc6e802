using injection;
using pellatrove.domain.top;
using pellatrove.game.events;
using pellatrove.graphics;
using pellatrove.state;
using pollywink.game.commands;
using pollywink.graphics;
using vantex.events;

namespace pollywink.state;

/// <summary>A level in which the thief may come, and with the results of friends.</summary>
public class PollywinkLevelState : LevelState
{
    public new const string STATE_NAME = LEVEL_STATE;

    const int FRIENDS = 5;

    [Injected] protected LevelTopHelper _levelTopHelper;

    protected StoneEntrance? _entrance;

    public override void start()
    {
        base.start();
        playMusicAtTheBeginningState();
        if (isEvilHand) _ed.dispatchEvent(new GameEvent(EvilCatEvent.RUN_EVIL_CAT_ON_FIELD));
    }

    public override void mapOtherGameConfigCommands()
    {
        base.mapOtherGameConfigCommands();
        _gameConfig!.map<PollywinkShowEvilCatOnFieldCommand>(EvilCatEvent.RUN_EVIL_CAT_ON_FIELD);
    }

    /// <summary>The player can move before the first stones fall. Where the thief comes first, they wait for him.</summary>
    public override void dispatchEvents()
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        if (isEvilHand) return;

        _ed.dispatchEvent(new GameEvent(GameEvent.FALL_STONES_ON_START));
        base.dispatchEvents();
        _entrance = new StoneEntrance(injector!);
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
        _entrance?.stop();
        base.stop();
        _ed.removeEventListener(GameEvent.CURRENT_TOP_UPDATED, bestResultHelperInitHandler);
    }
}
