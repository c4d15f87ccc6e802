using corvant;
using corvant.data;
using corvant.easing;
using Platform;
using Xunit;

namespace Toolkit.Tests.corvant;

public class TweenLiteTests : TweenTestBase
{
    readonly TweenedThing _thing = new();

    /// <summary>The values of x after each quarter of a second.</summary>
    float[] play(int steps) => [.. Enumerable.Range(0, steps).Select(_ =>
    {
        TweenEngine.Advance(0.25f);
        return _thing.x;
    })];

    public static TheoryData<TweenLiteVars, float[]> Paths => new()
    {
        { new TweenLiteVars(), [2, 4, 6, 8, 8] },
        { new TweenLiteVars().delay(0.5).delay(0), [0, 0, 2, 4, 6, 8] },
        { new TweenLiteVars().ease(Quad.easeIn), [0.5f, 2, 4.5f, 8] },
        { new TweenLiteVars().ease(Quad.easeOut), [3.5f, 6, 7.5f, 8] },
        { new TweenLiteVars().ease(Power1.easeInOut), [1, 4, 7, 8] },
        { new TweenMaxVars().repeat(1), [2, 4, 6, 0, 2, 4, 6, 8, 8] },
        { new TweenMaxVars().repeat(2).yoyo(true), [2, 4, 6, 8, 6, 4, 2, 0, 2, 4, 6, 8, 8] },
        { new TweenMaxVars().repeat(1).yoyo(true), [2, 4, 6, 8, 6, 4, 2, 0, 0] },
    };

    [Theory]
    [MemberData(nameof(Paths))]
    public void ATweenFollowsItsCurveAndLoops(TweenLiteVars vars, float[] path)
    {
        TweenLite.to(_thing, 1, vars.prop("x", 8));
        Assert.Equal(path, play(path.Length));
    }

    [Fact]
    public void EveryEaseEndsWhereItShould()
    {
        int[] eases = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 11, 12, 22, 23, 24, 25, 26, 27];
        var things = eases.Select(_ => new TweenedThing { x = 0.1f }).ToArray();
        foreach (var (ease, thing) in eases.Zip(things))
            TweenLite.to(thing, 0.3f, new TweenLiteVars().prop("x", 0.7f).ease(ease));

        var before = things.Select(t => t.x).ToArray();
        TweenEngine.Advance(1e-4f);
        Assert.All(things, thing => Assert.InRange(thing.x, 0.09f, 0.11f));
        TweenEngine.Advance(0.3f);
        Assert.All(things, thing => Assert.Equal(0.7f, thing.x));
        Assert.Throws<InvalidCastException>(() => new TweenLiteVars().ease("quick"));
    }

    [Fact]
    public void FromJumpsAndReturns()
    {
        _thing.x = 4;
        TweenLite.from(_thing, 0.5f, new TweenLiteVars().prop("x", 8));
        Assert.Equal(8, _thing.x);
        Assert.Equal([6f, 4f], play(2));
    }

    [Fact]
    public void ADelayedTweenStartsFromWhereTheOneBeforeItEnded()
    {
        TweenLite.to(_thing, 0.5f, new TweenLiteVars().prop("x", 8));
        TweenLite.to(_thing, 0.5f, new TweenLiteVars().prop("x", 0).delay(0.5));
        Assert.Equal([4f, 8f, 4f, 0f], play(4));
    }

    [Fact]
    public void NumbersOfAllKindsAreTweenedAndOthersSkipped()
    {
        TweenLite.to(_thing, 0.5f, new TweenLiteVars()
            .prop("y", 2).prop("progressUpdate", 0.5f).prop("score", 16777217).prop("hidden", 1).prop("none", 1));
        TweenEngine.Advance(0.5f);
        Assert.Equal((2f, 0.5, 16777217, 0f), (_thing.y, _thing.progressUpdate, _thing.score, _thing.hidden));

        var nothing = TweenLite.to(_thing, 0.5f, new TweenLiteVars().prop("hidden", 1).onComplete(() => Assert.Fail("It ran.")));
        nothing.pause();
        nothing.restart();
        TweenEngine.Advance(1);
        Assert.Equal((null, false), (nothing.target, nothing._active));
    }

    [Fact]
    public void CallbacksRunOnceAndThePlainOneWins()
    {
        var calls = new List<string>();
        TweenLite.to(_thing, 0.5f, new TweenMaxVars().repeat(1).prop("x", 1).delay(0.25)
            .onStartWParams(calls.Add, "start").onComplete(() => calls.Add("plain")).onCompleteWParams(calls.Add, "with"));
        TweenLite.to(_thing, 0.5f, new TweenLiteVars().prop("y", 1).onCompleteWParams(calls.Add, "other"));
        play(8);
        Assert.Equal(["start", "other", "plain"], calls);
    }

    [Fact]
    public void CallbacksMayKillAndStartTweens()
    {
        var other = new TweenedThing();
        var third = new TweenedThing();
        TweenLite first = null!;
        first = TweenLite.to(_thing, 1, new TweenLiteVars().prop("x", 8).onStart(() =>
        {
            first.kill();
            TweenLite.killTweensOf(other);
            TweenLite.to(third, 0.25f, new TweenLiteVars().prop("x", 1).onComplete(() =>
            {
                TweenLite.killAll();
                TweenLite.to(third, 0.25f, new TweenLiteVars().prop("x", 2));
            }));
        }).onComplete(() => Assert.Fail("It ran.")));
        TweenLite.to(other, 1, new TweenLiteVars().prop("x", 8).onComplete(() => Assert.Fail("It ran.")));

        TweenEngine.Advance(0.25f);
        Assert.Equal((0f, 0f, 0f), (_thing.x, other.x, third.x));
        Assert.True(first._active);
        TweenEngine.Advance(0.25f);
        Assert.Equal(1, third.x);
        TweenEngine.Advance(0.25f);
        Assert.Equal((0f, 0f, 2f), (_thing.x, other.x, third.x));
    }

    [Fact]
    public void ANewSpeedReachesOnlyWhatIsMadeAfterwardsAndNoDelay()
    {
        var old = new TweenLiteVars().prop("y", 8);
        TweenLite.globalTimeScale(2);
        TweenLite.to(_thing, 1, old);
        TweenLite.to(_thing, 1, new TweenLiteVars().prop("x", 8).delay(0.5));
        Assert.Equal([0f, 0f, 4f, 8f], play(4));
        Assert.Equal(8, _thing.y);
    }

    [Fact]
    public void OnlyAPendingTweenRestarts()
    {
        var tween = TweenLite.to(_thing, 0.5f, new TweenLiteVars().prop("x", 8).delay(0.25));
        play(2);
        tween.restart();
        Assert.Equal([0f, 4f, 8f], play(3));
        tween.restart();
        Assert.Equal([8f, 8f], play(2));
    }

    [Fact]
    public void RunningTweensAllocateNothing()
    {
        for (var i = 0; i < 100; i++)
            TweenLite.to(new TweenedThing(), 60, new TweenMaxVars().repeat(9).prop("x", 8).prop("score", 100).ease(Back.easeOut));
        var timeline = new TimelineLite();
        timeline.append(TweenLite.to(_thing, 60, new TweenLiteVars().prop("x", 8)));
        timeline.play();
        for (var i = 0; i < 100; i++)
            TweenEngine.Advance(0.01f);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            TweenEngine.Advance(0.01f);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
