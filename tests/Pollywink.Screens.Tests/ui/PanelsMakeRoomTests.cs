using pellatrove;
using pellatrove.domain;
using pellatrove.state;
using Platform;
using pollywink.ui.field;
using Pollywink.Tests.state;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests.ui;

public class PanelsMakeRoomTests
{
    /// <summary>While the thief is there, nothing is left of the panels, however wide the window is. Then they come back.</summary>
    [Theory]
    [InlineData(850, 640)]
    [InlineData(1280, 800)]
    [InlineData(2560, 1080)]
    public void The_panels_go_for_the_thief(int width, int height)
    {
        using var game = new PlayedGame(width: width, height: height);
        openWithThief(game);
        var places = findPlaces();
        game.waitUntil(areGone);
        game.waitUntil(() => findPlaces().SequenceEqual(places));
        Assert.Empty(Host.Faults);
    }

    /// <summary>He comes in a high window, and leaves in a wide one.</summary>
    [Fact]
    public void They_also_go_and_come_back_when_the_window_changes_meanwhile()
    {
        using var game = new PlayedGame(width: 1280, height: 800);
        openWithThief(game);
        var places = findPlaces();
        Host.Resize(640, 960);
        game.waitUntil(static () => ui.evilCatContainer!.numChildren > 0);
        foreach (var width in new[] { 1280, 1400 })
        {
            Host.Resize(width, 800);
            game.step();
            Assert.True(areGone());
        }

        game.waitUntil(static () => !areGone());
        Host.Resize(1280, 800);
        game.wait(1);
        Assert.Equal(places, findPlaces());
        Assert.Empty(Host.Faults);
    }

    /// <summary>A window that changes while he laughs drives him away, and the player can move.</summary>
    [Fact]
    public void They_come_back_with_the_first_move()
    {
        using var game = new PlayedGame(width: 1280, height: 800);
        openWithThief(game);
        game.waitUntil(static () => ui.evilCatContainer!.numChildren > 1);
        game.waitUntil(static () => ui.evilCatContainer!.numChildren == 1);
        Host.Resize(1400, 800);
        game.wait(0.5f);
        Assert.Equal(0, ui.evilCatContainer!.numChildren);
        Assert.False(areGone());
    }

    static PollywinkGameFieldUI ui => ApplicationLayers.getInstance().uiLayer.children.OfType<PollywinkGameFieldUI>().Single();

    static IEnumerable<DisplayObject> panels => new[] { "LevelProgress", "GoalsBlock" }.Select(static name => ui.getChildByName(name)!);

    static void openWithThief(PlayedGame game)
    {
        game.setProgress([.. Enumerable.Repeat(3, 24), 0], 1, 2, 3);
        Repository.getInstance().selectedLevel = "lvl25";
        game.states.manualStateRequest(GameState.LEVEL_STATE, new GameStateData());
        game.waitUntil(game.states.isStateStarted);
    }

    static float[] findPlaces() => [.. panels.Select(static panel => panel.x)];

    /// <summary>But for an ear, because Polly never stands still.</summary>
    static bool areGone() => panels.All(static panel => panel.getBounds(ui.stage).right < 10);
}
