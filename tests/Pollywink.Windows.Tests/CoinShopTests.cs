/*
 * Checks the coin shop with a store that answers at once: the packs and discounts for a profile,
 * the extras a pack names, an offer that arrives while the shop is open, and packs by country for
 * paying by phone. The helper open adds one more item to the embedded settings, puts PriceList in
 * place as the host's store and only then opens the dialog. tilesOf and describe turn what the
 * dialog shows into lists and short texts, which the tests compare.
 */
using System.Globalization;
using pellatrove;
using pellatrove.billing;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.state;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using pellatrove.windows.shopCoinsDialog;
using Platform;
using Pollywink.Tests.state;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>The shop of coins looks as it suits the player's purse.</summary>
public class CoinShopTests
{
    /// <summary>
    /// Prices are in hundredths, so 9999 is shown as $99.99. The rewards are themselves a JSON text
    /// within the JSON, hence the escaped quotes.
    /// </summary>
    const string LARGEST = """{"name": "coins_6", "isShopItem": true, "priceFb": 9999, "rewards": "[{\"name\":\"coins\",\"count\":14000}]"}""";

    /// <summary>
    /// Five packs are shown though six are for sale: 211 and 1 leave out the largest, 221 begins
    /// with it and leaves out the smallest. Its discount is still measured against 100 for $0.99:
    /// 14000 coins would cost $138.60, so $99.99 is 28% less.
    /// </summary>
    [Theory]
    [InlineData(211, "100 $0.99|550 $4.99 -8%|1200 $9.99 -16%|2500 $19.99 -19%|6500 $49.99 -22%")]
    [InlineData(1, "100 $0.99|550 $4.99|1200 $9.99 -8%|2500 $19.99 -12%|6500 $49.99 -15%")]
    [InlineData(221, "14000 $99.99 -28%|6500 $49.99 -22%|2500 $19.99 -19%|1200 $9.99 -16%|550 $4.99 -8%")]
    public void Packs_are_compared_with_the_one_that_the_player_would_take(int profile, string expected)
    {
        using var game = open(profile, LARGEST);
        var tiles = tilesOf(game);
        Assert.Equal(expected, string.Join('|', tiles.OfType<ShopCoinItem>().Select(describe)));

        // Without a server nobody pays, and nobody waits.
        Mouse.press(tiles.OfType<ShopCoinItem>().First());
        game.step(30);
        Assert.Equal(DialogList.CONNECT_DIALOG, game.windows.currentWindow()!.getName());
        Assert.False(game.windows.isWaitViewVisible);
        Assert.Null(StandInWindow.Open);
        Assert.Empty(Host.Faults);
    }

    /// <summary>
    /// The same item looks different by profile: 211 names the unlimited lives, whose 7200 seconds
    /// read "2h", and 1 names the 200 extra coins.
    /// </summary>
    [Theory]
    [InlineData(211, "700 2h $6.99")]
    [InlineData(1, "700 Free +200 $6.99")]
    public void A_pack_says_what_comes_with_its_coins(int profile, string expected)
    {
        using var game = open(profile, """
            {"name": "coins_sale", "isShopItem": true, "priceFb": 699, "priceFbOld": 1399,
             "rewards": "[{\"name\":\"coins\",\"count\":700,\"extraCount\":200},{\"name\":\"unlimitedLives\",\"count\":7200}]"}
            """);
        Assert.Contains(expected, tilesOf(game).OfType<ShopCoinItem>().Select(describe));
    }

    [Fact]
    public void An_offer_that_begins_while_the_shop_is_open_takes_the_last_place()
    {
        using var game = open(1, LARGEST);
        // A list of its own, so it still holds the earlier tiles after the shop has changed.
        var before = tilesOf(game);
        Assert.IsType<ShopBlankItem>(before[^1]);

        Repository.getInstance().user.updateData((ValueMap)JsonExtension.jsonToDictionary(
            """{"billingAction": {"actionId": 1, "actionType": "Universal", "itemId": "coins_2", "expires": 0}}""")!);
        // The shop changes its tiles on this event, so it must follow the new user data.
        Repository.getInstance().dispatchEvent(new UserEvent(UserEvent.UPDATED));
        var now = tilesOf(game);
        // Only the last place may change, from the blank tile to the offer; the tiles before it
        // must equal the earlier ones in the same order.
        Assert.Equal(before[..^1], now[..^1]);
        Assert.IsType<ShopActionItem>(now[^1]);
    }

