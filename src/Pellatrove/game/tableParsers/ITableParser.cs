using pellatrove.misc;

namespace pellatrove.game.tableParsers;

/// <summary>Applies one attribute that a level gives a cell.</summary>
public interface ITableParser
{
    /// <param name="stone">The stone that stands on the cell now, if any.</param>
    /// <param name="cfg">All attributes of the cell.</param>
    void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg);
}
