using System;
using pellatrove.misc;

namespace pellatrove.game.tableParsers;

/// <summary>Sets something on the cell.</summary>
public class CellParser(Action<GameCell, object?> apply) : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg) =>
        apply(cell, value);
}

/// <summary>Sets something on the stone; does nothing on a cell without one.</summary>
public class StoneParser(Action<GameStone, object?> apply) : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
        if (stone != null) apply(stone, value);
    }
}

/// <summary>Does nothing, for keys that only say something together with another one.</summary>
public class NullParser : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
    }
}
