using pellatrove.misc;

namespace pellatrove.game.tableParsers;

/// <summary>Inks the cell. The ink counts only where the stone lets it show, as the attributes so far have made it.</summary>
public class InkParser : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
        cell.inkLevel = ValueForm.toInt(value);
        if (stone != null) cell.inkCounter = hidesInk(stone) ? 0 : 1;
    }

    static bool hidesInk(GameStone stone) =>
        stone.isSand || stone.isAmber || (stone.isNet && !stone.isInkElement) || stone.stoneType.hinders.HasFlag(Hindered.INK);
}

/// <summary>Puts an ink element on the stone.</summary>
public class InkElementParser : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
        if (stone == null) return;
        stone.inkElementLevel = ValueForm.toInt(value);
        cell.inkCounter = stone.inkElementLevel < 2 ? 1 : 0;
    }
}

/// <summary>Covers the stone, which also hides the ink under it.</summary>
public class CoveringParser(Action<GameStone, int> cover) : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
        if (stone == null) return;
        cover(stone, ValueForm.toInt(value));
        if (cell.hasInk()) cell.inkCounter = 0;
    }
}

public class NetParser() : CoveringParser(static (stone, level) => stone.netLevel = level);
public class AmberParser() : CoveringParser(static (stone, level) => stone.amberLevel = level);
public class SandParser() : CoveringParser(static (stone, level) => stone.sandLevel = level);
