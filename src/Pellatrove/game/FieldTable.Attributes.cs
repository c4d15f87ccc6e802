/*
 * Ties each attribute key of a level's cell record to the parser that applies it. The table is
 * built once, when the type is initialised: first the parsers picked by hand, then a
 * StoneTypeParser for kinds of stone still without an entry, then a StoneEffectParser for each
 * listed effect. configureCell looks up every key of a record here and hands cell, stone and value
 * to the parser it finds; a key without an entry is logged and skipped. Every board uses the same
 * parser instances, so state kept in one would carry over from cell to cell and from level to
 * level.
 */
using pellatrove.game.tableParsers;

namespace pellatrove.game;

/// <summary>The attributes that a level can give a cell, and what each of them sets on the cell or on its stone.</summary>
public partial class FieldTable
{
    /// <summary>
    /// These strings are matched exactly, case included, against the keys of a cell record. A key
    /// changed here but not in the level data is logged as unknown, and its attribute has no
    /// effect.
    /// </summary>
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
    /// <summary>
    /// Besides having a parser, this key is looked up by setLevel itself, which in the editor
    /// replaces the cell before any attribute is applied.
    /// </summary>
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

    /// <summary>
    /// Filled by the static initialiser, so an exception in createParsers surfaces as a
    /// TypeInitializationException when FieldTable is first used.
    /// </summary>
    public static readonly Dictionary<string, ITableParser> configParsers = createParsers();

    static Dictionary<string, ITableParser> createParsers()
    {
        // Entries are set through the indexer: a key written twice here would silently keep the
        // later parser, whereas the effects added below must be new.
        var parsers = new Dictionary<string, ITableParser>
        {
            // The cell and its layers
            [UNUSED] = new UnusedParser(),
            [IS_NULL_CELL] = new IsNulCelllParser(),
            [ICE] = new IceParser(),
            [PUDDLE] = new PuddleParser(),
            [INK] = new InkParser(),
            [CELL_COLOR] = new CellColorParser(),
            [POSTER] = new PosterParser(),
            [BORDER_TYPE] = new BorderTypeParser(),

            // Ways of falling
            [DROP_ARROW] = new DropArrowParser(),
            [DIRECTION] = new DirectionParser(),
            [CLINCH_ID] = new ClinchParser(),
            [TELEPORT_IN] = new TeleportParser(),
            [TELEPORT_OUT] = new TeleportParser(),
            [BLOCK_EMPTY_FALL] = new BlockEmptyFallParser(),
            [RUNE_ESCAPE] = new RuneEscapeParser(),

            // Mechanics that live on cells
            [MIRROR] = new MirrorParser(),
            [GHOST_SPAWN] = new GhostSpawnParser(),
            [ROAD_TYPE] = new RoadTypeParser(),
            [CONVEYOR_EMPTY] = new ConveyorEmptyParser(),
            [PLATFORM_EMPTY] = new PlatformEmptyParser(),
            [MOTION_DATA] = new MotionDataParser(),
            [CLIMB_DATA] = new ClimbDataParser(),
            [SWAPBLOCKS_DATA] = new SwapblockDataContainerParser(),
            [PLATFORM_DATA] = new PlatformDataParser(),
            [CONVEYOR_DATA] = new ConveyorDataParser(),
            [COLUMN_DATA] = new ColumnDataParser(),

            // The stone
            [WITHOUT_STONE] = new WithoutStoneParser(),
            [ALLOWED_MOVE] = new AllowedMoveParser(),
            [MARK] = new MarkParser(),
            [NET_LEVEL] = new NetParser(),
            [AMBER_LEVEL] = new AmberParser(),
            [SAND_LEVEL] = new SandParser(),
            [INK_ELEMENT_LEVEL] = new InkElementParser(),
            [CHEST_DATA] = new ChestDataParser(),
            [PLATFORM_TRIGGER] = new PlatformTriggerDataParser(),
            [FLOWER_COLORS_DATA] = new FlowerColorsDataParser(),

            // Kinds that need more than their name, or come by an effect
            ["runeany"] = new RuneParser(),
            [PATTERN] = new NullParser(),
            ["flower"] = new NullParser(),
            ["milk"] = new NullParser(),
            ["swipe"] = new NullParser(),
        };

        // Runs after the entries above because TryAdd leaves an existing key alone: a kind named
        // "milk" keeps its NullParser. Super stones and REGULAR_ANY get no parser from this loop.
        foreach (var kind in StoneType.all.Values)
            if (!kind.isSuperStone && kind != StoneType.REGULAR_ANY) parsers.TryAdd(kind.name, new StoneTypeParser(kind));
        // Add throws on a key that is already present, so an effect listed below may not share its
        // name with an attribute or with a kind registered above.
        foreach (var effect in effectsOfLevels()) parsers.Add(effect.name, new StoneEffectParser(effect));
        return parsers;
    }

    /// <summary>
    /// An effect left out of this list gets no StoneEffectParser. As a method it builds the array
    /// on each call, so createParsers does not depend on the order in which static fields are
    /// initialised.
    /// </summary>
    static StoneEffect[] effectsOfLevels() =>
    [
        StoneEffect.SUPER, StoneEffect.ICE_CREAM, StoneEffect.BOMB, StoneEffect.HORIZONTAL, StoneEffect.VERTICAL,
        StoneEffect.DIAGONAL, StoneEffect.SQUARE, StoneEffect.SWIPE, StoneEffect.KEY, StoneEffect.MILK_2, StoneEffect.MILK_3,
        StoneEffect.ENERGY, StoneEffect.CLIMB, StoneEffect.FLOWER_1, StoneEffect.FLOWER_2, StoneEffect.FLOWER_3,
    ];
}
