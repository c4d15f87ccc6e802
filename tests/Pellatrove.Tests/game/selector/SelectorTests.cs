/*
 * Runs the stone and cell selectors over a BoardOfEverything and compares the names of what they
 * find with a written list. The methods finds and findsCells select from the whole field and hand
 * the result to compare, which collects mismatches in _wrong instead of stopping. Each test ends
 * with allRight, which fails with the full list of them, so one run shows all that a change has
 * moved. Expected lists are written out in board order or as allBut with the exceptions. xUnit
 * makes a new instance for each test, so board and mismatches are not shared.
 */
using System.Runtime.CompilerServices;
using pellatrove.game.selector.cells;
using Xunit;

namespace pellatrove.game.selector;

/// <summary>What every selector finds on a board that shows everything, in the order in which it finds it.</summary>
public class SelectorTests
{
    /// <summary>
    /// The hole has a stone but its cell is null, and bare has a cell but no stone. The local
    /// allBut leaves both out of the stone lists.
    /// </summary>
    const string NO_STONE = "hole bare";
    /// <summary>
    /// Together with NO_STONE this is exactly what REGULAR_STONES passes over. The three plates
    /// with ice, puddle or ink belong here because of their stone, not their layer.
    /// </summary>
    const string NO_COLOUR = "random removed milk milk2 emptyNet plate plate2 water1 water2 lock swirl fish horn glass craft"
        + " inkwell chest chest3 button bud flower milk3 motion ghost1 ghost2 ghost3 rune netRune runeOut"
        + " icyPlate wetPlate inkyPlate";
    /// <summary>
    /// The yellow stones with a layer of their own. They stand next to each other on the board, so
    /// the constant can also be used inside a list that has to be in board order.
    /// </summary>
    const string COVERED = "net amber sand sandNet inked1 inked2";
    /// <summary>
    /// What MOVABLE passes over besides NO_STONE. The other movable selectors are described by what
    /// they add to this list or take from it.
    /// </summary>
    const string RESTS = "fixed travelling removed net amber sand sandNet inked1 inked2 milk milk2 emptyNet plate plate2"
        + " water1 water2 lock fish horn inkwell chest chest3 button bud flower milk3 motion ghost1 ghost2 ghost3 netRune"
        + " icyPlate wetPlate inkyPlate";
    const string WITH_EFFECT = "line bomb fired super swipe iceCream square key climber energy lightLine";

    readonly BoardOfEverything _board = new();
    /// <summary>
    /// Mismatches wait here until allRight reads them.
    /// </summary>
    readonly List<string> _wrong = [];

