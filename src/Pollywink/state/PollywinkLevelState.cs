using System.Collections.Generic;
using corvant;
using corvant.data;
using injection;
using pellatrove.domain.top;
using pellatrove.game;
using pellatrove.game.events;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.sound;
using pellatrove.state;
using pollywink.game.commands;
using quorlin.display;
using quorlin.events;
using vantex.events;
using Event = vantex.events.Event;
using Quad = corvant.easing.Quad;

namespace pollywink.state;

/// <summary>A level with this game's music, and with the results of friends.</summary>
public class PollywinkLevelState : LevelState
{
    public new const string STATE_NAME = LEVEL_STATE;

    const int FRIENDS = 5;

    // How the stones fall into the board, in seconds: each higher row begins a little later, and each column to the right.
    const float DROP_DELAY = 0.12f, DROP_TIME = 0.42f, ROW_DELAY = 0.045f, COLUMN_DELAY = 0.012f;

    [Injected] protected LevelTopHelper _levelTopHelper;

    /// <summary>The stones on their way into the board, and where they belong.</summary>
    protected readonly List<(StoneWrapper wrapper, float y, TweenLite fall)> _falling = [];

    public override void start()
    {
        base.start();
        playMusicAtTheBeginningState();
        if (isEvilHand) _ed.dispatchEvent(new GameEvent(EvilCatEvent.RUN_EVIL_CAT_ON_FIELD));
    }

    public override void playMusicAtTheBeginningState() => _soundManager.playMusic(Sounds.gamePlayTheme(getLevel()));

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
        dropIn();
    }

    /// <summary>Free stones fall into the board, unless the rules let them fall anyway. A player who can't wait touches it.</summary>
    void dropIn()
    {
        if (injector!.Get<GameField>().fallingStart) return;

        var (stones, table) = (injector!.Get<StoneLayer>(), injector!.Get<FieldTable>());
        for (var x = 0; x < table.width; x++)
            for (var y = 0; y < table.height; y++)
                if (stones.getWrapperFast(x, y) is { stone: { stoneType.regular: true } stone } wrapper && stone.getBlockersLevel() == 0)
                    drop(wrapper, table.height, DROP_DELAY + (table.height - 1 - y) * ROW_DELAY + x * COLUMN_DELAY);
        Delayed.call0(DROP_DELAY + table.height * ROW_DELAY + table.width * COLUMN_DELAY + DROP_TIME, finishDrop);
        Stage.globalStage?.addEventListener(TouchEvent.TOUCH, onTouch);
    }

    void drop(StoneWrapper wrapper, int cells, float delay)
    {
        var y = wrapper.y;
        wrapper.y -= cells * CellsLayer.CELL_SIZE;
        var fall = new TweenLiteVars().prop("y", y).ease(Quad.easeIn).delay(delay);
        _falling.Add((wrapper, y, TweenLite.to(wrapper, DROP_TIME, fall)));
    }

    void onTouch(quorlin.events.Event @event)
    {
        if (((TouchEvent)@event).touches is [{ phase: not TouchPhase.HOVER }, ..]) finishDrop();
    }

    void finishDrop()
    {
        Delayed.killCallsTo(finishDrop);
        Stage.globalStage?.removeEventListener(TouchEvent.TOUCH, onTouch);
        foreach (var (wrapper, y, fall) in _falling)
        {
            fall.kill();
            wrapper.y = y;
        }
        _falling.Clear();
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
        finishDrop();
        base.stop();
        _ed.removeEventListener(GameEvent.CURRENT_TOP_UPDATED, bestResultHelperInitHandler);
    }
}
