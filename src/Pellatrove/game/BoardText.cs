using System.Globalization;
using System.Text;
using pellatrove.dataSourcesObjs;
using pellatrove.misc;

namespace pellatrove.game;

/// <summary>
/// A board as text, for tests, logs and reports: one character a cell, row by row, then a legend for what a character
/// can't say. A capital is a colour (K is pink), a small one a bonus of that colour: a horizontal line, unless the legend
/// says otherwise.
/// <code>
/// RrG#
/// XsB.
/// r effect_bomb
/// X plate 2, ice 1
/// 3,1 mark true
/// </code>
/// A line of the legend adds attributes of level cells to every cell with that character or to the one at that place.
/// </summary>
public static class BoardText
{
    const char OTHER_KIND = '~';
    const char NO_STONE = '-';

    static readonly Dictionary<char, string> SIGNS = new (char, string)[]
    {
        ('R', "red"), ('G', "green"), ('B', "blue"), ('Y', "yellow"), ('O', "orange"), ('P', "purple"), ('K', "pink"),
        ('?', "random_type"), ('.', "empty"), ('#', FieldTable.UNUSED),
        ('s', "effect_super"), ('w', "effect_swipe"), ('i', "effect_ice_cream"),
        ('X', "plate"), ('@', "swirl"), ('W', "water"), ('L', "lock"), ('N', "empty_net"), ('F', "fish"), ('C', "chest"),
        ('H', "horn"), ('I', "inkwell"), ('U', "glass"), ('T', "craft"), ('V', "motion"), ('D', "blocker_moved"),
        ('M', "effect_milk_2"), ('*', "effect_flower_1"), ('&', "ghost"), ('_', "platform_btn"), ('/', "platform_lever"),
        ('0', "runeany"), ('1', "rune_claw"), ('2', "rune_ball"), ('3', "rune_paw"), ('4', "rune_eye"),
    }.ToDictionary();

    static readonly Dictionary<StoneType, char> SIGNS_OF_KINDS = signsOfKinds();

    /// <summary>Reads a board as a level that keeps its colours and shows all of its cells.</summary>
    public static DataSources read(string text)
    {
        var lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var rows = lines.TakeWhile(line => !line.Contains(' ')).ToList();
        var legend = lines.Skip(rows.Count).Select(line => line.Split(' ', 2)).ToLookup(line => line[0], line => line[1]);
        var width = rows.Max(row => row.Length);

        var cells = new List<FieldCellDataSource>();
        for (var y = 0; y < rows.Count; y++)
            for (var x = 0; x < rows[y].Length; x++)
            {
                var cfg = attributes(rows[y][x]);
                foreach (var line in legend[rows[y][x].ToString()].Concat(legend[$"{x},{y}"])) add(cfg, line);
                if (cfg.Count == 0) throw new FormatException($"Nothing says what '{rows[y][x]}' at {x},{y} is.");
                cells.Add(new FieldCellDataSource(x, y, cfg));
            }
        return new DataSources
        {
            levelData = cells,
            levelSize = new LevelSizeDataSource(width, rows.Count, width, rows.Count),
            saveColor = true,
        };
    }

    /// <summary>The board alone, one character a cell.</summary>
    public static string picture(FieldTable table)
    {
        var text = new StringBuilder();
        for (var y = 0; y < table.height; y++)
        {
            if (y > 0) text.Append('\n');
            for (var x = 0; x < table.width; x++) text.Append(sign(table.getCell(x, y)));
        }
        return text.ToString();
    }

    /// <summary>The board with a legend of effects, levels, coverings and layers.</summary>
    public static string print(FieldTable table)
    {
        var text = new StringBuilder(picture(table));
        for (var y = 0; y < table.height; y++)
            for (var x = 0; x < table.width; x++)
                if (table.getCell(x, y) is { isNull: false } cell && details(cell).ToList() is { Count: > 0 } found)
                    text.Append(CultureInfo.InvariantCulture, $"\n{x},{y} {string.Join(", ", found)}");
        return text.ToString();
    }

    static ValueMap attributes(char sign)
    {
        if (SIGNS.TryGetValue(sign, out var key)) return new ValueMap { [key] = 1.0 };
        return SIGNS.TryGetValue(char.ToUpperInvariant(sign), out var colour) && StoneType.getStoneType(colour).regular
            ? new ValueMap { [colour] = 1.0, [StoneEffect.HORIZONTAL.name] = 1.0 }
            : [];
    }

    static void add(ValueMap cfg, string legend)
    {
        foreach (var attribute in legend.Split(", "))
        {
            var parts = attribute.Split(' ', 2);
            cfg[parts[0]] = parts.Length == 1 ? 1.0 : MiniJSONCodec.jsonDecode(parts[1]);
        }
    }

    static char sign(GameCell? cell)
    {
        if (cell is not { isNull: false }) return '#';
        if (cell.getStone() is not { } stone) return NO_STONE;
        var sign = SIGNS_OF_KINDS.GetValueOrDefault(stone.stoneType, OTHER_KIND);
        return stone.stoneType.regular && stone.effect != StoneEffect.NONE ? char.ToLowerInvariant(sign) : sign;
    }

    static IEnumerable<string> details(GameCell cell)
    {
        if (cell.getStone() is { } stone)
        {
            if (stone.effect != StoneEffect.NONE) yield return stone.effect.name;
            else if (!stone.stoneType.regular && stone.level > 1) yield return attribute(stone.stoneType.name, stone.level);
            if (stone.mark) yield return "mark true";
            if (stone.isNet) yield return attribute(FieldTable.NET_LEVEL, stone.netLevel);
            if (stone.isAmber) yield return attribute(FieldTable.AMBER_LEVEL, stone.amberLevel);
            if (stone.isSand) yield return attribute(FieldTable.SAND_LEVEL, stone.sandLevel);
            if (stone.isInkElement) yield return attribute(FieldTable.INK_ELEMENT_LEVEL, stone.inkElementLevel);
        }
        if (cell.hasIce()) yield return attribute(FieldTable.ICE, cell.iceLevel);
        if (cell.hasPuddle()) yield return attribute(FieldTable.PUDDLE, cell.puddleLevel);
        if (cell.hasInk()) yield return attribute(FieldTable.INK, cell.inkLevel);
        if (cell.cellColor != null) yield return $"{FieldTable.CELL_COLOR} \"{cell.cellColor.nameColor}\"";
    }

    static string attribute(string key, int value) => string.Create(CultureInfo.InvariantCulture, $"{key} {value}");

    static Dictionary<StoneType, char> signsOfKinds()
    {
        var signs = new Dictionary<StoneType, char>
        {
            [StoneType.SUPER] = 's',
            [StoneType.SWIPE] = 'w',
            [StoneType.ICE_CREAM] = 'i',
            [StoneType.MILK] = 'M',
            [StoneType.FLOWER] = '*',
            [StoneType.EMPTY] = '.',
        };
        foreach (var (sign, key) in SIGNS) signs.TryAdd(StoneType.getStoneType(key), sign);
        return signs;
    }
}