    [Fact]
    public void General_selectors()
    {
        finds(StoneSelector.ALL, allBut("removed"));
        // An empty list still leaves out hole and bare, so this expects 79 names. The removed
        // stone is among them: it is a stone of type EMPTY, not a missing one.
        finds(StoneSelector.ALL_WITH_EMPTY, allBut(""));
        finds(StoneSelector.EMPTY_STONES, "removed");
        finds(StoneSelector.REGULAR_STONES, allBut(NO_COLOUR));
        finds(StoneSelector.RANDOM_TYPE_STONES, "random");
        // Not the same as having a colour: random, glass and craft can match, while super, swipe
        // and iceCream cannot, although they are made from red stones.
        finds(StoneSelector.CAN_MATCH, allBut("removed super swipe iceCream milk milk2 emptyNet plate plate2 water1 water2 lock"
            + " swirl fish horn inkwell chest chest3 button bud flower milk3 motion ghost1 ghost2 ghost3 rune netRune runeOut"
            + " icyPlate wetPlate inkyPlate"));
        finds(StoneSelector.MARK, "marked");
        finds(StoneSelector.MOVED, "fallen");
        finds(StoneSelector.CREATED, "new");
        // The level matters for chests, as chest3 is found and chest is not, but the ghosts are
        // found at each of their levels.
        finds(StoneSelector.ANIMATED_STONES, "marked chest3 ghost1 ghost2 ghost3");

        finds(StoneSelector.MOVABLE, allBut(RESTS));
        finds(StoneSelector.MOVABLE_FOR_BLINK, allBut(RESTS + " craft"));
        // Passes over swipe as well as the runes, so it is narrower than its name says.
        finds(StoneSelector.MOVABLE_NO_RUNES, allBut(RESTS + " swipe rune runeOut"));
        // Looks at other things than MOVABLE_NO_RUNES does: removed, plates and even netRune are
        // found here, while lock, motion and the two higher ghosts are not.
        finds(StoneSelector.NO_RUNES, allBut("travelling swipe lock motion ghost2 ghost3 rune runeOut"));
        // A column with health holds its stone up. The ruin has none, so its stone may fall.
        finds(StoneSelector.FALLABLE, allBut(RESTS + " column"));
        finds(StoneSelector.ALLOWED_MOVE, allBut("fixed removed"));
        finds(StoneSelector.EMPTY_ALLOW_MOVE, "removed");
        // The space before the word is replaced with it, so the list keeps single spaces. What
        // remains says that removed stones are found along with the movable ones.
        finds(StoneSelector.EMPTY_OR_MOABLE, allBut(RESTS.Replace(" removed", "")));
        // The fixed stone is still shuffled, although it is not allowed to move.
        finds(StoneSelector.SHUFFLE_STONES, allBut($"marked travelling {COVERED} {WITH_EFFECT} {NO_COLOUR}"));
        // The types given are those to avoid: with RED passed, the plain green, orange and purple
        // stones are left.
        finds(new START_BOOSTERS_STONES([StoneType.RED]), "fixed fallen new");

        finds(new BY_STONE_TYPE(StoneType.BLUE, false, -1), "marked bomb fired");
        // With true, stones with an effect drop out, and marked is the one blue stone without any.
        finds(new BY_STONE_TYPE(StoneType.BLUE, true, -1), "marked");
        finds(new BY_STONE_TYPE(StoneType.BLUE, false, 2), "bomb fired");
        finds(new BY_STONE_TYPE(StoneType.PLATE, false, 2), "plate2");
        // This stone was put as RED with the effect SUPER, yet it is found by the type SUPER.
        finds(new BY_STONE_TYPE(StoneType.SUPER, false, -1), "super");
        // For the effects, null means that any will do, while the empty list two cases below
        // matches nothing.
        finds(new BY_STONE_TYPE_EFFECTS(StoneType.BLUE, null, false), "marked bomb fired");
        finds(new BY_STONE_TYPE_EFFECTS(StoneType.BLUE, null, true), "marked");
        finds(new BY_STONE_TYPE_EFFECTS(StoneType.BLUE, [StoneEffect.BOMB], false), "bomb fired");
        finds(new BY_STONE_TYPE_EFFECTS(StoneType.BLUE, [], false), "");
        // A net does not keep a yellow stone out, but amber, ink and sand alone do. The stone with
        // both sand and net is found.
        finds(new BY_STONE_TYPE_NO_BLOCKERS(StoneType.YELLOW), "travelling net sandNet");
        // The stone given supplies the colour and is not found itself, so of the two blue bombs
        // fired is left.
        finds(new BY_STONE_TYPE_EFFECTS_NO_BLOCKERS(_board.stone("bomb"), [StoneEffect.BOMB, StoneEffect.NONE]), "fired");
        finds(new BY_STONE_EFFECT(StoneEffect.CLIMB), "climber");

        allRight();
    }

