using pellatrove.game.generators;
using pellatrove.game.replay;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using vantex.events;
using Xunit;

namespace pellatrove.game.headless;

/// <summary>Whole moves over the bus of a level, from the player's touch to the next one.</summary>
public class HeadlessLevelTests
{
    const string BOARD = """
        BPYGR
        RYPYR
        RBBPB
        GYRBG
        RGGRR
        """;

    [Fact]
    public void aMoveGoesThroughAllStepsOfACycle()
    {
        using var played = new PlayedLevel(BOARD, "5, red 6");
        played.swap("2,3", Direction.BOTTOM);
        Assert.Equal(
        [
            "swap_event", "deactivateInteraction", "moveBegin", "updateMovesCount", "combinationsToAnalitics",
            "scores_change", "explosionView", "explosionViewComplete", "stones_exploded", "fallComplete", "findCombinations",
            "explosionsComplete", "cycleEnd", "activateInteraction", "activateIteration", "moveEnd 0",
        ], played.events);
        Assert.Equal("BP... RYYGR RBPYR GYBPB RGGBG", played.rows);
        Assert.Equal("3 1 1 -3", played.counts("red moves_made move_count stone_count"));
        Assert.Equal([959u, 882u], played.hintSeeds);
        Assert.Equal("1,0,917,0,0;1,2,3,2,1", ReplayRecorder.getInstance().record);
    }

    [Fact]
    public void aSwapWithoutAMatchChangesNothing()
    {
        using var played = new PlayedLevel(BOARD, "5, red 6");
        var before = played.level.counter.toString();
        played.swap("0,0", Direction.RIGHT);
        Assert.Equal(["swap_event", "deactivateInteraction", "activateInteraction", "activateIteration"], played.events);
        Assert.Equal("BPYGR RYPYR RBBPB GYRBG RGGRR", played.rows);
        Assert.Equal(before, played.level.counter.toString());
        Assert.Equal("1,0,917,0,0;1,0,0,4,0", ReplayRecorder.getInstance().record);
        played.level.get<HintsManager>().stopAnalyzeCombinations();
        Assert.Equal(882, played.level.get<RandomGenerator>().nextInt(1000));
    }

    /// <summary>What explodes, falls and is counted after one move.</summary>
    [Theory]
    [InlineData("BPYGR RYPYR RBBPB GYRBG RGGRR", "3,3", "TOP", "B..G. RPYYR RYPbR GYRPG RGGRR", "3,2 effect_vertical", 1,
        "blue 3, random_type 1")]
    [InlineData("BGRRP YBBRY BGRPR BPPYR GYPRG", "3,2", "BOTTOM", "..... B...P YG.RY BGRYR GYPRG", "", 3, "blue 3")]
    public void aMoveEndsInRest(string board, string place, string direction, string rows, string bonuses, int explosions,
        string counts)
    {
        using var played = new PlayedLevel(board.Replace(' ', '\n'), "5, red 9");
        played.swap(place, Direction.getDirectionByName(direction)!);
        Assert.Equal(rows, played.rows);
        Assert.Equal(bonuses, played.legend);
        Assert.Equal(explosions, played.events.Count(static type => type == "explosionView"));
        Assert.All(counts.Split(", "), count => Assert.Equal(count.Split(' ')[1], played.counts(count.Split(' ')[0])));
    }

    [Fact]
    public void theLastMoveLosesTheLevel()
    {
        using var played = new PlayedLevel(BOARD, "1, red 6");
        played.swap("2,3", Direction.BOTTOM);
        Assert.Equal(["explosionsComplete", "moveEnd -1", "levelFail -1"], played.events.TakeLast(3));
        Assert.Equal(GameField.LEVEL_STATUS_LOST, played.level.end);
    }

    [Fact]
    public void movesThatAreLeftBecomeBonusStones()
    {
        using var played = new PlayedLevel(BOARD, "8, red 3");
        var stars = new List<string>();
        played.level.get<IEventDispatcher>().addEventListener(GameEvent.EXPLOSION, _ => stars.Add(played.legend));
        played.swap("2,3", Direction.BOTTOM);
        Assert.Equal(
            "1,0 effect_horizontal, 0,1 effect_vertical, 2,2 effect_horizontal, "
            + "0,3 effect_vertical, 3,3 effect_horizontal, 1,4 effect_horizontal",
            stars[^1]);
        Assert.Equal(
            "changeState, moveEnd 1, bonusCleanCycleEnd, "
            + string.Concat(Enumerable.Repeat("moveExplosion, updateMovesCount, ", 6))
            + "updateMovesCount, scores_change, explosionView",
            string.Join(", ", played.events.SkipWhile(static type => type != "changeState").Take(18)));
        Assert.Equal("levelComplete", played.events[^1]);
        Assert.Equal("8 8", played.counts("move_count has_moves"));
    }

    [Fact]
    public void aWonLevelWithoutMovesPlaysNothingOut()
    {
        using var played = new PlayedLevel(BOARD, "2, scores 60");
        played.swap("2,3", Direction.BOTTOM);
        Assert.Equal("moveEnd 0", played.events[^1]);
        played.swap("3,2", Direction.TOP);
        Assert.Equal(["changeState", "moveEnd 1", "bonusCleanCycleEnd", "levelComplete"], played.events.TakeLast(4));
    }

    [Fact]
    public void aBoardWithoutAnyMoveLosesTheLevel()
    {
        using var played = new PlayedLevel("RGB", "5, red 3");
        Assert.Equal(GameField.LEVEL_STATUS_NO_MOVES, played.level.end);
    }

    /// <summary>In the middle of a move, of a lost level's end and of a won level's bonus phase.</summary>
    [Theory]
    [InlineData("5, red 6", 0)]
    [InlineData("5, red 6", 1)]
    [InlineData("5, red 6", 2)]
    [InlineData("5, red 6", 3)]
    [InlineData("1, red 6", 5)]
    [InlineData("8, red 3", 5)]
    [InlineData("8, red 3", 10)]
    public void aLevelThatIsLeftFallsSilent(string goals, int frames)
    {
        var played = new PlayedLevel(BOARD, goals);
        played.begin("2,3", Direction.BOTTOM, frames);
        Assert.Equal(0, played.level.end);
        played.Dispose();
        Assert.Empty(played.heard);

        played.events.Clear();
        PlayedLevel.pass(100);
        Assert.Empty(played.events);
    }

    /// <summary>What a rule does between two moves must be answered, or the level hangs.</summary>
    [Theory]
    [InlineData(GameEvent.SHUFFLE)]
    [InlineData(GameEvent.CAMERA_MOVED)]
    [InlineData(GameEvent.BOSS_SPAWN_BLOCKER)]
    public void theLevelGoesOnAfterWhatRulesDo(string type)
    {
        using var played = new PlayedLevel(BOARD, "5, red 6");
        played.level.send(new GameEvent(type));
        PlayedLevel.pass(1);
        Assert.Equal(
            ["explosionsComplete", "cycleEnd", "activateInteraction", "activateIteration", "moveEnd 0"],
            played.events.Skip(1));
    }
}
