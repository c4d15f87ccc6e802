/*
 * Wins level 8, opens the map and checks the text of the dialog that presents the new booster,
 * including the number of wands the player owns. Closing it must lead on to the start dialog. A
 * second visit to the map then shows that the presentation does not come again.
 */
using System.Linq;
using pellatrove.domain;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using Platform;
using Pollywink.Tests.state;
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
        // The count is read from the user rather than written down, so the test holds for whatever
        // number the game gives.
        Assert.Equal(
            $"To start with: {Repository.getInstance().user.boosters.getCount("wand")} free", dialog.getTextField("PopupCanvas.tfBonus")!.text);
        windows.onEscapeButtonClicked();
        game.waitUntil(() => windows.currentWindow()?.getName() == DialogList.GAME_START);

        game.openMap(1);
        game.wait(5);
        // game.dialogs covers both visits, so a second presentation would make two entries and
        // fail.
        Assert.Single(game.dialogs, DialogList.BOOST_UNLOCK_DIALOG);
        Assert.Empty(Host.Faults);
    }
}
