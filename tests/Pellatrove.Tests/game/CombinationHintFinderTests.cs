/*
 * Checks the moves offered as hints: ordinary swaps, swaps of bonus stones, rolls of ice cream and
 * swaps among stones whose colour is still open. Boards are written as rows separated by spaces,
 * and each hint becomes a place with a direction or a partner. The order of the hints is part of
 * the expected texts.
 */
using pellatrove.game.directionRules;
using pellatrove.game.stonesComponents;
using Xunit;

namespace pellatrove.game;

public class CombinationHintFinderTests
{
    [Theory]
    [InlineData("RRGR", "3,0 LEFT")]
    [InlineData("RGR BRB", "1,1 TOP")]
    [InlineData("RG GR", "")]
    [InlineData("RGRR GRBB", "0,0 RIGHT; 1,1 TOP")]
    [InlineData("rb GO", "0,0 RIGHT; 1,0 LEFT")]
    [InlineData("sG BO", "0,0 BOTTOM; 0,0 RIGHT")]
    [InlineData("wG BO", "")]
    [InlineData("ri", "1,0 LEFT")]
    [InlineData("riG", "0,0 RIGHT; 1,0 LEFT; 1,0 RIGHT")]
    public void Possible_moves(string rows, string expected)
    {
        var level = new TestLevel(rows.Replace(' ', '\n'));
        var before = level.picture;

        Assert.Equal(expected, moves(level));
        // The search must leave every stone where it was, whatever swaps it tries on the way.
        Assert.Equal(before, level.picture);
    }

    [Fact]
    public void No_move_leads_over_a_swap_block()
    {
        var level = new TestLevel("RRGR");
        // RRGR has a single move, 3,0 to the left. The bar belongs to cell 2,0 and closes its
        // right side, so it must also stop a stone that comes from the neighbouring cell.
        var bar = new SwapblockData { conformation = { [Direction.RIGHT] = true } };
        level.table.getCell(2, 0)!.swapblocks = new SwapblockDataContainer { swapblocks = { bar } };

        Assert.Equal("", moves(level));
    }

    [Theory]
    [InlineData("iRBG", "ICE_CREAM_ROLL 1,0")]
    [InlineData("irBG", "ICE_CREAM_ROLL_BONUS 1,0")]
    [InlineData("isBG", "ICE_CREAM_SUPER 1,0")]
    [InlineData("iLBG", "ICE_CREAM_ROLL 1,0 stand-in")]
    [InlineData("i#BG", "ICE_CREAM_ROLL 1,0 stand-in")]
    public void Ice_cream_rolls_towards_a_stone(string row, string expected)
    {
        var level = new TestLevel(row);

        var move = level.field.findPossibleCombination(RULE_EQUAL_TYPE.instance).First(hint => hint.stone == level.stone(0, 0));

        var partner = move.stones.Single();
        Assert.Equal(expected, $"{move.effect.name} {partner.posX},{partner.posY}{(partner.duplicate ? " stand-in" : "")}");
        Assert.True(move.isSuper);
    }

    [Fact]
    public void Open_colours_line_up()
    {
        var level = new TestLevel("??G?");
        var move = level.field.findPossibleCombinationForRandomStones().Single();
        // Stones without a colour count as able to match one another: the last one moves over the
        // G and joins the two on the left.
        Assert.Equal((3, Direction.LEFT, 2), (move.stone.posX, move.direction, move.stones.Count));
    }

    static string moves(TestLevel level) => string.Join("; ", level.field.findPossibleCombination(RULE_EQUAL_TYPE.instance)
        .Select(hint => $"{hint.stone.posX},{hint.stone.posY} {hint.direction!.name}"));
}
