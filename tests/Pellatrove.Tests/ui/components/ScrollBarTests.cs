using injection;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor;
using quorlin.display;
using Xunit;

namespace pellatrove.ui.components;

/// <summary>A view 100 high with a scroll bar of 80, as a layout draws them. The thumb is 20 high.</summary>
public class ScrollBarTests : ScreenTestBase
{
    readonly UIScrollController _list;

    public ScrollBarTests()
    {
        write(("list", """
            {'layers': [{'type': 'sprite', 'instanceName': 'List', 'layers': [
              {'type': 'sprite', 'instanceName': 'ScrollContainer'},
              {'type': 'image', 'instanceName': 'ScrollSize', 'width': 200, 'height': 100},
              {'type': 'image', 'instanceName': 'ScrollBarContainer', 'x': 210, 'y': 10, 'width': 20, 'height': 80},
              {'type': 'sprite', 'instanceName': 'Scroll', 'x': 210, 'y': 10, 'layers': [
                {'type': 'image', 'width': 20, 'height': 20}]}]}]}
            """));
        var screen = show(new Screen());
        screen.buildOrUpdateUI(template("list"));
        _list = screen._list;
        _list.container.addChild(new Quad(200, 400));
        _list.updateContentSize(200, 300);
    }

    DisplayObject thumb => _list.getElement("Scroll")!;

    [Fact]
    public void The_thumb_shows_and_sets_the_place()
    {
        _list.setPosition(0, 100, false);
        Assert.Equal(40, thumb.y);

        drag(45, 60);
        Assert.Equal((55, 150), (thumb.y, _list.currentPosition.y));
        drag(60, 500);
        Assert.Equal((70, 200), (thumb.y, _list.currentPosition.y));
        _list.setScrollRatio(0);
        drag(75, 30);
        Assert.Equal((70, 200), (thumb.y, _list.currentPosition.y));

        _list.updateContentSize(200, 100);
        Assert.False(thumb.visible || _list.isActivated);
    }

    [Fact]
    public void The_thumb_can_tell_how_much_there_is()
    {
        _list.adjustThumbSize = true;
        _list.updateContentSize(200, 160);
        Assert.Equal(50, thumb.height);
        _list.updateContentSize(200, 4000);
        Assert.Equal(20, thumb.height);
    }

    /// <summary>A finger lets go at any time between two frames.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(10)]
    public void What_is_pushed_glides_as_far_however_short_the_last_move(float last)
    {
        foreach (var y in new[] { 90, 80, 70, 70 - last }) point(100, y, true);
        point(100, 70 - last, false);
        step(120);
        Assert.Equal(152.5f, _list.currentPosition.y - 20 - last, 0.1f);
    }

    static void drag(float from, float to)
    {
        point(220, from, true);
        point(220, to, true);
        point(220, to, false);
        step(60);
    }

    class Screen : UIConstructor
    {
        [Element("List")] public UIScrollController _list;
    }
}
