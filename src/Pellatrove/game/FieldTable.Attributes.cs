using System.Collections.Generic;
using pellatrove.game.stonesComponents;
using pellatrove.game.tableParsers;
using static pellatrove.game.stonesComponents.RecordValues;
using static pellatrove.misc.ValueForm;

namespace pellatrove.game;

/// <summary>The attributes that a level can give a cell, and what each of them sets on the cell or on its stone.</summary>
public partial class FieldTable
{
    public const string ICE = "ice";
    public const string PUDDLE = "puddle";
    public const string CELL_COLOR = "cellColor";
    public const string POSTER = "poster";
    public const string MARK = "mark";
    public const string NET_LEVEL = "netLevel";
    public const string AMBER_LEVEL = "amberLevel";
    public const string UNUSED = "unused";
    public const string RUNE_ESCAPE = "runeEscape";
    public const string DROP_ARROW = "dropArrow";
    public const string TELEPORT_IN = "teleportIn";
    public const string TELEPORT_OUT = "teleportOut";
    public const string CLINCH_ID = "clinchId";
    public const string CHEST_DATA = "chestData";
    public const string MOTION_DATA = "motionData";
    public const string CLIMB_DATA = "climbData";
    public const string FLOWER_COLORS_DATA = "flowerColorsData";
    public const string WITHOUT_STONE = "withoutStone";
    public const string DIRECTION = "direction";
    public const string PATTERN = "pattern";
    public const string SAND_LEVEL = "sandLevel";
    public const string INK = "ink";
    public const string INK_ELEMENT_LEVEL = "inkElementLevel";
    public const string ROAD_TYPE = "roadType";
    public const string ALLOWED_MOVE = "allowedMove";
    public const string PLATFORM_DATA = "platformData";
    public const string CONVEYOR_DATA = "conveyorData";
    public const string COLUMN_DATA = "columnData";
    public const string SWAPBLOCKS_DATA = "swapblocksData";
    public const string CONVEYOR_EMPTY = "conveyorEmpty";
    public const string PLATFORM_EMPTY = "platformEmpty";
    public const string PLATFORM_TRIGGER = "platformTriggerData";
    public const string GHOST_SPAWN = "ghostSpawn";
    public const string MIRROR = "mirror";
    public const string BLOCK_EMPTY_FALL = "blockEmptyFall";
    public const string BORDER_TYPE = "borderType";
    public const string IS_NULL_CELL = "isNull";

    public static readonly Dictionary<string, ITableParser> configParsers = createParsers();

