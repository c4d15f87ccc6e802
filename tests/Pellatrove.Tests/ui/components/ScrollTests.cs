using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogItems;
using quorlin.display;
using quorlin.events;
using Xunit;

namespace pellatrove.ui.components;

/// <summary>Eleven tiles of 200 by 50, each a button, of which the view shows not even four.</summary>
public class ScrollTests : ScreenTestBase
{
    readonly UIGridScrollController _list;
    readonly List<string> _log = [];

    public ScrollTests()
    {
        _list = show(new UIGridScrollController());
        _list.manualInit();
        _list.viewportSetTo(0, 0, 200, 180);
        _list.hasClipRect = true;
        for (var i = 0; i < 11; i++) _list.addItem(new Tile(() => _log.Add("click")));
        _list.repositionItems();
        _list.setPosition(0, 0, false);
        _list.addEventListener(Event.COMPLETE, _ => _log.Add("complete"));
    }

    IEnumerable<int> seen => Enumerable.Range(0, 11).Where(i => ((DisplayObject)_list.tiles[i]).visible);

    [Theory]
    [InlineData(0)]
    [InlineData(7 * 24 * 60 * 60)]
    public void A_flick_scrolls_on_and_clicks_nothing(int secondsOpen)
    {
        Platform.Host.Step(secondsOpen);
        point(100, 100, true);
        step(4);
        point(100, 70, true);
        point(100, 70, false);
        Assert.Equal(["complete"], _log);
        step(60);
        Assert.Equal(182.5f, _list.currentPosition.y, 0.2f);
        Assert.Equal([3, 4, 5, 6, 7], seen);
        Assert.Equal(65, _list.getViewedPercent());

        point(100, 70, true);
        point(100, 70, false);
        Assert.Equal(["complete", "click"], _log);
    }

    [Fact]
    public void A_slow_drag_clicks_nothing_either()
    {
        for (var y = 120; y >= 90; y -= 3) point(100, y, true);
        Assert.True(_list.moved);
        point(100, 90, false);
        Assert.Equal(["complete"], _log);
    }

    [Fact]
    public void After_a_drag_that_came_back_a_shaky_finger_still_clicks()
    {
        point(100, 100, true);
        point(100, 130, true);
        point(100, 100, true);
        point(100, 100, false);
        Assert.Empty(_log);
        step(5);

        point(100, 100, true);
        Assert.False(_list.moved);
        point(100, 101, true);
        point(100, 101, false);
        Assert.Contains("click", _log);
    }

    [Fact]
    public void A_drag_that_ends_elsewhere_ends()
    {
        _list.setSpring(0.15f);
        point(100, 20, true);
        point(100, 110, true);
        Assert.Equal(-0.13125f * 180, _list.currentPosition.y, 0.01f);
        point(400, 300, true);
        point(400, 300, false);
        Assert.Equal(["complete"], _log);
        step(90);
        Assert.Equal(0, _list.currentPosition.y);
    }

    [Fact]
    public void A_window_that_gets_larger_ends_a_drag()
    {
        point(100, 100, true);
        point(100, 70, true);
        _list.viewportSetTo(0, 0, 200, 600);
        _list.repositionItems();
        point(100, 70, false);
        Assert.False(_list.moved);

        _list.viewportSetTo(0, 0, 200, 180);
        _list.repositionItems();
        _list.setPosition(0, 100, true);
        step(50);
        Assert.Equal(100, _list.currentPosition.y);
        Assert.Equal(["complete"], _log);
    }

    [Fact]
    public void Code_and_wheel_scroll_too()
    {
        _list.setPosition(0, 999, true);
        step(24);
        Assert.Equal(185, _list.currentPosition.y, 8f);
        step(26);
        Assert.Equal(370, _list.currentPosition.y);
        Assert.Equal(["complete"], _log);

        Platform.Host.Point(100, 100, false);
        _list.dispatchEvent(new WheelEvent(Event.SCROLL, delta: 1));
        Assert.Equal(350, _list.currentPosition.y);
        _root.broadcastEvent(new WheelEvent(WheelEvent.SCROLL_DISABLE));
        _list.dispatchEvent(new WheelEvent(Event.SCROLL, delta: 1));
        Assert.Equal(350, _list.currentPosition.y);
    }

    [Fact]
    public void A_wheel_that_turns_on_at_the_end_shakes_nothing()
    {
        _list.setSpring(0.15f);
        _list.setPosition(0, 370, false);
        _list.dispatchEvent(new WheelEvent(Event.SCROLL, delta: -1));
        Assert.Equal(370, _list.currentPosition.y);
    }

    [Fact]
    public void A_grid_scrolls_both_ways_and_each_can_be_left_out()
    {
        _list.setMaxPerRow(2);
        Assert.Equal((400, 300), (_list.getBoundsWidth(), _list.getBoundsHeight()));
        _list.setPosition(0, 60, false);
        _list.percentPositionX = 0.25f;
        Assert.Equal((50, 60), (_list.currentPosition.x, _list.currentPosition.y));
        _list.percentPositionY = 1;
        Assert.Equal((50, 120), (_list.currentPosition.x, _list.currentPosition.y));
        _list.centralize();
        Assert.Equal((0.5f, 0.5f), (_list.percentPositionX, _list.percentPositionY));

        _list.disableVerticalScroll();
        _list.setWheelStep(10);
        _list.dispatchEvent(new WheelEvent(Event.SCROLL, delta: -1));
        Assert.Equal((140, 60), (_list.currentPosition.x, _list.currentPosition.y));
    }

    class Tile : ScrollableItem
    {
        public Tile(System.Action clicked)
        {
            setTileSize(200, 50);
            var button = new UISimpleButton();
            button.addChild(new Quad(200, 50));
            button.addEventListener(Event.TRIGGERED, _ => clicked());
            addChild(button);
        }
    }
}
