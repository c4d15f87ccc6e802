using pellatrove.game.events;
using pellatrove.graphics;
using pellatrove.state;
using pollywink.game.commands;
using pollywink.graphics;

namespace pollywink.state;

/// <summary>A level in which the thief may come.</summary>
public class PollywinkLevelState : LevelState
{
    public new const string STATE_NAME = LEVEL_STATE;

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

    public override void stop()
    {
        _entrance?.stop();
        base.stop();
    }
}
