/*
 * Drives the game's dialogs, its page reload and its server calls on behalf of a test, and
 * supplies a clock whose time is fixed until set. The dialogs and the user are looked up in the
 * current Repository at each use, so they follow restart to the new instance. Whatever takes time
 * is awaited by stepping the PlayedGame; win does so through ask, which turns a callback into a
 * return value.
 */
using System.Threading;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;

namespace Pollywink.Tests.state;

/// <summary>What a player does with the dialogs that he meets on the map.</summary>
static class Visits
{
    public static DialogManager dialogs => Repository.getInstance().dialogManager;
    public static User user => Repository.getInstance().user;

    /// <summary>The one that is open.</summary>
    public static DialogWindowQuorlin window => (DialogWindowQuorlin)dialogs.currentWindow()!;

    public static void meet(PlayedGame game, string dialog) =>
        game.waitUntil(() => dialogs.currentWindow() is { opened: true, closed: false } window && window.getName() == dialog);

    /// <summary>Another dialog takes the place of the one that is open.</summary>
    public static void meetNext(PlayedGame game)
    {
        // Remembered first, since the old dialog may still count as open when the wait begins.
        var old = dialogs.currentWindow();
        game.waitUntil(() => dialogs.currentWindow() is { opened: true, closed: false } next && next != old);
    }

    /// <param name="next">The dialog that follows.</param>
    public static void leave(PlayedGame game, string? next)
    {
        dialogs.onEscapeButtonClicked();
        if (next != null) meet(game, next);
        else game.waitUntil(static () => dialogs.currentWindow() == null);
    }

    /// <summary>Closes what opens by itself, until nothing more comes.</summary>
    public static void closeAll(PlayedGame game)
    {
        // Counts quiet steps in a row: no dialog is open and no call is waiting. Anything else
        // sets it to 0, which the loop raises to 1 at once, so 239 more quiet steps must follow.
        for (var calm = 0; calm < 240; calm++)
        {
            game.step();
            if (dialogs.currentWindow() != null) dialogs.onEscapeButtonClicked();
            else if (!ApiConnector.getInstance().isWaiting) continue;

            // The server answers meanwhile.
            Thread.Sleep(1);
            calm = 0;
        }
    }

    public static void restart(PlayedGame game)
    {
        // Must be taken before the reload: only a different instance that has started ends the
        // wait.
        var old = Repository.getInstance();
        old.reloadPage();
        game.waitUntil(() => Repository.getInstance() is { gameStarted: true } now && now != old);
    }

    public static void win(PlayedGame game, int level)
    {
        ask(game, new MethodLevelBegin(level, 0, addLevel: false, sendLevel: false));
        var answer = ask(game, Methods.makeLevelEnd(level, 5000, 3, true, 0)).part("response")!;
        user.updateData(answer);
        user.addLevel(answer.part("openedLv"));
    }

    public static ValueMap ask(PlayedGame game, Method method)
    {
        ValueMap? answer = null;
        ApiConnector.getInstance().call(method, given => answer = given);
        // The callback fills the captured variable, and a null answer would not end the wait.
        game.waitUntil(() => answer != null);
        return answer!;
    }
}

/// <summary>The clock on the player's wall.</summary>
sealed class Wall : TimeProvider
{
    public DateTimeOffset now = new(2026, 12, 30, 12, 0, 0, TimeSpan.Zero);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => now;
}
