/*
 * Buys with money, coins and films against a test server and a test store, and breaks the
 * connection, the store or the run in between. A test starts a purchase, answers the store's
 * window, then waits until a callback has written its outcome into _news. Single() makes sure that
 * there was just one outcome, and the wait screen must be gone. A further run() loads the player
 * again, which shows that the result was kept and that nothing is given or charged twice.
 */
using GameServer;
using pellatrove.net;
using pellatrove.social;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using vantex.events;
using Xunit;

namespace pellatrove.billing;

/// <summary>What the player pays for is his, once, whatever happens to the game, the store and the server.</summary>
public sealed class PurchaseTests : ShopTestBase
{
    readonly List<string> _news = [];

    /// <summary>
    /// The base constructor has already laid out the store's list, so the first run finds its
    /// goods.
    /// </summary>
    public PurchaseTests() => run();

    static double coins => repository.user.currency.coins;

    /// <summary>
    /// The player begins with 20 coins and the pack holds 550, so a sale makes 570.
    /// </summary>
    [Theory]
    [InlineData("Buy", 570, "success")]
    [InlineData("Cancel", 20, "cancel")]
    [InlineData("Fail", 20, "fail")]
    public void The_store_has_the_last_word(string choice, double expected, string end)
    {
        var pack = repository.billingItemManager.getItemById(PACK)!;
        // The old price comes from the entry coins_2_oldprice, which is not for sale itself.
        Assert.Equal(("$4.99", "$9.99", true), (pack.priceText, pack.oldPriceText, pack.isAvaliable));

        buy();
        Assert.True(dialogs.isWaiting);
        StandInWindow.Open!.Choose(choice);
        until(() => _news.Count > 0);
        Assert.Equal((expected, end, false), (coins, _news.Single(), dialogs.isWaiting));
        Assert.Equal(choice == "Cancel" ? 31 : 1, repository.user.profileType);
        run();
        Assert.Equal(expected, coins);
    }

    /// <summary>The program was killed between the sale and everything else.</summary>
    [Fact]
    public void What_was_paid_for_in_a_run_that_ended_comes_with_the_next_one()
    {
        // This listener answers each sale with false, so the store keeps it as not finished, as
        // when the program ends before the coins are given.
        Host.Store.Load([new StoreItem(PACK, true)], new Killed());
        seconds(1);
        Host.Store.Buy(PACK);
        StandInWindow.Open!.Choose("Buy");
        seconds(1);
        Assert.Equal(20, coins);

        // The first run brings the coins, the second shows that they don't come again. No window
        // may open, since the sale is already made.
        for (var start = 0; start < 2; start++)
        {
            run();
            billing.checkForNotFinishedPurchaes();
            seconds(5);
            Assert.Null(StandInWindow.Open);
            Assert.Empty(MobileBillingApi.getInstance().getNotFinishedProducts());
            Assert.Equal((570, false), (coins, dialogs.isWaiting));
        }
    }

    [Theory]
    [InlineData(Mishap.CutBefore)]
    [InlineData(Mishap.CutAfter)]
    public void A_lost_connection_and_a_failing_listener_cost_the_player_nothing(Mishap mishap)
    {
        // A listener that throws must not keep the purchase from being completed.
        repository.eventDispatcher.addEventListener(BillingApi.BILLING_CONFIRM, static _ => throw new InvalidOperationException("report"));
        server.Upset("user.getCustomParams", mishap);
        buy();
        StandInWindow.Open!.Choose("Buy");
        until(() => _news.Count > 0);
        Assert.Equal((570, "success", false), (coins, _news.Single(), dialogs.isWaiting));

        // Leaves time to connect again. After the following call the server's own record must hold
        // the 570 coins, and not only the game.
        seconds(10);
        Assert.True(connector.online);
        answerTo(net.methods.Methods.makeUserUpdate());
        Assert.Equal(570, known.Currency.Number("coins"));
        run();
        Assert.Equal(570, coins);
    }

    [Fact]
    public void What_the_store_does_not_have_cannot_be_bought()
    {
        shipped.Add("testStore.json", "[]");
        // The constructor's run has read the full list, so the empty one counts only after another
        // start.
        run();
        buy(opens: false);
        Assert.Equal(("fail", false), (_news.Single(), dialogs.isWaiting));
    }

    [Fact]
    public void Who_loses_the_connection_before_the_store_opens_learns_why_nothing_happens()
    {
        server.Upset("billing.startTransaction", Mishap.CutBefore);
        buy(opens: false);
        Assert.Equal(("fail", false), (_news.Single(), dialogs.isWaiting));
        // A failure alone would leave the player guessing; the connect window gives the reason.
        Assert.Contains(DialogList.CONNECT_DIALOG, dialogs.opened);
    }

