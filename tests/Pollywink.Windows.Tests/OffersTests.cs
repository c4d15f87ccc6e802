using System.Text;
using System.Threading;
using pellatrove.domain;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.social;
using pellatrove.ui.components.scroll;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using Pollywink.Tests.state;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>What costs money is shown, bought or declined, and always ends.</summary>
public class OffersTests
{
    const int COINS = 100;

    static readonly (string, object?) SALE =
        ("billingAction", new ValueMap { ["actionId"] = 1.0, ["actionType"] = "Easter", ["itemId"] = "sale_season" });

    static DialogManager windows => Repository.getInstance().dialogManager;
    static User user => Repository.getInstance().user;
    static DialogWindowQuorlin window => (DialogWindowQuorlin)windows.currentWindow()!;

    /// <param name="choice">In the store; none for a player who closes the dialog.</param>
    [Theory]
    [InlineData("Christmas", "sale_season", "Buy", 550)]
    [InlineData("Universal", "sale_universal", "Buy", 200)]
    [InlineData("Easter", "sale_season", "Cancel")]
    [InlineData("FirstPayment", "sale_universal", "Fail")]
    [InlineData("Halloween", "sale_season", null)]
    [InlineData("Halloween", "nothing", null)]
    public void A_sale_is_bought_or_declined(string type, string item, string? choice, int coins = 0)
    {
        using var game = begin(("billingAction", new ValueMap
        {
            ["actionId"] = 1.0, ["actionType"] = type, ["itemId"] = item, ["expires"] = TimeUtil.localTime + 90_000,
        }));
        windows.createWindow(user.billingAction.windowName);
        if (item != "nothing")
        {
            meet(game, user.billingAction.windowName);
            Assert.Equal("-50%", text("PopupSaleBadge.tfSalePercent").Split(' ')[0]);
            if (choice != null) buy(game, "ButtonBuy", choice);
            if (choice is "Cancel" or "Fail")
            {
                meet(game, DialogList.PURCHASE_FAILED_DIALOG);
                leave(game, user.billingAction.windowName);
                buy(game, "ButtonBuy", choice);
                meet(game, DialogList.PURCHASE_FAILED_DIALOG);
                leave(game, user.billingAction.windowName);
            }
            if (choice != "Buy") leave(game, null);
        }
        waitForEnd(game);
        Assert.Equal(COINS + coins, user.currency.coins);
    }

    /// <param name="next">What opens when the player has decided.</param>
    [Theory]
    [InlineData("Buy", null, 100)]
    [InlineData("Cancel", DialogList.SHOP_LIFE)]
    [InlineData(null, DialogList.SHOP_LIFE)]
    public void Who_declines_the_first_offer_gets_what_he_came_for(string? choice, string? next, int coins = 0)
    {
        using var game = begin();
        windows.createWindow(DialogList.NEW_PAYER_PROMOTION_DIALOG, new NewPayerPromotionWindowParams(DialogList.SHOP_LIFE, null, null, null));
        meet(game, DialogList.NEW_PAYER_PROMOTION_DIALOG);
        Assert.Equal("$0.99", text("tfOldPrice"));
        if (choice != null) buy(game, "ButtonPlay", choice);
        if (choice != "Buy") leave(game, next);
        if (next != null) leave(game, null);
        waitForEnd(game);
        Assert.Equal(COINS + coins, user.currency.coins);
    }

    [Fact]
    public void Offers_for_who_comes_back_open_one_after_the_other_and_one_without_an_item_stops_nobody()
    {
        using var game = begin(("specialOffer", new[] { "back_present_2", "nothing", "back_sale" }.Select(static item => (object?)new ValueMap
        {
            ["actionId"] = 1.0, ["actionType"] = "ComebackOffer", ["itemId"] = item,
        }).ToList()));
        game.openMap(1);
        List<string> seen = [];
        for (var i = 0; i < 2; i++)
        {
            meet(game, DialogList.WELCOME_BACK_DIALOG);
            seen.Add(window.getElement("PopupCanvas.CornerRibbon")!.visible ? text("CornerRibbon.tfOffer") : "free");
            var old = window;
            for (var presses = 0; presses < 2 && !old.closed; presses++)
            {
                Mouse.press(old.getElement("PopupCanvas.ButtonClose")!);
                game.wait(3);
            }
        }
        meet(game, DialogList.GAME_START);
        Assert.Equal(["free", "-50%"], seen);
        Assert.False(windows.isWaitViewVisible);
    }

