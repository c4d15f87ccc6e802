using pellatrove.misc;

namespace pellatrove.game.tableParsers;

/// <summary>Gives the stone its kind, and a blocker its level. A colour counts only in a level that keeps its colours.</summary>
public class StoneTypeParser(StoneType kind) : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
        if (stone == null) return;
        if (kind == StoneType.EMPTY)
        {
            stone.stoneType = kind;
        }
        else if (kind.regular || kind == StoneType.RANDOM)
        {
            if (!cfg.ContainsKey(FieldTable.WITHOUT_STONE)) stone.stoneType = colour(fieldTable, cfg);
        }
        else
        {
            stone.stoneType = kind;
            stone.setLevel(ValueForm.toInt(value));
        }
    }

    /// <summary>Cells of one pattern share a colour, which the generator picks anew for each game.</summary>
    StoneType colour(FieldTable fieldTable, ValueMap cfg)
    {
        if (!fieldTable.saveColor) return StoneType.RANDOM;
        return cfg.TryGetValue(FieldTable.PATTERN, out var pattern)
            ? fieldTable.generator?.getPatternStoneType(ValueForm.toInt(pattern)) ?? kind
            : kind;
    }
}
