using System.Linq;
using System.Threading;
using injection;
using pellatrove.domain;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.state;
using pellatrove.ui.constructor.elements;
using Platform;
using quorlin;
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
        Assert.Null(find(Quorlin.current!.root, "ButtonFbConnect"));
        press(game, Quorlin.current.root, "ButtonPlay");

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
            if (dialog is { opened: true, closed: false }) press(game, dialog.getDialogContainer(), "ButtonPlay", "ButtonRetry", "ButtonClose");
        }
        else if (find(Quorlin.current!.root, "ButtonOk") != null) press(game, Quorlin.current.root, "ButtonOk");
        else if (game.states.currentState is LevelState { injector: { } level } && level.Get<InteractionController>().active) move(game, level);
    }

    /// <summary>Makes the move that the game would advise.</summary>
    static void move(PlayedGame game, IInjector level)
    {
        var hints = level.Get<HintsManager>();
        hints.startAnalyzeCombinations();
        hints.unitTestAnalyzeCombinations();
        if (hints.getBestCombination() is not { direction: { } direction, stone: var stone }) return;

        var cells = level.Get<CellsLayer>();
        var from = cells.localToGlobal(cells.getPoint(stone.posX, stone.posY));
        Host.Point(from.x, from.y, false);
        game.step();
        for (var way = 0; way <= 40; way += 20)
        {
            Host.Point(from.x + direction.x * way, from.y + direction.y * way, true);
            game.step();
        }
        Host.Point(from.x, from.y, false);
        game.step();
    }

    /// <summary>Presses the first of the buttons that can be seen.</summary>
    static void press(PlayedGame game, DisplayObject root, params string[] names)
    {
        var place = names.Select(name => find(root, name)).First(static button => button != null)!.getBounds(Quorlin.current!.stage);
        foreach (var isDown in new[] { false, true, false })
        {
            Host.Point(place.x + place.width / 2, place.y + place.height / 2, isDown);
            game.step(2);
        }
    }

    static DisplayObject? find(DisplayObject root, string name)
    {
        if (!root.visible) return null;
        if (root is UIButton && root.name == name) return root;
        return root is not DisplayObjectContainer all ? null
            : Enumerable.Range(0, all.numChildren).Select(i => find(all.getChildAt(i)!, name)).FirstOrDefault(static found => found != null);
    }
}
