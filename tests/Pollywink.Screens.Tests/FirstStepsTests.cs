using System.Threading;
using injection;
using pellatrove.domain;
using pellatrove.graphics;
using pellatrove.state;
using Platform;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests.state;

/// <summary>A new player starts the game and has nothing but the mouse.</summary>
public class FirstStepsTests
{
    /// <summary>Ten minutes of play.</summary>
    const int LONGEST = 10 * 60 * 60;

    [Fact]
    public void AMouseLeadsFromTheMenuIntoTheSecondLevel()
    {
        using var game = new PlayedGame();
        game.waitUntil(game.states.isStateStarted);
        Assert.Equal(GameState.MAIN_MENU, game.states.currentState!.stateName);
        // There is no network to log in to.
        Assert.Null(Mouse.findButton("ButtonFbConnect"));
        Mouse.press(Mouse.findButton("ButtonPlay")!);

        // Who loses tries again, and comes over the map.
        for (var frame = 0; game.states.currentState is not LevelState level || level.getLevel() < 2; frame++)
        {
            Assert.True(frame < LONGEST);
            if (game.states.isStateStarted()) act(game);
            else Thread.Sleep(1);
            game.step();
        }
        Assert.Empty(Host.Faults);
    }

    static void act(PlayedGame game)
    {
        var dialogs = Repository.getInstance().dialogManager;
        if (dialogs.isWaitViewVisible) return;
        if (dialogs.currentWindow() is { } dialog)
        {
            if (dialog is { opened: true, closed: false }) press(dialog.getDialogContainer(), "ButtonPlay", "ButtonRetry", "ButtonClose");
        }
        else if (Mouse.findButton("ButtonOk") is { } button) Mouse.press(button);
        else if (game.states.currentState is LevelState { injector: { } level } && level.Get<InteractionController>().active) Mouse.move(level);
    }

    /// <summary>Presses the first of the buttons that can be seen.</summary>
    static void press(DisplayObject root, params string[] names) =>
        Mouse.press(names.Select(name => Mouse.findButton(name, root)).First(static button => button != null)!);
}
