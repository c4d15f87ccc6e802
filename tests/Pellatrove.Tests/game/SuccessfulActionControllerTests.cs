using pellatrove.game.requirements;
using Xunit;

namespace pellatrove.game;

public class SuccessfulActionControllerTests
{
    [Theory]
    [InlineData("ice", 1, true)]
    [InlineData("ice", -1, true)]
    [InlineData("water", 1, false)]
    [InlineData("water", -1, true)]
    [InlineData("scores", 60, false)]
    public void succeedsWhenACountOfAGoalHasChanged(string key, int change, bool expected)
    {
        var counter = new LevelCounter();
        counter.setCounterValue(key, 5);
        var controller = new SuccessfulActionController { counter = counter };
        controller.setRequirements([goal("ice"), goal("water")]);

        counter.addCounterValue(key, change);
        controller.endMove();
        Assert.False(controller.success, "no move has begun");

        controller.startMove();
        controller.endMove();
        Assert.False(controller.success, "nothing has changed since");

        controller.startMove();
        counter.addCounterValue(key, change);
        controller.endMove();
        Assert.Equal(expected, controller.success);
    }

    static LevelRequirement goal(string type) => new() { type = type };
}
