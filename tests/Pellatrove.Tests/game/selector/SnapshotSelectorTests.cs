/*
 * Checks three stone selectors on small text boards by the positions of the stones they pick. A
 * test lays out its board, makes a selector from the field or from stub goals, and passes both to
 * select, which runs it over the whole field and joins the hits as x:y. A selector reads the board
 * or goals when it is made, so the stones and road have to be set up before that.
 */
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;
using Xunit;

namespace pellatrove.game.selector;

/// <summary>Selectors that look at the whole board, or at the goals, when they are made.</summary>
public class SnapshotSelectorTests
{
    /// <summary>
    /// The column is read from the top, with the rune at 0:0. In "4#B" the hole is passed over and
    /// the answer is 0:2, unless blockEmptyFall is set on the top cell.
    /// </summary>
    [Theory]
    [InlineData("4RB", "", "0:1")]
    [InlineData("4RB", "netLevel 1", "")]
    [InlineData("4RB", "teleportIn 1", "")]
    [InlineData("4LB", "", "")]
    [InlineData("4#B", "", "0:2")]
    [InlineData("4#B", "blockEmptyFall true", "")]
    public void Target_under_a_rune(string column, string attributes, string expected)
    {
        var board = string.Join('\n', column.ToCharArray());
        var level = new TestLevel(attributes == "" ? board : $"{board}\n0,0 {attributes}");

        Assert.Equal(expected, select(level, new TARGET_UNDER_RUNE(level.field, 0)));
    }

    /// <summary>
    /// Level 1 goes on along the road, so place 1 gives 2:0 and place 2, its end, gives nothing.
    /// Level 3 goes back, so place 1 gives 0:0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "1:0")]
    [InlineData(1, 1, "2:0")]
    [InlineData(1, 2, "")]
    [InlineData(3, 1, "0:0")]
    public void Blocked_next_step_of_a_travelling_stone(int stoneLevel, int place, string expected)
    {
        var level = new TestLevel("""
            RRR
            R ice 1
            """);
        var stone = level.stone(place, 0);
        stone.stoneType = StoneType.MOTION;
        stone.setLevel(stoneLevel);
        stone.roadCells = [level.table.getCell(0, 0), level.table.getCell(1, 0), level.table.getCell(2, 0)];

        Assert.Equal(expected, select(level, new MOTION_BLOCKERS(level.field)));
    }

    [Fact]
    public void Goal_stones_are_those_of_the_side_asked_for()
    {
        var level = new TestLevel("RBR");
        // Leaves one red stone to find, since the one at 2:0 is under motion.
        level.stone(2, 0).underMotion = true;
        var (goals, opponent) = (new Goals("red"), new Opponent("blue"));

        Assert.Equal("0:0", select(level, new GEM_COLLECT(goals, opponent)));
        Assert.Equal("0:0", select(level, new GEM_COLLECT(goals, opponent, player: true)));
        Assert.Equal("1:0", select(level, new GEM_COLLECT(goals, opponent, player: false)));
    }

    static string select(TestLevel level, IStoneSelector selector) => string.Join(' ',
        level.field.selectStones(selector, SelectType.ALL_FIELD).Select(stone => $"{stone.posX}:{stone.posY}"));

    /// <summary>
    /// Only the key counts here: a kind is active when the given checkers contain it, whatever the
    /// requirement says.
    /// </summary>
    class Goals(string kind) : LevelCompleteController([], new GameField())
    {
        public override Dictionary<string, LevelRequirement> stoneCheckers() => new() { [kind] = new() };

        public override bool stoneActive(string stoneType, Dictionary<string, LevelRequirement> stoneCheckers) =>
            stoneCheckers.ContainsKey(stoneType);
    }

    class Opponent(string kind) : BossAIController
    {
        public override Dictionary<string, LevelRequirement> bossStoneCheckers() => new() { [kind] = new() };
    }
}