    [Fact]
    public void Bonus_stones_and_painted_cells()
    {
        finds(StoneSelector.BONUS, "line bomb fired super swipe iceCream square lightLine");
        finds(StoneSelector.BONUS_NO_SWIPE, "line bomb fired super iceCream square lightLine");
        // Stones that already have a line or bomb effect may still be chosen; super, swipe,
        // iceCream and the fired bomb may not.
        finds(StoneSelector.FOR_BONUS,
            allBut(RESTS + " random fired super swipe iceCream swirl glass craft rune runeOut"));
        finds(StoneSelector.DELAYED_EXPLOSION, "fired");
        finds(StoneSelector.SQUARE_STONE, "square");
        finds(StoneSelector.SUPER_STONE, "super");
        finds(StoneSelector.SWIPE_STONE, "swipe");
        finds(StoneSelector.ICE_CREAM_MOVABLE, "iceCream");
        finds(StoneSelector.ENERGY_STONES, "energy");
        finds(StoneSelector.KEY_STONES, "key");

        // This selector remembers what it has done, so both sweeps must use the same instance and
        // stay in this order. The column is found in the first sweep and not in the second.
        var sweep = new BONUS_STATE_EXPLODE();
        finds(sweep, "line bomb fired super swipe iceCream square lightLine column");
        finds(sweep, "line bomb fired super swipe iceCream square lightLine");

        finds(StoneSelector.CELL_COLOR_1, "light lightLine");
        finds(StoneSelector.CELL_COLOR_2, "dark");
        finds(StoneSelector.CELL_COLORS, "light dark lightLine");
        // With true the dark cell is found, with false the light ones. Naming the colour LIGHT in
        // the second case leaves nothing.
        finds(new COLORS_FOR_SQUARE(true, null), "dark");
        finds(new COLORS_FOR_SQUARE(false, null), "light lightLine");
        finds(new COLORS_FOR_SQUARE(false, CellColor.LIGHT), "");
        // Here true stands for the light cells, the other way round from COLORS_FOR_SQUARE. With
        // no second stone the cell needs a bonus of its own; with the bomb passed, the plain stone
        // on light is found too.
        finds(new BONUS_COLORS_FOR_SQUARE(true, null), "lightLine");
        finds(new BONUS_COLORS_FOR_SQUARE(true, _board.stone("bomb")), "light lightLine");
        finds(new BONUS_COLORS_FOR_SQUARE(false, null), "");
        finds(StoneSelector.NO_COLORS_FOR_SQUARE,
            allBut(RESTS + " rune runeOut mirror icyMirror light dark lightLine"));
        // Only the colour that is passed is avoided: the light cells drop out and dark stays.
        finds(new MOVABLE_NO_RUNES_NO_COLORS_OR_ENEMY(true, CellColor.LIGHT),
            allBut($"{RESTS} {NO_COLOUR} ice1 ice2 ice3 ink mirror icyMirror light lightLine"));

        allRight();
    }

