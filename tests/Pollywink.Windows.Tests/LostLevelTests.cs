using injection;
using pellatrove;
using pellatrove.assets;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.fuuu;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.sound;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>A level without moves goes on when the player buys some, and can be tried again when not.</summary>
public class LostLevelTests
{
    [Fact]
    public void Moves_are_paid_once_also_when_the_level_refuses_them_at_first()
    {
        using var game = new StartedGame(opensDialogs: true);
        Repository.getInstance().billingItemManager.parse([new ValueMap
        {
            ["id"] = 1.0, ["name"] = "bonusMoves_lot1", ["priceCoins"] = 9.0,
            ["rewards"] = """[{"name":"bonusMoves","count":1,"movesCount":5}]""",
        }]);
        game.play(1);
        playLastMove(game);
        Assert.Equal(DialogList.GAME_LOSE, game.windows.currentWindow()!.getName());

        pressOffer(game);
        var boosters = game.level.injector!.Get<BoosterController>();
        game.waitUntil(boosters.isHandler);
        ApiConnector.getInstance().clear();
        boosters.onResponse(new ValueMap { ["response"] = new ValueMap() });
        Assert.Equal((91, 0), moneyAndMoves(game));
        pressOffer(game);
        game.step(60);
        Assert.Equal((91, 5), moneyAndMoves(game));
        Assert.Null(game.windows.currentWindow());
        Assert.True(game.field.active);
        Assert.Equal(0, Repository.getInstance().user.boosters.bonusMoves);
        Assert.All(Host.Faults, static fault => Assert.Matches("bonusMoves is 0|booster not used", fault));
    }

    [Fact]
    public void Who_refuses_has_lost_and_may_try_again()
    {
        using var game = new StartedGame(opensDialogs: true);
        game.play(1);
        playLastMove(game);

        // Whoever presses at once has not seen yet what it is about.
        game.step(24 + 15);
        game.windows.onEscapeButtonClicked();
        Assert.False(game.windows.currentWindow()!.closed);
        game.step(5);
        game.windows.onEscapeButtonClicked();
        game.waitUntil(() => game.windows.currentWindow() is { opened: true, closed: false });
        Assert.Equal(DialogList.RETRY_DIALOG, game.windows.currentWindow()!.getName());
        Assert.Single(game.bus.events, GameEvent.LOSE);
        Assert.Equal("level_failed", Repository.getInstance().levelResult.result);

        // Who has lives without end needs none of the others.
        Repository.getInstance().user.lives.parse(new ValueMap { ["maxLives"] = 5.0, ["unlimitedLifeExpirationTime"] = 1e15 });
        var lost = game.level;
        var lives = ApplicationLayers.getInstance().dialogLayerTop.children.OfType<RewardEffectsLayer>().Single();
        game.press("ButtonRetry");
        game.step(9);
        Assert.InRange(lives.alpha, 0.3f, 0.7f);
        game.step(7);
        Assert.InRange(lives.alpha, 0, 0.2f);
        game.waitUntil(() => game.states.isStateStarted() && game.level != lost);
        game.step(60);
        Assert.Null(game.windows.currentWindow());
        Assert.True(game.level.data!.reload);
        Assert.Equal(0, ApplicationLayers.getInstance().clickBlocker.numChildren);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void Who_has_no_life_left_buys_some_and_tries_again()
    {
        using var game = new StartedGame(opensDialogs: true);
        var repository = Repository.getInstance();
        repository.billingItemManager.parse([new ValueMap
        {
            ["id"] = 1.0, ["name"] = "l_restoreLife_1", ["priceCoins"] = 12.0, ["rewards"] = """[{"name":"restoreLife","count":1}]""",
        }]);
        game.play(1);
        playLastMove(game);
        game.step(60);
        game.windows.onEscapeButtonClicked();
        game.waitUntil(() => game.windows.currentWindow() is { opened: true, closed: false });
        repository.user.lives.parse(new ValueMap { ["lives"] = 0.0, ["maxLives"] = 5.0 });
        var lost = game.level;
        game.press("ButtonRetry");
        game.waitUntil(() => game.windows.currentWindow() is { opened: true, closed: false } dialog && dialog.getName() == DialogList.SHOP_LIFE);
        game.press("BlockBuyLives.ButtonBuy");
        game.waitUntil(() => game.states.isStateStarted() && game.level != lost);
        game.step(60);
        Assert.Equal(88, repository.user.currency.coins);
        Assert.True(game.level.data!.reload);
        Assert.Null(game.windows.currentWindow());
        Assert.False(game.windows.isWaitViewVisible);
        Assert.False(BuyingTests.showsPanels());
        Assert.Empty(Host.Faults);
    }

    [Theory]
    [InlineData(0, 1), InlineData(3600, 0)]
    public void A_heart_is_heard_to_break_only_where_a_life_is_lost(int unlimitedSeconds, int heard)
    {
        using var game = new StartedGame(opensDialogs: true);
        LocalUserDataProcessor.getInstance().user.addUnlimitedLives(unlimitedSeconds);
        game.play(1);
        var (sounds, broken) = (Repository.getInstance().soundManager, 0);
        sounds.init();
        sounds.playSound(Sounds.CLICK);
        game.waitUntil(static () => ((SilentSound)Host.Sound).Channels.Count > 0);
        ((SilentSound)Host.Sound).Channels.ForEach(channel => channel.PlayedOnce += (clip, _) =>
            broken += clip == AssetManager.getSound(Sounds.LIFE_LOOSE_JINGLE)?.clip ? 1 : 0);
        game.windows.createWindow(
            DialogList.RETRY_DIALOG, new LevelLoseWindowParams(game.level, sendEndLevel: true, game.level.injector!.Get<FuuuChecker>(), null));
        game.step(60);
        Assert.Equal(heard, broken);
    }

    [Theory]
    [InlineData("ButtonRetry", "level_state")]
    [InlineData("ButtonClose", "map_state")]
    public void Other_games_report_the_loss_when_the_player_has_chosen(string button, string next)
    {
        using var game = new StartedGame(opensDialogs: true);
        game.play(1);
        var lost = game.level;
        game.windows.createWindow(DialogList.RETRY_DIALOG, new LevelLoseWindowParams(lost, sendEndLevel: true, lost.injector!.Get<FuuuChecker>(), null));
        game.step(60);
        Assert.Equal(0, Repository.getInstance().user.findLevel(1)!.loseStreak);
        game.press(button);
        game.waitUntil(() => game.states.isStateStarted() && game.states.currentState != lost);
        Assert.Equal((next, 1), (game.states.currentState!.stateName, Repository.getInstance().user.findLevel(1)!.loseStreak));
        Assert.False(game.windows.isWaitViewVisible);
    }

    /// <summary>Until the dialog about it begins to open.</summary>
    static void playLastMove(StartedGame game)
    {
        game.move();
        game.waitUntil(() => !game.field.active);
        var counter = game.level.getCounter();
        counter.setCounterValue(LevelCounter.HAS_MOVES, counter.getValue(LevelCounter.MOVE_COUNT));
        game.waitUntil(() => game.windows.currentWindow() != null);
    }

    static void pressOffer(StartedGame game)
    {
        game.step(60);
        game.press("ContainerMovesBlocks_center");
    }

    static (int coins, int moves) moneyAndMoves(StartedGame game)
    {
        var counter = game.level.getCounter();
        return (Repository.getInstance().user.currency.coins,
            counter.getValue(LevelCounter.HAS_MOVES) - counter.getValue(LevelCounter.MOVE_COUNT));
    }
}
