using pellatrove.game;
using pellatrove.graphics;
using Platform;
using Xunit;

namespace Pollywink.Tests;

public class LeavingTests
{
    /// <summary>All levels share a bus and a clock: whatever a level leaves behind would act on the next one.</summary>
    /// <remarks>
    /// When (3, 3) has gone left, reds match. Then the board is shuffled, or the level is won; or a line and a bomb blast.
    /// </remarks>
    [Theory]
    [InlineData("#####/BGYPB/OKBOK/RRGRY", "50, red 60")]
    [InlineData("BGYPG/GYPBY/YPBGP/RRBRY/PGYPB", "50")]
    [InlineData("BGYPG/GYPXY/YnBGP/RrBRb/PGYPB/X plate 2/n green 1, netLevel 1/b effect_bomb", "50, red 60")]
    public void NothingOfALevelOutlivesIt(string board, string goals)
    {
        board = board.Replace('/', '\n');
        using var level = new ShownLevel(board, goals);
        for (var time = 0f; time <= 3; time += time < 1.5f ? 0.05f : 0.15f)
        {
            level.drag(3, 3, Direction.LEFT);
            Assert.Contains(level.events, static found => found.type == SwapEvent.SWAP);
            level.wait(time);
            level.open(board, goals);
            level.events.Clear();
            level.wait(2);
            Assert.True(level.events.Count == 0, $"Left after {time} s: {string.Join(' ', level.events)}");
            Assert.Empty(Host.Faults);
        }
    }
}
