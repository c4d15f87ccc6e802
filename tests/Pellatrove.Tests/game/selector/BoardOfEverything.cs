/*
 * Builds a board of 81 named cells for the selector tests and turns what a selector finds back
 * into those names. CELLS ties each name to the step that prepares its cell, and its order is also
 * the layout. The constructor puts a red stone into each cell and then runs the step. From a name,
 * cell and stone lead to the board; the names methods lead back, and allBut writes an expected
 * answer without a board. Each instance has a table of its own, so a test may change it.
 */
using pellatrove.game.data;
using pellatrove.game.pathFinders;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.selector;

/// <summary>A board of 9 by 9 on which every cell shows something else. Cells are called by name, column by column.</summary>
class BoardOfEverything
{
    /// <summary>
    /// The position in this list decides the place on the board: entry 9, line, goes to x 1, y 0,
    /// and each group between blank lines is one column. An entry put in the middle moves the later
    /// ones and so changes the order in which selectors find them; an 82nd would ask for x 9. Names
    /// have to be unique, because cell takes the first match, and free of spaces, because lists of
    /// names are split at them. The steps create their stones and data when they run, so boards do
    /// not share them.
    /// </summary>
    static readonly (string name, Action<GameCell> make)[] CELLS =
    [
        ("red", cell => put(cell, StoneType.RED)),
        ("marked", cell => put(cell, StoneType.BLUE).mark = true),
        ("fixed", cell => put(cell, StoneType.GREEN).allowedMove = false),
        ("travelling", cell => put(cell, StoneType.YELLOW).underMotion = true),
        ("random", cell => put(cell, StoneType.RANDOM)),
        ("removed", cell => put(cell, StoneType.EMPTY)),
        ("fallen", cell => put(cell, StoneType.ORANGE).movePath.Add(new PathItem(0, 0, true))),
        ("new", cell => put(cell, StoneType.PURPLE).isNew = true),
        ("hole", cell => { put(cell, StoneType.RED); cell.isNull = true; }),

        ("line", cell => put(cell, StoneType.RED, StoneEffect.VERTICAL)),
        ("bomb", cell => put(cell, StoneType.BLUE, StoneEffect.BOMB)),
        ("fired", cell => put(cell, StoneType.BLUE, StoneEffect.BOMB).setLevel(1)),
        ("super", cell => put(cell, StoneType.RED, StoneEffect.SUPER)),
        ("swipe", cell => put(cell, StoneType.RED, StoneEffect.SWIPE)),
        ("iceCream", cell => put(cell, StoneType.RED, StoneEffect.ICE_CREAM)),
        ("square", cell => put(cell, StoneType.RED, StoneEffect.SQUARE)),
        ("key", cell => put(cell, StoneType.RED, StoneEffect.KEY)),
        ("climber", cell => put(cell, StoneType.RED, StoneEffect.CLIMB)),

        ("net", cell => put(cell, StoneType.YELLOW).netLevel = 1),
        ("amber", cell => put(cell, StoneType.YELLOW).amberLevel = 1),
        ("sand", cell => put(cell, StoneType.YELLOW).sandLevel = 1),
        ("sandNet", cell =>
        {
            // Two layers on one stone, so that NET and SAND both find it. SAND_ACTIVE_IDLE is
            // expected to pass it over and to find the plain sand cell alone.
            var stone = put(cell, StoneType.YELLOW);
            stone.sandLevel = stone.netLevel = 1;
            stone.explodeIteration = 2;
        }),
        ("inked1", cell => put(cell, StoneType.YELLOW).inkElementLevel = 1),
        ("inked2", cell => put(cell, StoneType.YELLOW).inkElementLevel = 2),
        ("energy", cell => put(cell, StoneType.RED, StoneEffect.ENERGY)),
        ("milk", cell => put(cell, StoneType.MILK)),
        ("milk2", cell => put(cell, StoneType.MILK, StoneEffect.MILK_2)),

        ("emptyNet", cell => put(cell, StoneType.EMPTY_NET)),
        ("plate", cell => put(cell, StoneType.PLATE)),
        ("plate2", cell => put(cell, StoneType.PLATE).setLevel(2)),
        ("water1", cell => put(cell, StoneType.WATER)),
        ("water2", cell => put(cell, StoneType.WATER).setLevel(2)),
        ("lock", cell => put(cell, StoneType.LOCK)),
        ("swirl", cell => put(cell, StoneType.SWIRL)),
        ("fish", cell => put(cell, StoneType.FISH)),
        ("horn", cell => put(cell, StoneType.HORN)),

        ("glass", cell => put(cell, StoneType.GLASS)),
        ("craft", cell => put(cell, StoneType.CRAFT)),
        ("inkwell", cell => put(cell, StoneType.INKWELL)),
        ("chest", cell => put(cell, StoneType.CHEST)),
        ("chest3", cell => put(cell, StoneType.CHEST).setLevel(3)),
        ("button", cell => put(cell, StoneType.PLATFORM_BTN).platformTrigger =
            new PlatformTriggerData { stoneTypes = [new StoneTypeCount(StoneType.RED, 3)] }),
        ("bud", cell => put(cell, StoneType.FLOWER).flowerColors = new FlowerColorsData()),
        ("flower", cell => put(cell, StoneType.FLOWER).flowerColors = new FlowerColorsData { created = true }),
        ("milk3", cell => put(cell, StoneType.MILK, StoneEffect.MILK_3)),

        ("motion", cell => put(cell, StoneType.MOTION, StoneEffect.MOTION_1)),
        ("ghost1", cell => put(cell, StoneType.GHOST)),
        ("ghost2", cell => put(cell, StoneType.GHOST).setLevel(2)),
        ("ghost3", cell => put(cell, StoneType.GHOST).setLevel(3)),
        ("rune", cell => put(cell, StoneType.RUNE_EYE)),
        ("netRune", cell => put(cell, StoneType.RUNE_EYE).netLevel = 1),
        ("runeOut", cell => { put(cell, StoneType.RUNE_EYE); cell.setRuneEscape(true); }),
        ("portalIn", cell => cell.motionData = new MotionData { motionType = MotionData.TYPE_PORTAL_IN, keyCount = 2 }),
        ("portalOut", cell => cell.motionData = new MotionData { motionType = MotionData.TYPE_PORTAL_OUT, id = 1 }),

        ("ice1", cell => cell.iceLevel = 1),
        ("ice2", cell => cell.iceLevel = 2),
        ("ice3", cell => cell.iceLevel = 3),
        ("icyPlate", cell => { put(cell, StoneType.PLATE); cell.iceLevel = 1; }),
        ("ink", cell => cell.inkLevel = 1),
        ("puddle", cell => cell.puddleLevel = 1),
        ("mirror", cell => cell.mirror = true),
        ("icyMirror", cell => { cell.mirror = true; cell.iceLevel = 1; }),
        ("poster", cell => { cell.poster = new Poster(cell, cell); cell.setActivePoster(true); }),

        ("light", cell => cell.cellColor = CellColor.LIGHT),
        ("dark", cell => cell.cellColor = CellColor.DARKNESS),
        ("lightLine", cell => { put(cell, StoneType.RED, StoneEffect.HORIZONTAL); cell.cellColor = CellColor.LIGHT; }),
        ("column", cell => cell.columnData = new ColumnData { health = 1, cells = { [cell] = true } }),
        ("ruin", cell => cell.columnData = new ColumnData { cells = { [cell] = true } }),
        ("conveyor", cell => cell.conveyorData = new ConveyorData()),
        ("platform", cell => cell.platformData = new PlatformData { id = 3 }),
        ("teleport", cell => cell.setTeleportOut(1)),
        ("dropArrow", cell => cell.dropData = new DropData(CellDropArrowType.REGULAR)),

        ("climbStart", cell => cell.setClimb(new ClimbData { type = ClimbData.TYPE_START })),
        ("climbClosed", cell => cell.setClimb(new ClimbData { type = ClimbData.TYPE_START, active = false })),
        ("climbEnd", cell => cell.setClimb(new ClimbData { type = ClimbData.TYPE_END, visible = true })),
        ("ghostPlace", cell => cell.ghostSpawn = 1),
        ("swapBlock", cell => cell.swapblocks = new SwapblockDataContainer { swapblocks = { new SwapblockData() } }),
        ("bare", cell => cell.putStone(null)),
        ("wetPlate", cell => { put(cell, StoneType.PLATE); cell.puddleLevel = 1; }),
        ("inkyPlate", cell => { put(cell, StoneType.PLATE); cell.inkLevel = 1; }),
        ("spawned", cell => cell.getStone()!.spawn = true),
    ];

