using injection;
using pellatrove.domain;
using pellatrove.graphics;
using pellatrove.state;
using pellatrove.ui.constructor.elements;
using pellatrove.windows;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using Platform;
using pollywink.state;
using pollywink.ui.tree;
using Pollywink.Tests.state;
using quorlin;
using vantex.events;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>What the player meets on his way from level to level.</summary>
public class RoadDialogsTests
{
    [Fact]
    public void A_new_booster_is_presented_once_with_what_the_player_has_of_it()
    {
        using var game = new PlayedGame();
        game.setProgress([3, 3, 3, 3, 3, 3, 3, 1, 0], 1);
        game.win(8);
        game.openMap(1);
        var windows = Repository.getInstance().dialogManager;
        var dialog = game.waitForDialog();
        Assert.StartsWith("Point it at a piece", dialog.getTextField("PopupCanvas.tfDescr")!.text);
        Assert.StartsWith(
            $"To start with: {Repository.getInstance().user.boosters.getCount("wand")}", dialog.getTextField("PopupCanvas.tfBonus")!.text);
        windows.onEscapeButtonClicked();
        game.waitUntil(() => windows.currentWindow()?.getName() == DialogList.GAME_START);

        game.openMap(1);
        game.wait(5);
        Assert.Single(game.dialogs, DialogList.BOOST_UNLOCK_DIALOG);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void From_the_last_level_of_a_place_the_tree_leads_to_the_next_one()
    {
        using var game = new PlayedGame();
        game.setProgress([3, 3, 3, 3, 3, 3, 3, 3, 3, 1, 0], 1);
        game.win(10);
        game.openMap(1);
        var windows = Repository.getInstance().dialogManager;
        game.waitForDialog();
        windows.onEscapeButtonClicked();
        game.waitUntil(() => windows.currentWindow() is LocationCompleteDialog { opened: true });
        var dialog = (DialogWindowQuorlin)windows.currentWindow()!;
        Assert.Equal("Buttonmeadow", dialog.getTextField("PopupCanvas.tfLocationName")!.text);
        Mouse.press(dialog.getElement("PopupCanvas.ButtonOk")!);

        game.waitUntil(() => game.states.currentState is TreeState && game.states.isStateStarted());
        game.waitUntil(static () => findCat(2) != null);
        game.wait(5);
        Mouse.press(findCat(2)!);
        game.waitUntil(() => game.states.currentState is MapState && game.states.isStateStarted());
        Assert.Equal(2, game.map.locations[0].location);
        Assert.Contains("Brine", game.waitForDialog().getTextField("PopupCanvas.tfText")!.text);
        windows.onEscapeButtonClicked();
        game.waitUntil(() => windows.currentWindow()?.getName() == DialogList.GAME_START);
        Assert.Equal(
            [DialogList.STORYLINE_DIALOG, DialogList.LOCATION_COMPLETE, DialogList.STORYLINE_DIALOG, DialogList.GAME_START], game.dialogs);
    }

    [Fact]
    public void A_won_level_opens_the_next_and_its_dialog()
    {
        using var game = new PlayedGame();
        game.setProgress([.. Enumerable.Repeat(3, 12), 0], 1, 2);
        Repository.getInstance().selectedLevel = "lvl13";
        game.states.manualStateRequest(GameState.LEVEL_STATE);
        game.waitUntil(game.states.isStateStarted);
        ((LevelState)game.states.currentState!).injector!.Get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.COMPLETE));

        var windows = Repository.getInstance().dialogManager;
        game.waitUntil(() =>
        {
            windows.onEscapeButtonClicked();
            return game.states.currentState is MapState && windows.currentWindow() is LevelStartDialog { opened: true };
        });
        Assert.NotNull(Repository.getInstance().user.findLevel(14));
        var dialog = (DialogWindowQuorlin)windows.currentWindow()!;
        Assert.Equal("Level 14", dialog.getTextField("PopupCanvas.tfTitle")!.text);
        Assert.Equal("Play", ((UIButton)dialog.getElement("PopupCanvas.ButtonPlay")!).label);
        Assert.Empty(Host.Faults);
    }

    static TreeLocationTileContainer? findCat(int location) => Quorlin.current!.root.withAllInside()
        .OfType<TreeLocationTileContainer>().FirstOrDefault(cat => cat.name == TreeUI.nameOf(location));
}
