using injection;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.game;
using pellatrove.game.directionRules;
using pellatrove.game.replay;
using pellatrove.game.selector;
using pellatrove.graphics.events;
using pellatrove.graphics.layers;
using pellatrove.misc;
using pellatrove.state;
using Platform;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.game;

/// <summary>Whatever a player did in a level can be seen again.</summary>
public class ReplayTests
{
    [Fact]
    public void A_won_level_ends_with_the_same_board_and_score()
    {
        using var game = new StartedGame();
        game.play(1);
        swapInVain(game);
        useWand(game);
        while (game.dialogs.opened.Count == 0)
        {
            game.move();
            game.waitUntil(() => game.field.active || game.dialogs.opened.Count > 0);
            game.step(30);
        }
        var (record, end) = (ReplayRecorder.getInstance().record, picture(game));
        Assert.Contains(",0;3,1;4,", record);

        // The other computer is slower, and its window has another shape.
        game.dialogs.opened.Clear();
        game.frame = 1 / 25f;
        Repository.getInstance().resizer.resize(600, 900);
        game.playBack(record);
        game.waitUntil(() => game.dialogs.opened.Count > 0, seconds: 600);
        game.step(120);
        Assert.Equal(record, ReplayRecorder.getInstance().record);
        Assert.Equal(end, picture(game));
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void A_level_that_is_left_hears_no_more_of_its_record()
    {
        using var game = new StartedGame();
        game.play(1);
        for (var i = 0; i < 3; i++)
        {
            game.move();
            game.waitUntil(() => game.field.active);
            game.step(10);
        }
        game.playBack(ReplayRecorder.getInstance().record);
        game.waitUntil(() => ReplayRecorder.getInstance().record.Contains(';'));
        game.play(2);
        var begun = ReplayRecorder.getInstance().record;
        game.step(600);
        Assert.Equal(begun, ReplayRecorder.getInstance().record);
        Assert.Equal(2, game.level.getLevel());
        Assert.Empty(Host.Faults);
    }

    /// <summary>Lots may bring other numbers of moves than the usual one.</summary>
    [Fact]
    public void Bought_moves_are_as_many_as_they_were()
    {
        using var game = new StartedGame();
        game.play(1);
        var begun = ReplayRecorder.getInstance().record;
        game.level.injector!.Get<BoosterController>().testBooster = "any";
        game.bus.dispatchEvent(new BoosterEvent(BoosterEvent.BOOSTER, Reward.TH_BONUS_MOVES)
        {
            associatedBillingItem = new BillingItem(new ValueMap { ["rewards"] = """[{"name":"bonusMoves","count":1,"movesCount":3}]""" }),
        });
        game.step(30);
        var (record, moves) = (ReplayRecorder.getInstance().record, game.field.getCounter().getValue(LevelCounter.HAS_MOVES));

        game.playBack(record);
        game.waitUntil(() => ReplayRecorder.getInstance().record == begun);
        game.waitUntil(() => ReplayRecorder.getInstance().record == record);
        Assert.Equal(moves, game.field.getCounter().getValue(LevelCounter.HAS_MOVES));
        Assert.Empty(Host.Faults);
    }

    /// <summary>It goes fast up to a step, and from there at the tester's pace. What he changed on the board is changed again.</summary>
    [Fact]
    public void A_record_can_be_taken_step_by_step()
    {
        using var game = new StartedGame();
        game.play(1, new GameStateData { replaySeed = 917 });
        game.waitUntil(() => game.field.active);
        var (steps, injector) = (new List<int>(), game.level.injector!);
        var player = injector.instantiateUnmapped<ReplayPlayer>();
        player.initialize(5, 3, static () => { }, steps.Add);
        var begun = ReplayRecorder.getInstance().record;
        var before = (kinds(0, 0), kinds(1, 0));
        player.play(["6,0,0", "5,1,0", "3,2", "4,0,1", "4,1,1", "7"], 0.5f, speedUpToStep: 2);

        game.step(30);
        Assert.Equal([0, 1], steps);
        Assert.NotEqual(before.Item1.stoneType, kinds(0, 0).stoneType);
        Assert.NotEqual(before.Item2.effect, kinds(1, 0).effect);
        player.playOneStep();
        game.step(60);
        Assert.Equal([0, 1, 2], steps);
        player.resume();
        game.waitUntil(() => steps.Count == 7);
        Assert.Equal(begun + ";6,0,0;5,1,0;3,2;4,0,1;4,1,1;7", ReplayRecorder.getInstance().record);
        Assert.Equal(1, game.field.getCounter().movesLeft);
        Assert.Empty(Host.Faults);

        (StoneType stoneType, StoneEffect effect) kinds(int x, int y) => (game.field.getStone(x, y)!.getStoneType(), game.field.getStone(x, y)!.effect);
    }

    static string picture(StartedGame game) =>
        BoardText.picture(game.field.fieldTable) + game.field.getCounter().getValue(LevelCounter.SCORES);

    static void useWand(StartedGame game)
    {
        game.bus.dispatchEvent(new BoosterEvent(BoosterEvent.BOOSTER, "wand"));
        game.step(30);
        var stone = game.field.selectStones(StoneSelector.ALL, SelectType.ACTIVE_FIELD)[9];
        game.bus.dispatchEvent(new InteractiveStoneMouseEvent(InteractiveStoneMouseEvent.RAW_CLICK,
            game.level.injector!.Get<CellsLayer>().getPoint(stone.posX, stone.posY), game.field.getCell(stone.posX, stone.posY)!));
        game.step(10);
        game.waitUntil(() => game.field.active);
        game.step(30);
    }

    static void swapInVain(StartedGame game)
    {
        var moves = game.field.findPossibleCombination(RULE_EQUAL_TYPE.instance);
        var stone = game.field.selectStones(StoneSelector.ALL, SelectType.ACTIVE_FIELD).First(stone =>
            game.field.getStoneNear(stone.posX, stone.posY, Direction.RIGHT, SelectType.ACTIVE_FIELD) is { } other
            && !moves.Any(move => move.stone == stone || move.stone == other));
        game.bus.dispatchEvent(new DragEvent(
            stone, game.field.getStoneNear(stone.posX, stone.posY, Direction.RIGHT, SelectType.ACTIVE_FIELD), Direction.RIGHT));
        game.step(10);
        game.waitUntil(() => game.field.active);
        game.step(10);
    }
}
