/*
 * Checks where GeneratorContainer takes the next stone from: the list of the cell, then the last
 * gift once the moves are used up, and otherwise the StoneGenerator. Waters replaces that
 * generator, so "water" in an answer means that neither list nor gift applied. levelWith builds
 * the board with both stubs and initializes the StoneListGenerator, which has to happen before the
 * first stone is asked for. Asking uses up lists and gifts, so the order of calls within a test
 * matters.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game.controllers;
using pellatrove.graphics;
using vantex.events;
using Xunit;

namespace pellatrove.game.stoneGenerators;

public class GeneratorContainerTests
{
    [Fact]
    public void Listed_stones_come_first_and_in_their_order()
    {
        var level = levelWith("??", new BalanceDataSource
        {
            dropStones = new()
            {
                children =
                [
                    new(0, 0)
                    {
                        // Names carry more than a kind: "plate_l3" gives a plate of level 3,
                        // "mark" sets the flag and not an effect, and "random_type" takes its
                        // colour from the drop list of the generator, which is green in Waters.
                        // The bomb comes out at level 2 though no level is given.
                        list =
                        [
                            new("plate_l3", 1), new("platform_lever", 2), new("red", 3) { effect = "effect_bomb" },
                            new("blue", 4) { effect = "mark" }, new("random_type", 5), new("red", 6),
                        ],
                    },
                    new(7, 7) { list = [new("red", 1)] },
                ],
            },
        });
        var generator = level.get<GeneratorContainer>();

        Assert.Equal(
            ["plate 3", "platform_lever 1", "red 2 effect_bomb", "blue 1 mark", "green 1", "red 1", "water 1", "water 1"],
            Enumerable.Range(0, 8).Select(_ => describe(generator.nextFallStone(0, 0))));
        // Lists belong to one cell: neither the next column nor a column off the board gets stones
        // from the list at 0:0.
        Assert.Equal("water 1", describe(generator.nextFallStone(1, 0)));
        Assert.Equal("water 1", describe(generator.nextFallStone(-1, 0)));
    }

    /// <summary>
    /// Spaces part the rows. The gift ends with the gap in "R...B", after three stones, while the
    /// six empty cells of ".. .. .. BG RG" get only five. In the last case the emptiest column is
    /// the first; its B is not listed, so the R below it decides.
    /// </summary>
    [Theory]
    // The colour beside a gap of one row, on the left first.
    [InlineData("XXXXX R...B", "red blue", "red red red water")]
    [InlineData("XXXXX R...B", "blue", "blue blue blue water")]
    // Too small a gap, or no colour to choose.
    [InlineData("XXXXX RR..B", "red blue", "water water water water")]
    [InlineData("XXXXX R...B", "", "water water water water")]
    // The topmost listed colour of the emptiest column; of equal ones the last.
    [InlineData(".. .. .. BG RG", "red green", "green green green green green water")]
    [InlineData(".G .. .. BG RG", "red green", "red red red red red water")]
    public void Last_gift_comes_in_one_colour(string rows, string colours, string expected)
    {
        var level = levelWith(rows.Replace(' ', '\n'), rulesFor(colours));
        // Asks for as many stones as are expected; the closing water proves that the gift has
        // ended.
        Assert.Equal(expected, next(level, expected.Split(' ').Length));
    }

    [Fact]
    public void Gift_comes_once_whenever_the_moves_are_used_up()
    {
        var goals = new Goals();
        var level = levelWith("XXXXX\nR...B", rulesFor("red"), goals);
        var counter = level.get<LevelCounter>();
        // One move is allowed and none made yet, so the gift is not due.
        counter.setCounterValue(LevelCounter.HAS_MOVES, 1);
        Assert.Equal("water", next(level, 1));

        // Now the moves made equal the moves allowed, and the gap of three gets three red stones.
        counter.setCounterValue(LevelCounter.MOVE_COUNT, 1);
        Assert.Equal("red red red water water", next(level, 5));

        // A booster that brings no moves does not renew the gift; "bonusAskedMoves" does, even
        // though the counters stay as they are.
        level.get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.APPLY_BOOSTER, "wand"));
        Assert.Equal("water", next(level, 1));
        level.get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.APPLY_BOOSTER, "bonusAskedMoves"));
        Assert.Equal("red", next(level, 1));

        // One stone of the renewed gift has fallen. The won status cuts off the rest.
        goals.status = "won";
        Assert.Equal("water", next(level, 1));
    }

    [Theory]
    [InlineData(true, "2")]
    [InlineData(false, "")]
    public void Only_the_first_booster_makes_the_attempt_easier(bool allowed, string expected)
    {
        var generator = new Waters();
        var level = new TestLevel("?", new FieldBuilderDO { allowSimplification = allowed }, generator);
        // Forgets what may have been recorded while the level was built, so that only the two
        // events below count.
        generator.easier.Clear();
        Repository.getInstance().dispatchEvent(new GameEvent(GameEvent.BOOSTER_SIMPLIFICATION, 2));
        Repository.getInstance().dispatchEvent(new GameEvent(GameEvent.BOOSTER_SIMPLIFICATION, "3"));
        Assert.Equal(expected, string.Join(' ', generator.easier));
        // The Repository is shared and outlives this test, so the container is disposed of once
        // the result has been read.
        level.get<GeneratorContainer>().dispose();
    }

    static TestLevel levelWith(string board, BalanceDataSource balance, Goals? goals = null)
    {
        var level = new TestLevel(board, new FieldBuilderDO { balanceData = balance }, new Waters(), goals ?? new Goals());
        level.get<StoneListGenerator>().initialize();
        return level;
    }

    /// <summary>
    /// The plate is added to show that a rule for something other than a colour never becomes the
    /// gift: with no colours given, water falls.
    /// </summary>
    static BalanceDataSource rulesFor(string colours) => new()
    {
        stones = new()
        {
            children =
            [
                .. colours.Split(' ').Append("plate")
                    .Select(name => new ParsedStoneDataSource { type = StoneType.getStoneType(name) }),
            ],
        },
    };

    /// <summary>
    /// All stones are asked for at 0:0, even where the gap lies in other columns, so the colour
    /// comes from the board and not from the asked cell.
    /// </summary>
    static string next(TestLevel level, int count) => string.Join(' ', Enumerable.Range(0, count)
        .Select(_ => level.get<GeneratorContainer>().nextFallStone(0, 0).stoneType.name));

    static string describe(GameStone stone) =>
        $"{stone.stoneType} {stone.level}"
        + (stone.effect == StoneEffect.NONE ? "" : $" {stone.effect}")
        + (stone.mark ? " mark" : "");

    /// <summary>Water stands for every stone that is drawn by the rules.</summary>
    class Waters : StoneGenerator
    {
        /// <summary>
        /// The booster index of each makeEasier call, in order; the other arguments are dropped.
        /// </summary>
        public readonly List<int> easier = [];

        public override GameStone nextFallStone(int posX, int posY, bool ignoreAllRestrictions, bool updatePeriod) =>
            new(StoneType.WATER, posX, posY);

        public override List<StoneType> getCurrentRegularsDropList(GameCell cell) => [StoneType.GREEN];

        public override void makeEasier(List<EaseData>? eases, int loseStreak, bool allowSimplification, int indexByBoosters) =>
            easier.Add(indexByBoosters);
    }

    /// <summary>
    /// The status can be changed in the middle of a test, to end the level between two stones.
    /// </summary>
    class Goals() : LevelCompleteController([], new GameField())
    {
        public string status = "";

        public override string getStatus() => status;
    }
}
