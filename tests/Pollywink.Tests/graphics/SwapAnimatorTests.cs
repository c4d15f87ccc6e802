using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using Xunit;

namespace Pollywink.Tests.graphics;

/// <summary>Swaps that are more than two stones changing places.</summary>
public class SwapAnimatorTests
{
    const string BOARD = """
        RRBR
        GGYG
        """;

    [Fact]
    public void stonesOfACommonBlastMeetInTheMiddle()
    {
        using var level = new ShownLevel(BOARD, "50, red 60");
        var (one, two) = (level.field.getStone(0, 0)!, level.field.getStone(1, 0)!);
        var places = "";
        level.get<SwapAnimator>().merge(one, two, () => places = $"{place(level, one)} {place(level, two)}");
        level.wait(0.3f);
        Assert.Equal("32 32, 96 32", $"{place(level, one)}, {place(level, two)}");
        level.wait(0.25f);
        Assert.Equal("", places);
        level.wait(0.1f);
        Assert.Equal("64 32 64 32", places);
    }

    [Theory]
    [InlineData("RIGHT", "42 32")]
    [InlineData("TOP", "32 22")]
    public void aStoneBumpsAgainstABarrier(string direction, string farthest)
    {
        using var level = new ShownLevel(BOARD, "50, red 60");
        var stone = level.field.getStone(0, 0)!;
        level.get<SwapAnimator>().blockedSwap(stone, Direction.getDirectionByName(direction)!);
        level.wait(0.15f);
        Assert.Equal(farthest, place(level, stone));
        level.wait(0.2f);
        Assert.Equal("32 32", place(level, stone));
    }

    /// <summary>In pixels of the board, rounded.</summary>
    static string place(ShownLevel level, GameStone stone)
    {
        var view = level.get<StoneLayer>().getStoneWrapper(stone)!;
        return FormattableString.Invariant($"{view.x:0} {view.y:0}");
    }
}
