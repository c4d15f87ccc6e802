using pellatrove.graphics;
using pellatrove.graphics.events;
using pellatrove.graphics.layers;
using Platform;
using vantex.events;
using Xunit;

namespace Pollywink.Tests.graphics.layers;

public sealed class InteractiveStoneLayerTests : IDisposable
{
    readonly ShownLevel _level = new("""
        #GBRG
        GBOGB
        RGPRG
        """);

    /// <summary>The moves that were asked for, such as "2,1 RIGHT".</summary>
    readonly List<string> _moves = [];

    public InteractiveStoneLayerTests() => bus.addEventListener(DragEvent.DRAG, onDrag, priority: 1);

    IEventDispatcher bus => _level.get<IEventDispatcher>();

    /// <summary>The place of the marker, none while it is hidden.</summary>
    (float, float)? marker => _level.get<SelectedLayer>().getChildAt(0) is { visible: true } shown ? (shown.x, shown.y) : null;

    public void Dispose()
    {
        var faults = Host.Faults.ToList();
        _level.Dispose();
        Assert.Empty(faults);
    }

    [Fact]
    public void ADragOfMoreThanTwentyPixelsIsAMove()
    {
        foreach (var width in new[] { 850, 425 })
        {
            _level.screen.resize(width, 640);
            foreach (var (dx, dy, move) in new[]
                { (20, 0, ""), (0, -21, "2,1 TOP"), (25, 25, "2,1 RIGHT"), (-22, 5, "2,1 LEFT"), (3, 60, "2,1 BOTTOM") })
            {
                _moves.Clear();
                point(2, 1, isDown: false);
                point(2, 1);
                point(2, 1, dx / 2, dy / 2);
                point(2, 1, dx, dy);
                Assert.Equal(move, string.Join(", ", _moves));
                Assert.Equal(move == "", marker != null);
                point(2, 1, dx, dy, isDown: false);
                _level.wait(1);
            }
        }
    }

    [Fact]
    public void AFlickMayEndBeforeAnyMovementIsSeen()
    {
        point(2, 1, isDown: false);
        point(2, 1);
        point(2, 1, 40, isDown: false);
        Assert.Equal(["2,1 RIGHT"], _moves);

        _level.wait(1);
        point(2, 1);
        point(2, 1, dy: 600);
        Assert.Equal(["2,1 RIGHT", "2,1 BOTTOM"], _moves);
    }

    [Fact]
    public void ClicksOnTwoNeighboursAreAMove()
    {
        _level.click(0, 2);
        Assert.Equal((32, 160), marker);
        _level.click(1, 1);
        Assert.Equal((96, 96), marker);
        Assert.Empty(_moves);

        point(2, 1, isDown: false);
        point(2, 1);
        Assert.Equal(["1,1 RIGHT"], _moves);
        Assert.Null(marker);
    }

    [Fact]
    public void WhatWasPressedWhileTheBoardWasBusyMovesNothing()
    {
        point(2, 1, isDown: false);
        point(2, 1);
        bus.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));
        point(2, 1, isDown: false);
        point(0, 1);
        bus.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        point(0, 1, 30);
        Assert.Empty(_moves);
    }

    [Fact]
    public void ABoosterIsAimedAtStonesOnly()
    {
        List<string> clicks = [];
        bus.addEventListener(InteractiveStoneMouseEvent.CLICK, click =>
            clicks.Add(FormattableString.Invariant($"{((InteractiveStoneMouseEvent)click).coords}")));
        _level.get<FieldWrapper>().enableBoosterMode();
        _level.click(0, 0);
        _level.click(2, 1);
        _level.click(3, 1);
        Assert.Equal(["(x=160, y=96)", "(x=224, y=96)"], clicks);
        Assert.Empty(_moves);
    }

    void onDrag(Event @event)
    {
        var drag = (DragEvent)@event;
        _moves.Add(FormattableString.Invariant($"{drag.stone.posX},{drag.stone.posY} {drag.direction.name}"));
    }

    /// <summary>Brings the pointer to a place beside the middle of a cell, for a frame.</summary>
    void point(int x, int y, int dx = 0, int dy = 0, bool isDown = true)
    {
        var (atX, atY) = _level.at(x, y);
        Host.Point(atX + dx, atY + dy, isDown);
        _level.step();
    }
}
