using pellatrove.game.controllers;
using pellatrove.game.events;
using pellatrove.game.headless;
using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.misc;
using vantex.events;
using Xunit;

namespace pellatrove.game.core.controllers.bossFight;

public class BossFightTests
{
    const string BOARD = "BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR";

    [Fact]
    public void onlyTasksWhoseTurnItIsHurtTheBoss()
    {
        using var played = fight(BOARD, "5", 90, new() { maxActiveTacks = 1 }, ("blue", 3, 10), ("red", 3, 20));
        var states = noteStates(played);
        played.swap("3,3", Direction.TOP);
        Assert.Equal("30", played.counts("boss_fight"));
        Assert.Equal(["changeSTG12"], states);
        played.swap("2,3", Direction.BOTTOM);
        Assert.Equal("changeSTG23", states[1]);
        Assert.Equal(GameField.LEVEL_STATUS_WON, played.level.end);

        using var other = fight(BOARD, "5", 90, new() { maxActiveTacks = 1 }, ("blue", 3, 10), ("red", 3, 20));
        other.swap("2,3", Direction.BOTTOM);
        Assert.Equal("0 3", other.counts("boss_fight red"));
    }

    [Fact]
    public void tasksTakeTurnsInTheOrderOfTheirQueue()
    {
        var settings = new BossSettings { typeChangeRequirement = BossSettings.TYPE_CHANGE_CYCLE, movesToChangeRequirement = 2 };
        using var played = fight(BOARD, "5", 90, settings, ("blue", 9, 10), ("red", 9, 10), ("green", 9, 10));
        var boss = played.level.get<BossFightController>();
        Assert.Equal("blue 0, red 2, green 4", print());
        boss.cycleEnded();
        boss.cycleEnded();
        Assert.Equal("blue 4, red 0, green 2", print());

        string print() => string.Join(", ", boss.active.Values.Select(static data => $"{data.requirement.stone} {data.movesToActive}"));
    }

    [Fact]
    public void aBossTakesAimAndThrowsUnlessABoosterWasUsed()
    {
        using var played = fight(Boards.OPEN, "50", 1000, new() { idSpawn = 3, moveSpawn = 3, countSpawn = 2 }, ("plate", 9, 1));
        var states = noteStates(played);
        move(played);
        played.level.send(new GameEvent(GameEvent.APPLY_BOOSTER, "wand"));
        played.level.send(new GameEvent(GameEvent.EXPLODE_COMBINATIONS, new List<Combination> { new(played.field.getStone(0, 0)!) }));
        Assert.Empty(states);
        move(played);
        Assert.Equal(["prepareSpawnBlocker"], states);
        Assert.Equal(0, plates());
        move(played);
        Assert.Equal("spawnBlocker", states[1]);
        Assert.Equal(2, plates());

        int plates() => played.field.selectStones(StoneSelector.PLATE, SelectType.ALL_FIELD).Count;
    }

    [Fact]
    public void aBossWithoutARhythmThrowsNothing()
    {
        using var played = fight(Boards.OPEN, "50", 1000, new() { idSpawn = 3, countSpawn = 2 }, ("plate", 9, 1));
        move(played);
        Assert.Equal("0", played.counts("boss_spawn_count"));
    }

    [Fact]
    public void whoeverHurtsTheBossEnoughIsSpared()
    {
        using var played = fight(Boards.OPEN, "50", 1000, new() { idSpawn = 3, moveSpawn = 2, countSpawn = 2, percentSpawn = 3 },
            ("red", 99, 10), ("blue", 99, 10), ("green", 99, 10), ("yellow", 99, 10), ("purple", 99, 10));
        var states = noteStates(played);
        move(played);
        move(played);
        Assert.Equal(["prepareSpawnBlocker", "abortSpawnBlocker"], states);
        Assert.Empty(played.field.selectStones(StoneSelector.PLATE, SelectType.ALL_FIELD));
    }

