using injection;
using pellatrove;
using pellatrove.configurations;
using pellatrove.game;
using pellatrove.game.headless;
using pollywink.configurations;
using vantex.events;

namespace LevelPlay;

/// <summary>How a game ended.</summary>
/// <param name="MovesLeft">Before the game turned them into bonuses.</param>
sealed record Game(bool IsWon, int MovesLeft, int Score)
{
    /// <summary>Plays a level to its end, always with the move that the game would advise.</summary>
    public static Game Play(DataSources source, int seed)
    {
        using var level = Open(source, seed);
        var moves = level.counter.getValue(LevelCounter.HAS_MOVES);
        for (; level.end == 0 && level.findHint() is { } hint; moves--)
            level.swap(hint.stone.posX, hint.stone.posY, hint.direction!);
        return new Game(level.end == GameField.LEVEL_STATUS_WON, moves, level.counter.getValue(LevelCounter.SCORES));
    }

    /// <summary>A level before its first move.</summary>
    public static HeadlessLevel Open(DataSources source, int seed)
    {
        var record = FieldBuilderDO.from(source);
        record.replaySeed = seed;
        return new HeadlessLevel(Application(), record);
    }

    /// <summary>The game's own rules.</summary>
    static Context Application()
    {
        var application = new Context();
        application.injector.MapOne<IEventDispatcher, EventDispatcher>();
        var configuration = application.injector.instantiateUnmapped<PollywinkConfiguration>();
        configuration.configureCoreClasses();
        configuration.configureLogicClasses();
        application.injector.MapValue<IGameConfiguration>(configuration);
        return application;
    }
}
