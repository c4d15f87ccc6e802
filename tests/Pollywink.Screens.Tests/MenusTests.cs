using injection;
using pellatrove.domain;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.state;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.menu;
using pellatrove.windows.dialogManager;
using Platform;
using pollywink.state;
using pollywink.ui.menu;
using quorlin.text;
using Xunit;

namespace Pollywink.Tests.state;

public class MenusTests
{
    /// <summary>New players are told the story first. A place without levels yet is shown on the tree.</summary>
    [Theory]
    [InlineData(0, GameState.TUTORIAL_TREE)]
    [InlineData(4, GameState.MAP_STATE)]
    [InlineData(20, GameState.TREE_STATE)]
    public void PlayLeadsToWhereThePlayerIs(int won, string screen)
    {
        using var game = new PlayedGame();
        LocationManager.parseLocations([.. Enumerable.Range(1, 3).Select(static number => (object?)new ValueMap
        {
            ["location"] = (double)number, ["levelBegin"] = number * 10.0 - 9, ["levelEnd"] = number * 10.0, ["exist"] = number < 3,
        })]);
        game.setProgress([.. Enumerable.Repeat(3, won), 0], 1);
        new PollywinkMainMenuQuorlin().onPlayClick(null);
        game.waitUntil(() => game.states.isStateStarted() && game.states.currentState!.stateName == screen);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void PanelsStandStillWhileRewardsFlyToThem()
    {
        using var game = new PlayedGame();
        game.setProgress([3, 0], lives(2), 1);
        var menu = openTree(game);
        Assert.Equal(("2", "100"), (text(menu, "PanelAddLifes.tfLifesCount"), text(menu, "PanelAddCoins.tfCoinsCount")));
        Assert.Matches("^[0-9]+:[0-9]{2}$", text(menu, "PanelAddLifes.tfFull"));

        var player = Repository.getInstance();
        player.dispatchEvent(new UIEvent(UIEvent.FREEZE_PANELS));
        player.user.lives.addLives(3, TimeUtil.localTime);
        player.user.currency.coins = 150;
        player.dispatchUserUpdate();
        Assert.Equal(("2", "100"), (text(menu, "PanelAddLifes.tfLifesCount"), text(menu, "PanelAddCoins.tfCoinsCount")));
        player.dispatchEvent(new UIEvent(UIEvent.UNFREEZE_PANELS));
        Assert.Equal(("5", "150"), (text(menu, "PanelAddLifes.tfLifesCount"), text(menu, "PanelAddCoins.tfCoinsCount")));
        Assert.Equal("Full", text(menu, "PanelAddLifes.tfFull"));
    }

    /// <summary>A menu with room for them shows the next one whenever the last dialog closes.</summary>
    [Fact]
    public void OtherGamesTakeTurns()
    {
        using var game = new PlayedGame(clock: TimeProvider.System, hasStore: true);
        var layout = new TemplateData("", "");
        layout.initilizeFromJson("""
            {"layers": [{"type": "button", "instanceName": "ButtonGamePromo", "layers": [
              {"type": "sprite", "instanceName": "up", "layers": [{"type": "sprite", "instanceName": "ContainerPromoIcon"}]}]}]}
            """);
        var menu = new MenuWithGames();
        menu.buildOrUpdateUI(layout);
        List<string?> seen = [menu.shown];
        for (var i = 0; i < 2; i++)
        {
            Repository.getInstance().eventDispatcher.dispatchEvent(new DialogEvent(DialogEvent.CLOSE_DIALOG, new DialogQueueNode("", null, false)));
            seen.Add(menu.shown);
        }
        Assert.Equal(seen[0], seen[2]);
        Assert.Equal(["quenby", "toast"], seen.Distinct().Order());
        menu.games.onClick(null!);
        Assert.Equal(DialogList.GAME_CHANGE_DIALOG, game.dialogs.Last());
    }

    sealed class MenuWithGames : UIConstructor
    {
        [Element("ButtonGamePromo")] public ButtonGamePromo games;

        /// <summary>The name of the game.</summary>
        public string? shown => ((ImageLoader)games.getContainer("up.ContainerPromoIcon")!.getChildAt(0)).key?.Split('/')[^2];
    }

    static ValueMap lives(int count) => new()
    {
        ["lives"] = new ValueMap { ["lives"] = (double)count, ["maxLives"] = 5.0, ["livesRestored"] = TimeUtil.localTime },
    };

    static PollywinkTreeMenuQuorlin openTree(PlayedGame game)
    {
        game.states.manualStateRequest(GameState.TREE_STATE);
        game.waitUntil(game.states.isStateStarted);
        return ((TreeState)game.states.currentState!).menu!;
    }

    static string text(PollywinkTreeMenuQuorlin menu, string path) => ((TextField)menu.getElement("PanelResources." + path)!).text;
}
