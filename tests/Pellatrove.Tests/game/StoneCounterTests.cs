/*
 * Checks how StoneCounter counts stones by type, effect, level and mark, first on a board read
 * from a picture and then on a counter that has no board.
 */
using Xunit;

namespace pellatrove.game;

public class StoneCounterTests
{
    [Fact]
    public void Counts_stones_by_look_and_none_in_holes()
    {
        var counter = new TestLevel("""
            RRr?
            #RXX
            r effect_vertical
            1,0 mark true
            3,1 plate 2
            """).get<StoneCounter>();
        // Four stones are red, but only those at 0,0 and 1,1 count here: the marked one and the
        // line have queries of their own below.
        Assert.Equal(2, counter.stoneNumById(StoneType.RED, null, 1, false));
        Assert.Equal(1, counter.stoneNumById(StoneType.RED, StoneEffect.NONE, 1, true));
        Assert.Equal(1, counter.stoneNumById(StoneType.RED, StoneEffect.VERTICAL, 1, false));
        Assert.Equal(1, counter.stoneNumById(StoneType.PLATE, null, 2, false));
        Assert.Equal(0, counter.stoneNumById(StoneType.EMPTY, null, 0, false));
    }

    [Fact]
    public void Count_goes_below_zero_only_where_there_was_one()
    {
        var counter = new StoneCounter();
        var stone = new GameStone(StoneType.RED, 0, 0);
        // The elements are evaluated from left to right on the same counter, so the first decrease
        // gives 0 and the second -1.
        int[] counts = [countAfterDecrease(), countAfterDecrease()];
        Assert.Equal([0, -1], counts);

        int countAfterDecrease()
        {
            counter.decreaseStoneCounter(stone);
            return counter.stoneNumById(StoneType.RED, null, 1, false);
        }
    }
}
