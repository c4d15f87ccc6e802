using com.morvane.pellatrove.analytics;
using pellatrove.domain;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;
using pellatrove.graphics;
using vantex.events;
using Xunit;

namespace pellatrove.game.controllers;

public sealed class LevelCompleteControllerTests : IDisposable
{
    const string MOVES = "'type':'moves','count':5; ";
    const string RED = "'type':'stone','stone':'red','count':6";
    const string SCORES = "'type':'scores','count':1000";
    const string LIGHT = "'type':'cell_color','subType':'colorCell1','count':2";
    const string OPPONENT = "'type':'boss_ai','bossSettings':{'requirements':[{'type':'stone','stone':'blue','count':3}]}";
    const string PAINTER = "'type':'boss_ai','bossSettings':{'requirements':[{'type':'cell_color','subType':'colorCell2','count':3}]}";

    public void Dispose() => Repository.getInstance().currentLevelStar = 0;

    [Theory]
    [InlineData(RED, "red 5", "in_progress")]
    [InlineData(RED, "red 6", "won")]
    [InlineData(RED, "red 5, move_count 5", "lost")]
    [InlineData(RED, "red 6, move_count 5", "won")]
    [InlineData(RED + "; " + SCORES, "red 6, scores 900", "in_progress")]
    // A reached score keeps the level going for the sake of more stars.
    [InlineData(SCORES, "scores 1000", "in_progress")]
    [InlineData(SCORES, "scores 1000, move_count 5", "won")]
    [InlineData(SCORES, "scores 1000", "won", 3)]
    // Nobody can win a board that is all dark.
    [InlineData(LIGHT, "colorCell2 1", "lost")]
    [InlineData(LIGHT, "colorCell2 1, colorCell1 1", "in_progress")]
    [InlineData(LIGHT, "", "in_progress")]
    public void tellsHowTheLevelStands(string goals, string counts, string expected, int stars = 0)
    {
        Repository.getInstance().currentLevelStar = stars;
        Assert.Equal(expected, status(play(MOVES + goals), counts));
    }

    [Theory]
    [InlineData("red 6", "blue 3", "won")]
    [InlineData("move_count 5", "blue 3", "lost")]
    [InlineData("red 5", "blue 3", "boss_won")]
    [InlineData("red 5", "blue 2", "in_progress")]
    public void anOpponentWinsWhenThePlayerHasNeitherWonNorLost(string counts, string opponents, string expected) =>
        Assert.Equal(expected, status(play(MOVES + RED + "; " + OPPONENT, opponents), counts));

    /// <summary>What an opponent has painted can be painted over, unless nothing of the player's colour is left.</summary>
    [Theory]
    [InlineData("red 5, colorCell1 1", "colorCell2 3", "lost")]
    [InlineData("red 5, colorCell1 1", "colorCell2 2", "in_progress")]
    [InlineData("red 5, colorCell1 0", "colorCell2 2", "lost")]
    public void anOpponentMayPaint(string counts, string opponents, string expected) =>
        Assert.Equal(expected, status(play(MOVES + RED + "; " + PAINTER, opponents), counts));

    [Fact]
    public void aReachedGoalStaysReachedUntilItIsReset()
    {
        var level = play(RED);
        var (controller, counter) = (level.get<LevelCompleteController>(), level.get<LevelCounter>());
        var goal = controller.requirements[0];
        var news = 0;
        level.get<IEventDispatcher>().addEventListener(GameEvent.UPDATE_MIRROR_STONES, _ => news++);

        controller.freezeRequirement(goal);
        counter.set("red 9");
        Assert.False(controller.checkRequirementComplete(goal, counter, false));
        controller.unfreezeRequirement(goal);
        Assert.True(controller.checkRequirementComplete(goal, counter, false));
        Assert.Equal(6, controller.getCount(goal, counter));

        counter.set("red 1");
        Assert.True(controller.checkRequirementComplete(goal, counter, false));
        Assert.False(controller.isRequirementComplete(goal));
        Assert.False(controller.checkRequirementComplete(goal, counter.copy(), false));
        controller.resetChecker(counter, goal);
        Assert.False(controller.checkRequirementComplete(goal, counter, false));
        Assert.Equal(1, news);
    }