    /// <summary>
    /// Has to offer x and y from 0 to 8, since the constructor fills 9 by 9 cells without checking
    /// for null.
    /// </summary>
    readonly FieldTable _table = new();

    public BoardOfEverything()
    {
        for (var i = 0; i < CELLS.Length; i++)
        {
            var cell = _table.getCell(i / 9, i % 9)!;
            // The red stone comes before the step, because many steps change the cell alone: ice1
            // is a red stone on ice. The spawned step even reads this stone, and bare takes it
            // away again.
            put(cell, StoneType.RED);
            CELLS[i].make(cell);
        }
    }

    public FieldTable table => _table;

    /// <summary>
    /// Gives the stone that is in the cell now. The name must not be bare, whose cell has no stone,
    /// as the null would only show at the caller.
    /// </summary>
    public GameStone stone(string name) => cell(name).getStone()!;

    /// <summary>
    /// The name has to be one of CELLS. For any other, FindIndex gives -1, and the cell asked for
    /// would be x 0, y -1.
    /// </summary>
    public GameCell cell(string name)
    {
        var index = Array.FindIndex(CELLS, cell => cell.name == name);
        // The same sum as in the constructor: bomb is entry 10, so it is found at x 1, y 1.
        return _table.getCell(index / 9, index % 9)!;
    }

