using System.Linq;
using pellatrove.domain;
using pellatrove.state;
using pellatrove.windows;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using Platform;
using pollywink.state;
using pollywink.ui.tree;
using Pollywink.Tests.state;
using quorlin;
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
        game.waitUntil(() => windows.currentWindow() is { opened: true });
        var dialog = (DialogWindowQuorlin)windows.currentWindow()!;
        Assert.Equal("Point it at a piece, and the piece is gone.", dialog.getTextField("PopupCanvas.tfDescr")!.text);
        Assert.Equal(
            $"To start with: {Repository.getInstance().user.boosters.getCount("wand")} free", dialog.getTextField("PopupCanvas.tfBonus")!.text);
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
        game.waitUntil(() => windows.currentWindow() is { opened: true });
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
        game.waitUntil(() => windows.currentWindow() is { opened: true });
        Assert.Contains("Brine", ((DialogWindowQuorlin)windows.currentWindow()!).getTextField("PopupCanvas.tfText")!.text);
        windows.onEscapeButtonClicked();
        game.waitUntil(() => windows.currentWindow()?.getName() == DialogList.GAME_START);
        Assert.Equal(
            [DialogList.STORYLINE_DIALOG, DialogList.LOCATION_COMPLETE, DialogList.STORYLINE_DIALOG, DialogList.GAME_START], game.dialogs);
    }

    static TreeLocationTileContainer? findCat(int location) => Quorlin.current!.root.withAllInside()
        .OfType<TreeLocationTileContainer>().FirstOrDefault(cat => cat.name == TreeUI.nameOf(location));
}
