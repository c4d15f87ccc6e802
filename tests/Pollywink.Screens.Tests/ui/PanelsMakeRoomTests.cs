using pellatrove;
using pellatrove.domain;
using pellatrove.state;
using Platform;
using pollywink.ui.field;
using Pollywink.Tests.state;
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
        game.setProgress([.. Enumerable.Repeat(3, 24), 0], 1, 2, 3);
        Repository.getInstance().selectedLevel = "lvl25";
        game.states.manualStateRequest(GameState.LEVEL_STATE, new GameStateData());
        game.waitUntil(game.states.isStateStarted);
        var ui = ApplicationLayers.getInstance().uiLayer.children.OfType<PollywinkGameFieldUI>().Single();
        string[] panels = ["LevelProgress", "GoalsBlock"];
        float[] edges() => [.. panels.Select(name => ui.getChildByName(name)!.getBounds(ui.stage)).Select(static area => area.right)];
        var rest = edges();
        game.waitUntil(() => edges().All(static edge => edge <= 1));
        game.waitUntil(() => edges().Zip(rest).All(static pair => Math.Abs(pair.First - pair.Second) < 3));
        Assert.Empty(Host.Faults);
    }
}
