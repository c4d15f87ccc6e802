using pellatrove.misc;

namespace pellatrove.game.tableParsers;

/// <summary>Makes the stone one of the runes that the level's generator has.</summary>
public class RuneParser : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
        if (stone == null) return;
        if (fieldTable.generator == null) stone.stoneType = StoneType.RUNE_ANY;
        else if (fieldTable.generator.getRune(true, false) is { } rune) stone.stoneType = rune.stoneType;
    }
}
