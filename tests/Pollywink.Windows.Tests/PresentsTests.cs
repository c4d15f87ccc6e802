using pellatrove.domain;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>Presents come without a store, and none stands in the player's way.</summary>
public class PresentsTests
{
    /// <param name="item">What the shop has under the name "present", if anything.</param>
    /// <param name="press">The button that the player touches.</param>
    [Theory]
    [InlineData(null, null)]
    [InlineData("""[{"name":"unlimitedLives","count":7200}]""", "WelcomeGiftBlock.ButtonGet")]
    [InlineData("""[{"name":"wand","count":1},{"name":"coins","count":10}]""", "ButtonClose")]
    [InlineData("[]", "WelcomeSaleBlock.ButtonGet")]
    public void A_present_flies_to_the_player_and_the_map_goes_on(string? item, string? press)
    {
        using var game = begin(item);
        var ended = 0;
        var offer = Repository.getInstance().billingItemManager.getItemById("present") is { } known
            ? new FakeBillingAction(known)
            : new BillingAction(new ValueMap { ["actionType"] = "ComebackOffer", ["itemId"] = "present" });
        game.windows.createWindow(DialogList.WELCOME_BACK_DIALOG, new WelcomeBackWindowParams(offer, isLast: true, () => ended++));
        game.step(60);
        if (press != null) game.press(press);
        waitForEnd(game);
        Assert.Equal(1, ended);
    }

    [Theory]
    [InlineData(DialogList.ADMIN_REWARD, "WelcomeSaleBlock.ButtonGet")]
    [InlineData(DialogList.UNLIMITED_LIVES_EXPIRED_DIALOG, "ButtonExtend")]
    [InlineData(DialogList.BONUS_1000_PRESENT_DIALOG, "ButtonOk")]
    public void The_others_close_too(string dialog, string press)
    {
        using var game = begin("""[{"name":"wand","count":1}]""");
        game.windows.createWindow(dialog);
        game.step(60);
        game.press(press);
        waitForEnd(game);
        Assert.Equal(dialog != DialogList.ADMIN_REWARD, Repository.getInstance().user.adminRewards != null);
    }

    static StartedGame begin(string? item)
    {
        var game = new StartedGame(opensDialogs: true);
        Host.Store = new NoStore();
        var items = new List<object?>
        {
            new ValueMap
            {
                ["id"] = 2.0, ["name"] = "unlimited_lives_offer_1", ["priceFb"] = 199.0, ["rewards"] = """[{"name":"unlimitedLives","count":7200}]""",
            },
        };
        if (item != null) items.Add(new ValueMap { ["id"] = 1.0, ["name"] = "present", ["rewards"] = item });
        Repository.getInstance().setGameConfig(new ValueMap { ["locations"] = StartedGame.locations, ["billingItems"] = items });
        var player = (ValueMap)LocalDataProcessor.forceGetResponse("user.template", embed: true)!["response"]!;
        player["adminRewards"] = new List<object?> { new ValueMap { ["name"] = "coins", ["count"] = 500.0 }, new ValueMap { ["name"] = "wand", ["count"] = 3.0 } };
        Repository.getInstance().setUser(player);
        game.play(1);
        return game;
    }

    static void waitForEnd(StartedGame game)
    {
        game.waitUntil(() => game.windows.currentWindow() == null && !game.windows.isWaitViewVisible, seconds: 20);
        Assert.Empty(Host.Faults);
    }
}
