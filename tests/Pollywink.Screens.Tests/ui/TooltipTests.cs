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
}
