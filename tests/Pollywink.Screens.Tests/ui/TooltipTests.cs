using pellatrove;
using pellatrove.ui.hint;
using Platform;
using Pollywink.Tests.state;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests.ui;

public class TooltipTests
{
    [Theory]
    [InlineData(400, 300)]
    [InlineData(845, 5)]
    [InlineData(2, 635)]
    public void A_tooltip_comes_after_a_moment_and_stays_in_the_window(float x, float y)
    {
        using var game = new StartedGame();
        game.play(1);
        game.step(30);
        var layers = ApplicationLayers.getInstance();
        var thing = new Quad(10, 10) { x = x - 5, y = y - 5 };
        layers.dialogLayerTop.addChild(thing);
        _ = new HintEX(thing, "Seven cats wait for you here", 5, 5);

        Host.Point(x, y, false);
        game.step();
        Host.Point(x, y, true);
        game.step();
        Assert.Equal(0, layers.hintsLayer.numChildren);
        game.step(10);
        var bubble = Assert.IsType<HintEXView>(layers.hintsLayer.getChildAt(0));
        var box = bubble.getBounds(bubble.stage);
        Assert.InRange(box.x, -10, 850);
        Assert.InRange(box.x + box.width, 0, 860);
        Assert.InRange(box.y, -5, 640);

        Host.Point(x, y, false);
        game.step(2);
        Assert.Equal(0, layers.hintsLayer.numChildren);
        thing.removeFromParent(true);
        Assert.Empty(Host.Faults.ToList());
    }

    /// <summary>Everything else on the screen grows with the window.</summary>
    [Fact]
    public void In_a_window_twice_as_large_a_tooltip_is_twice_as_large()
    {
        var (small, large) = (sizeIn(1280, 800), sizeIn(2560, 1600));
        Assert.Equal(2 * small.width, large.width, 1f);
        Assert.Equal(2 * small.height, large.height, 1f);
    }

    static (float width, float height) sizeIn(int width, int height)
    {
        using var game = new StartedGame(width: width, height: height);
        game.play(1);
        var thing = new Quad(10, 10) { x = width / 2f, y = height / 2f };
        ApplicationLayers.getInstance().dialogLayerTop.addChild(thing);
        new HintEX(thing, "Seven cats wait for you here").show();
        var bubble = ApplicationLayers.getInstance().hintsLayer.getChildAt(0);
        var box = bubble.getBounds(bubble.stage);
        return (box.width, box.height);
    }
}
