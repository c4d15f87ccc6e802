/*
 * Checks the scores that blasts earn: for single kinds of stones and layers, for matches in a row,
 * for a line bonus and for an opponent. The tests build small boards with play, whose goal is
 * written in the short form that Goals.goals reads, and hand their combinations straight to the
 * Exploder without a swap. The first test reads the scores from the explosion itself, while the
 * others read the SCORES counter, which adds up over the level.
 */
using pellatrove.game.requirements;
using Xunit;

namespace pellatrove.game;

public class ScoreControllerTests
{
    /// <summary>What one blast on the first stone earns, without a goal that wants it and with one.</summary>
    [Theory]
    [InlineData("R", "60", "150", "'type':'stone','stone':'red'")]
    [InlineData("R amberLevel 1", "20", "150", "'type':'blocker','subType':'destroyAmber'")]
    [InlineData("R netLevel 1", "20", "150", "'type':'blocker','subType':'destroyNet'")]
    [InlineData("R inkElementLevel 1", "100", "100", "'type':'ink_element'")]
    [InlineData("R mark true", "1000", "1000", "'type':'mark'")]
    [InlineData("R ice 1", "1000 60", "20 60", "'type':'poster'")]
    [InlineData("R puddle 1", "20 60", "1000 60", "'type':'puddle'")]
    [InlineData("W", "20", "150", "'type':'water'")]
    [InlineData("X", "20", "150", "'type':'stone','stone':'plate'")]
    [InlineData("L", "1000", "1000", "'type':'stone','stone':'lock'")]
    [InlineData("I", "500", "500", "'type':'stone','stone':'inkwell'")]
    [InlineData("C chest 1", "1000", "1000", "'type':'ice'")]
    [InlineData("C chest 2", "", "", "'type':'ice'")]
    [InlineData("F fish 1", "500", "500", "'type':'fish'")]
    [InlineData("F fish 2", "20", "20", "'type':'fish'")]
    [InlineData("T", "60", "1000", "'type':'stone','stone':'craft'")]
    [InlineData("R effect_key 1", "60", "150", "'type':'bonus','subType':'key'")]
    public void eachThingHasItsWorth(string stone, string expected, string expectedAsGoal, string goal)
    {
        Assert.Equal(expected, earn("'type':'scores'"));
        Assert.Equal(expectedAsGoal, earn(goal));

        // Each call builds its own level, so the first blast can't add to the second. The first
        // character is the sign on the board and the whole text goes below it: "C chest 1" gives
        // the row CGG and then its own line as the legend.
        string earn(string goal)
        {
            var level = play(stone[0] + "GG\n" + stone, goal);
            var explosions = level.get<Exploder>().doExplodeCombinations([new Combination(level.stone(0, 0))]);
            // One explosion can hold several scores, listed here in their order. "1000 60" is the
            // ice and then the 60 that a plain R earns by itself; an empty text, as for the chest
            // of level 2, means no score.
            return string.Join(' ', explosions[0].scores.Select(score => score.value));
        }
    }

    /// <summary>Each match since the move began is worth more than the one before; a goal's stones are worth the same.</summary>
    [Theory]
    [InlineData("'type':'scores'", "60 240 540")]
    [InlineData("'type':'stone','stone':'red'", "150 300 450")]
    public void matchesOfOneMoveAddUp(string goal, string expected)
    {
        // The expected texts hold running totals. Without a goal for red the three matches add 60,
        // 180 and 300, which is 60 times 1, 3 and 5; with the goal each adds 150.
        var level = play("RRR\nGGB\nRRR\nGGB\nRRR", goal);
        Assert.Equal(expected, $"{explode(level, 0)} {explode(level, 2)} {explode(level, 4)}");
    }

    /// <summary>A line earns for itself and for the stones that it reaches.</summary>
    [Fact]
    public void blastsEarnByWhatTheyReach()
    {
        var level = play("rGBYGBYG", "'type':'scores'");
        level.get<Exploder>().doExplodeCombinations([new Combination(level.stone(0, 0))]);
        // The line itself earns 120 and each of the seven other stones in the row 60, which makes
        // 540.
        Assert.Equal(120 + 7 * 60, level.get<LevelCounter>().getValue(LevelCounter.SCORES));
    }

    [Fact]
    public void opponentsAndSimulationsEarnNothing()
    {
        var level = play("RRR\nGGB\nRRR", "'type':'scores'");
        explode(level, 0);
        level.field.player = false;
        // The total stays at the 60 of the player's own match, so the second blast has added
        // nothing.
        Assert.Equal(60, explode(level, 2));
        Assert.Equal((0, 0), (level.field.comboCount, level.field.scoresCombo));
    }

    /// <summary>
    /// Blasts the first three stones of a row as one combination. It returns the total of the level
    /// so far, not what this blast alone has earned.
    /// </summary>
    static int explode(TestLevel level, int row)
    {
        level.get<Exploder>().doExplodeCombinations(
            [new Combination(level.stone(0, row), null, [level.stone(1, row), level.stone(2, row)])]);
        return level.get<LevelCounter>().getValue(LevelCounter.SCORES);
    }

    static TestLevel play(string board, string goal) => new(board, new FieldBuilderDO { requirements = Goals.goals(goal) });
}
