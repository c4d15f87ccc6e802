using pellatrove.ui.constructor.data;
using pellatrove.windows.@base;
using quorlin.display;
using Xunit;

namespace pellatrove.windows;

/// <summary>A layout can say how its elements move when their dialog opens, closes and rests.</summary>
public class LayoutMovementsTests : DialogTestBase
{
    readonly DialogWindowQuorlin _dialog;
    readonly DisplayObject _box;

    public LayoutMovementsTests()
    {
        _dialogs.createWindow("A");
        _dialog = (DialogWindowQuorlin)_dialogs.currentWindow()!;
        var layout = new TemplateData(LIBRARY, "moving");
        layout.initilizeFromJson("""
            {"layers": [{"type": "sprite", "instanceName": "Box", "tweenParams": {
              "open": [{"x": 100, "alpha": 0}, {"delay": 0.1, "duration": 0.2, "x": 50, "alpha": 1}],
              "close": [{"duration": 0.2, "alpha": 0}],
              "idle": [{"duration": 0.1, "y": 10}, {"delay": 0.1, "duration": 0.1, "y": 0}]}}]}
            """);
        _dialog.buildOrUpdateUI(layout);
        _box = _dialog.getElement("Box")!;
    }

    [Fact]
    public void A_dialog_opens_rests_and_closes()
    {
        Assert.Equal(0.3f, _dialog.playOpenTween(), 0.001f);
        Assert.Equal((100, 0), (_box.x, _box.alpha));
        step(12);
        Assert.Equal(75, _box.x, 6f);
        step(9);
        Assert.Equal((50, 1), (_box.x, _box.alpha));

        _dialog.playIdleTween();
        step(6);
        Assert.Equal(10, _box.y, 2f);
        step(13);
        Assert.Equal(10, _box.y, 4f);

        Assert.Equal(0.2f, _dialog.playCloseTween(), 0.001f);
        var rest = _box.y;
        step(15);
        Assert.Equal((rest, 0), (_box.y, _box.alpha));
    }

    [Fact]
    public void A_closed_layer_stays_closed_when_the_dialog_moves()
    {
        _dialog.playCloseForLayer("Box");
        Assert.True(_box.visible);
        step(15);
        Assert.False(_box.visible);
        Assert.Equal(0, _dialog.playOpenTween());

        Assert.Equal(0.3f, _dialog.playOpenForLayer("Box"), 0.001f);
        Assert.True(_box.visible);
        step(20);
        Assert.Equal((50, 1), (_box.x, _box.alpha));
        Assert.NotEqual(0, _dialog.playOpenTween());
        Assert.Equal(0, _dialog.playCloseForLayer("unknown"));
    }
}
