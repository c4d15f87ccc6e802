using pellatrove;
using pellatrove.game;
using Xunit;

namespace pollywink.game;

public class PollywinkScoreControllerTests
{
    /// <summary>What one hit on the first stone earns. That a goal wants it plays no part.</summary>
    [Theory]
    [InlineData("R", "60", "red")]
    [InlineData("R amberLevel 1", "25", "destroyAmber")]
    [InlineData("R netLevel 1", "20", "destroyNet")]
    [InlineData("R puddle 1", "20 60", "puddle")]
    [InlineData("X", "20", "plate")]
    [InlineData("I", "500", "inkwell")]
    [InlineData("F fish 1", "60", "fish")]
    [InlineData("C chest 1", "60", "chest")]
    [InlineData("L", "", "lock")]
    // A line earns for all that it reaches.
    [InlineData("r", "240", "red")]
    public void eachThingHasItsWorth(string stone, string expected, string goal)
    {
        var level = new TestLevel($"{stone[0]}GG\n{stone}", new PollywinkScoreController(),
            new FieldBuilderDO { requirements = [new() { type = "stone", stone = goal }] });
        var explosions = level.get<Exploder>().doExplodeCombinations([new Combination(level.stone(0, 0))]);
        Assert.Equal(expected, string.Join(' ', explosions[0].scores.Select(score => score.value)));
    }
}
