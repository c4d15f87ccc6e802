/*
 * Checks how matches are found on a board, how they are ordered and which bonus each one is due.
 * Full searches go through the field and return the matches sorted by bonus; the simple search and
 * the choice of a stone for an ice cream call the finder directly. Nothing explodes here, so the
 * results are the matches themselves.
 */
using pellatrove.game.directionRules;
using pellatrove.game.selector;
using Xunit;

namespace pellatrove.game;

public class CombinationFinderTests
{
    // Which of several equal matches remains, and so where its bonus appears, follows from the board's own sort.
    [Theory]
    [InlineData("RGRR", "")]
    [InlineData("RRGG", "")]
    [InlineData("RRR", "effect_none 2,0")]
    [InlineData("RRRR", "effect_vertical 2,0")]
    [InlineData("R R R R", "effect_horizontal 0,2")]
    [InlineData("RRRRR", "effect_super 3,0")]
    [InlineData("RRR RGB RBG", "effect_bomb 0,0")]
    [InlineData("RRRR GRBG BRGB", "effect_bomb 1,0")]
    [InlineData("GRB BRG GRB RRG", "effect_horizontal 1,2")]
    [InlineData("RR RR", "effect_square 1,0")]
    [InlineData("RRRR RRGB", "effect_vertical 1,0")]
    [InlineData("RRGR RGRR", "")]
    [InlineData("RRRBBB", "effect_none 3,0; effect_none 0,0")]
    [InlineData("RRRRR BBGBB BBYYY", "effect_super 1,0; effect_square 1,2; effect_none 4,2")]
    public void Matches_in_the_order_of_their_bonus(string rows, string expected)
    {
        var level = new TestLevel(rows.Replace(' ', '\n'));
        var movable = level.field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD);

        // Overlapping shapes give one match, the stronger: RRRR over RRGB is a line, not also a
        // square. A line of four is due the bonus of the other direction, so a row gives
        // effect_vertical and a column effect_horizontal.
        var found = level.field.findCombinations(movable, findSuper: false);

        Assert.Equal(expected, string.Join("; ", found.Select(match =>
            $"{match.effectTemp!.name} {match.stone.posX},{match.stone.posY}")));
    }

    [Theory]
    [InlineData("RRRR GOBY BGOB", 0)]
    [InlineData("RRRR RGBY ROYG RBGO", 1)]
    [InlineData("RRRR RRBY RGYG RBGO", 0)]
    public void Simple_match_has_two_partners_or_is_a_square_and_a_choice_of_lines_is_drawn(string rows, int draws)
    {
        var level = new TestLevel(rows.Replace(' ', '\n'));
        // Serves as a twin generator: both levels start from the same random state. After skipping
        // the expected number of draws, its next value equals that of the tested level only if the
        // search drew just as often.
        var untouched = new TestLevel("R").random;
        for (var i = 0; i < draws; i++)
            untouched.nextDouble();
        var output = new List<Combination>();

        level.get<CombinationFinder>().find(level.stone(0, 0), null, RULE_EQUAL_TYPE.instance, output, true);

        var match = output.Single();
        // A row and a column through 0,0 cost one draw to choose between them. A square takes
        // precedence without a draw and has three partners instead of two.
        Assert.Equal(2 + match.diagonalSize, match.stones.Count);
        Assert.Equal(untouched.nextDouble(), level.random.nextDouble());
    }

    [Theory]
    [InlineData("LEFT", false)]
    [InlineData("TOP", true)]
    public void Ice_cream_rolls_across_the_way_it_came(string parentDirection, bool found)
    {
        // The board has one row, so an ice cream hit from the left would have to roll up or down
        // and finds no stone. Hit from the top, it can go left or right.
        var level = new TestLevel("RiB");
        var stone = level.get<CombinationFinder>()
            .findRandomIceCreamMergeStone(level.stone(1, 0), Direction.getDirectionByName(parentDirection));
        Assert.Equal(found, stone != null);
    }
}
