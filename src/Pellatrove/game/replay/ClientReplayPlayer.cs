/*
 * Restarts the level named in a record's header with the recorded seed, then hands the remaining
 * actions to a ReplayPlayer. play reads the header, listens for ACTIVATE_INTERACTION and requests
 * the level state; onActivate then schedules start, which builds the player from that level's
 * injector. When a state with data other than _request becomes current, onNextRequest removes the
 * listeners, cancels a pending start and stops the player.
 */
using System.Globalization;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.graphics;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using vantex.events;

namespace pellatrove.game.replay;

/// <summary>Begins a recorded level again, and plays the record when it is ready.</summary>
public class ClientReplayPlayer
{
    // The header of a record.
    const int LEVEL = 0, GROUP = 1, SEED = 2, LOSE_STREAK = 3, VERSION = 4, FIELDS = 5;

    const float MOMENT = 0.01f;
    const float DELAY = 0.5f;

    [Injected] protected StateManager _stateManager;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected DialogManager _dialogManager;

    protected ReplayPlayer? _player;

    /// <summary>The actions of the record.</summary>
    protected List<string> _strings = [];

    protected int _replayLevelVersion;

    /// <summary>By it, the level that was asked for is known from any other.</summary>
    GameStateData? _request;

    /// <param name="replay">As <see cref="ReplayRecorder.record"/> has it.</param>
    public virtual void play(string replay)
    {
        _strings = [.. replay.Trim().Split(';')];
        // A field that is no integer becomes 0, so only a short header is rejected: "12,1,x,0,3"
        // passes with seed 0, while "12,1,5" has three fields and is refused.
        var header = _strings[0].Split(',').Select(static field => int.TryParse(field, CultureInfo.InvariantCulture, out var value) ? value : 0).ToArray();
        if (header.Length < FIELDS)
        {
            Cc.error("ReplayPlayer: this is no record: " + _strings[0]);
            return;
        }
        // Only actions remain, so step 0 of the ReplayPlayer is the first action.
        _strings.RemoveAt(0);
        _replayLevelVersion = header[VERSION];
        var group = ApplicationConfig.getInstance().testAB;
        if (header[GROUP] != group) Cc.log($"ReplayPlayer wrong ab! replay ab={header[GROUP]} my ab={group}");
        // Registered before the level is requested, so that an early activation isn't missed.
        _ed.addEventListener(GameEvent.ACTIVATE_INTERACTION, onActivate);
        playLevel(header[LEVEL], header[SEED], header[LOSE_STREAK]);
        listenNextRequestState();
    }

    public virtual void playLevel(int level, int seed, int loseCount)
    {
        Repository.getInstance().selectedLevel = LevelName.of(level);
        _request = new GameStateData { addLevel = true, replaySeed = seed, replayLoseStreak = loseCount };
        _stateManager.currentState!.dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, GameState.LEVEL_STATE, _request));
    }

    /// <summary>The player can make the first move.</summary>
    public virtual void onActivate(Event @event)
    {
        // Later activations in this level must not start the record again.
        _ed.removeEventListener(GameEvent.ACTIVATE_INTERACTION, onActivate);
        Delayed.call0(MOMENT, start);
    }

    public virtual void start()
    {
        // The level must be the current state and have its injector by now; the cast fails for any
        // other state.
        var level = ((LevelState)_stateManager.currentState!).injector!;
        var version = level.Get<FieldBuilderDO>().levelVersion;
        if (version != _replayLevelVersion)
            Cc.log($"ReplayPlayer wrong levelVersion! replay levelVersion={_replayLevelVersion} loaded levelVersion={version}");
        _player = level.instantiateUnmapped<ReplayPlayer>();
        var config = Repository.getInstance().gameConfig;
        _player.initialize(config?.bonusMoves ?? 0, config?.bonusAskedMoves ?? 0, hideWindows, updateStep);
        _player.play(_strings, DELAY);
    }

    public virtual void hideWindows() => Delayed.call0(MOMENT, _dialogManager.closeAll);

    public virtual void updateStep(int step) => Cc.log($"ReplayPlayer step {step + 1}");

    /// <summary>The record ends with its level: it must not play on another board.</summary>
    public virtual void listenNextRequestState() => _ed.addEventListener(StateEvent.STATE_SWITCHED, onNextRequest);

    public virtual void onNextRequest(Event @event)
    {
        // The switch to the requested level is announced here too, and must not end the replay.
        if (_stateManager.currentState?.data == _request) return;

        _ed.removeEventListener(StateEvent.STATE_SWITCHED, onNextRequest);
        _ed.removeEventListener(GameEvent.ACTIVATE_INTERACTION, onActivate);
        // start may still be waiting out its MOMENT, and would then look for a level in the new
        // state.
        Delayed.killCallsTo(start);
        _player?.stop();
        _player = null;
    }
}