    [Fact]
    public void Blockers_and_layers()
    {
        // Neighbours on the board, like GHOSTS, so both can be set into ordered lists. The plates
        // with a layer stand further on and have to be written separately.
        const string BLOCKERS = "emptyNet plate plate2 water1 water2 lock";
        const string GHOSTS = "ghost1 ghost2 ghost3";

        finds(StoneSelector.BLOCKERS, $"{COVERED} {BLOCKERS} {GHOSTS} netRune icyPlate wetPlate inkyPlate");
        finds(StoneSelector.BLOCKERS_CAMERA, $"{COVERED} milk milk2 {BLOCKERS} fish bud flower milk3 {GHOSTS} netRune"
            + " icyPlate wetPlate inkyPlate");
        // Counts layers of the cell as well, so ice, ink and puddle join in. A mirror is found
        // when there is ice on it, not by itself.
        finds(StoneSelector.BLOCKERS_CELLS, $"{COVERED} {BLOCKERS} {GHOSTS} netRune"
            + " ice1 ice2 ice3 icyPlate ink puddle icyMirror wetPlate inkyPlate");
        finds(StoneSelector.MOTION_BLOCKERS_CELLS, $"{COVERED} {BLOCKERS} bud flower {GHOSTS} netRune"
            + " ice1 ice2 ice3 icyPlate ink puddle icyMirror wetPlate inkyPlate");
        // A net or ink on a stone is no barrier, while amber and sand are.
        finds(StoneSelector.BARRIERS, $"amber sand sandNet {BLOCKERS} fish horn inkwell chest chest3 button bud flower {GHOSTS}"
            + " icyPlate wetPlate inkyPlate");

        // Finds a net wherever it lies: on a stone, under sand, on a rune or as a stone type of
        // its own.
        finds(StoneSelector.NET, "net sandNet emptyNet netRune");
        finds(StoneSelector.AMBER, "amber");
        finds(StoneSelector.SAND, "sand sandNet");
        finds(StoneSelector.SAND_ACTIVE_IDLE, "sand");
        finds(StoneSelector.INK_ELEMENT_STONES, "inked1 inked2");

        finds(StoneSelector.WATER, "water1 water2");
        finds(StoneSelector.WATER_ACTIVE_IDLE, "water1 water2");
        finds(StoneSelector.WATER_LVL1, "water1");
        finds(StoneSelector.WATER_LVL2, "water2");
        finds(StoneSelector.MILK, "milk milk2 milk3");
        finds(StoneSelector.MILK_WITHOUT_BLOKERS, "milk milk2 milk3");
        finds(StoneSelector.MILK_2, "milk2");
        finds(StoneSelector.MILK_3, "milk3");
        finds(StoneSelector.PLATE, "plate plate2 icyPlate wetPlate inkyPlate");
        finds(StoneSelector.DOUBLE_PLATE, "plate2");
        finds(StoneSelector.SWIRL_STONE, "swirl");
        finds(StoneSelector.GLASS, "glass");
        finds(StoneSelector.LOCK, "lock");
        finds(StoneSelector.FISH, "fish");
        finds(StoneSelector.HORN, "horn");
        finds(StoneSelector.CRAFT, "craft");
        finds(StoneSelector.INKWELL, "inkwell");

        finds(StoneSelector.ICE, "ice1 ice2 ice3 icyPlate icyMirror");
        // Leaves out icyPlate, although its ice level is 1 too, so the three selectors by level do
        // not add up to ICE.
        finds(StoneSelector.SINGLE_ICE, "ice1 icyMirror");
        finds(StoneSelector.DOUBLE_ICE, "ice2");
        finds(StoneSelector.TRIPLE_ICE, "ice3");
        finds(StoneSelector.INK, "ink inkyPlate");
        finds(StoneSelector.INK_WITH_INK_ELEMENT, "inked1 inked2 ink inkyPlate");
        // Ink under a plate is not found, and the same holds for the puddle below.
        finds(StoneSelector.DESTRUCTABLE_INK, "ink");
        finds(StoneSelector.PUDDLE, "puddle wetPlate");
        finds(StoneSelector.DESTRUCTABLE_PUDDLE, "puddle");
        finds(StoneSelector.MIRROR_STONES, "mirror icyMirror");

        // These strings are the subtypes of blocker goals, plus ink_element, which takes ink on
        // cells as well as on stones.
        finds(new BLOCKERS_BY_TYPE("destroyNet"), "net sandNet emptyNet netRune");
        finds(new BLOCKERS_BY_TYPE("destroyAmber"), "amber");
        finds(new BLOCKERS_BY_TYPE("destroySand"), "sand sandNet");
        finds(new BLOCKERS_BY_TYPE("ink_element"), "inked1 inked2 ink inkyPlate");
        // Nothing is found for this type, though the board has five icy cells.
        finds(new BLOCKERS_BY_TYPE("ice"), "");

        allRight();
    }

