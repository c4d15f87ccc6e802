using pellatrove.ui.constructor.elements;
using quorlin.display;
using Xunit;

namespace pellatrove.ui.constructor;

/// <summary>A bar grows from the side that its mode says.</summary>
public class UIProgressBarTests : ScreenTestBase
{
    [Theory]
    [InlineData(UIProgressBar.MODE_LTR, 10, 20, 50, 40)]
    [InlineData(UIProgressBar.MODE_RTL, 160, 20, 50, 40)]
    [InlineData(UIProgressBar.MODE_TTB, 10, 20, 200, 10)]
    [InlineData(UIProgressBar.MODE_BTT, 10, 50, 200, 10)]
    public void A_quarter_is_shown(string mode, float x, float y, float width, float height)
    {
        var bar = new Quad(200, 40) { name = "Bar", x = 10, y = 20 };
        var progress = show(new UIProgressBar());
        progress.addChild(bar);
        progress.setMode(mode);
        progress.setBarName("Bar");

        progress.setProgress(0.25, true);
        step(50);
        Assert.Equal((x, y, width, height), (bar.x, bar.y, bar.width, bar.height));
        progress.setProgress(7, false);
        Assert.Equal((10, 20, 200, 40), (bar.x, bar.y, bar.width, bar.height));
    }
}