    /// <summary>The game may end before the board rests, and only then the rules look at the goals.</summary>
    [Theory]
    [InlineData(RED + "; 'type':'boss_fight','count':3", "", "boss_fight 3", true)]
    [InlineData(RED + "; 'type':'boss_fight','count':3", "", "boss_fight 2", false)]
    [InlineData(RED + "; " + LIGHT, "colorCell1 2", "colorCell1 1, red 6", true)]
    [InlineData(RED + "; " + LIGHT, "colorCell1 1", "colorCell1 1, red 6", false)]
    public void aWinIsKnownFromTheBlastOn(string goals, string atRest, string counts, bool expected)
    {
        var level = play(goals);
        Assert.Equal("in_progress", status(level, atRest));
        level.get<LevelCounter>().set(counts);
        Assert.Equal(expected, level.get<LevelCompleteController>().areGoalsReached);
    }

    /// <summary>A camera moves on when nothing of a goal is left in its window.</summary>
    [Theory]
    [InlineData("'type':'fish','count':9,'allOnTheField':true", "RFR", false)]
    [InlineData("'type':'fish','count':9,'allOnTheField':true", "RRR", true)]
    [InlineData("'type':'ice','count':9,'allOnTheField':true", "RRR\n1,0 ice 1", false)]
    [InlineData("'type':'stone','stone':'red','count':9,'allOnTheField':true", "BRB", false)]
    [InlineData("'type':'ink_element','count':9,'allOnTheField':true", "RRR\n1,0 ink 1", false)]
    [InlineData("'type':'blocker','subType':'destroyAmber','count':9,'allOnTheField':true", "RRR\n1,0 netLevel 1", true)]
    [InlineData("'type':'fish','count':9", "RRR", false)]
    public void camerasMayAskForWhatIsLeft(string goal, string board, bool expected)
    {
        var level = play(goal, board: board);
        var controller = level.get<LevelCompleteController>();
        Assert.Equal(expected, controller.checkRequirementComplete(controller.requirements[0], new LevelCounter(), true));
    }

    [Fact]
    public void reportsWhatWasMissing()
    {
        var level = play(MOVES + "'type':'stone','stone':'red','count':20; 'type':'ice','count':999; 'type':'fish','count':0; "
            + "'type':'water','count':4; 'type':'mark','count':2");
        level.get<LevelCounter>().set("red 15, water 3, water_destroy 8, mark 2");
        Assert.Equal("""{"red":5, "water":3, "mark":0}""", level.get<LevelCompleteController>().getMissedJson());
    }

    [Fact]
    public void reportsTheMeanProgressOfTheGoals()
    {
        status(play(MOVES + RED + "; " + "'type':'ice','count':2"), "red 3, ice 2, move_count 1");
        Assert.Equal(0.75, CategoryLevels.progress);
    }

    [Fact]
    public void findsGoalsByWhatTheyCount()
    {
        var level = play(RED + "; 'type':'bonus','effects':[{'id':'effect_bomb'}],'count':1; " + OPPONENT, "", "RGB");
        var controller = level.get<LevelCompleteController>();
        Assert.Equal("stone", controller.getRequirmentByType("red", isPlayer: true)!.type);
        Assert.Equal("bonus", controller.getRequirmentByType("effect_bomb", isPlayer: true)!.type);
        Assert.Null(controller.getRequirmentByType("blue", isPlayer: true));
        Assert.Equal("blue", controller.getRequirmentByType("blue", isPlayer: false)!.stone);
        Assert.Null(controller.getRequirmentByType("red", isPlayer: false));

        Assert.Equal(["effect_bomb", "red"], controller.stoneCheckers().Keys.Order());
        Assert.True(controller.stoneActive("red", controller.stoneCheckers()));
        Assert.True(controller.anyTargetVisible());
        level.get<LevelCounter>().set("red 6");
        Assert.False(controller.stoneActive("red", controller.stoneCheckers()));
        Assert.False(controller.anyTargetVisible());
    }

    static string status(TestLevel level, string counts)
    {
        level.get<LevelCounter>().set(counts);
        return level.get<LevelCompleteController>().getStatus();
    }

    static TestLevel play(string goals, string? opponents = null, string board = "R")
    {
        var requirements = Goals.goals(goals);
        var services = new List<object> { new FieldBuilderDO { requirements = requirements } };
        if (opponents != null) services.Add(new Opponent(opponents));
        var level = new TestLevel(board, [.. services]);
        level.get<LevelCounter>().set("has_moves 5");
        level.get<LevelCounter>().mode = LevelCounter.MODE_MOVES;
        return level;
    }

    class Opponent : BossAIController
    {
        public Opponent(string counts) => bossCounter.set(counts);

        public override bool isBossLevel => true;

        public override LevelCounter bossCounter { get; } = new();
    }
}
