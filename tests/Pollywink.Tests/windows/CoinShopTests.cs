/*
 * Checks which packs the coin shop lists for a shop profile, in which order, at which price and
 * with which discount, and that pressing a pack without a server leads to the connect dialog. The
 * helper open prepares settings, profile, map and store before it creates the dialog, and describe
 * turns each tile into a short text to compare.
 */
using System.Linq;
using pellatrove;
using pellatrove.billing;
using pellatrove.domain;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.state;
using pellatrove.ui.components.scroll;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using Platform;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>The shop of coins looks as it suits the player's purse.</summary>
public class CoinShopTests
{
    /// <summary>
    /// The discounts agree with the price per coin of a reference pack. For 211 and 221 that is 100
    /// for $0.99: 550 coins would cost $5.445, so $4.99 is 8% less. For 1 it is 550 for $4.99: 1200
    /// coins would cost about $10.89, so $9.99 is 8% less, and the pack of 100 shows no discount.
    /// </summary>
    [Theory]
    [InlineData(211, "100 $0.99|550 $4.99 -8%|1200 $9.99 -16%|2500 $19.99 -19%|6500 $49.99 -22%")]
    [InlineData(1, "100 $0.99|550 $4.99|1200 $9.99 -8%|2500 $19.99 -12%|6500 $49.99 -15%")]
    [InlineData(221, "6500 $49.99 -22%|2500 $19.99 -19%|1200 $9.99 -16%|550 $4.99 -8%|100 $0.99")]
    public void Packs_are_compared_with_the_one_that_the_player_would_take(int profile, string expected)
    {
        using var game = open(profile);
        var dialog = (DialogWindowQuorlin)game.windows.currentWindow()!;
        var tiles = ((UIGridScrollController)dialog.getElement("PopupCanvas.ItemsContainer")!).tiles;
        Assert.Equal(expected, string.Join('|', tiles.OfType<ShopCoinItem>().Select(describe)));

        // Without a server nobody pays, and nobody waits.
        Mouse.press(tiles.OfType<ShopCoinItem>().First());
        game.step(30);
        Assert.Equal(DialogList.CONNECT_DIALOG, game.windows.currentWindow()!.getName());
        Assert.False(game.windows.isWaitViewVisible);
        Assert.Null(StandInWindow.Open);
        Assert.Empty(Host.Faults);
    }

    static StartedGame open(int profile)
    {
        var game = new StartedGame(opensDialogs: true);
        var settings = (ValueMap)LocalDataProcessor.forceGetResponse("config.game", embed: true)!["response"]!;
        settings["locations"] = StartedGame.locations;
        Repository.getInstance().setGameConfig(settings);
        Repository.getInstance().user.updateShopProfileType(profile);
        game.states.manualStateRequest(GameState.MAP_STATE);
        game.waitUntil(game.states.isStateStarted);
        ApplicationConfig.getInstance().init(new ValueMap { ["mobile"] = true, ["lang"] = "en", ["appId"] = "pollywink" });
        // The order matters: the instance is fetched after destroy, gets its products before
        // initProductList, and must be initialized before the shop opens.
        MobileBillingApi.getInstance().destroy();
        var store = MobileBillingApi.getInstance();
        foreach (var item in Repository.getInstance().billingItemManager.getBillingItemsForRealPayments()) store.addProduct(item.nameItem!, true);
        store.initProductList();
        game.waitUntil(() => store.initialized);
        game.windows.createWindow(DialogList.SHOP_COINS);
        game.step(60);
        return game;
    }

    static string describe(ShopCoinItem tile)
    {
        // The discount text counts only while its sticker is visible, so a pack without one ends
        // with its price.
        var discount = tile.getElement("Discount")!.visible ? " " + text("Discount.tfDiscount") : "";
        return $"{text("SingleCoinsBlock.tfPackPrice")} {text("ButtonBuy.tfPrice")}{discount}";

        string text(string path) => tile.getTextField(path)!.text!;
    }
}
