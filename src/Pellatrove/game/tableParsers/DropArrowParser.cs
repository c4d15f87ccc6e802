using pellatrove.game.stonesComponents;
using pellatrove.misc;

namespace pellatrove.game.tableParsers;

/// <summary>Opens the cell to new stones, and notes the special ones to be shown beside its arrow.</summary>
public class DropArrowParser : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
        var name = TextForm.of(value);
        var arrow = name == "1" ? CellDropArrowType.REGULAR : CellDropArrowType.getCellDropArrowType(name);
        var specialStones = arrow == CellDropArrowType.NONE
            ? null
            : fieldTable.generator?.getSpecialArrowThumbnailStones(cell.posX, cell.posY);

        cell.dropData ??= new DropData();
        cell.dropData.update(arrow, specialStones);
    }
}
