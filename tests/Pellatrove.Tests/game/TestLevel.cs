/*
 * Builds a whole level around one injector. The concrete classes of the game's assembly are mapped
 * first, then the interfaces, the services given by the test and the goals; after that the random
 * numbers are seeded and the picture is loaded into the field. The order counts: mappings have to
 * stand before the objects that use them are injected, and the sizes and generators are set before
 * setLevelSource fills the board. The properties look up their objects in the injector at each
 * read.
 */
using injection;
using pellatrove.configurations;
using pellatrove.game.controllers;
using pellatrove.game.generators;
using pellatrove.game.pathFinders;
using pellatrove.game.selector;
using pellatrove.game.stoneGenerators;
using vantex.events;

namespace pellatrove.game;

/// <summary>The board of a level with all its services, set up from a picture (see <see cref="BoardText"/>).</summary>
public class TestLevel
{
    const int SEED = 5489;

    readonly Injector _injector = new();

    /// <param name="services">Stand in for the services of the types that they derive from.</param>
    public TestLevel(string board, params object[] services)
    {
        foreach (var type in typeof(GameField).Assembly.GetTypes())
            if (type is { IsClass: true, IsAbstract: false }) _injector.MapOne(type);
        _injector.MapValue<IInjector>(_injector);
        _injector.MapOne<AbstractStonePathfinder, StepStonePathFinder>();
        _injector.MapOne<RandomGenerator>();
        _injector.MapOne<IEventDispatcher, EventDispatcher>();
        _injector.MapOne<IGameConstants, TestConstants>();
        // Maps a service to its own class and to each base class short of object, so that whoever
        // asks for the base class gets it too. Interfaces are not covered.
        foreach (var service in services)
            for (var type = service.GetType(); type != typeof(object); type = type.BaseType!) _injector.MapValue(type, service);
        mapGoals(services);
        // Waits for mapGoals, because a service may itself ask for the field or the goals.
        foreach (var service in services) _injector.injectInto(service);
        random.initSeed(SEED);

        var source = new LevelSource(BoardText.read(board));
        field.levelSource = source;
        field.setLevelSize(source.width, source.height);
        field.setActiveSize(source.activeWidth, source.activeHeight);
        get<StoneGenerator>().initialize(SEED);
        get<StoneListGenerator>().initialize();
        field.setLevelSource(source.src, saveColor: true);
        get<CombinationFinder>().setField(field);
    }

    public GameField field => get<GameField>();
    public FieldTable table => get<FieldTable>();
    public RandomGenerator random => get<RandomGenerator>();

    /// <summary>The board now.</summary>
    public string picture => BoardText.picture(table);

    public T get<T>() => _injector.Get<T>();

    /// <summary>
    /// The ! only quiets the compiler: where getStone finds nothing, the caller gets null.
    /// </summary>
    public GameStone stone(int x, int y) => table.getStone(x, y)!;

    public List<GameStone> all() => table.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD);

    /// <summary>The goals and the board need each other: both must be there before one of them is injected.</summary>
    void mapGoals(object[] services)
    {
        // The goals come from the FieldBuilderDO that the test has passed in, or else from a
        // default one.
        var (board, goals) = (new GameField(), get<FieldBuilderDO>().requirements);
        _injector.MapValue(board);
        _injector.MapValue(goals);
        // A controller given by the test is mapped already and must not be replaced.
        if (!services.Any(static service => service is LevelCompleteController))
            _injector.MapValue(new LevelCompleteController(goals, board));
        _injector.injectInto(get<LevelCompleteController>());
        _injector.injectInto(board);
    }
}
