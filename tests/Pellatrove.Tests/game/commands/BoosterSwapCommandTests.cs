/*
 * Exchanges two distant stones by sending a BOOSTER_SWAP event to a played level, then checks the
 * counters and that the move has come to its end.
 */
using pellatrove.game.headless;
using pellatrove.graphics;
using Xunit;

namespace pellatrove.game.commands;

public class BoosterSwapCommandTests
{
    /// <summary>Two supers that are merely exchanged don't set each other off.</summary>
    [Theory]
    [InlineData("", "3 0 0")]
    [InlineData("0,2 effect_super\n2,4 effect_super", "0 0 0")]
    public void exchangesStonesThatAreNoNeighbours(string legend, string counts)
    {
        using var played = new PlayedLevel("BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR\n" + legend, "5, red 9");
        // Without a legend the R from 0,2 turns the last row from RGGRR into RGRRR: three red are
        // collected and no move is spent.
        var (one, two) = (played.field.getStone(0, 2), played.field.getStone(2, 4));
        played.level.send(new BoosterSwapEvent(BoosterSwapEvent.BOOSTER_SWAP, one, two));
        Assert.Equal(counts, played.counts("red move_count superSuper"));
        Assert.Equal("moveEnd 0", played.events[^1]);
    }
}
