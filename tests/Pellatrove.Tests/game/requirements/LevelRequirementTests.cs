using pellatrove.misc;
using Xunit;

namespace pellatrove.game.requirements;

public class LevelRequirementTests
{
    [Theory]
    [InlineData("'type':'ice'", "ice", "ice")]
    [InlineData("'type':'stone','stone':'red'", "red", "red")]
    [InlineData("'type':'blocker','subType':'destroyNet','stone':'red'", "destroyNet", "destroyNet")]
    [InlineData("'type':'bonus'", "WO-WO-WO", "bonus")]
    [InlineData("'type':'milk','subType':'','stone':'red'", "red", "")]
    public void isCalledByTheFirstWordThatSaysEnough(string record, string name, string key)
    {
        var goal = Goals.goal(record);
        Assert.Equal((name, key), (goal.name, goal.getKey()));
    }

    [Fact]
    public void readsNumbersHoweverTheyAreWritten()
    {
        var goal = Goals.goal("'type':'moves','count':'20','startCount':30,'damage':2.5,'goal':'fail'");
        Assert.Equal((20, 30, 2, true), (goal.getCount(), goal.getStartCount(), goal.getDamage(), goal.isGoalFail()));
        Assert.False(Goals.goal("'goal':'Fail'").isGoalFail());
        Assert.Throws<FormatException>(() => Goals.goal("'count':'many'"));
        Assert.Throws<InvalidCastException>(() => Goals.goal("'allOnTheField':1"));
        Assert.Throws<InvalidCastException>(() => Goals.goal("'effects':'effect_bomb'"));
    }

    [Fact]
    public void grownCountIsShownUnlessTheLevelSaysOtherwise()
    {
        var goal = Goals.goal("'type':'boss_fight','count':100");
        goal.addCountAdd(20);
        goal.addCountAdd(5);
        Assert.Equal((125, 125), (goal.getCount(), goal.getStartCount()));
        goal.addCountReset();
        Assert.Equal(100, goal.getCount());
    }

    [Theory]
    [InlineData("'type':'bonus','effects':[{'id':'effect_bomb'}]", "'type':'bonus'", true)]
    [InlineData("'type':'bonus','effects':[{'id':'effect_bomb'}]", "'type':'bonus','effects':[{'name':'effect_bomb'}]", true)]
    [InlineData("'type':'bonus','effects':[{'id':'effect_bomb'}]", "'type':'bonus','effects':[{'id':'effect_square'}]", false)]
    [InlineData("'type':'stone','stone':'red','count':1", "'type':'stone','stone':'red','count':2", true)]
    [InlineData("'type':'stone','stone':'red'", "'type':'stone','stone':'blue'", false)]
    public void knowsGoalsThatCountTheSame(string one, string other, bool expected)
    {
        var goal = Goals.goal(other);
        Assert.Equal(expected ? goal : null, LevelRequirement.findSameRequirement(Goals.goal(one), [goal]));
    }

    [Theory]
    [InlineData("'type':'moves'; 'type':'ice'", "cleanup_start")]
    [InlineData("'type':'moves'; 'type':'scores'", "collect_start")]
    [InlineData("'type':'fish'; 'type':'poster'", "crowns_start")]
    [InlineData("'type':'column'; 'type':'boss_fight'", "bossfight_start")]
    public void firstTypeWithAHeadingGivesIt(string goals, string expected) =>
        Assert.Equal(expected, LevelRequirement.getTxtIdByRequirements(Goals.goals(goals)));

    /// <summary>Levels hold the settings of a boss as an object, or as its text.</summary>
    [Fact]
    public void readsTheSettingsOfABoss()
    {
        Assert.Null(Goals.goal("'type':'boss_fight'").bossSettings);

        const string settings = """
            {"animations": ["boss.swf", "a.swf/b.swf"], "moveSpawn": 3, "percentSpawn": null, "unheardOf": 1,
             "requirements": [{"type": "stone", "stone": "blue"}], "testData": {"type3": 0.5, "ckQueue": true, "winCount": 7}}
            """;
        foreach (var value in new object[] { settings, JsonExtension.jsonToDictionary(settings)! })
        {
            var boss = new LevelRequirement(new() { ["bossSettings"] = value }).bossSettings!;
            Assert.Equal(["boss.zip", "a.zip/b.zip"], boss.animations);
            Assert.Equal((3, 5, 4), (boss.moveSpawn, boss.percentSpawn, boss.maxActiveTacks));
            Assert.Equal("blue", Assert.Single(boss.requirements).getStone());
            Assert.Equal((0.5, 1.0, true, 7), (boss.testData!.type3, boss.testData.type4, boss.testData.ckQueue, boss.testData.winCount));
        }
        Assert.Throws<FormatException>(() => Goals.goal("'bossSettings':{'testData':{'type18':1}}"));
    }
}
