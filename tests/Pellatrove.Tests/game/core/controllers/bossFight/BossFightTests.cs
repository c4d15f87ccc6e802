using System.Collections.Generic;
using System.Linq;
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
    public void theOpponentMovesWhenThePlayerHasMadeNoBonus()
    {
        using var played = new PlayedLevel(BOARD, "9, blue 30", level => level.requirements.Add(new LevelRequirement(new ValueMap
        {
            ["type"] = RequirementTypes.BOSS_AI,
            ["bossSettings"] = new ValueMap
            {
                ["requirements"] = new List<object?> { new ValueMap { ["type"] = "stone", ["stone"] = "green", ["count"] = 6.0 } },
                ["testData"] = new ValueMap { ["ckQueue"] = true, ["ckPriority"] = true },
            },
        })));
        var opponent = played.level.get<BossAIController>();
        played.swap("3,3", Direction.TOP);
        Assert.Equal("1 0 1", played.counts("move_count ai_move_count boss_ai_count"));

        played.swap("2,3", Direction.BOTTOM);
        Assert.Equal("2 1 0", played.counts("move_count ai_move_count green"));
        Assert.Equal((3, true), (opponent.bossCounter!.getValue("green"), played.field.player));
    }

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
