using injection;
using pellatrove.configurations;
using pellatrove.dataSourcesObjs;
using pellatrove.game.requirements;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.misc;
using Platform;
using vantex.events;

namespace pellatrove.game.headless;

/// <summary>A level from a picture, played without views, and a note of all that went over its bus.</summary>
sealed class PlayedLevel : IDisposable
{
    readonly HeadlessLevel _level;
    readonly Bus _bus = new();

    /// <param name="goals">Such as "5, red 6, scores 60": five moves, six red stones and so many points.</param>
    /// <param name="dress">Changes the level before it is built.</param>
    /// <param name="rules">Those of a variant of the game.</param>
    public PlayedLevel(string board, string goals, Action<FieldBuilderDO>? dress = null, IGameConfiguration? rules = null)
    {
        var source = PlayedLevel.source(board, goals);
        dress?.Invoke(source);

        var application = new Context();
        application.injector.MapValue<IEventDispatcher>(_bus);
        application.injector.MapValue<IGameConstants>(new TestConstants());
        application.injector.MapValue(rules ?? new HeadlessConfiguration());
        application.injector.MapOne<HintsManager, SeedNotes>();
        _level = new HeadlessLevel(application, source);
        events.Clear();
    }

    public HeadlessLevel level => _level;
    public GameField field => _level.field;

    /// <summary>The events since the last move began; with their status when they carry one.</summary>
    public List<string> events => _bus.events;

    /// <summary>The types of events to which anybody listens.</summary>
    public IEnumerable<string> heard => _bus.heard;

    public List<uint> hintSeeds => ((SeedNotes)_level.get<HintsManager>()).seeds;

    /// <summary>The rows of the board, from the top.</summary>
    public string rows => BoardText.picture(_level.get<FieldTable>()).Replace('\n', ' ');

    /// <summary>What a letter can't say of the stones, such as their effects.</summary>
    public string legend => string.Join(", ", BoardText.print(_level.get<FieldTable>()).Split('\n').Skip(this.field.height));

    /// <summary>The counts of these keys, in the same order.</summary>
    public string counts(string keys) => string.Join(' ', keys.Split(' ').Select(_level.counter.getValue));

    /// <summary>Moves the stone at a place, such as "2,3", and notes the events anew.</summary>
    public void swap(string place, Direction direction)
    {
        events.Clear();
        _level.swap(place[0] - '0', place[2] - '0', direction);
    }

    /// <summary>Lets a move begin, and so many frames pass.</summary>
    public void begin(string place, Direction direction, int frames)
    {
        var stone = this.field.getStone(place[0] - '0', place[2] - '0')!;
        _bus.dispatchEvent(new SwapEvent(SwapEvent.SWAP, stone, direction));
        pass(frames);
    }

    public static void pass(int frames)
    {
        for (; frames > 0; frames--) TweenEngine.Advance(0.1f);
    }

    public void Dispose() => _level.Dispose();

    /// <summary>What a level is built from, with stones of five colours.</summary>
    public static FieldBuilderDO source(string board, string goals)
    {
        var source = new FieldBuilderDO
        {
            levelSource = new LevelSource(BoardText.read(board)),
            saveColor = true,
            hand = false,
            replaySeed = 917,
            requirements = [.. goals.Split(", ").Select(goal)],
        };
        source.balanceData.stones.children.AddRange("red blue green yellow purple".Split(' ')
            .Select(kind => new ParsedStoneDataSource { type = StoneType.getStoneType(kind)!, onStart = true }));
        return source;
    }

    static LevelRequirement goal(string text) => new(text.Split(' ') switch
    {
        [var moves] => new ValueMap { ["type"] = "moves", ["count"] = double.Parse(moves) },
        ["scores", var count] => new ValueMap { ["type"] = "scores", ["count"] = double.Parse(count) },
        [var stone, var count] => new ValueMap { ["type"] = "stone", ["stone"] = stone, ["count"] = double.Parse(count) },
        _ => throw new FormatException(text),
    });

    class Bus : EventDispatcher
    {
        public List<string> events = [];

        public IEnumerable<string> heard => _eventMap!.Keys.Where(hasEventListener);

        public override bool dispatchEvent(Event @event)
        {
            events.Add(@event is GameEvent { data: int status } ? $"{@event.type} {status}" : @event.type);
            return base.dispatchEvent(@event);
        }
    }
}
