using System;
using System.Collections.Generic;
using System.Reflection;
using injection;
using pellatrove.game.generators;
using pellatrove.game.selector;

namespace pellatrove.game;

/// <summary>The board of a level with all its services, set up from a picture (see <see cref="BoardText"/>).</summary>
public class TestLevel
{
    readonly Dictionary<Type, object> _services = [];

    /// <param name="services">Stand in for the services of the types that they derive from.</param>
    public TestLevel(string board, params object[] services)
    {
        foreach (var service in services)
            for (var type = service.GetType(); type != typeof(object); type = type.BaseType!) _services[type] = service;
        foreach (var service in services) inject(service);
        random.initSeed(5489);
        random.initStonesSeed(5489);

        var source = new LevelSource(BoardText.read(board));
        field.levelSource = source;
        field.setLevelSize(source.width, source.height);
        field.setActiveSize(source.activeWidth, source.activeHeight);
        field.setLevelSource(source.src, saveColor: true);
        get<CombinationFinder>().setField(field);
    }

    public GameField field => get<GameField>();
    public FieldTable table => get<FieldTable>();
    public RandomGenerator random => get<RandomGenerator>();

    /// <summary>The board now.</summary>
    public string picture => BoardText.picture(table);

    public T get<T>() => (T)get(typeof(T));

    public GameStone stone(int x, int y) => table.getStone(x, y)!;

    public List<GameStone> all() => table.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD);

    object get(Type type)
    {
        if (_services.TryGetValue(type, out var known)) return known;
        var service = _services[type] = Activator.CreateInstance(type)!;
        inject(service);
        return service;
    }

    void inject(object service)
    {
        for (var type = service.GetType(); type != typeof(object); type = type.BaseType!)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
                if (field.IsDefined(typeof(InjectedAttribute)) && field.GetValue(service) == null)
                    field.SetValue(service, get(field.FieldType));
    }
}
