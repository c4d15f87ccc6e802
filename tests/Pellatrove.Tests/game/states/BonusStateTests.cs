/*
 * Checks that getBonusCount cuts moves into steps that add up to them: 12 is five ones, 3, 3 and
 * 1.
 */
using Xunit;

namespace pellatrove.game.states;

public class BonusStateTests
{
    [Theory]
    [InlineData(-1, "")]
    [InlineData(0, "")]
    [InlineData(3, "1 1 1")]
    [InlineData(7, "1 1 1 1 1 2")]
    [InlineData(12, "1 1 1 1 1 3 3 1")]
    public void givesLaterStarsSeveralMoves(int moves, string steps) =>
        Assert.Equal(steps, string.Join(' ', BonusState.getBonusCount(moves)));
}
