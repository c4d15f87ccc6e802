/*
 * Swaps stones on a played board of five by five and checks the events, the rows, the counters and
 * the text kept by the shared ReplayRecorder. The first table has swaps that are no moves: the
 * board stays as it was and move_count at 0. The second has swaps of bonuses, which count as a
 * move although no colours match.
 */
using pellatrove.game.headless;
using pellatrove.game.replay;
using Xunit;

namespace pellatrove.game.commands;

public class SwapCommandTests
{
    /// <summary>
    /// Ends with a line break, so that a legend can follow directly.
    /// </summary>
    const string BOARD = "BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR\n";
    const string NOTHING = "swap_event";
    const string BACK = "swap_event, activateInteraction, activateIteration";

    /// <summary>The middle stone of the fourth row would make a match if it could go down.</summary>
    [Theory]
    [InlineData("""2,3 swapblocksData {"swapblocks":[{"conformation":["BOTTOM"]}]}""", "2,3", "BOTTOM", NOTHING, "")]
    [InlineData("""2,4 swapblocksData {"swapblocks":[{"conformation":["TOP"]}]}""", "2,3", "BOTTOM", NOTHING, "")]
    [InlineData("2,4 plate 1", "2,3", "BOTTOM", NOTHING, "")]
    [InlineData("2,4 netLevel 1", "2,3", "BOTTOM", NOTHING, "")]
    [InlineData("2,4 empty 1", "2,3", "BOTTOM", BACK, ";1,2,3,2,0")]
    [InlineData("", "0,0", "LEFT", NOTHING, "")]
    public void someSwapsAreNoMoves(string legend, string place, string direction, string events, string record)
    {
        using var played = new PlayedLevel(BOARD + legend, "5, red 6");
        var before = played.rows;
        played.swap(place, Direction.getDirectionByName(direction)!);
        Assert.Equal(events, string.Join(", ", played.events));
        // A swap that was tried and taken back is still recorded, with 0 at its end, while one
        // that counts ends with 1. A swap refused at once leaves no entry.
        Assert.Equal("1,0,917,0,0" + record, ReplayRecorder.getInstance().record);
        Assert.Equal(before, played.rows);
        Assert.Equal("0", played.counts("move_count"));
    }

    /// <summary>An ice cream sets off a stone under a net, which stays where it is, and what lies on both sides of it.</summary>
    [Theory]
    [InlineData("2,3 effect_ice_cream\n2,4 netLevel 1", "B...R RPYGR RYPYB GBBPG RYGBR")]
    [InlineData("2,3 effect_ice_cream\n2,4 effect_ice_cream", "..... ..... ..... ..... .....")]
    [InlineData("2,3 effect_super\n2,4 effect_super", "..... ..... ..... ..... .....")]
    public void bonusStonesNeedNoMatch(string legend, string rows)
    {
        using var played = new PlayedLevel(BOARD + legend, "5, red 99");
        played.swap("2,3", Direction.BOTTOM);
        // In the first case the ice cream and the stones at 1,4 and 3,4 go, and the columns above
        // them fall by one. No new stones come in, so three dots are left in the top row; the G at
        // 2,4 stays.
        Assert.Equal(rows, played.rows);
        Assert.Equal("1 1", played.counts("move_count moves_made"));
        Assert.Equal("1,0,917,0,0;1,2,3,2,1", ReplayRecorder.getInstance().record);
    }
}