    /// <param name="isPaid">The connection is lost while the player pays; otherwise before he wants to.</param>
    [Theory]
    [InlineData(DialogList.SEASON_ACTION_DIALOG, "ButtonBuy", false)]
    [InlineData(DialogList.SEASON_ACTION_DIALOG, "ButtonBuy", true, 550)]
    [InlineData(DialogList.NEW_PAYER_PROMOTION_DIALOG, "ButtonPlay", false)]
    [InlineData(DialogList.NEW_PAYER_PROMOTION_DIALOG, "ButtonPlay", true, 100)]
    [InlineData(DialogList.WELCOME_BACK_DIALOG, "WelcomeSaleBlock.ButtonBuy", false)]
    [InlineData(DialogList.WELCOME_BACK_DIALOG, "WelcomeSaleBlock.ButtonBuy", true, 100)]
    [InlineData(DialogList.UNLIMITED_LIVES_EXPIRED_DIALOG, "ButtonExtend", false)]
    [InlineData(DialogList.SHOP_LIFE, "BlockUnlimLives.ButtonBuy", false)]
    [InlineData(DialogList.SHOP_LIFE, "BlockUnlimLives.ButtonBuy", true)]
    [InlineData(DialogList.SHOP_COINS, "ItemsContainer", false)]
    [InlineData(DialogList.SHOP_COINS, "ItemsContainer", true, 100)]
    public void Who_loses_the_connection_pays_once_or_not_at_all(string dialog, string button, bool isPaid, int coins = 0)
    {
        using var game = begin(SALE);
        open(game, dialog);
        var web = Host.Web;
        if (!isPaid) Host.Web = new MemoryWeb();
        press(button);
        if (isPaid)
        {
            game.waitUntil(static () => StandInWindow.Open != null);
            Host.Web = new MemoryWeb();
            StandInWindow.Open!.Choose("Buy");
        }
        game.waitUntil(static () => !ApiConnector.getInstance().online && !windows.isWaitViewVisible);
        leaveAll(game);
        waitForEnd(game);
        Assert.Equal(COINS + coins, user.currency.coins);

        Host.Web = web;
        game.waitUntil(static () => ApiConnector.getInstance().online);
        game.wait(2);
        Assert.Equal(COINS + coins, user.currency.coins);
    }

    /// <summary>Nobody pays for what the server wouldn't give.</summary>
    [Theory]
    [InlineData(DialogList.SEASON_ACTION_DIALOG, "ButtonBuy")]
    [InlineData(DialogList.NEW_PAYER_PROMOTION_DIALOG, "ButtonPlay")]
    [InlineData(DialogList.WELCOME_BACK_DIALOG, "WelcomeSaleBlock.ButtonBuy")]
    [InlineData(DialogList.UNLIMITED_LIVES_EXPIRED_DIALOG, "ButtonExtend")]
    [InlineData(DialogList.SHOP_LIFE, "BlockUnlimLives.ButtonBuy")]
    [InlineData(DialogList.SHOP_COINS, "ItemsContainer")]
    public void A_server_that_refuses_the_sale_comes_before_the_store(string dialog, string button)
    {
        using var game = begin(SALE);
        open(game, dialog);
        var server = Host.Web;
        Host.Web = new MemoryWeb { Answer = (url, body) => ask(server, url, Encoding.UTF8.GetString(body ?? []).Replace("sig=", "sig=0")) };
        press(button);
        game.waitUntil(static () => windows.isWaitViewVisible);
        game.waitUntil(static () => !windows.isWaitViewVisible);
        Assert.Null(StandInWindow.Open);
        leaveAll(game);
        waitForEnd(game);

        static MemoryWebCall ask(IWeb server, string url, string body)
        {
            var answer = server.Post(url, Encoding.UTF8.GetBytes(body));
            SpinWait.SpinUntil(() => answer.Done);
            return new MemoryWebCall { Text = answer.Text, Error = answer.Error };
        }
    }

    [Theory]
    [InlineData(StoreMood.Failing, DialogList.ALERT_DIALOG)]
    [InlineData(StoreMood.Silent, DialogList.CONNECT_DIALOG)]
    public void Before_a_closed_store_nobody_waits_for_ever(StoreMood mood, string news)
    {
        using var game = new PlayedGame(clock: TimeProvider.System, hasStore: true, prepare: () => ((TestStore)Host.Store).Mood = mood);
        game.setProgress([0], 1);
        windows.createWindow(DialogList.SETTINGS_DIALOG);
        game.waitForDialog();
        windows.createWindow(DialogList.SHOP_COINS, top: true);
        meet(game, news);
        leave(game, null);
        windows.closeAll();
        waitForEnd(game);
    }

    static PlayedGame begin(params (string, object?)[] more)
    {
        var game = new PlayedGame(clock: TimeProvider.System, hasStore: true);
        var data = new ValueMap();
        foreach (var (name, value) in more) data[name] = value;
        game.setProgress([0], data, 1);
        SocialApi.getInstance().initBilling();
        game.waitUntil(SocialApi.getInstance().isBillingReady);
        return game;
    }

    static void open(PlayedGame game, string dialog)
    {
        windows.createWindow(dialog, dialog != DialogList.WELCOME_BACK_DIALOG ? null
            : new WelcomeBackWindowParams(new BillingAction(new ValueMap { ["actionType"] = "ComebackOffer", ["itemId"] = "back_sale" })));
        meet(game, dialog);
    }

    /// <summary>In a list, its first entry.</summary>
    static void press(string button)
    {
        var place = window.getElement("PopupCanvas." + button)!;
        Mouse.press(place is UIGridScrollController packs ? (DisplayObject)packs.tiles[0] : place);
    }

    static void buy(PlayedGame game, string button, string choice)
    {
        Mouse.press(window.getElement("PopupCanvas." + button)!);
        game.answer(choice);
    }

    static string text(string element) => window.getTextField("PopupCanvas." + element)!.text!;

    static void meet(PlayedGame game, string dialog) =>
        game.waitUntil(() => windows.currentWindow() is { opened: true, closed: false } window && window.getName() == dialog);

    static void leave(PlayedGame game, string? next)
    {
        windows.onEscapeButtonClicked();
        if (next != null) meet(game, next);
    }

    /// <summary>Whatever follows, too.</summary>
    static void leaveAll(PlayedGame game)
    {
        for (var left = 5; left > 0 && windows.currentWindow() != null; left--)
        {
            windows.onEscapeButtonClicked();
            game.wait(2);
        }
    }

    static void waitForEnd(PlayedGame game)
    {
        game.waitUntil(static () => windows.currentWindow() == null && !windows.isWaitViewVisible);
        Assert.Empty(Host.Faults);
    }
}
