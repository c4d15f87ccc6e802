using pellatrove.game.controllers;
using pellatrove.game.data;
using pellatrove.game.requirements;
using Xunit;

namespace pellatrove.game.fuuu;

public class FuuuCheckerTests
{
    const string STONES = "'type':'stone','stone':'red','count':9; 'type':'stone','stone':'blue','count':9";
    const string AMBER = "'type':'blocker','subType':'destroyAmber','count':9";
    const string BOSS = "'type':'boss_fight','count':100; 'type':'stone','stone':'red','count':90";
    const string PAIRS = "'type':'bonus_bonus','subType':'lineLine','count':3; 'type':'bonus_bonus','subType':'bombBomb','count':3";

    const string PASSENGERS = "'type':'stone','stone':'motion','count':2; 'type':'stone','stone':'craft','count':3";
    const string PAIR_AND_LINES = "'type':'bonus','subType':'line','effects':[{'id':'effect_horizontal'},{'id':'effect_vertical'}],'count':8; 'type':'bonus_bonus','subType':'lineBomb','count':1";

    /// <summary>What was left of a level that was nearly won; nothing when it was not.</summary>
    [Theory]
    [InlineData("'type':'moves','count':9; 'type':'scores','count':9", "", "R", "")]
    [InlineData(STONES, "red 5, blue 4", "R", "stone_red 4, stone_blue 5")]
    [InlineData(STONES, "red 5, blue 3", "R", null)]
    [InlineData(STONES, "red 12, blue 8", "R", "stone_blue 1")]
    // The player would take the weakest three.
    [InlineData(AMBER, "destroyAmber 6", "RRRR\n0,0 amberLevel 3\n1,0 amberLevel 1\n2,0 amberLevel 2\n3,0 amberLevel 2", "blocker_destroyAmber 3")]
    [InlineData(AMBER, "destroyAmber 6", "RRRR\n0,0 amberLevel 3\n1,0 amberLevel 3\n2,0 amberLevel 2\n3,0 amberLevel 2", null)]
    [InlineData("'type':'ice','count':9", "ice 7", "RRR\n0,0 ice 3\n1,0 ice 1\n2,0 ice 3", "ice_ 2")]
    [InlineData("'type':'water','count':9", "water 3", "WWW", "water_ 3")]
    [InlineData("'type':'water','count':9", "water 3", "WWW\n0,0 water 5", null)]
    [InlineData("'type':'ink_element','count':9", "ink_element 2", "RR\n0,0 ink 1\n1,0 inkElementLevel 1", "ink_element_ 2")]
    [InlineData("'type':'column','count':9", "column_destroy 8", "R", "column_ 1")]
    [InlineData("'type':'motion_stone','subType':'effect_motion_1','count':2", "effect_motion_1 1", "R", "motion_stone_effect_motion_1 1")]
    [InlineData("'type':'motion_stone','subType':'effect_motion_1','count':2", "effect_motion_1 0", "R", null)]
    [InlineData("'type':'bonus','subType':'bomb','effects':[{'id':'effect_bomb'}],'count':9; 'type':'bonus','subType':'square','effects':[{'id':'effect_square'}],'count':9", "effect_bomb 7, effect_square 8", "R", "bonus_bomb 2, bonus_square 1")]
    // A pair is near when it is the only one missing, and the window shows a stone for it.
    [InlineData(PAIRS, "lineLine 2, bombBomb 3", "r", "bonus_bonus_lineLine 1")]
    [InlineData(PAIRS, "lineLine 2, bombBomb 3", "R", null)]
    [InlineData(PAIRS, "lineLine 2, bombBomb 2", "rb\n1,0 effect_bomb", null)]
    // A goal that is reached keeps nobody from being near the others.
    [InlineData(PASSENGERS, "motion 1, craft 2", "R", "stone_motion 1, stone_craft 1")]
    [InlineData(PASSENGERS, "motion 2, craft 2", "R", "stone_craft 1")]
    [InlineData(PAIR_AND_LINES, "lineBomb 0, effect_horizontal 7", "r", "bonus_line 1, bonus_bonus_lineBomb 1")]
    [InlineData(PAIR_AND_LINES, "lineBomb 1, effect_horizontal 7", "r", "bonus_line 1")]
    // In a boss fight, the other goals don't matter.
    [InlineData(BOSS, "boss_fight 84", "R", null)]
    [InlineData(BOSS, "boss_fight 85", "R", "boss_fight_ 15")]
    [InlineData(BOSS, "boss_fight 100", "R", null)]
    [InlineData("'type':'rune','stone':'rune_eye','count':2", "rune_eye 1", "4\nR\nB\nG", "rune_rune_eye 1")]
    [InlineData("'type':'rune','stone':'rune_eye','count':2", "rune_eye 1", "4\nR\nB\nG\nR\nR\nB\nG\nR\nR\nB\nG", null)]
    [InlineData("'type':'rune','stone':'rune_eye','count':2", "", "4\nR", null)]
    public void tellsWhatWasLeft(string goals, string counts, string board, string? expected)
    {
        var level = new TestLevel(board, new FieldBuilderDO { requirements = Goals.goals(goals) });
        level.get<LevelCounter>().set(counts);
        Assert.Equal(expected, judge(level));
    }

    [Theory]
    [InlineData(2, "poster_ 1")]
    [InlineData(3, null)]
    public void postersAreJudgedByTheirIce(int ice, string? expected)
    {
        var posters = new Posters();
        var level = new TestLevel($"RRR\nR ice {ice}", posters,
            new FieldBuilderDO { requirements = Goals.goals("'type':'poster','count':1") });
        var poster = new Poster(level.table.getCell(0, 0)!, level.table.getCell(1, 0)!);
        poster.updateHealthAreas(level.field);
        posters.allPosters.Add(poster);
        Assert.Equal(expected, judge(level));
    }

    /// <summary>Inkwells still throw ink when all of it has been cleaned off once.</summary>
    [Fact]
    public void whatComesAfterItsGoalIsReachedIsNotMissing()
    {
        var level = new TestLevel("RRR\n0,0 ink 2\n1,0 ink 2\n2,0 ink 2", new FieldBuilderDO
        {
            requirements = Goals.goals("'type':'ink_element','count':9; 'type':'stone','stone':'red','count':9"),
        });
        level.get<LevelCounter>().set("red 8, ink_element_destroy 9, ink_element 0");
        level.get<LevelCompleteController>().getStatus();
        level.get<LevelCounter>().set("ink_element 3");
        Assert.Equal("stone_red 1", judge(level));
    }

    static string? judge(TestLevel level)
    {
        var checker = level.get<FuuuChecker>();
        return checker.isFuuu() ? string.Join(", ", checker.fuuuList().Select(left => $"{left.id} {left.count}")) : null;
    }

    class Posters : PosterController
    {
        public override List<Poster> allPosters { get; } = [];

        public override int getCountDirtyPosters() => allPosters.Count;
    }
}
