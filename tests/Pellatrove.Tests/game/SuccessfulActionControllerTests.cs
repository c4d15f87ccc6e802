/*
 * Checks when a move counts as a success: a counter that belongs to one of the goals has to change
 * in the right way between startMove and endMove. The first test changes one counter at a time in
 * a level with goals for ice, water and red stones; the second adds a boss whose goals must not
 * count for the player. The controller gets its goals through setRequirements before the moves
 * begin.
 */
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;
using pellatrove.misc;
using Xunit;

namespace pellatrove.game;

public class SuccessfulActionControllerTests
{
    /// <summary>
    /// Ice counts whether it goes up or down, but water only when it goes down, here from 5 to 4.
    /// Blue and the scores belong to no goal of this level.
    /// </summary>
    [Theory]
    [InlineData("ice", 1, true)]
    [InlineData("ice", -1, true)]
    [InlineData("red", 1, true)]
    [InlineData("blue", 1, false)]
    [InlineData("water", 1, false)]
    [InlineData("water", -1, true)]
    [InlineData("scores", 60, false)]
    public void succeedsWhenACountOfAGoalHasChanged(string key, int change, bool expected)
    {
        var level = new TestLevel("R");
        var counter = level.get<LevelCounter>();
        counter.setCounterValue(key, 5);
        var controller = level.get<SuccessfulActionController>();
        controller.setRequirements([goal("ice"), goal("water"), goal("stone", "red")]);

        counter.addCounterValue(key, change);
        controller.endMove();
        Assert.False(controller.success, "no move has begun");

        controller.startMove();
        controller.endMove();
        Assert.False(controller.success, "nothing has changed since");

        controller.startMove();
        counter.addCounterValue(key, change);
        // A horn blows, say: still the same move.
        controller.startMove();
        // If the second startMove had taken the counts afresh, the change made before it would be
        // lost and no case could succeed.
        controller.endMove();
        Assert.Equal(expected, controller.success);
    }

    [Theory]
    [InlineData("water_destroy", true)]
    [InlineData("red", false)]
    public void againstARivalOnlyThePlayersOwnGoalsCount(string key, bool expected)
    {
        var goals = Goals.goals("'type':'boss_ai'; 'type':'water','count':9");
        goals[0].bossSettings = new BossSettings { requirements = [goal("stone", "red")] };
        goals[0].bossSettings!.requirements[0].updateCount(9);
        var level = new TestLevel("R", new FieldBuilderDO { requirements = goals });
        var controller = level.get<SuccessfulActionController>();
        controller.setRequirements(goals);

        controller.startMove();
        level.get<LevelCounter>().addCounterValue(key, 1);
        // The boss gets the same change in his own counter. Red is a goal of his alone, so it must
        // not make the player's move a success, while water_destroy moves the player's goal for
        // water.
        level.get<BossAIController>().bossCounter!.addCounterValue(key, 1);
        controller.endMove();
        Assert.Equal(expected, controller.success);
    }

    static LevelRequirement goal(string type, string? stone = null) => new(new ValueMap { ["type"] = type, ["stone"] = stone });
}
