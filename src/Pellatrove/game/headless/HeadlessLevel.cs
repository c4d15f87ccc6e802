using injection;
using pellatrove.game.commands;
using pellatrove.game.requirements;
using pellatrove.game.states;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.state;
using Platform;
using vantex.events;

namespace pellatrove.game.headless;

/// <summary>
/// A whole level that nobody sees, played by its real commands: the same seed and moves give the same board, goals and
/// scores as on the screen. For tests, replays, and to find out how hard a level is.
/// </summary>
public sealed class HeadlessLevel : IDisposable
{
    /// <summary>Long enough for the pauses between falls and explosions to pass in one frame.</summary>
    const float FRAME = 0.1f;

    /// <summary>No move takes longer, by far.</summary>
    const int MOST_FRAMES = 100_000;

    readonly GameContextConfig _config;
    readonly IEventDispatcher _ed;
    readonly InteractionController _interaction;
    readonly HintsManager _hints;
    bool _isDisposed;

    /// <summary>Builds the level and lets it come to rest, ready for the first move.</summary>
    /// <param name="application">Holds the bus, the constants and the configuration of a variant of the game.</param>
    public HeadlessLevel(IContext application, FieldBuilderDO level)
    {
        _config = new GameContextConfig(application);
        _config.map<BoosterSwapCommand>(BoosterSwapEvent.BOOSTER_SWAP);
        _ed = get<IEventDispatcher>();
        _ed.addEventListener(GameEvent.COMPLETE, onEnd);
        _ed.addEventListener(GameEvent.FAIL, onEnd);
        _config.injector.MapOne<RequirementCheckers>();
        new HeadlessViews().mapTo(_config.injector);

        field = new FieldBuilder().create(level, _config.injector);
        goals = LevelGoals.apply(level.requirements, field);
        _interaction = get<InteractionController>();
        _hints = get<HintsManager>();
        get<FieldFlow>().setState(PlayState.NAME);
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        _ed.dispatchEvent(new GameEvent(GameEvent.FALL_STONES_ON_START));
        rest();
    }

    public GameField field { get; }
    public LevelCounter counter => get<LevelCounter>();

    /// <summary>What the player has to reach.</summary>
    public List<LevelRequirement> goals { get; }

    /// <summary>How the level has ended, as <see cref="GameField.isLevelEnd"/> gives it; 0 while it goes on.</summary>
    public int end { get; private set; }

    public T get<T>() => _config.injector.Get<T>();

    /// <summary>Moves a stone as the player would, and waits until the next move is possible or the level is over.</summary>
    public void swap(int x, int y, Direction direction) => send(new SwapEvent(SwapEvent.SWAP, field.getStone(x, y)!, direction));

    /// <summary>The move that the player would be advised to make; none when there is none.</summary>
    public Combination? findHint()
    {
        _hints.startAnalyzeCombinations();
        _hints.unitTestAnalyzeCombinations();
        return _hints.getBestCombination();
    }

    /// <summary>Sends an event and waits until the board rests.</summary>
    public void send(Event @event)
    {
        _ed.dispatchEvent(@event);
        rest();
    }

    public void Dispose()
    {
        if (_isDisposed) return;
        _isDisposed = true;
        field.dispose();
        _config.dispose();
    }

    void rest()
    {
        for (var frame = 0; !_interaction.active && end == 0; frame++)
        {
            if (frame == MOST_FRAMES) throw new InvalidOperationException("The level waits for something that never happens.");
            TweenEngine.Advance(FRAME);
        }
    }

    void onEnd(Event @event) => end = ((GameEvent)@event).data as int? ?? GameField.LEVEL_STATUS_WON;
}
