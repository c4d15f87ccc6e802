/*
 * Pins how FieldTable reads cell configurations and then selects, resizes and windows its cells.
 * Tests about decoding pass JSON through the load helper, which puts one configured cell on a
 * board and returns its table; the others draw a whole board as text for TestLevel. Results are
 * compared as pictures, area strings or (column, row) pairs, so the order of selected stones is
 * checked along with the stones themselves. FirstPlates and GreenPatterns replace a selector and a
 * generator with predictable ones.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.game.camera;
using pellatrove.game.selector;
using pellatrove.game.selector.cells;
using pellatrove.game.stoneGenerators;
using pellatrove.misc;
using Xunit;

namespace pellatrove.game;

public class FieldTableTests
{
    /// <summary>
    /// Keys are applied in the order they are written. The first two rows hold the same three keys
    /// in opposite order: the later stone key decides the kind, so plate wins once and flower once,
    /// and the ink counter ends at 0 with ink last but at 1 with ink first. A later withoutStone or
    /// pattern likewise overrides the colour before it. A cell without an ink key reads as level
    /// -1.
    /// </summary>
    [Theory]
    [InlineData("""{"effect_flower_2":1,"plate":3,"ink":2}""", "PLATE 3, ink 2:0")]
    [InlineData("""{"ink":2,"plate":3,"effect_flower_2":1}""", "FLOWER 2, ink 2:1")]
    [InlineData("""{"plate":1,"withoutStone":true}""", "RANDOM_TYPE 1, ink -1:0")]
    [InlineData("""{"red":1,"withoutStone":true}""", "RANDOM_TYPE 1, ink -1:0")]
    [InlineData("""{"red":1}""", "RED 1, ink -1:0")]
    [InlineData("""{"red":1,"pattern":3}""", "GREEN 1, ink -1:0")]
    [InlineData("""{"effect_milk_3":1}""", "MILK 3, ink -1:0")]
    [InlineData("""{"ink":1,"netLevel":1}""", "RANDOM_TYPE 1, ink 1:0")]
    [InlineData("""{"netLevel":1,"inkElementLevel":1,"ink":1}""", "RANDOM_TYPE 1, ink 1:1")]
    [InlineData("""{"ink":1,"inkElementLevel":2}""", "RANDOM_TYPE 1, ink 1:0")]
    public void Attributes_apply_in_their_order(string cfg, string expected)
    {
        // GreenPatterns matters just for the row with a pattern, where its green replaces the red
        // set before.
        var cell = load(cfg, new GreenPatterns()).getCell(0, 0)!;
        var stone = cell.getStone()!;
        Assert.Equal(expected, $"{stone.stoneType.name.ToUpperInvariant()} {stone.level}, ink {cell.inkLevel}:{cell.inkCounter}");
    }

    /// <summary>
    /// Plates lie where (x + y) % 3 is 2: rows 2, 5 and 8 of column 0, then rows 1, 4 and 7 of
    /// column 1. A limit of five therefore ends at (1, 4).
    /// </summary>
    [Fact]
    public void Level_of_decoded_cells_is_selected_column_by_column()
    {
        string[] kinds = ["red", "blue", "plate"];
        // The cells are listed row by row while the selection is expected column by column, so the
        // expected order can't come from the order of the list.
        var json = from y in Enumerable.Range(0, 9)
                   from x in Enumerable.Range(0, 9)
                   select $$"""{"x":{{x}},"y":{{y}},"cfg":{"{{kinds[(x + y) % 3]}}":1} }""";
        var cells = JsonExtension.jsonToArray($"[{string.Join(',', json)}]")!.Cast<ValueMap>().Select(cell =>
            new FieldCellDataSource(ValueForm.toInt(cell["x"]), ValueForm.toInt(cell["y"]), (ValueMap)cell["cfg"]!));
        var table = new FieldTable();
        table.setLevel(cells.ToList(), null, saveColor: true);

        Assert.StartsWith("RBXRBXRBX\nBXRBXRBXR\n", BoardText.picture(table));
        // The selector itself carries the limit of five, through getMaximumCountToSelect.
        var plates = table.selectStones(new FirstPlates(5), SelectType.ALL_FIELD);
        Assert.Equal([(0, 2), (0, 5), (0, 8), (1, 1), (1, 4)], plates.Select(Boards.place));
    }

    /// <summary>
    /// An unknown key must not stop the keys after it: ice is still applied, and its value 5 ends
    /// as level 3.
    /// </summary>
    [Fact]
    public void Unknown_attribute_is_logged_and_the_others_hold()
    {
        var log = Platform.Host.Log;
        var lines = new List<string>();
        // Only loading runs while this listener is attached, because the list must hold exactly
        // the one expected message.
        void note(string message, string stack, Platform.LogKind kind) => lines.Add(message);
        log.Written += note;
        var cell = load("""{"no_such_key":7,"ice":5}""").getCell(0, 0)!;
        // Taken off before the assertions, so that a failing one doesn't leave the listener on the
        // log.
        log.Written -= note;

        Assert.Equal(["[ERROR] unknown key: no_such_key value: 7"], lines);
        Assert.Equal(3, cell.iceLevel);
    }

    [Fact]
    public void Wrong_value_names_its_cell_and_key()
    {
        // Just the start of the message is compared: it has to lead to the cell and the key, while
        // the wording of the reason stays free.
        var error = Assert.Throws<FormatException>(() => load("""{"mirror":3}"""));
        Assert.StartsWith("Cell 0:0, \"mirror\": ", error.Message);
    }

    [Fact]
    public void Record_may_come_as_text()
    {
        // The three records come in three forms: as text that holds JSON, as a plain object, and
        // as null, which still gives a record, with colour 0.
        var cell = load("""{"climbData":"{\"type\":2}","platformData":{"id":3},"columnData":null}""").getCell(0, 0)!;
        Assert.Equal((2, 3, 0), (cell.getClimb()!.type, cell.platformData!.id, cell.columnData!.color));
    }

    [Fact]
    public void Poster_hangs_only_where_all_of_it_fits()
    {
        // A poster of 2 by 3 placed at 7,6 ends exactly in the last cell, 8,8. The one at 8,0
        // would need a column 9 and the one at 0,7 a row 9, so neither is hung.
        var table = new TestLevel(Boards.OPEN + """

            7,6 poster "poster2x3"
            8,0 poster "poster2x3"
            0,7 poster "poster2x3"
            """).table;
        var poster = Assert.Single(table.selectCells(CellSelector.POSTER_CELLS, SelectType.ALL_FIELD)).poster!;
        Assert.Equal((7, 6, 8, 8), (poster.cellTopLeft.posX, poster.cellTopLeft.posY, poster.cellBottomRight.posX, poster.cellBottomRight.posY));
    }

    [Fact]
    public void Playable_area_leaves_out_the_holes_around()
    {
        // The stones at (2, 1) and (4, 2) span the area. Its end is exclusive, hence 5:3 and a
        // size of 3 by 2. Holes inside that box still give no stones, so two are selected.
        var table = new TestLevel("""
            ######
            ##R###
            ####R#
            ######
            """).table;
        Assert.Equal("Area: [2:1] to [5:3]", table.playableArea.toString());
        var box = table.getAreaRect();
        Assert.Equal((2f, 1f, 3f, 2f), (box.x, box.y, box.width, box.height));
        Assert.Equal(2, table.selectStones(null, SelectType.ALL_FIELD).Count);
    }

    [Fact]
    public void Window_follows_the_camera()
    {
        var table = new TestLevel(Boards.OPEN).table;
        // Sizes are kept between one cell and the board: 20 becomes 9 columns, and 0 becomes one
        // row, the middle one.
        table.setActiveSize(20, 0);
        Assert.Equal("Area: [0:4] to [9:5]", table.activeArea.toString());

        table.setActiveSize(8, 8);
        Assert.Equal("Area: [0:0] to [8:8]", table.activeArea.toString());
        // The ring around the corner leaves out the corner itself and the cells two steps away, so
        // three stones remain.
        var ring = table.selectStones(StoneSelector.ALL, SelectType.ACTIVE_FIELD, Area.radial(0, 0, 2, 1));
        Assert.Equal([(0, 1), (1, 0), (1, 1)], ring.Select(Boards.place));

        // The window is centred on the camera and may reach past the board. Of its 8 by 8 cells
        // just columns and rows 4 to 8 exist, which makes 25 stones.
        table.setCamera(new CameraItem(8, 8, null));
        Assert.Equal("Area: [4:4] to [12:12]", table.activeArea.toString());
        Assert.Equal(25, table.selectStones(StoneSelector.ALL, SelectType.ACTIVE_FIELD).Count);
    }

    [Fact]
    public void Priority_goes_before_chance()
    {
        var level = new TestLevel(Boards.OPEN + """

            1,7 mark true, blue 1
            5,2 mark true
            0,0 blue 1
            3,3 blue 1
            3,8 blue 1
            8,1 blue 1
            """);
        // The order of the selectors is the priority. The stone at (1, 7) is both marked and blue,
        // yet counts under the first selector with priority 0; a blue one is used just for the
        // place left over.
        List<IStoneSelector> selectors = [StoneSelector.MARK, new BY_STONE_TYPE(StoneType.BLUE, false, -1)];
        var chosen = level.table.prioritySelector(selectors, StoneSelector.ALL, 3);
        Assert.Equal([(5, 2), (1, 7), (8, 1)], chosen.Select(Boards.place));
        Assert.Equal([0, 0, 1], chosen.Select(stone => stone.priority));
        // The next number pins the state of the generator, so a change in the number of draws
        // shows even when the same stones are chosen.
        Assert.Equal(740, level.random.nextInt(1000));
    }

    [Fact]
    public void Priority_selection_of_few_draws_nothing_and_skips_by_place()
    {
        var level = new TestLevel("RRRR");
        // The second key is a new stone that isn't on the board, and its value is false; the stone
        // at (3, 0) is skipped all the same, because the place counts. That leaves two candidates
        // for two places, and nothing has to be drawn.
        var skip = new Dictionary<GameStone, bool> { [level.stone(1, 0)] = true, [new GameStone(StoneType.BLUE, 3, 0)] = false };
        var chosen = level.table.prioritySelector([StoneSelector.ALL], StoneSelector.ALL, 2, skip);
        Assert.Equal([(0, 0), (2, 0)], chosen.Select(Boards.place));

        // A second level with the same board starts from the same random state, so equal next
        // numbers prove that the selection drew none.
        var untouched = new TestLevel("RRRR");
        Assert.Equal(untouched.random.nextInt(1000), level.random.nextInt(1000));
    }

    [Fact]
    public void Resize_without_reset_keeps_the_cells_inside_both_sizes()
    {
        var table = new TestLevel("RG\nBY").table;
        var kept = table.getCell(1, 0);
        // Without a reset the second row is cut off, the new third column gets an empty cell, and
        // the old cells stay the same objects.
        table.resize(3, 1, reset: false);
        Assert.Equal("RG-", BoardText.picture(table));
        Assert.Same(kept, table.getCell(1, 0));
        // The default is a reset, after which nothing of the former cells is left in the picture.
        table.resize(2, 1);
        Assert.Equal("??", BoardText.picture(table));
    }

    [Fact]
    public void Swapped_stones_know_where_they_came_from()
    {
        var level = new TestLevel("RG");
        var (red, green) = (level.stone(0, 0), level.stone(1, 0));
        level.field.swap(red, green);
        Assert.Equal("GR", level.picture);
        // lastMove points back to the place left: red went right, so it reads LEFT.
        Assert.Equal((Direction.LEFT, Direction.RIGHT), (red.lastMove, green.lastMove));
        Assert.Equal((1, 0), (red.posX, green.posX));
    }

    /// <summary>A board of one cell.</summary>
    static FieldTable load(string cfg, GeneratorContainer? generator = null)
    {
        // The generator goes to the level as well as to setLevel below; without one, the level
        // keeps its own.
        var level = generator == null ? new TestLevel("?") : new TestLevel("?", generator);
        level.table.setLevel([new FieldCellDataSource(0, 0, JsonExtension.jsonToDictionary(cfg)!)], generator, saveColor: true);
        return level.table;
    }

    /// <summary>
    /// Accepts plates and caps their number, which lets a test see where a selection stops.
    /// </summary>
    class FirstPlates(int count) : IStoneSelector
    {
        public bool check(GameCell cell) => StoneSelector.PLATE.check(cell);

        public int getMaximumCountToSelect() => count;
    }

    /// <summary>
    /// Answers green for whatever pattern number it is asked for.
    /// </summary>
    class GreenPatterns : GeneratorContainer
    {
        public override StoneType getPatternStoneType(int pattern) => StoneType.GREEN;
    }
}