    [Fact]
    public void Targets()
    {
        // What the spawn of a boss fight passes over at the least. Bonus stones such as line and
        // bomb are not in it and may be hit.
        const string UNSAFE = "marked key " + COVERED + " " + NO_COLOUR;

        finds(StoneSelector.DESTRUCTIBLE, allBut("travelling fired lock motion ghost2 ghost3 rune runeOut"));
        // The same as DESTRUCTIBLE, except that both flower cells are spared.
        finds(StoneSelector.DESTRUCTIBLE_FROM_POSTER,
            allBut("travelling fired lock motion ghost2 ghost3 rune runeOut bud flower"));
        finds(StoneSelector.FOR_INKWELL, allBut("amber sand sandNet inked1 inked2 plate plate2 water1 water2 fish inkwell"
            + " chest chest3 motion icyPlate ink mirror wetPlate inkyPlate"));

        finds(StoneSelector.BOSS_FIGHT_SPAWN, allBut(UNSAFE));
        finds(StoneSelector.BOSS_FIGHT_SPAWN_FLOWER, allBut(UNSAFE + " climber"));
        finds(StoneSelector.BOSS_FIGHT_SPAWN_NO_MIRROR, allBut(UNSAFE + " ink mirror icyMirror"));
        // The number is a limit on the ice already there: a cell with 1 layer is still chosen,
        // cells with 2 or 3 are not.
        finds(new BOSS_FIGHT_SPAWN_ICE(2), allBut(UNSAFE + " ice2 ice3 mirror icyMirror"));
        finds(new BOSS_FIGHT_SPAWN_POSTER(2), "poster");

        finds(StoneSelector.CHEST, "chest chest3");
        // The types are again those to avoid. The empty list in the next case avoids none, so the
        // red stones come back.
        finds(new REGULAR_CHEST([StoneType.RED]), "fixed travelling fallen new");
        finds(new REGULAR_CHEST([]), allBut($"marked {COVERED} {WITH_EFFECT} {NO_COLOUR} puddle spawned"));
        finds(new REGULAR_BONUS_CHEST([]), "line bomb fired square lightLine");

        allRight();
    }

    [Fact]
    public void Mechanics()
    {
        // No map means any motion stone. With a map, the effect has to be in it with the value
        // true, so false and an empty map both find nothing.
        finds(new MOTION_STONE(), "motion");
        finds(new MOTION_STONE(new() { [StoneEffect.MOTION_1] = true }), "motion");
        finds(new MOTION_STONE(new() { [StoneEffect.MOTION_1] = false }), "");
        finds(new MOTION_STONE([]), "");
        finds(StoneSelector.MOTION_OR_CLIMB_STONE, "climber motion");
        finds(StoneSelector.PORTAL_IN, "portalIn");
        // The number is the id that the board gave to this portal. Without one, nothing is found.
        finds(new MOTION_PORTAL_OUT(1), "portalOut");
        finds(new MOTION_PORTAL_OUT(), "");

        finds(StoneSelector.CLIMB_STONE, "climber");
        finds(new CLIMB_STONE_MOVABLE(null), "climber");
        // The list names stones to skip, and null skips none.
        finds(new CLIMB_STONE_MOVABLE([_board.stone("climber")]), "");
        // The inactive start is missing here, while CLIMB_START_CELLS in the test of cells does
        // find it.
        finds(StoneSelector.CLIMB_CELLS, "climbStart climbEnd");
        finds(StoneSelector.CLIMB_OUT_VISISIBLE, "climbEnd");
        finds(StoneSelector.CLIMB_SPAWN_CELLS, "climbStart");

        finds(StoneSelector.RUNE, "rune netRune runeOut");
        finds(StoneSelector.RUNE_WITHOUT_BLOCKERS, "rune runeOut");
        finds(StoneSelector.RUNE_COMPLETE, "runeOut");

        // 0 sets no limit and 2 takes ghosts up to that level, whereas GHOST_BY_LEVEL wants the
        // level exactly.
        finds(new GHOST(0), "ghost1 ghost2 ghost3");
        finds(new GHOST(2), "ghost1 ghost2");
        finds(new GHOST_BY_LEVEL(2), "ghost2");
        finds(StoneSelector.GHOST_CHEST, "ghostPlace");
        finds(StoneSelector.LOCK_AND_GHOSTS2LVL, "lock ghost2 ghost3");
        finds(StoneSelector.NEED_KEY_DESTROY, "lock ghost2 portalIn");

        finds(StoneSelector.FLOWER_STONES, "bud flower");
        finds(StoneSelector.FLOWER_NO_CREATED, "bud");
        // The column has health 1. The ruin has none and is left to COLUMN_CELLS.
        finds(StoneSelector.COLUMN_WORK_STONE, "column");
        finds(StoneSelector.PLATFORM_TRIGGER_STONES, "button");

        allRight();
    }

