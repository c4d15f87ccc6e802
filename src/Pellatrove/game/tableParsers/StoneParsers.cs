using pellatrove.game.stonesComponents;
using pellatrove.misc;
using static pellatrove.game.stonesComponents.RecordValues;
using static pellatrove.misc.ValueForm;

namespace pellatrove.game.tableParsers;

/// <summary>Sets something on the stone; does nothing on a cell without one.</summary>
public class StoneParser(Action<GameStone, object?> apply) : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
        if (stone != null) apply(stone, value);
    }
}

public class WithoutStoneParser() : StoneParser(static (stone, _) => stone.stoneType = StoneType.RANDOM);
public class AllowedMoveParser() : StoneParser(static (stone, value) => stone.allowedMove = toFlag(value));
public class MarkParser() : StoneParser(static (stone, value) => stone.mark = toFlag(value));
public class ChestDataParser() : StoneParser(static (stone, value) => stone.chestData = new ChestData(record(value)));

public class PlatformTriggerDataParser() : StoneParser(static (stone, value) =>
    stone.platformTrigger = new PlatformTriggerData(record(value)));

public class FlowerColorsDataParser() : StoneParser(static (stone, value) =>
{
    stone.flowerColors = new FlowerColorsData(record(value));
    stone.removedColorIndexes = [];
});

/// <summary>Does nothing, for keys that only say something together with another one.</summary>
public class NullParser : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
    }
}
