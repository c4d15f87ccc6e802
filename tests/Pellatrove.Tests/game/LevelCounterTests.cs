/*
 * Pins LevelCounter: differences between copies, the independence of a copy, and the disabled
 * state.
 */
using Xunit;

namespace pellatrove.game;

public class LevelCounterTests
{
    [Fact]
    public void Difference_is_what_a_move_changed()
    {
        var counter = new LevelCounter();
        counter.addCounterValue("mark", 1);
        counter.addCounterValue("scores", 5);
        var before = counter.copy();
        counter.addCounterValue("mark", 2);
        counter.decrementCounterValue("fish", 2);

        // Mark went from 1 to 3 and fish from nothing to -2; scores did not change and is left
        // out.
        Assert.Equal("DestroyCounter:\nmark: 2\nfish: -2\n", counter.difference(before).toString());
        Assert.NotEqual(counter.uniqueID, before.uniqueID);

        counter.applyCopy(before, false);
        Assert.Equal(before.data, counter.data);
        // Applying a copy takes over its values without sharing them: the counter goes on, while
        // the copy keeps 1.
        counter.addCounterValue("mark", 1);
        Assert.Equal(1, before.getValue("mark"));
    }

    [Fact]
    public void Nothing_is_written_while_disabled()
    {
        var counter = new LevelCounter { enabled = false };
        counter.addCounterValue("mark", 1);
        Assert.Equal(0, counter.getValue("mark"));
    }
}