    /// <summary>
    /// Goes by the position that a stone carries, not by a search of the table, so a stone whose
    /// posX and posY are out of date would get the name of another cell.
    /// </summary>
    public string names(IEnumerable<GameStone> stones) => names(stones.Select(stone => _table.getCell(stone.posX, stone.posY)!));

    /// <summary>
    /// Turns a position back into an index: x 2, y 3 gives 2 * 9 + 3 = 21, which is sandNet. Order
    /// and repeats are kept, so a selector that finds a cell twice shows it twice, and an empty
    /// sequence gives an empty string.
    /// </summary>
    public string names(IEnumerable<GameCell> cells) =>
        string.Join(' ', cells.Select(cell => CELLS[cell.posX * 9 + cell.posY].name));

    /// <summary>The names of all cells but some.</summary>
    public static string allBut(string names)
    {
        // An empty string splits into one empty name, which matches no cell, so nothing is left
        // out. The result follows the order of CELLS, whatever the order of the names given; a
        // name that is not in CELLS has no effect and raises no error.
        var left = names.Split(' ');
        return string.Join(' ', CELLS.Select(cell => cell.name).Where(name => !left.Contains(name)));
    }

    /// <summary>
    /// Replaces the stone in the cell by a new one that carries the cell's position, on which names
    /// relies. The stone is returned so that a step can go on to set its mark, level or layers.
    /// </summary>
    static GameStone put(GameCell cell, StoneType kind, StoneEffect? effect = null)
    {
        var stone = new GameStone(kind, cell.posX, cell.posY);
        // Without an effect given, the stone keeps the one that its constructor chose.
        if (effect != null)
            stone.effect = effect;
        cell.putStone(stone);
        return stone;
    }
}
