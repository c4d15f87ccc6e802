using System.Threading;
using pellatrove;
using pellatrove.domain;
using pellatrove.state;
using Platform;
using pollywink.state.loadViews;
using quorlin.text;
using vantex.geom;
using Xunit;

namespace Pollywink.Tests.state;

/// <summary>What is explained while a level loads.</summary>
public class HelpWhileLoadingTests
{
    [Fact]
    public void A_page_about_what_is_new_stays_until_it_has_been_read()
    {
        using var game = new PlayedGame();
        game.setProgress([.. Enumerable.Repeat(3, 20), 0], 1, 2, 3);
        game.waitUntil(game.states.isStateStarted);
        Repository.getInstance().selectedLevel = "lvl21";
        game.states.manualStateRequest(GameState.LEVEL_STATE);
        game.step(2);
        var page = ApplicationLayers.getInstance().stateLoaderLayer.withAllInside().OfType<CombinationItem>().Single();
        Assert.StartsWith("What was in a chest", page.withAllInside().OfType<TextField>().Single().text);
        for (var frame = 0; frame < 2 * 60; frame++)
        {
            game.step();
            Thread.Sleep(2);
        }
        Assert.False(game.states.isStateStarted());

        Mouse.click(new Point(400, 300));
        game.waitUntil(game.states.isStateStarted);
        Assert.Equal(21, game.states.currentState is LevelState level ? level.getLevel() : 0);

        // It fades over the level together with what is behind it.
        Assert.NotNull(page.stage);
        game.step(30);
        Assert.Null(page.stage);
        Assert.Empty(Host.Faults);
    }
}
