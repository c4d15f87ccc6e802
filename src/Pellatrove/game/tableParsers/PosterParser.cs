using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game.tableParsers;

/// <summary>Hangs a poster with its top left corner on the cell, if all of it fits on the board.</summary>
public class PosterParser : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
        if (PosterType.getPosterType(TextForm.of(value))?.size is not { } size) return;
        var bottomRight = fieldTable.getCell(cell.posX + size.width - 1, cell.posY + size.height - 1);
        if (bottomRight != null) cell.poster = new Poster(cell, bottomRight);
    }
}
