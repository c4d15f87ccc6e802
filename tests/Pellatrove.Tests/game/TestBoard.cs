/*
 * Builds a GameField with the collaborators that its injected fields ask for, created on demand by
 * reflection and kept in _parts for all to share. The constructor injects the given parts and then
 * gets the field, which pulls in the rest; after that tests place stones with put.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using injection;

namespace pellatrove.game;

/// <summary>A board of 9 by 9, all in play and with stones still to be coloured, among the collaborators that a level gives it.</summary>
class TestBoard
{
    readonly List<object> _parts;

    /// <summary>Collaborators that are not given are new ones.</summary>
    public TestBoard(params object[] parts)
    {
        // All given parts are listed before the first is injected, so that they find each other.
        // The loop runs over the argument, since inject may add to _parts meanwhile.
        _parts = [.. parts];
        foreach (var part in parts)
            inject(part);
        field = get<GameField>();
        field.setActiveSize(9, 9);
    }

    public GameField field { get; }
    public FieldTable table => this.field.fieldTable;

    public T get<T>() => (T)get(typeof(T));

    public GameStone put(int x, int y, StoneType kind, StoneEffect? effect = null)
    {
        var stone = new GameStone(kind, x, y, effect);
        table.getCell(x, y)!.putStone(stone);
        return stone;
    }

    object get(Type type)
    {
        if (_parts.FirstOrDefault(type.IsInstanceOfType) is { } known)
            return known;
        var part = Activator.CreateInstance(type)!;
        // Listed before its own fields are filled: two parts that need each other would otherwise
        // create new ones without end.
        _parts.Add(part);
        inject(part);
        return part;
    }

    void inject(object part)
    {
        // GetFields doesn't return the private fields of base classes, so each level of the
        // hierarchy is searched by itself.
        for (var type = part.GetType(); type != null; type = type.BaseType)
        {
            foreach (var target in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (target.IsDefined(typeof(InjectedAttribute)))
                    target.SetValue(part, get(target.FieldType));
            }
        }
    }
}
