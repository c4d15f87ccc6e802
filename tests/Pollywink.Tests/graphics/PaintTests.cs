using pellatrove.game;
using pellatrove.graphics;
using pellatrove.misc;
using vantex.events;
using Xunit;

namespace Pollywink.Tests.graphics;

public class PaintTests
{
    /// <summary>Bought moves bring new paint when none is left. The board stays closed until it is there.</summary>
    [Theory]
    [InlineData("", "0 10")]
    [InlineData("4,4 cellColor \"colorCell1\"", "1 1")]
    public void BoughtMovesBringPaint(string legend, string expected)
    {
        using var level = new ShownLevel($"BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR\n{legend}", "5, red 90", static level =>
            level.requirements.Add(new(new ValueMap { ["type"] = "cell_color", ["subType"] = "colorCell1", ["count"] = 25.0 })));
        var bus = level.get<IEventDispatcher>();
        bus.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));
        bus.dispatchEvent(new GameEvent(GameEvent.CREATE_COLOR_CELLS));
        bus.dispatchEvent(new GameEvent(GameEvent.CREATE_CLIMB_CELLS));
        var (isOpen, before) = (level.field.active, painted());
        level.events.Clear();
        if (!isOpen) Assert.True(level.waitFor(GameEvent.ACTIVATE_INTERACTION));
        Assert.Equal((before > 0, expected), (isOpen, $"{before} {painted()}"));

        int painted() => level.field.getCounter().getValue(CellColor.LIGHT.nameColor);
    }
}
