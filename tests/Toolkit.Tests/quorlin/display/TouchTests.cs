using Platform;
using quorlin.display;
using quorlin.events;
using vantex.geom;
using Xunit;

namespace Toolkit.Tests.quorlin.display;

public class TouchTests : StageTestBase
{
    readonly List<string> _heard = [];

    public TouchTests()
    {
        _stage.addEventListener(TouchEvent.TOUCH, hear);
        _stage.addEventListener(Event.SCROLL, hear);
    }

    void hear(Event @event)
    {
        var name = ((DisplayObject)@event.target!).name;
        _heard.Add(@event switch
        {
            WheelEvent wheel => $"{name} scroll {wheel.delta}",
            TouchEvent { touches: [var touch] } => $"{name} {touch.phase}",
            _ => $"{name} left",
        });
    }

    string point(float x, float y, bool down)
    {
        _heard.Clear();
        Host.Point(x, y, down);
        Host.Step();
        return string.Join(", ", _heard);
    }

    /// <summary>Presses at a place and lets go; gives whom that was for.</summary>
    string click(float x, float y)
    {
        var heard = point(x, y, true);
        point(x, y, false);
        return heard.Replace(" began", "");
    }

    [Theory]
    [InlineData(395, 305, "turned")]
    [InlineData(325, 495, "turned")]
    [InlineData(405, 305, "Stage")]
    [InlineData(315, 400, "Stage")]
    [InlineData(360, 505, "Stage")]
    [InlineData(110, 100, "tilted")]
    [InlineData(100, 110, "tilted")]
    [InlineData(135, 135, "Stage")]
    public void TurnedAndScaledObjectsAreHitWhereTheyAreSeen(float x, float y, string expected)
    {
        var parent = new Sprite { x = 400, y = 300, rotation = MathF.PI / 2, scaleX = 2, scaleY = 2 };
        _root.addChild(parent);
        add(parent, "turned", 0, 0, 100, 40);
        var tilted = add(_root, "tilted", 100, 100, 60, 60);
        tilted.alignPivot("center", "center");
        tilted.rotation = MathF.PI / 4;

        Assert.Equal(expected, click(x, y));
    }

    [Fact]
    public void WhatIsHiddenClippedOrUntouchableLetsTouchesThrough()
    {
        add(_root, "floor", 0, 0, 800, 600);
        var list = new Sprite { name = "list", x = 100, y = 100, clipRect = new Rectangle(0, 0, 50, 50) };
        _root.addChild(list);
        var item = add(list, "item");

        Assert.Equal("item", click(140, 140));
        Assert.Equal("floor", click(160, 140));

        list.touchGroup = true;
        Assert.Equal("list", click(140, 140));

        // Skeletons hide their pictures behind the display list's back.
        item.sceneNode.Shown = false;
        Assert.Equal("floor", click(140, 140));

        item.sceneNode.Shown = true;
        item.scaleX = item.scaleY = 0;
        Assert.Equal("floor", click(140, 140));

        item.scaleX = item.scaleY = 1;
        item.touchable = false;
        Assert.Equal("floor", click(140, 140));

        item.touchable = true;
        item.dispose();
        Assert.Equal("floor", click(140, 140));
    }

    [Fact]
    public void ADragStaysWithTheObjectItBeganOn()
    {
        add(_root, "a");
        add(_root, "b", 200);

        Assert.Equal("a began", point(50, 50, true));
        Assert.Equal("", point(50, 50, true));
        Assert.Equal("a moved", point(250, 50, true));
        Assert.Equal("a left, Stage ended", point(250, 50, false));
        Assert.Equal("b began", point(250, 50, true));
        Assert.Equal("b moved", point(260, 50, true));
        Assert.Equal("b ended", point(260, 50, false));
    }

    [Fact]
    public void ATouchTellsWhereItIsInAnySpace()
    {
        var sprite = new Sprite { x = 100, scaleX = 2 };
        _root.addChild(sprite);
        add(sprite, "item");
        List<string> places = [];
        sprite.addEventListener(TouchEvent.TOUCH, e =>
        {
            var touch = ((TouchEvent)e).getTouch(sprite)!;
            places.Add($"{touch.getLocation(sprite)} {touch.getMovement(sprite)}");
            Assert.Null(((TouchEvent)e).getTouch(sprite, TouchPhase.ENDED));
        });

        point(120, 10, true);
        point(130, 15, true);

        Assert.Equal("(x=15, y=15) (x=5, y=5)", places[^1]);
    }

    sealed class GenerousButton : Quad
    {
        public GenerousButton() : base(100, 100) => useHandCursor = true;

        public override DisplayObject? hitTest(Point localPoint, bool forTouch = false) =>
            stage!.inflateClickRect && localPoint.x is > -20 and < 120 ? this : base.hitTest(localPoint, forTouch);
    }

    [Fact]
    public void ButtonsCloseByCatchTouchesThatFoundNone()
    {
        _root.addChild(new GenerousButton { name = "button", x = 100 });
        add(_root, "picture", 200);

        Assert.Equal("button", click(90, 50));
        Assert.Equal("picture", click(210, 50));
        Assert.Equal("Stage", click(70, 50));
    }

    [Fact]
    public void TheWheelIsForWhatLiesUnderThePointer()
    {
        add(_root, "list", 100, 100);
        point(150, 150, false);

        Host.Turn(-2);
        Host.Turn(-0.5f);
        Host.Step();
        Host.Turn(-0.5f);
        Host.Step();

        Assert.Equal(["list scroll -1", "list scroll -1", "list scroll -1"], _heard);
    }

    [Fact]
    public void TheConsoleKeepsTouchesToItself()
    {
        add(_root, "a");
        LogConsole.Visible = true;
        Assert.Equal("", click(50, 50));

        LogConsole.Visible = false;
        Assert.Equal("a", click(50, 50));
    }
}