    /// <summary>Within a network's page, packs are paid for by phone, too.</summary>
    [Fact]
    public void Countries_have_packs_of_their_own()
    {
        using var game = open(211, LARGEST, isMobile: false);
        var dialog = (ShopCoinsDialog)game.windows.currentWindow()!;
        dialog.onMobileItemsLoaded(JsonExtension.jsonToDictionary("""
            {"response": {"items": [
              {"name": "ru", "country": "RU", "count": 30, "pricepoint_id": "1", "rewards": "[{\"name\":\"coins\",\"count\":1}]"},
              {"name": "br", "country": "BR", "count": 20, "pricepoint_id": "1", "rewards": "[{\"name\":\"coins\",\"count\":1}]"}]}}
            """)!);
        // BR is chosen at first although RU comes first in the answer.
        Assert.Equal(("BR", "br"), seen());
        Mouse.press(dialog.getElement("PopupCanvas.MobilePayActive.ButtonChooseCountry")!);
        game.step(5);
        // Index 1 is the second row of the open list, which is RU.
        Mouse.press((DisplayObject)((UIGridScrollController)dialog.getElement("PopupCanvas.MobilePayActive.CountryDropdown.CountryContainer")!).tiles[1]);
        game.step(5);
        Assert.Equal(("RU", "ru"), seen());
        Mouse.press(dialog.getElement("PopupCanvas.MobilePayActive.ButtonBack")!);
        game.step(5);
        // Back from paying by phone, all six places of the ordinary shop are there again.
        Assert.Equal(6, tilesOf(game).Count);
        Assert.Empty(Host.Faults);

        (string?, string?) seen() => (((UIButton)dialog.getElement("PopupCanvas.MobilePayActive.ButtonChooseCountry")!).label,
            tilesOf(game).Cast<ShopCoinItem>().Single().nameItem);
    }

    /// <param name="more">One more item that the game sells.</param>
    static StartedGame open(int profile, string more, bool isMobile = true)
    {
        var game = new StartedGame(opensDialogs: true);
        var settings = (ValueMap)LocalDataProcessor.forceGetResponse("config.game", embed: true)!["response"]!;
        settings["locations"] = StartedGame.locations;
        // The item must be in the list before setGameConfig receives the settings.
        settings.items("billingItems")!.Add(JsonExtension.jsonToDictionary(more));
        Repository.getInstance().setGameConfig(settings);
        Repository.getInstance().user.updateShopProfileType(profile);
        game.states.manualStateRequest(GameState.MAP_STATE);
        game.waitUntil(game.states.isStateStarted);
        ApplicationConfig.getInstance().init(new ValueMap { ["mobile"] = true, ["lang"] = "en" });
        // The store has to be in place before the billing instance is renewed and asks for its
        // products. Load reports ready at once, so no wait is needed here.
        Host.Store = new PriceList();
        MobileBillingApi.getInstance().destroy();
        MobileBillingApi.getInstance().initProductList();
        // Set before the dialog is created, as the shop's choice of payment is made for the page
        // it is opened on.
        Repository.getInstance().isMobile = isMobile;
        game.windows.createWindow(DialogList.SHOP_COINS);
        game.step(60);
        return game;
    }

    /// <summary>
    /// The spread copies the tiles into a new list, so a result does not change when the shop later
    /// replaces a tile.
    /// </summary>
    static List<IScrollableItem> tilesOf(StartedGame game) =>
        [.. ((UIGridScrollController)((DialogWindowQuorlin)game.windows.currentWindow()!).getElement("PopupCanvas.ItemsContainer")!).tiles];

    /// <summary>All that is seen of its numbers, from the top.</summary>
    static string describe(ShopCoinItem tile) => string.Join(' ', new[]
    {
        "SingleCoinsBlock.tfPackPrice", "LifeCoinsBlock.tfPackPrice", "LifeCoinsBlock.ShopBlockLifes.tfLifesTimer", "FreeCoinsBlock.tfPackPrice",
        "FreeCoinsBlock.FreeCoinsSticker.tfFree", "FreeCoinsBlock.FreeCoinsSticker.tfCoinsCount", "ButtonBuy.tfPrice", "Discount.tfDiscount",
    }.Where(path => tile.getElement(path.Split('.')[0])!.visible).Select(path => tile.getTextField(path)!.text));

    /// <summary>Sells everything at the price that the game has in mind.</summary>
    sealed class PriceList : IStore
    {
        public void Load(IReadOnlyCollection<StoreItem> items, IStoreListener listener) => listener.Ready();

        /// <summary>
        /// Prices are divided by 100, so 499 becomes "$4.99". The invariant culture keeps the
        /// decimal point whatever the machine's language, and an unknown id gives null.
        /// </summary>
        public StoreProduct? Find(string id) => Repository.getInstance().billingItemManager.getItemById(id) is { } item
            ? new StoreProduct(id, id, (decimal)item.getDbPrice() / 100, string.Create(CultureInfo.InvariantCulture, $"${item.getDbPrice() / 100:0.00}"), "USD")
            : null;

        /// <summary>
        /// Does nothing and tells the listener nothing, so no purchase is ever completed through
        /// this store.
        /// </summary>
        public void Buy(string id) { }
        public void Confirm(string id) { }
    }
}
