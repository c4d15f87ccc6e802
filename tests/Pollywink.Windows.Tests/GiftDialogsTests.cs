using pellatrove.domain;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using Pollywink.Tests.state;
using Xunit;
using static Pollywink.Tests.state.Visits;

namespace Pollywink.Tests.windows;

/// <summary>What a player meets who has only started the game: treats, chests on the road, and how he earns coins.</summary>
public class GiftDialogsTests
{
    const string TAKE = "PopupCanvas.ButtonTake", OK = "PopupCanvas.ButtonOk";

    readonly Wall _clock = new();

    [Fact]
    public void Two_days_of_a_player()
    {
        using var game = new PlayedGame(clock: _clock);
        for (var level = 1; level <= 7; level++) win(game, level);
        game.openMap(1);

        meet(game, DialogList.DAILY_BONUS_DIALOG);
        Assert.Equal(["Today", "Day 2", "30m"], new[] { "1.tfDay", "2.tfDay", "4.tfCount" }.Select(static place => text("DailyBonusItem_" + place)));
        Mouse.press(window.getElement(TAKE)!);
        meet(game, DialogList.EVENT_CALL_DIALOG);
        Assert.Equal((104, "3d : 0h"), (user.currency.coins, text("tfTimer")));
        leave(game, DialogList.GAME_START);
        leave(game, null);

        // The level that comes has a chest.
        game.map.processLocationClick(game.map.locationView.findLabelEvent(8)!);
        meet(game, DialogList.EVENT_DIALOG);
        leave(game, DialogList.GAME_START);
        win(game, 8);
        game.openMap(1);
        meet(game, DialogList.GET_EVENT_DIALOG);
        Mouse.press(window.getElement(OK)!);
        meet(game, DialogList.GAME_START);
        Assert.Equal(108, user.currency.coins);

        // All is there again after a restart, and the next day brings the next treat.
        restart(game);
        Assert.Equal((108, 9), (user.currency.coins, user.findLastLevel()));
        game.openMap(1);
        meet(game, DialogList.EVENT_CALL_DIALOG);
        _clock.now = _clock.now.AddHours(13);
        restart(game);
        game.openMap(1);
        meet(game, DialogList.DAILY_BONUS_DIALOG);
        Assert.Equal("Today", text("DailyBonusItem_2.tfDay"));
        var wands = user.boosters.wand;
        leave(game, DialogList.EVENT_CALL_DIALOG);
        Assert.Equal((108, wands + 1), (user.currency.coins, user.boosters.wand));
    }

    /// <summary>Without a server there is no treat, and the map doesn't wait for one.</summary>
    [Fact]
    public void A_treat_or_a_chest_that_does_not_come_leads_back_to_the_map()
    {
        using var game = new PlayedGame(clock: _clock);
        for (var level = 1; level <= 8; level++) win(game, level);
        game.openMap(1);
        meet(game, DialogList.DAILY_BONUS_DIALOG);
        Host.Web = new MemoryWeb();
        Mouse.press(window.getElement(TAKE)!);
        meet(game, DialogList.GET_EVENT_DIALOG);
        Mouse.press(window.getElement(OK)!);
        meet(game, DialogList.CONNECT_DIALOG);
        Mouse.press(window.getElement("PopupCanvas.ButtonClose")!);
        meet(game, DialogList.GAME_START);
        Assert.Equal(100, user.currency.coins);
    }

    [Fact]
    public void Of_three_chests_the_one_that_was_not_opened_comes_again()
    {
        using var game = new PlayedGame(clock: _clock);
        for (var level = 1; level <= 13; level++) win(game, level);
        game.openMap(2);
        meet(game, DialogList.DAILY_BONUS_DIALOG);
        leave(game, DialogList.GET_EVENT_DIALOG);
        Mouse.press(window.getElement(OK)!);
        meetNext(game);

        var web = Host.Web;
        Host.Web = new MemoryWeb();
        Mouse.press(window.getElement(OK)!);
        meet(game, DialogList.CONNECT_DIALOG);
        Host.Web = web;
        Mouse.press(window.getElement("PopupCanvas.ButtonClose")!);
        meetNext(game);
        Assert.Equal(DialogList.GET_EVENT_DIALOG, window.getName());
        game.waitUntil(static () => ApiConnector.getInstance().online);
        Mouse.press(window.getElement(OK)!);
        meet(game, DialogList.GAME_START);

        restart(game);
        game.openMap(2);
        meet(game, DialogList.GET_EVENT_DIALOG);
        leave(game, DialogList.GAME_START);
        Assert.Equal(4, game.dialogs.Count(static name => name == DialogList.GET_EVENT_DIALOG));
    }

    [Theory]
    [InlineData(DialogList.WELCOME_BACK_DIALOG, "back_present_1")]
    [InlineData(DialogList.WELCOME_BACK_DIALOG, "back_present_2")]
    [InlineData(DialogList.GET_EVENT_DIALOG, "road_chest_1")]
    public void Who_leaves_is_not_held_back_by_a_server_that_refuses_the_present(string dialog, string item)
    {
        using var game = new PlayedGame(clock: _clock);
        game.setProgress([0], 1);
        var present = new ValueMap { ["actionType"] = "ComebackOffer", ["itemId"] = item };
        dialogs.createWindow(dialog, dialog == DialogList.GET_EVENT_DIALOG
            ? new EventWindowParams(new RewardEvent(present))
            : new WelcomeBackWindowParams(new BillingAction(present)));
        meet(game, dialog);
        leave(game, null);
    }

    [Fact]
    public void The_plus_beside_the_coins_says_where_they_come_from()
    {
        using var game = new PlayedGame(clock: _clock);
        var isClosed = false;
        dialogs.createWindow(DialogList.SHOP_COINS, new ShopCoinsWindowParams(_ => isClosed = true), top: true);
        meet(game, DialogList.ALERT_DIALOG);
        Assert.StartsWith("Coins come with", text("tfText"));
        leave(game, null);
        Assert.True(isClosed);
    }

    static string text(string element) => window.getTextField("PopupCanvas." + element)!.text!;
}
