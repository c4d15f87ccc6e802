/*
 * Checks the limits that let a drop rule take part or hold it back: total count, number on the
 * field, camera, period, minimum and the run of equal drops. Each test builds a level from rules
 * made by Drops, changes the board or the counters, and reads the kinds that fall next. "empty"
 * means that no rule was allowed to drop. Drops.fall does not put its stones on the board, but it
 * does move periods and runs on, so the calls depend on their order.
 */
using pellatrove.dataSourcesObjs;
using Xunit;

namespace pellatrove.game.stoneGenerators;

public class StoneGeneratorGroupTests
{
    [Fact]
    public void Exploded_stones_count_towards_the_number_of_a_level_and_replaced_ones_do_not()
    {
        var level = new TestLevel(".", Drops.source(new ParsedStoneDataSource { type = StoneType.RED, count = 3 }));

        // Of three red stones two are removed and the third stays on the board. Two exploded and
        // one present make 3, which uses up the count.
        for (var i = 0; i < 3; i++)
        {
            var stone = Drops.next(level);
            level.field.manualStoneInsert(0, 0, stone);
            if (i < 2) level.field.removeStone(stone);
        }
        Assert.Equal("empty", Drops.fall(level, 1));

        // Blue takes the place of the last red stone without exploding it. Only the two removed
        // ones still count, so one more red may fall.
        level.field.manualStoneInsert(0, 0, new GameStone(StoneType.BLUE, 0, 0));
        Assert.Equal("red", Drops.fall(level, 1));
    }

    /// <summary>The window shows the five columns in the middle of seven.</summary>
    [Theory]
    [InlineData("GRRGGGG", false, null, "empty")]
    [InlineData("RRGGGGG", false, null, "red")]
    [InlineData("RRGGGGG", true, null, "empty")]
    [InlineData("RGRGGGG", true, null, "empty")]
    [InlineData("GGRRGGG", false, "effect_horizontal", "empty")]
    [InlineData("GGRRGGG", true, "effect_horizontal", "red")]
    public void A_full_window_or_board_takes_no_more(string board, bool isWholeBoard, string? effect, string next)
    {
        var level = new TestLevel(board, Drops.source(new ParsedStoneDataSource
        {
            type = StoneType.RED,
            effect = effect == null ? null : StoneEffect.getEffect(effect),
            onField = 2,
            minMaxAllField = isWholeBoard,
        }));
        // Narrows the window to columns 1 to 5. In "RRGGGGG" it then holds one red stone and the
        // board two, so the limit of 2 is reached only when the whole board counts. Plain red
        // stones fill the window for a rule with an effect too, but not the board.
        level.field.setActiveSize(5, 1);
        // The counts have to be taken again after the window has changed.
        level.get<StoneCounter>().update();

        Assert.Equal(next, Drops.fall(level, 1));
    }

    [Fact]
    public void Limits_of_a_camera_go_before_those_of_the_rule()
    {
        var level = new TestLevel("GRR", Drops.source(new ParsedStoneDataSource
        {
            type = StoneType.RED,
            onField = 1,
            minMaxOnCameras = [new() { cameraPosX = 1, cameraPosY = 0, onField = 3 }],
        }));

        // Two red stones are over the limit of 1 in the rule but under the 3 of the camera, so red
        // may fall.
        Assert.Equal("red", Drops.fall(level, 1));
        // No entry fits the camera at 2:0, so the limit of the rule itself holds again.
        level.field.setCamera(new camera.CameraItem(2, 0));
        Assert.Equal("empty", Drops.fall(level, 1, x: 1));
    }

    [Fact]
    public void A_periodical_rule_goes_first_when_its_moves_have_passed()
    {
        var level = new TestLevel("....", Drops.source(
            new ParsedStoneDataSource { type = StoneType.RED },
            new ParsedStoneDataSource { type = StoneType.GLASS, isPeriod = true, isCollectPeriod = true, period = 4 }));
        var counter = level.field.getCounter();

        // Moves of both sides add up: 3 is short of the period of 4, and one move of the AI
        // completes it. The glass that falls starts a new wait, so red follows.
        counter.setCounterValue(LevelCounter.MOVE_COUNT, 3);
        Assert.Equal("red", Drops.fall(level, 1));
        counter.setCounterValue(LevelCounter.AI_MOVE_COUNT, 1);
        Assert.Equal("glass red", Drops.fall(level, 2));

        counter.setCounterValue(LevelCounter.MOVE_COUNT, 6);
        // Collecting the glass at 6 + 1 = 7 moves starts the period anew. It is due at 11, so 9 +
        // 1 is too early and 10 + 1 is enough.
        level.get<StoneGenerator>().updateCollectPeriod(new GameStone(StoneType.GLASS, 0, 0));
        counter.setCounterValue(LevelCounter.MOVE_COUNT, 9);
        Assert.Equal("red", Drops.fall(level, 1));
        counter.setCounterValue(LevelCounter.MOVE_COUNT, 10);
        Assert.Equal("glass", Drops.fall(level, 1));
    }

    /// <summary>
    /// After five red stones blue gets its turn in spite of a weight of 0, and then the run starts
    /// again. With a period of 9 blue is not due yet, so red goes on past five.
    /// </summary>
    [Theory]
    [InlineData(0, "red red red red red blue red")]
    [InlineData(9, "red red red red red red red")]
    public void A_rule_drops_five_times_in_a_row_at_most_unless_no_other_may(int period, string stones)
    {
        var source = Drops.source(
            new ParsedStoneDataSource { type = StoneType.RED },
            new ParsedStoneDataSource { type = StoneType.BLUE, percent = 0, isPeriod = period > 0, period = period });
        source.balanceData.stones.weighted = true;
        source.balanceData.stones.random = 2;

        Assert.Equal(stones, Drops.fall(new TestLevel(".", source), 7));
    }

    [Fact]
    public void A_rule_of_which_there_are_too_few_goes_first_where_it_does_not_match()
    {
        var level = new TestLevel("""
            ..P
            P..
            P..
            """, Drops.source(
            new ParsedStoneDataSource { type = StoneType.PURPLE, minimum = 4, percent = 0 },
            new ParsedStoneDataSource { type = StoneType.RED }));

        // Three purple stones lie on the board and the minimum is 4. The falling ones are not put
        // down, so purple stays short and goes first in spite of its weight of 0.
        Assert.Equal("purple purple purple", Drops.fall(level, 3, x: 1));
        // The fourth purple stone meets the minimum, which lets red in again.
        level.field.manualStoneInsert(1, 2, new GameStone(StoneType.PURPLE, 1, 2));
        Assert.Contains("red", Drops.fall(level, 20, x: 1));
    }
}
