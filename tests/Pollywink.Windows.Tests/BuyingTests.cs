/*
 * Buys boosters and lives by pressing the real buttons and checks coins, stock and displayed texts
 * after each step. The helper start gives a player with 100 coins, no wands and no lives, by
 * editing the embedded settings and user template before they reach the repository. The tests also
 * check what must not happen: paying twice, paying for full lives, or numbers that stay frozen
 * after a failed purchase.
 */
using injection;
using pellatrove;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.graphics.layers;
using pellatrove.localProgress;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.state;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using Platform;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>Boosters and lives are bought with the mouse, where the player lacks them.</summary>
public class BuyingTests
{
    static Repository repository => Repository.getInstance();

    static int coins => repository.user.currency.coins;

    [Fact]
    public void A_booster_of_which_none_is_left_can_be_bought_within_the_level()
    {
        using var game = start();
        game.play(1);
        game.step(60);
        var button = game.level.getUI()!.boostersPanel.getBoosterButton("wand")!;
        Mouse.press(button);
        game.step(30);
        Assert.Equal(DialogList.BOOSTER_SHOP, game.windows.currentWindow()!.getName());
        Assert.Equal(("Magic wand x3", "15"), (textOf(game, "tfTitle"), textOf(game, "tfCoinsCount")));

        game.press("ButtonBuy");
        game.waitUntil(() => game.windows.currentWindow() == null);
        // 100 coins less the price of 15 leave 85, and the pack of 3 wands is added to none.
        Assert.Equal((85, 3), (coins, repository.user.boosters.wand));
        Assert.Equal("3", button.tfCount!.text);
        Assert.False(showsPanels());

        // The board is the player's again.
        game.step(30);
        Mouse.press(button);
        // A press on the button now takes up the booster instead of opening the shop, since there
        // are wands to use.
        Assert.True(game.level.injector!.Get<BoosterController>().isHandler());
        Assert.Empty(Host.Faults);
    }

    /// <summary>The numbers stand still from the press on the button until something has been bought.</summary>
    [Fact]
    public void Numbers_go_on_when_there_are_too_few_coins()
    {
        using var game = start();
        game.play(1);
        game.step(60);
        // One coin fewer than the price of 15, so the purchase must fail and leave all 14.
        repository.user.currency.coins = 14;
        var button = game.level.getUI()!.boostersPanel.getBoosterButton("wand")!;
        Mouse.press(button);
        game.step(30);
        game.press("ButtonBuy");
        game.step(30);
        Assert.Equal((DialogList.CONNECT_DIALOG, "Too few coins"), (game.windows.currentWindow()!.getName(), textOf(game, "tfTitle")));
        game.press("ButtonClose");
        game.step(30);
        Assert.Equal((14, DialogList.BOOSTER_SHOP), (coins, game.windows.currentWindow()!.getName()));

        // Changes the stock without a purchase. The button must show it after the update, which
        // proves that the numbers are no longer held back.
        repository.user.boosters.setCount("wand", 2);
        repository.dispatchUserUpdate();
        Assert.Equal("2", button.tfCount!.text);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void Lives_come_back_for_coins_or_with_time()
    {
        using var game = start();
        game.states.manualStateRequest(GameState.MAP_STATE);
        game.waitUntil(game.states.isStateStarted);
        game.windows.createWindow(DialogList.SHOP_LIFE);
        game.step(5);
        // Who clicked twice meant the button below.
        game.press("BlockBuyLives.ButtonBuy");
        game.step(30);
        // The press came only 5 steps after the dialog was created and must have no effect.
        Assert.Equal((100, 0, "Out of lives"), (coins, repository.user.lives.lives, textOf(game, "tfTitle")));

        // Moves the last restoration back by one whole delay, from seconds to milliseconds, so
        // that a single tick brings exactly one life without waiting.
        repository.user.lives.livesRestored -= repository.gameConfig.restoreDelaySec * 1000;
        LivesRestorer.onTimerTick(0);
        Assert.Equal((1, "Lives"), (repository.user.lives.lives, textOf(game, "tfTitle")));

        game.press("BlockBuyLives.ButtonBuy");
        game.step(90);
        // Refilling costs 12 coins, 100 to 88, and raises the lives from 1 to the maximum of 5.
        Assert.Equal((88, 5), (coins, repository.user.lives.lives));
        // With all lives present, a further press must cost nothing.
        game.press("BlockBuyLives.ButtonBuy");
        game.step(90);
        Assert.Equal(88, coins);

        game.windows.onEscapeButtonClicked();
        game.step(30);
        Assert.Null(game.windows.currentWindow());
        Assert.False(showsPanels());
        Assert.Empty(Host.Faults);
    }

    /// <summary>The player has neither wands nor lives.</summary>
    static StartedGame start()
    {
        var game = new StartedGame(opensDialogs: true);
        var settings = (ValueMap)LocalDataProcessor.forceGetResponse("config.game", embed: true)!["response"]!;
        settings["locations"] = StartedGame.locations;
        // Removed before the settings are handed over.
        settings.Remove("boostersAvailability");
        repository.setGameConfig(settings);

        var player = LocalDataProcessor.forceGetResponse("user.template", embed: true)!;
        var data = (ValueMap)player["response"]!;
        data["boosters"] = new ValueMap { ["wand"] = 0.0 };
        // The time of restoration is the present, so no life is due yet when a test begins.
        data["lives"] = new ValueMap { ["lives"] = 0.0, ["maxLives"] = 5.0, ["livesRestored"] = repository.timeUtil.serverTimeMs };
        // data is the map inside player, so the edits above reach both the local processor and the
        // repository, which must agree on the same player.
        LocalUserDataProcessor.getInstance().loadFromResponse(player, updateLocalData: false);
        repository.setUser(data);
        return game;
    }

    /// <summary>Above the dialogs.</summary>
    internal static bool showsPanels() => ApplicationLayers.getInstance().dialogLayerTop.children.Any(static child => child is RewardEffectsLayer);

    /// <summary>
    /// Takes the path below PopupCanvas and needs an open dialog that has such a text field.
    /// </summary>
    static string? textOf(StartedGame game, string element) =>
        ((DialogWindowQuorlin)game.windows.currentWindow()!).getTextField("PopupCanvas." + element)!.text;
}
