using corvant;
using Platform;
using Xunit;

namespace Toolkit.Tests.corvant;

public class DelayedCallTests : TweenTestBase
{
    readonly List<object> _calls = [];

    void note(object value) => _calls.Add(value);

    void noteTwice(int first, int second) => _calls.Add(first + second);

    void again()
    {
        _calls.Add("again");
        TweenLite.delayedCall0(0, again);
    }

    [Fact]
    public void OneKillCancelsAllCallsOfAMethodOfThatObject()
    {
        var others = new DelayedCallTests();
        TweenLite.delayedCall1(1, note, "a");
        TweenLite.delayedCall1<object>(2, note, 7);
        TweenLite.delayedCall2(1, noteTwice, 3, 4);
        TweenLite.delayedCall1(1, others.note, "b");
        TweenEngine.Advance(0.5f);
        TweenLite.killDelayedCallsTo(note);
        TweenEngine.Advance(5);
        Assert.Equal([7], _calls);
        Assert.Equal(["b"], others._calls);
    }

    [Fact]
    public void ACallWithoutDelayWaitsForTheNextFrame()
    {
        TweenLite.delayedCall0(0, again);
        Assert.Empty(_calls);
        TweenEngine.Advance(0.01f);
        Assert.Single(_calls);
        TweenEngine.Advance(0.01f);
        Assert.Equal(2, _calls.Count);
        TweenLite.killDelayedCallsTo(again);
        TweenEngine.Advance(0.01f);
        Assert.Equal(2, _calls.Count);
    }

    [Fact]
    public void RestartPutsOffAPendingCallOnly()
    {
        var call = TweenLite.delayedCall1(1, note, "a");
        TweenEngine.Advance(0.75f);
        call.restart();
        TweenEngine.Advance(0.75f);
        Assert.Empty(_calls);
        TweenEngine.Advance(0.25f);
        Assert.Single(_calls);
        call.restart();
        TweenEngine.Advance(2);
        Assert.Single(_calls);
    }

    [Fact]
    public void AKilledTimelineLetsGoOfItsCalls()
    {
        var receiver = killCallInTimeline();
        GC.Collect();
        Assert.False(receiver.TryGetTarget(out _));
    }

    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    static WeakReference<DelayedCallTests> killCallInTimeline()
    {
        var receiver = new DelayedCallTests();
        var timeline = new TimelineLite();
        timeline.append(TweenLite.delayedCall1(1, receiver.note, "a"));
        timeline.play();
        timeline.kill();
        TweenLite.delayedCall0(0, static () => { });
        TweenEngine.Advance(1);
        return new WeakReference<DelayedCallTests>(receiver);
    }
}
