using pellatrove.game;
using pellatrove.graphics;
using Platform;
using Xunit;

namespace Pollywink.Tests;

public class LeavingTests
{
    /// <summary>The reds match when (3, 3) goes left. Nothing refills the board.</summary>
    const string BOARD = """
        BGYPG
        GYPBY
        YPBGP
        RRBRY
        PGYPB
        """;

    /// <summary>All levels share a bus and a clock: whatever a level leaves behind would act on the next one.</summary>
    [Fact]
    public void NothingOfALevelOutlivesIt()
    {
        using var level = new ShownLevel(BOARD);
        for (var time = 0f; time <= 1.5f; time += 0.05f)
        {
            level.drag(3, 3, Direction.LEFT);
            Assert.Contains(level.events, static found => found.type == SwapEvent.SWAP);
            level.wait(time);
            level.open(BOARD);
            level.events.Clear();
            level.wait(2);
            Assert.True(level.events.Count == 0, $"Left after {time} s: {string.Join(' ', level.events)}");
            Assert.Empty(Host.Faults);
        }
    }
}
