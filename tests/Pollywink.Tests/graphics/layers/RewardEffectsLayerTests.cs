using injection;
using pellatrove.domain;
using Platform;
using pollywink.graphics.layers;
using Pollywink.Tests.state;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests.graphics.layers;

/// <summary>Rewards fly to the panels that count them.</summary>
public class RewardEffectsLayerTests
{
    /// <summary>Both layouts have all panels, and the window may have changed since the dialog opened.</summary>
    [Theory]
    [InlineData(850, 640)]
    [InlineData(600, 900)]
    public void Only_the_panel_that_receives_something_is_seen(int width, int height)
    {
        using var game = new StartedGame(opensDialogs: true);
        game.play(1);
        var layer = Repository.getInstance().injector!.instantiateUnmapped<PollywinkRewardEffectsLayer>();
        Repository.getInstance().resizer.resize(width, height);
        layer.showRewards([new RewardAnimationData("coins", new Quad(50, 50, 0), 3)]);
        game.step(40);
        Assert.Equal((1, 0, 0), (alphaOf("PanelAddCoins"), alphaOf("PanelAddLifes"), alphaOf("BoosterWandButton")));

        Repository.getInstance().resizer.resize(height, width);
        game.waitUntil(() => layer.parent == null);
        Assert.Empty(Host.Faults);

        float alphaOf(string panel) => layer.getChildByName(panel)!.alpha;
    }

    [Fact]
    public void Panels_come_and_go_with_their_dialog()
    {
        using var game = new StartedGame(opensDialogs: true);
        game.play(1);
        var layer = Repository.getInstance().injector!.instantiateUnmapped<PollywinkRewardEffectsLayer>();
        foreach (var isShown in new[] { true, false })
        {
            layer.showCoinsAndLifes(isShown, isShown, isShown);
            game.step(9);
            Assert.InRange(layer.alpha, 0.3f, 0.7f);
            game.step(15);
            Assert.Equal((isShown ? 1 : 0, isShown), (layer.alpha, layer.stage != null));
        }
    }
}
