/*
 * Plays through the first dialogs of a player at a given window size, from the daily bonus by way
 * of the event chest to the coin shop, and saves pictures on the way. Levels are won by server
 * calls alone, through win and ask, without playing the board. Each stage waits for a named dialog
 * before it presses or closes anything, so the order of the steps is the order in which the game
 * must show its dialogs. At the end the dialogs met and the log lines about errors go to the
 * console.
 */
using System;
using System.Linq;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.state;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using Platform;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>What a player meets who has only started the game: treats, chests, and coins.</summary>
public class GiftDialogsTests
{
    static DialogManager windows => Repository.getInstance().dialogManager;
    static User user => Repository.getInstance().user;

    [Theory]
    [InlineData(850, 640)]
    [InlineData(480, 850)]
    public void Two_days_of_a_player(int width, int height)
    {
        var clock = new Wall();
        using var game = new PlayedGame(HostMode.OffScreen, width, height, clock);
        // Levels 1 to 5 are won here, and level 6 only after its chest has been looked at on the
        // map, so that the next visit to the map brings the get-event dialog.
        for (var level = 1; level <= 5; level++) win(game, level);
        game.openMap(1);
        open(game, DialogList.DAILY_BONUS_DIALOG);
        shot(game, 3, $"daily{width}");
        Mouse.press(current("PopupCanvas.ButtonTake"));
        // Part of the time only: the picture is to catch the flight under way, hence no further
        // wait in shot.
        game.wait(0.6f);
        shot(game, 0, $"flight{width}");
        // Also ends when no dialog is open at all, because the name is then null.
        game.waitUntil(static () => windows.currentWindow()?.getName() != DialogList.DAILY_BONUS_DIALOG);
        shot(game, 1, $"next{width}");
        open(game, DialogList.EVENT_CALL_DIALOG);
        windows.onEscapeButtonClicked();
        open(game, DialogList.GAME_START);
        windows.onEscapeButtonClicked();
        shot(game, 1, $"map{width}");
        game.map.processLocationClick(game.map.locationView.findLabelEvent(6)!);
        open(game, DialogList.EVENT_DIALOG);
        shot(game, 1, $"chest{width}");
        windows.onEscapeButtonClicked();
        open(game, DialogList.GAME_START);
        win(game, 6);
        game.openMap(1);
        open(game, DialogList.GET_EVENT_DIALOG);
        shot(game, 1, $"get{width}");
        Mouse.press(current("PopupCanvas.ButtonOk"));
        game.wait(0.6f);
        shot(game, 0, $"getflight{width}");
        game.waitUntil(static () => windows.currentWindow()?.getName() == DialogList.GAME_START);
        shot(game, 1, $"after{width}");
        windows.onEscapeButtonClicked();
        game.wait(1);
        Repository.getInstance().dialogManager.createWindow(DialogList.SHOP_COINS, null, top: true);
        shot(game, 1, $"coins{width}");
        foreach (var d in game.dialogs) Console.WriteLine(d);
        Console.WriteLine(Cc());
    }
    /// <summary>
    /// The missing first letter lets the filter match both "Error" and "error".
    /// </summary>
    static string Cc() => string.Join("\n", dorrel.console.Cc.getAllLog().Split('\n').Where(l => l.Contains("rror") || l.Contains("fail")));

    /// <summary>
    /// The folder must exist beforehand, as WriteAllBytes does not create it. Names carry the
    /// width, so the two window sizes do not overwrite each other's pictures.
    /// </summary>
    static void shot(PlayedGame game, float seconds, string name)
    {
        game.wait(seconds);
        System.IO.File.WriteAllBytes($"/tmp/server/{name}.png", Renderer.FrameAsPng());
    }

    /// <summary>
    /// Needs an open dialog that has this element, so call it after open.
    /// </summary>
    static quorlin.display.DisplayObject current(string element) => ((DialogWindowQuorlin)windows.currentWindow()!).getElement(element)!;

    static void open(PlayedGame game, string dialog) =>
        game.waitUntil(() => windows.currentWindow() is { opened: true } window && window.getName() == dialog);

    static void win(PlayedGame game, int level)
    {
        ask(game, new MethodLevelBegin(level, 0, addLevel: false, sendLevel: false));
        var answer = ask(game, Methods.makeLevelEnd(level, 5000, 3, true, 0)).part("response")!;
        user.updateData(answer);
        user.addLevel(answer.part("openedLv"));
    }

    static ValueMap ask(PlayedGame game, Method method)
    {
        // Stays null until the callback runs during the steps of waitUntil, which is what ends the
        // wait.
        ValueMap? answer = null;
        ApiConnector.getInstance().call(method, given => answer = given);
        game.waitUntil(() => answer != null);
        return answer!;
    }

    sealed class Wall : TimeProvider
    {
        public DateTimeOffset now = new(2026, 12, 30, 12, 0, 0, TimeSpan.Zero);

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => now;
    }
}
