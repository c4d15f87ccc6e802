/*
 * Configures the cells of an existing board from a level's records. For each record setLevel finds
 * the cell, lets configureCell run the parser of each attribute, and then reads the finished cell
 * for the generator's counters, the rune escapes and the playable area. A value that a parser
 * cannot read ends the loading with a FormatException, and cells handled before it stay changed.
 */
using dorrel.console;
using pellatrove.dataSourcesObjs;
using pellatrove.game.stoneGenerators;
using pellatrove.game.tableParsers;
using pellatrove.misc;

namespace pellatrove.game;

/// <summary>Setting the board up from a level's cell records.</summary>
public partial class FieldTable
{
    public GeneratorContainer? generator { get; private set; }

    /// <summary>Regular stones keep the colours that the level gives them.</summary>
    public bool saveColor { get; private set; }

    public virtual void setLevel(List<FieldCellDataSource> src, GeneratorContainer? generator, bool saveColor,
        bool isEditor = false)
    {
        // Set before the loop, since parsers receive this table and may read both.
        this.generator = generator;
        this.saveColor = saveColor;

        var box = new CellBox();
        foreach (var record in src)
        {
            if (getCell(record.posX, record.posY) is not { } cell) continue;
            // A fresh cell drops whatever the old one held before the attributes are applied.
            if (isEditor && record.cfg.ContainsKey(WITHOUT_STONE))
                putCell(record.posX, record.posY, cell = new GameCell(record.posX, record.posY));

            configureCell(cell, record.cfg);
            // Counted only after configureCell, when the parsers have settled which stone lies
            // here.
            if (cell.getStone() is { } stone) generator?.decreaseAvailableCounters(stone);
            if (cell.isRuneEscape()) runeEscapeCells.Add(cell);
            // Null cells do not stretch the playable area.
            if (!cell.isNull) box.add(record.posX, record.posY);
        }
        if (src.Count > 0) playableArea.setTo(box.left, box.top, box.right, box.bottom);
        if (generator != null) _stoneCounter.update();
    }

    /// <summary>Applies the attributes of a cell in their order: each sees what those before made of the stone.</summary>
    public virtual void configureCell(GameCell cell, ValueMap cfg, bool isEditor = false)
    {
        foreach (var (key, value) in cfg)
        {
            if (configParsers.TryGetValue(key, out var parser)) parse(parser, cell, key, value, cfg);
            else Cc.error("[ERROR] unknown key:", key, "value:", value);
        }
    }

    void parse(ITableParser parser, GameCell cell, string key, object? value, ValueMap cfg)
    {
        try
        {
            // The stone is fetched anew for each attribute, because an earlier parser may have
            // replaced it.
            parser.parse(this, cell.getStone(), cell, key, value, cfg);
        }
        catch (Exception error) when (error is FormatException or InvalidCastException or OverflowException)
        {
            throw new FormatException($"Cell {cell.posX}:{cell.posY}, \"{key}\": {error.Message}", error);
        }
    }
}