    [Fact]
    public void theOpponentMovesWhenThePlayerHasMadeNoBonus()
    {
        using var played = rival();
        played.swap("3,3", Direction.TOP);
        Assert.Equal("1 0 1", played.counts("move_count ai_move_count boss_ai_count"));

        played.swap("2,3", Direction.BOTTOM);
        Assert.Equal("2 1 0", played.counts("move_count ai_move_count green"));
        Assert.Equal((3, true), (played.level.get<BossAIController>().bossCounter!.getValue("green"), played.field.player));
    }

    [Fact]
    public void theOpponentGoesOnWithWhatOnlyThePlayerHasReached()
    {
        using var played = rival();
        var opponent = played.level.get<BossAIController>();
        played.level.counter.setCounterValue("green", 6);
        Assert.True(wantsGreen());
        opponent.bossCounter!.setCounterValue("green", 6);
        Assert.False(wantsGreen());

        bool wantsGreen() => played.level.get<LevelCompleteController>().isStoneGoal(opponent.bossReq[0], played.field.getStone(3, 0)!);
    }

    [Fact]
    public void aBoosterLeavesThePlayerHisTurnAndHisPoints()
    {
        using var played = rival();
        played.swap("3,3", Direction.TOP);
        played.level.send(new GameEvent(GameEvent.PREPARE_APPLY_BOOSTER, "wand"));
        played.level.send(new GameEvent(GameEvent.EXPLODE_COMBINATIONS, new List<Combination> { new(played.field.getStone(4, 4)!) }));
        Assert.Equal("0 1", played.counts("ai_move_count boss_ai_count"));
    }

    [Fact]
    public void threePointsEndThePlayersTurnWithABlast()
    {
        using var played = rival();
        played.level.get<BossAIController>().count = 3;
        var states = noteStates(played);
        played.swap("2,3", Direction.BOTTOM);
        Assert.Equal(["spawnBooster"], states);
        Assert.Equal("1 0", played.counts("ai_move_count boss_ai_count"));
    }

    /// <summary>Mirrors ask for the goals whenever one is reached.</summary>
    [Fact]
    public void theOpponentWinsBesideAMirror()
    {
        using var played = rival(BOARD + "\n2,0 mirror true");
        played.level.get<BossAIController>().bossCounter!.setCounterValue("green", 6);
        Assert.Equal(GameField.LEVEL_STATUS_BOSS_WIN, played.field.isLevelEnd());
    }

    static PlayedLevel rival(string board = BOARD) => new(board, "9, blue 30", level => level.requirements.Add(new LevelRequirement(new ValueMap
    {
        ["type"] = RequirementTypes.BOSS_AI,
        ["bossSettings"] = new ValueMap
        {
            ["requirements"] = new List<object?> { new ValueMap { ["type"] = "stone", ["stone"] = "green", ["count"] = 6.0 } },
            ["testData"] = new ValueMap { ["ckQueue"] = true, ["ckPriority"] = true },
        },
    })));

    static PlayedLevel fight(string board, string moves, int health, BossSettings settings, params (string stone, int count, int damage)[] tasks) =>
        new(board, moves, level =>
        {
            foreach (var (stone, count, damage) in tasks)
                level.requirements.Add(new LevelRequirement(new ValueMap
                {
                    ["type"] = "stone", ["stone"] = stone, ["count"] = (double)count, ["damage"] = (double)damage,
                    ["queue"] = (double)level.requirements.Count,
                }));
            level.requirements.Add(new LevelRequirement(new ValueMap { ["type"] = RequirementTypes.BOSS_FIGHT, ["count"] = (double)health })
            {
                bossSettings = settings,
            });
        });

    /// <summary>What the boss does from now on.</summary>
    static List<string> noteStates(PlayedLevel played)
    {
        List<string> states = [];
        played.level.get<IEventDispatcher>().addEventListener(HeroEvent.PLAY, news =>
        {
            if (((HeroEvent)news).stateDescription is { } state && state.animationToPlay.Length > 0) states.Add(state.animationToPlay);
        });
        return states;
    }

    static void move(PlayedLevel played)
    {
        var hint = played.level.findHint()!;
        played.swap($"{hint.stone.posX},{hint.stone.posY}", hint.direction!);
    }
}