    static Dictionary<string, ITableParser> createParsers()
    {
        var parsers = new Dictionary<string, ITableParser>
        {
            // The cell and its layers
            [UNUSED] = new CellParser(makeHole),
            [IS_NULL_CELL] = new CellParser((cell, value) => cell.isNull = toInt(value) == 1),
            [ICE] = new CellParser((cell, value) => cell.iceLevel = toInt(value)),
            [PUDDLE] = new CellParser((cell, value) => cell.puddleLevel = toInt(value)),
            [INK] = new InkParser(),
            [CELL_COLOR] = new CellParser((cell, value) => cell.cellColor = CellColor.getColor(text(value))),
            [POSTER] = new PosterParser(),
            [BORDER_TYPE] = new CellParser((cell, value) => cell.borderType = toInt(value)),

            // Ways of falling
            [DROP_ARROW] = new DropArrowParser(),
            [DIRECTION] = new CellParser((cell, value) => cell.setDirection(fallDirection(text(value)))),
            [CLINCH_ID] = new CellParser((cell, value) => cell.setClinch(toInt(value))),
            [TELEPORT_IN] = new CellParser((cell, value) => cell.setTeleportIn(toInt(value))),
            [TELEPORT_OUT] = new CellParser((cell, value) => cell.setTeleportOut(toInt(value))),
            [BLOCK_EMPTY_FALL] = new CellParser((cell, value) => cell.blockEmptyFall = toFlag(value)),
            [RUNE_ESCAPE] = new CellParser((cell, value) => cell.setRuneEscape(toInt(value) == 1)),

            // Mechanics that live on cells
            [MIRROR] = new CellParser((cell, value) => cell.mirror = toFlag(value)),
            [GHOST_SPAWN] = new CellParser((cell, value) => cell.ghostSpawn = toInt(value)),
            [ROAD_TYPE] = new CellParser((cell, value) => cell.roadType = toInt(value)),
            [CONVEYOR_EMPTY] = new CellParser((cell, value) => cell.conveyorEmpty = toFlag(value)),
            [PLATFORM_EMPTY] = new CellParser((cell, value) => cell.platformEmpty = toFlag(value)),
            [MOTION_DATA] = new CellParser((cell, value) => cell.motionData = new MotionData(record(value))),
            [CLIMB_DATA] = new CellParser((cell, value) => cell.setClimb(new ClimbData(record(value)))),
            [SWAPBLOCKS_DATA] = new CellParser((cell, value) => cell.swapblocks = new SwapblockDataContainer(record(value))),
            [PLATFORM_DATA] = new CellParser((cell, value) => cell.platformData = new PlatformData(record(value))),
            [CONVEYOR_DATA] = new CellParser((cell, value) => cell.conveyorData = new ConveyorData(record(value))),
            [COLUMN_DATA] = new CellParser((cell, value) => cell.columnData = new ColumnData(record(value))),

            // The stone
            [WITHOUT_STONE] = new StoneParser((stone, _) => stone.stoneType = StoneType.RANDOM),
            [ALLOWED_MOVE] = new StoneParser((stone, value) => stone.allowedMove = toFlag(value)),
            [MARK] = new StoneParser((stone, value) => stone.mark = toFlag(value)),
            [NET_LEVEL] = new CoveringParser((stone, level) => stone.netLevel = level),
            [AMBER_LEVEL] = new CoveringParser((stone, level) => stone.amberLevel = level),
            [SAND_LEVEL] = new CoveringParser((stone, level) => stone.sandLevel = level),
            [INK_ELEMENT_LEVEL] = new InkElementParser(),
            [CHEST_DATA] = new StoneParser((stone, value) => stone.chestData = new ChestData(record(value))),
            [PLATFORM_TRIGGER] = new StoneParser((stone, value) =>
                stone.platformTrigger = new PlatformTriggerData(record(value))),
            [FLOWER_COLORS_DATA] = new StoneParser(setFlowerColors),

            // Kinds that need more than their name, or come by an effect
            ["runeany"] = new RuneParser(),
            [PATTERN] = new NullParser(),
            ["flower"] = new NullParser(),
            ["milk"] = new NullParser(),
            ["swipe"] = new NullParser(),
        };

        foreach (var kind in StoneType.all.Values)
            if (!kind.isSuperStone && kind != StoneType.REGULAR_ANY) parsers.TryAdd(kind.name, new StoneTypeParser(kind));
        foreach (var effect in effectsOfLevels()) parsers.Add(effect.name, new StoneEffectParser(effect));
        return parsers;
    }

    static StoneEffect[] effectsOfLevels() =>
    [
        StoneEffect.SUPER, StoneEffect.ICE_CREAM, StoneEffect.BOMB, StoneEffect.HORIZONTAL, StoneEffect.VERTICAL,
        StoneEffect.DIAGONAL, StoneEffect.SQUARE, StoneEffect.SWIPE, StoneEffect.KEY, StoneEffect.MILK_2, StoneEffect.MILK_3,
        StoneEffect.ENERGY, StoneEffect.CLIMB, StoneEffect.FLOWER_1, StoneEffect.FLOWER_2, StoneEffect.FLOWER_3,
    ];

    static void makeHole(GameCell cell, object? value)
    {
        cell.putStone(new GameStone(StoneType.EMPTY, cell.posX, cell.posY));
        cell.isNull = true;
    }

    static void setFlowerColors(GameStone stone, object? value)
    {
        stone.flowerColors = new FlowerColorsData(record(value));
        stone.removedColorIndexes = [];
    }

    static Direction fallDirection(string? name) => name switch
    {
        "left" => Direction.LEFT,
        "right" => Direction.RIGHT,
        "top" => Direction.TOP,
        _ => Direction.BOTTOM,
    };
}