    /// <param name="mishap">What happens to the call; none when there is no connection to begin with.</param>
    [Theory]
    [InlineData(Mishap.None)]
    [InlineData(Mishap.CutBefore)]
    [InlineData(Mishap.CutAfter)]
    [InlineData(null)]
    public void Coins_buy_once_with_and_without_the_server(Mishap? mishap)
    {
        // No value means offline from the start, whereas None leaves the call alone.
        if (mishap is { } known) server.Upset("billing.buyItem", known);
        else connector.updateMode(ApiConnector.OFFLINE);
        var wands = repository.billingItemManager.getItemById("b_wand_3")!;
        billing.buy(wands, note("success"), note("fail"));
        until(() => _news.Count > 0);
        // 20 coins less a price of 15 leave 5. The same numbers after the next run show that the
        // server neither charged again nor took the wands back.
        Assert.Equal((5, 6, "success", false), (coins, repository.user.boosters.wand, _news.Single(), dialogs.isWaiting));
        run();
        Assert.Equal((5, 6), (coins, repository.user.boosters.wand));
    }

    /// <summary>What is bought in the shop is a purchase, too, but the first one isn't forgotten over it.</summary>
    [Theory]
    [InlineData("Buy", "success", "enough")]
    [InlineData("Cancel", "cancel", "too few")]
    public void Who_has_too_few_coins_comes_into_the_shop(string choice, string end, string result)
    {
        var wands = repository.billingItemManager.getItemById("b_wand_3")!;
        // One coin more than the player has, which sends him to the shop.
        wands.setDbPrice(21);
        billing.buy(wands, note("success"), note("fail"), null, item => _news.Add(item == wands ? "enough" : "wrong"), note("too few"));
        var shop = Assert.IsType<ShopCoinsWindowParams>(dialogs.opened[DialogList.SHOP_COINS]);
        buy();
        StandInWindow.Open!.Choose(choice);
        until(() => _news.Count > 0);
        // The choice is made on closing: with 570 coins the wands can be bought, with 20 still
        // not. The callback must get the wands and not the pack bought in between.
        shop.onClose!(null);
        Assert.Equal([end, result], _news);
    }

    [Theory]
    [InlineData(StoreMood.Failing, "PurchasingUnavailable")]
    [InlineData(StoreMood.Silent, "timeout")]
    public void A_closed_store_is_reported_once_and_may_open_later(StoreMood mood, string reason)
    {
        var store = new TestStore { Mood = mood };
        Host.Store = store;
        var api = new MobileBillingApi();
        api.addEventListener(Event.COMPLETE, _ => _news.Add("ready"));
        api.addEventListener(ErrorEvent.ERROR, e => _news.Add(((ErrorEvent)e).text!));
        api.initProductList();
        // Long enough for the silent store to run into its timeout, and for a second report to
        // show if there were one.
        seconds(20);
        Assert.Equal([reason], _news);
        Assert.False(api.initialized);

        store.Mood = StoreMood.Ready;
        api.initProductList();
        seconds(20);
        Assert.Equal([reason, "ready"], _news);
    }

    [Theory]
    [InlineData("Finish", 3, "success")]
    [InlineData("Finish", 3, "success", Mishap.CutBefore)]
    [InlineData("Finish", 3, "success", Mishap.CutAfter)]
    [InlineData("Skip", 2, "fail")]
    public void A_film_is_paid_for_once_when_it_was_seen(string choice, int lives, string end, Mishap mishap = Mishap.None)
    {
        // Set at the server before a new run, because the game takes its lives from there.
        known.Lives["lives"] = 2;
        run();
        server.Upset("unityAds.checkVideoReward", mishap);
        // The number under "odd" stands where other entries have an object; the parser has to get
        // past it to unityAds.
        repository.gameConfig.parse(data("""{"adVideoConfig":{"odd":5,"unityAds":{"enabled":true,"gameId":"g","placementId":"p"}}}"""));
        repository.adManager.initialize();
        billing.buy(repository.billingItemManager.getItemById("lives_video_1")!, note("success"), note("fail"), isVideo: true);
        seconds(1);
        StandInWindow.Open!.Choose(choice);
        until(() => _news.Count > 0);
        // Two lives at the start, so lives - 2 is 1 for a film seen to its end and 0 for a skipped
        // one.
        Assert.Equal((end, false, lives - 2), (_news.Single(), dialogs.isWaiting, repository.buyLivesByVideo));
        run();
        Assert.Equal((lives, lives), (repository.user.lives.lives, known.Lives.Integer("lives")));
    }

    /// <summary>A new run of the program, until the store is ready.</summary>
    void run()
    {
        // Emptied before the start, so that outcomes of the last run aren't taken for those of
        // this one.
        _news.Clear();
        open();
        Assert.True(SocialApi.getInstance().isBillingReady());
    }

    void buy(bool opens = true)
    {
        billing.buy(repository.billingItemManager.getItemById(PACK)!, note("success"), note("fail"), note("cancel"));
        // When the store is expected not to open, the outcome itself is the only sign that the
        // attempt is over.
        until(() => opens ? StandInWindow.Open != null : _news.Count > 0);
    }

    Action note(string end) => () => _news.Add(end);

    sealed class Killed : IStoreListener
    {
        public void Ready() { }
        public void LoadFailed(string reason) { }
        public bool Bought(string id, string receipt) => false;
        public void BuyFailed(string id, string reason) { }
    }
}
