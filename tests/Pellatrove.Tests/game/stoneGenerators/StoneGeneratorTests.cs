/*
 * Checks how StoneGenerator chooses stones: by weight and seed, by neighbours, by the rules of a
 * cell or camera, and by how easy the level has been made. Most tests build a TestLevel from
 * rules, take its generator and compare the kinds that fall or the list of rules still allowed.
 * Building the level ties the generator to a board, so this comes before any question to it. Seeds
 * are fixed where a drawn order is compared.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using Xunit;

namespace pellatrove.game.stoneGenerators;

public class StoneGeneratorTests
{
    /// <summary>
    /// These rules are shared between tests and so must not be changed in one; tests that need
    /// weights make rules of their own.
    /// </summary>
    static readonly ParsedStoneDataSource RED = new() { type = StoneType.RED, onStart = true };
    static readonly ParsedStoneDataSource GREEN = new() { type = StoneType.GREEN, onStart = true };
    static readonly ParsedStoneDataSource BLUE = new() { type = StoneType.BLUE, onStart = true };
    static readonly ParsedStoneDataSource CLAW = new() { type = StoneType.RUNE_CLAW };

    [Fact]
    public void Weights_and_the_seed_of_the_stones_decide_what_falls()
    {
        var source = Drops.source(
            new ParsedStoneDataSource { type = StoneType.RED, percent = 0.3 },
            new ParsedStoneDataSource { type = StoneType.BLUE, percent = 0.3 },
            new ParsedStoneDataSource { type = StoneType.GREEN, percent = 0.4 });
        // Weights and seed are set on the source before the level is built from it. Another seed,
        // or one draw more before the first stone, can change the expected order.
        source.balanceData.stones.weighted = true;
        source.balanceData.stones.random = 25;

        Assert.Equal("blue blue red red", Drops.fall(new TestLevel(".", source), 4));
    }

    /// <summary>
    /// The weights add up to 0, 30 and 100, and the first rule whose sum is not below the number
    /// wins. So 0 still goes to red with its weight of 0, 30 to green and 31 to blue.
    /// </summary>
    [Theory]
    [InlineData(0, "red")]
    [InlineData(30, "green")]
    [InlineData(31, "blue")]
    [InlineData(99, "blue")]
    public void A_drawn_number_falls_to_the_rule_up_to_which_the_weights_reach_it(int number, string kind)
    {
        var generator = new TestLevel(".", Drops.source(
            new ParsedStoneDataSource { type = StoneType.RED, percent = 0 },
            new ParsedStoneDataSource { type = StoneType.GREEN, percent = 0.3 },
            new ParsedStoneDataSource { type = StoneType.BLUE, percent = 0.7 })).get<StoneGenerator>();

        Assert.Equal(kind, generator.findByRandom(number, generator.getStoneItemsList(true, true))!.config.stoneType.name);
    }

    [Fact]
    public void Analysis_leaves_no_trace_in_what_falls()
    {
        var level = new TestLevel(".", Drops.source(
            new ParsedStoneDataSource { type = StoneType.RANDOM, rndColors = "red;green;blue", onStart = true }));
        // The seed is set before the generator is initialized, so that the colours come in a known
        // order.
        level.random.initSeed(1);
        level.get<StoneGenerator>().initialize(1);

        Assert.Equal("green", Drops.fall(level, 1));
        // The two stones made in hint mode must not take colours from the running round.
        level.random.startHintMode(7);
        level.field.generateShuffleStone(0, 0);
        level.field.generateShuffleStone(0, 0);
        level.random.stopHintMode();
        // Together with the green stone above, this makes two whole rounds: green blue red, then
        // blue red green. A colour lost to the hints would break the first round.
        Assert.Equal("blue red blue red green", Drops.fall(level, 5));
    }

    /// <summary>The new stone comes to the middle of the board.</summary>
    [Theory]
    [InlineData("...../...../RR.../...../.....", false, false, "green blue")]
    [InlineData("...../...../.R.RR/..G../..G..", false, false, "blue")]
    [InlineData("...../..R../.G.../..R../.....", false, false, "green blue")]
    [InlineData("...../.GG../.G.../...../.....", false, false, "red green blue")]
    [InlineData("...../.GG../.G.../...../.....", false, true, "red blue")]
    [InlineData("...../...../...G./...G./.....", false, true, "red blue")]
    [InlineData("...../.R.../...../...G./B....", true, false, "blue")]
    [InlineData("...../.R.B./RR.../...G./.....", true, false, "green blue")]
    public void New_stones_avoid_matches(string board, bool isUnique, bool hasSquares, string allowed)
    {
        var generator = hasSquares ? new SquareGenerator() : new StoneGenerator();
        // The level itself is not needed afterwards, but building it gives the generator the board
        // and rules it looks at below.
        _ = new TestLevel(board.Replace('/', '\n'), Drops.source(RED, GREEN, BLUE), generator);

        // A colour is left out when it would make three in a line, or a square if those are on,
        // even one with a cell still empty. With isUnique, touching colours go too, diagonal ones
        // included; if that leaves none, as in ".R.B./RR.../...G.", only the match check remains
        // and green and blue are allowed.
        var items = generator.filterStoneTypesByNeighbours(2, 2, generator.getStoneItemsList(true, true), isUnique);

        Assert.Equal(allowed, Drops.names(items));
    }

    [Fact]
    public void A_cell_with_rules_of_its_own_goes_by_them_and_asking_leaves_others_as_they_are()
    {
        var source = Drops.source(RED);
        // The key names column and row, so these rules belong to the cell at 1:0.
        source.balanceData.specialArrows["arrow_1_0"] = new BalanceDataSource { stones = Drops.stones(BLUE) };
        source.balanceData.stonesOnCameras = [new() { cameraPosX = 2, cameraPosY = 0, stones = Drops.stones(GREEN) }];
        var level = new TestLevel("...", source);

        Assert.Equal("red blue", Drops.fall(level, 1) + " " + Drops.fall(level, 1, x: 1));
        // Asking at 0:0 must not leave drop data on a cell that has no rules of its own.
        Assert.Null(level.table.getCell(0, 0)!.dropData);

        level.field.setCamera(new camera.CameraItem(2, 0));
        // At the new camera the cell at 1:0 still goes by its own rules, while 2:0 takes those of
        // the camera.
        Assert.Equal("blue green", Drops.fall(level, 1, x: 1) + " " + Drops.fall(level, 1, x: 2));
    }

    /// <summary>Stones come in at the top of the second column.</summary>
    [Theory]
    [InlineData("R.R/RRR/RRR", true)]
    [InlineData("R.R/RRR/R.R", false)]
    [InlineData("R.R/.RR/RRR", true)]
    [InlineData("X.R/.RR/RRR", false)]
    [InlineData("R#R/RRR/R.R", false)]
    [InlineData("R#R/R#R/R#R", true)]
    [InlineData("RTR/RRR/R.R\nT teleportIn 1", true)]
    public void Runes_wait_until_nothing_is_empty_below(string board, bool isAllowed)
    {
        // "R.R/.RR/RRR" and "X.R/.RR/RRR" differ only in the cell above the gap: a stone there can
        // fill it, but under a block the gap is left to the second column, and the rune waits. A
        // teleport at the top lets the rune in despite the gap below.
        var level = new TestLevel(board.Replace('/', '\n'), Drops.source(CLAW));

        Assert.Equal(isAllowed ? "rune_claw" : "empty", Drops.fall(level, 1, x: 1));
    }

    [Fact]
    public void Holes_that_feed_each_other_feed_no_stone()
    {
        var level = new TestLevel("##\n##");
        // The four directions form a ring: 0:0, 1:0, 1:1, 0:1 and back. The search for a source
        // has to notice that it has come round, or it would never end.
        level.table.getCell(0, 0)!.setDirection(Direction.RIGHT);
        level.table.getCell(1, 0)!.setDirection(Direction.BOTTOM);
        level.table.getCell(1, 1)!.setDirection(Direction.LEFT);
        level.table.getCell(0, 1)!.setDirection(Direction.TOP);

        Assert.False(level.get<StoneGenerator>().isSourceMovable(level.table.getCell(0, 0)!));
    }

    [Fact]
    public void Questions_use_up_no_runes()
    {
        var source = Drops.source(RED);
        source.balanceData.runes = Drops.runes(CLAW);
        // One rune is allowed. The first three questions leave that allowance untouched, so the
        // order of the checks matters.
        source.balanceData.runes.runeOnField = 1;
        var level = new TestLevel("R", source);
        var generator = level.get<StoneGenerator>();

        Assert.Equal([StoneType.RED], generator.getCommonStoneTypes(0, 0));
        Assert.True(generator.checkRuneIsPending(0, 0));
        // With onlyCheckExist the answer is a plain true and not a stone.
        Assert.Equal(true, generator.forceGetRune(firstRune: false, chest: false, onlyCheckExist: true));

        // This call takes the one rune, so the next gives null, while a chest still gets one
        // beyond the limit.
        Assert.Equal(StoneType.RUNE_CLAW, ((GameStone)generator.forceGetRune(false, false, false)!).stoneType);
        Assert.Null(generator.forceGetRune(firstRune: false, chest: false, onlyCheckExist: false));
        Assert.NotNull(generator.forceGetRune(firstRune: false, chest: true, onlyCheckExist: false));
    }

    [Fact]
    public void Shuffled_stones_get_a_colour_or_else_keep_their_kind()
    {
        var random = new ParsedStoneDataSource { type = StoneType.RANDOM, rndColors = "red" };

        Assert.Equal(StoneType.RED, new TestLevel("P", Drops.source(random)).field.generateShuffleStone(0, 0).stoneType);
        // The only rule is for a rune, which offers no colour, so the purple stone stays purple.
        Assert.Equal(StoneType.PURPLE, new TestLevel("P", Drops.source(CLAW)).field.generateShuffleStone(0, 0).stoneType);
    }

    /// <summary>
    /// A streak picks the last ease whose r it reaches: 4 lies between 3 and 6 and gives medium.
    /// Boosters count only when isSimpler is true, one step each: one leads from low to medium,
    /// while five run past high and raise its c1 from 30 to 80.
    /// </summary>
    [Theory]
    [InlineData(0, false, 5, "low", 0, 10)]
    [InlineData(4, false, 5, "medium", 3, 20)]
    [InlineData(9, true, 1, "high", 6, 30)]
    [InlineData(0, true, 1, "medium", 3, 20)]
    [InlineData(0, true, 5, "high", 6, 80)]
    public void Losses_and_boosters_make_a_level_easier(int loseStreak, bool isSimpler, int byBoosters, string key, int r, int c1)
    {
        var generator = new TestLevel(".").get<StoneGenerator>();
        // Listed out of order on purpose, since the choice must go by r.
        EaseData[] eases = [ease("high", 6, 30), ease("low", 0, 10), ease("medium", 3, 20)];

        generator.makeEasier([.. eases], loseStreak, isSimpler, byBoosters);

        Assert.Equal((key, r, c1), (generator.ease!.key, generator.ease.r, generator.ease.c1));
    }

    /// <summary>
    /// Blue takes 150 and green 50, whether green is named or covered by "any". The parameter red
    /// is compared with the third rule, which is glass and keeps 100. With sm 3 no weight changes
    /// and unique stones are asked for instead.
    /// </summary>
    [Theory]
    [InlineData(0, "blue", "any", 100, 50, 150)]
    [InlineData(3, "blue", "green", 100, 100, 100)]
    [InlineData(1, "blue", "green", 100, 50, 150)]
    public void Favoured_colours_change_their_weights_unless_the_level_starts_with_unique_stones(int sm, string first,
        string second, int red, int green, int blue)
    {
        var source = Drops.source(GREEN, BLUE, new ParsedStoneDataSource { type = StoneType.GLASS });
        source.balanceData.eases = [new EaseData("low", 0, 150, 50, first, second, sm)];
        var generator = new TestLevel(".", source).get<StoneGenerator>();

        Assert.Equal([green, blue, red], generator.getStoneItemsList(true, true).Select(item => item.config.percent));
        Assert.Equal(sm == 3, generator.needCreateUnique());
    }

    [Fact]
    public void Rules_for_the_end_join_in_once()
    {
        var level = new TestLevel(".", Drops.source(
            RED, new ParsedStoneDataSource { type = StoneType.GLASS, bonusStateOnly = true }));
        var generator = level.get<StoneGenerator>();
        Assert.Equal("red", Drops.names(generator.getStoneItemsList(true, true)));

        // Called twice to prove that the glass rule is not added again.
        generator.startBonusState();
        generator.startBonusState();

        Assert.Equal("red glass", Drops.names(generator.getStoneItemsList(true, true)));
    }

    /// <summary>
    /// Only key, r and c1 matter to the callers, so the other values are neutral.
    /// </summary>
    static EaseData ease(string key, int r, int c1) => new(key, r, c1, 0, EaseData.ANY_TYPE, EaseData.ANY_TYPE, 0);

    /// <summary>
    /// Differs from the normal generator only in that squares count as matches.
    /// </summary>
    class SquareGenerator : StoneGenerator
    {
        public override bool checkSquareNeighbours => true;
    }
}
