using corvant;
using corvant.data;
using Platform;
using Xunit;

namespace Toolkit.Tests.corvant;

public class TimelineLiteTests : TweenTestBase
{
    readonly TweenedThing _thing = new();
    readonly TimelineLite _timeline = new();
    readonly List<string> _calls = [];

    void advance(float seconds)
    {
        for (var left = seconds; left > 0; left -= 0.25f)
            TweenEngine.Advance(0.25f);
    }

    TweenLite tween(string property, float end, float seconds, int repeat = 0) =>
        TweenLite.to(_thing, seconds, new TweenMaxVars().repeat(repeat).prop(property, end));

    [Fact]
    public void PlaysItsPartsInTheirPlaces()
    {
        _timeline.append(tween("x", 10, 0.5f, repeat: 2));
        _timeline.append(tween("y", 5, 1));
        _timeline.addCallback(() => _calls.Add("f"), 2);
        _timeline.delay(1);
        _timeline.onComplete(() => _calls.Add("complete"));
        advance(1);
        Assert.Equal(0, _thing.x);

        _timeline.play();
        Assert.Equal(3.5f, _timeline.duration());
        advance(1.25f);
        Assert.Equal(5, _thing.x);
        advance(1.75f);
        Assert.Equal((10f, 2.5f), (_thing.x, _thing.y));
        Assert.Equal(["f"], _calls);
        advance(0.25f);
        Assert.Equal(["f"], _calls);
        advance(2);
        Assert.Equal(["f", "complete"], _calls);
    }

    [Fact]
    public void InsertAndDelayMoveTheEnd()
    {
        _timeline.insert(tween("x", 10, 1), 2);
        Assert.Equal(3, _timeline.duration());
        _timeline.append(tween("missing", 10, 1));
        Assert.Equal(3, _timeline.duration());
        _timeline.insert(tween("missing", 10, 1), 3.5f);
        Assert.Equal(3.5f, _timeline.duration());
        _timeline.delay(1);
        _timeline.play();
        advance(3.5f);
        Assert.Equal((4.5f, 5f), (_timeline.duration(), _thing.x));
    }

    [Fact]
    public void CompletionWaitsForLoopsThatPlayPastTheEnd()
    {
        _timeline.insert(TweenLite.to(_thing, 0.5f, new TweenMaxVars().repeat(1).yoyo(true).prop("x", 10)), 0);
        _timeline.onCompleteWParams(_calls.Add, "complete");
        _timeline.play();
        advance(0.75f);
        Assert.Equal((0.5f, 5f, 0), (_timeline.duration(), _thing.x, _calls.Count));
        advance(0.25f);
        Assert.Equal((0f, 1), (_thing.x, _calls.Count));
    }

    [Fact]
    public void MayBeKilledByItsOwnLastCall()
    {
        _timeline.append(tween("x", 10, 0.5f));
        _timeline.append(TweenLite.delayedCall0(0.25f, killTimeline));
        _timeline.onComplete(() => _calls.Add("complete"));
        _timeline.play();
        advance(2);
        Assert.Equal(["killed"], _calls);
    }

    void killTimeline()
    {
        _calls.Add("killed");
        _timeline.kill();
    }

    [Fact]
    public void MayBeFilledAnewByItsOwnCalls()
    {
        _timeline.addCallback(fillAnew, 0.25f);
        _timeline.append(tween("x", 10, 0.5f));
        _timeline.onComplete(() => _calls.Add("complete"));
        _timeline.play();
        advance(0.25f);
        Assert.Equal((5f, 0f), (_thing.x, _thing.y));
        advance(0.5f);
        Assert.Equal((5f, 10f), (_thing.x, _thing.y));
        Assert.Equal(["complete"], _calls);

        _timeline.clear();
        _timeline.append(tween("y", 0, 0.5f));
        _timeline.play();
        advance(0.5f);
        Assert.Equal(0, _thing.y);
    }

    void fillAnew()
    {
        _timeline.clear();
        _timeline.append(tween("y", 10, 0.5f));
        _timeline.play();
    }

    [Fact]
    public void TweensAndDelayedCallsInItCanBeKilledByNameAndItKeepsItsLength()
    {
        _timeline.append(tween("x", 10, 0.5f));
        _timeline.insert(TweenLite.delayedCall1(0.25f, _calls.Add, "call"), 0);
        _timeline.onComplete(() => _calls.Add("complete"));
        _timeline.play();
        TweenLite.killTweensOf(_thing);
        TweenLite.killDelayedCallsTo(_calls.Add);
        advance(0.25f);
        Assert.Equal((0f, 0), (_thing.x, _calls.Count));
        advance(0.25f);
        Assert.Equal(["complete"], _calls);
    }

    [Fact]
    public void RestartsFromTheFirstValuesWhenItIsKept()
    {
        _timeline.autoKillOnComplete = false;
        _timeline.append(tween("x", 10, 0.5f));
        _timeline.append(tween("x", 4, 0.5f));
        _timeline.play();
        advance(1.5f);
        Assert.Equal(4, _thing.x);

        _timeline.restart();
        Assert.Equal(0, _thing.x);
        advance(0.75f);
        Assert.Equal(7, _thing.x);
    }
}
