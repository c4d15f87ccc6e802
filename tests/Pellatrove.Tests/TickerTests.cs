/*
 * Checks how a Ticker calls its listeners when advanceTime moves time by hand; the listeners write
 * their names into _calls, which xUnit makes new for each test.
 */
using Xunit;

namespace pellatrove;

public class TickerTests
{
    readonly Ticker _ticker = new();
    readonly List<string> _calls = [];

    [Fact]
    public void SecondsAreToldOnceAFrameHoweverLongItWas()
    {
        _ticker.addListenerSec1(second);
        _ticker.addListenerSec1(second);
        _ticker.advanceTime(2.5f);
        // One call, though the listener was added twice and two seconds passed. The half second
        // left over counts on: 0.5 + 0.25 + 0.25 makes the next call.
        Assert.Single(_calls);
        _ticker.advanceTime(0.25f);
        Assert.Single(_calls);
        _ticker.advanceTime(0.25f);
        Assert.Equal(2, _calls.Count);
    }

    /// <summary>Otherwise another listener would be left out.</summary>
    [Fact]
    public void WhoLeavesDuringATickLeavesAtItsEnd()
    {
        _ticker.addListener(leave);
        _ticker.addListener(frame);
        _ticker.advanceTime(0.1f);
        _ticker.advanceTime(0.1f);
        Assert.Equal(["leave", "frame", "frame"], _calls);
    }

    void second(float milliseconds) => _calls.Add("second");
    void frame(float milliseconds) => _calls.Add("frame");

    void leave(float milliseconds)
    {
        _calls.Add("leave");
        _ticker.removeListener(leave);
    }
}