    [Fact]
    public void Cells()
    {
        // The cell tests call allBut of the board itself, because the local one would always drop
        // the hole, which is expected here.
        findsCells(CellSelector.ALL_CELLS, BoardOfEverything.allBut("bare"));
        findsCells(CellSelector.ALL_REAL_CELLS, BoardOfEverything.allBut("hole bare"));
        findsCells(CellSelector.ALL_MOTION_CONTROLLER, BoardOfEverything.allBut("hole bare motion"));
        findsCells(CellSelector.DROP_ARROWS, "dropArrow");
        findsCells(CellSelector.GHOST_SPAWNS, "ghostPlace");
        findsCells(CellSelector.MIRROR_CELLS, "mirror icyMirror");
        findsCells(CellSelector.POSTER_CELLS, "poster");
        // Of the two inked stones the one with level 1 is found, and the one with level 2 is not.
        findsCells(CellSelector.INK_FOR_CONTROLLER, "inked1 ink inkyPlate");
        findsCells(CellSelector.MOTION_CELLS, "portalIn portalOut");
        findsCells(CellSelector.CLIMB_START_CELLS, "climbStart climbClosed");
        findsCells(CellSelector.COLUMN_CELLS, "column ruin");
        findsCells(CellSelector.COLUMN_WORK_CELLS, "column");
        findsCells(CellSelector.CONVEYOR_CELLS, "conveyor");
        findsCells(CellSelector.PLATFORM_CELLS, "platform");
        findsCells(CellSelector.CONVEYOR_PLATFORM_CELLS, "conveyor platform");
        findsCells(CellSelector.SWAPBLOCK_CELLS, "swapBlock");
        findsCells(new PLATFORM_CELLS_WITH_ID(3), "platform");
        findsCells(new PLATFORM_CELLS_WITH_ID(0), "");

        // Changes the board, which concerns this test alone. The hole comes out first because it
        // is the last cell of the first column, and being null does not hide it from this
        // selector.
        _board.cell("hole").setTeleportIn(1);
        findsCells(CellSelector.TELEPORT_CELLS, "hole teleport");

        allRight();
    }

    static string allBut(string names) => BoardOfEverything.allBut($"{NO_STONE} {names}");

    /// <summary>
    /// The compiler fills in name with the text of the selector argument, such as
    /// StoneSelector.ICE, which labels a mismatch. Callers leave it out.
    /// </summary>
    void finds(IStoneSelector selector, string expected, [CallerArgumentExpression(nameof(selector))] string name = "") =>
        compare(name, expected, _board.names(_board.table.selectStones(selector, SelectType.ALL_FIELD)));

    void findsCells(ICellSelector selector, string expected, [CallerArgumentExpression(nameof(selector))] string name = "") =>
        compare(name, expected, _board.names(_board.table.selectCells(selector, SelectType.ALL_FIELD)));

    /// <summary>
    /// Compares whole strings, so the same names in another order are a mismatch too.
    /// </summary>
    void compare(string selector, string expected, string found)
    {
        if (found != expected)
            _wrong.Add($"{selector}\n  expected {expected}\n  found    {found}");
    }

    /// <summary>
    /// Has to be the last call of each test: without it, mismatches would be collected and the test
    /// would still pass.
    /// </summary>
    void allRight() => Assert.True(_wrong.Count == 0, string.Join('\n', _wrong));
}
