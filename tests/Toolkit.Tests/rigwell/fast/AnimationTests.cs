using quorlin.events;
using rigwell.events;
using rigwell.fast;
using rigwell.utils;
using Xunit;

namespace Toolkit.Tests.rigwell.fast;

public sealed class AnimationTests : SkeletonTestBase
{
    const string BONE = """{"name":"A"}""";
    const string TO_AND_FRO = """{"name":"A","frame":[{"duration":5},{"duration":5,"transform":{"x":100}}]}""";

    readonly List<string> _events = [];

    [Theory]
    [InlineData(1, "0 50 100 100 100 100", "start complete")]
    [InlineData(0, "0 50 100 50 0 50 100", "start loopComplete")]
    [InlineData(2, "0 50 100 50 0 50 100 100 100 100", "start loopComplete complete")]
    public void PlaysItsRounds(int rounds, string path, string events)
    {
        var doll = build(TO_AND_FRO);
        listen(doll, AnimationEvent.START, AnimationEvent.LOOP_COMPLETE, AnimationEvent.COMPLETE);
        doll.animation.gotoAndPlay("go", playTimes: rounds);
        List<float> seen = [xOf(doll)];
        while (seen.Count <= path.Count(letter => letter == ' '))
            seen.Add(step(doll, 0.1f));
        Assert.Equal(path, string.Join(' ', seen));
        Assert.Equal(events, string.Join(' ', _events));
    }

    [Fact]
    public void StopsAtATimeAndGoesOnFromThere()
    {
        var doll = build(TO_AND_FRO);
        doll.animation.gotoAndPlay("go");
        Assert.Equal(50, step(doll, 0.1f));
        doll.animation.gotoAndStop("go", 0);
        Assert.Equal(0, xOf(doll));
        Assert.Equal(0, step(doll, 0.1f));
        doll.animation.play();
        Assert.Equal(50, step(doll, 0.1f));
        doll.animation.gotoAndStop("go", 0, normalizedTime: 0.5f);
        Assert.Equal(100, xOf(doll));
    }

    [Fact]
    public void AnEffectOfOneFrameEndsOnceEachTime()
    {
        read("""
            {"name":"doll","bone":[{"name":"A"}],"skin":[],"animation":[
                {"name":"go","duration":1,"fadeInTime":0,"timeline":[{"name":"A","frame":[{"duration":1}]}]}]}
            """);
        var doll = _factory.buildFastArmature("doll")!;
        listen(doll, AnimationEvent.COMPLETE);
        for (var play = 1; play <= 2; play++)
        {
            doll.animation.gotoAndPlay("go");
            doll.advanceTime(0.016f);
            doll.advanceTime(0.016f);
            Assert.Equal(play - 1, _events.Count);
            doll.advanceTime(0.016f);
            doll.advanceTime(0.016f);
            doll.advanceTime(0);
            Assert.Equal(play, _events.Count);
        }
    }

    [Theory]
    [InlineData(0.5f, 0.5f, 0.625f)]
    [InlineData(0.5f, -1, 0.25f)]
    [InlineData(0.25f, 2, 0.1464f)]
    [InlineData(0.3f, 0, 0.3f)]
    public void EasingBendsTheWay(float progress, float easing, float eased) =>
        Assert.Equal(eased, MathUtil.getEaseValue(progress, easing), 0.0001f);

    [Fact]
    public void TurnsTheShorterWay()
    {
        var doll = build("""
            {"name":"A","frame":[{"duration":5,"transform":{"skX":170,"skY":170}},
                {"duration":5,"transform":{"skX":-170,"skY":-170}}]}
            """);
        doll.animation.gotoAndPlay("go");
        doll.advanceTime(0.1f);
        Assert.Equal(MathF.PI, MathF.Abs(doll.getBone("A")!.global.rotation), 0.0001f);
    }

    [Fact]
    public void FadesInFromItsRest()
    {
        var doll = build("""{"name":"A","frame":[{"duration":10,"transform":{"x":100,"scX":3}}]}""");
        for (var play = 0; play < 2; play++)
        {
            doll.animation.gotoAndPlay("go", fadeInTime: 0.2f);
            Assert.Equal(0, xOf(doll));
            Assert.Equal(50, step(doll, 0.1f));
            Assert.Equal(2, doll.getBone("A")!.global.scaleX, 0.0001f);
            Assert.Equal(100, step(doll, 0.11f));
        }
    }

    /// <remarks>As on a map that stays open for weeks, on a fast screen.</remarks>
    [Fact]
    public void GoesOnAfterWeeks()
    {
        var doll = build(TO_AND_FRO);
        doll.animation.gotoAndPlay("go", playTimes: 0);
        doll.animation.animationState.setCurrentTime(1000 * 60 * 60);
        for (var frame = 0; frame < 24; frame++)
            doll.advanceTime(1 / 240f);
        Assert.Equal(50, xOf(doll), 1f);
    }

    [Fact]
    public void TakesAsLongAsItIsTold()
    {
        var doll = build(TO_AND_FRO);
        doll.animation.gotoAndPlay("go", duration: 0.8f);
        Assert.Equal(0.8f, doll.animation.animationState.realTotalTime, 0.0001f);
        Assert.Equal(50, step(doll, 0.2f));
    }

    [Fact]
    public void ReportsEveryLabelThatAStepPasses()
    {
        var doll = build("""
            {"name":"A","frame":[{"duration":2,"event":"a"},{"duration":2,"event":"b"},{"duration":2,"event":"c"},{"duration":4}]}
            """);
        doll.addEventListener(FrameEvent.BONE_FRAME_EVENT, @event => _events.Add(((FrameEvent)@event).frameLabel));
        doll.animation.gotoAndPlay("go");
        Assert.Equal(["a"], _events);
        doll.advanceTime(0.25f);
        Assert.Equal(["a", "b", "c"], _events);
    }

    [Fact]
    public void LabelsOfBonesComeBeforeTheAnimationsOwn()
    {
        read("""
            {"name":"doll","bone":[{"name":"A"},{"name":"B"}],"skin":[],"animation":[
                {"name":"go","duration":10,"fadeInTime":0,"frame":[{"duration":10,"event":"own"}],"timeline":[
                    {"name":"A","frame":[{"duration":10,"event":"first"}]},{"name":"B","frame":[{"duration":10,"event":"last"}]}]}]}
            """);
        var doll = _factory.buildFastArmature("doll")!;
        foreach (var type in new[] { FrameEvent.ANIMATION_FRAME_EVENT, FrameEvent.BONE_FRAME_EVENT })
            doll.addEventListener(type, @event => _events.Add(((FrameEvent)@event).frameLabel));
        doll.animation.gotoAndPlay("go");
        Assert.Equal(["last", "first", "own"], _events);
    }

    [Fact]
    public void ColoursBlendFromFrameToFrame()
    {
        var doll = build("""
            {"name":"A","frame":[{"duration":5},{"duration":5,"colorTransform":{"aM":0,"rM":100,"gM":100,"bM":50}}]}
            """);
        doll.animation.gotoAndPlay("go");
        doll.advanceTime(0.1f);
        var color = doll.getSlot("A")!.colorTransform;
        Assert.Equal((0.5f, 1, 0.75f), (color.alphaMultiplier, color.redMultiplier, color.blueMultiplier));
    }

    /// <remarks>The first frames of "go" and "on" call for each other, and "on" for itself.</remarks>
    [Fact]
    public void AFrameStartsAnotherAnimationButNotItsOwn()
    {
        read("""
            {"name":"doll","bone":[{"name":"A"}],"skin":[],"animation":[
                {"name":"go","duration":10,"fadeInTime":0,"frame":[{"duration":10,"event":"label","action":"on"}],
                    "timeline":[{"name":"A","frame":[{"duration":10}]}]},
                {"name":"on","duration":10,"fadeInTime":0,"frame":[{"duration":10,"action":"go"}],
                    "timeline":[{"name":"A","frame":[{"duration":10,"transform":{"x":7}}]}]}]}
            """);
        var doll = _factory.buildFastArmature("doll")!;
        listen(doll, FrameEvent.ANIMATION_FRAME_EVENT);
        doll.animation.gotoAndPlay("go");
        Assert.Equal(("on", 7), (doll.animation.lastAnimationName, xOf(doll)));
        Assert.Single(_events);
    }

    /// <remarks>A bonus springs up and then rests: it must not seem to end on a slow computer.</remarks>
    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.3f)]
    public void WhatLeadsToAnotherAnimationDoesNotEnd(float frame)
    {
        read("""
            {"name":"doll","bone":[{"name":"A"}],"skin":[],"animation":[
                {"name":"go","duration":7,"fadeInTime":0,"frame":[{"duration":6},{"duration":1,"action":"rest"}],
                    "timeline":[{"name":"A","frame":[{"duration":7}]}]},
                {"name":"rest","duration":9,"loop":0,"fadeInTime":0,"timeline":[{"name":"A","frame":[{"duration":9}]}]}]}
            """);
        var doll = _factory.buildFastArmature("doll")!;
        listen(doll, AnimationEvent.COMPLETE);
        doll.animation.gotoAndPlay("go");
        for (var i = 0; i < 20; i++)
            doll.advanceTime(frame);
        Assert.Equal("rest", doll.animation.lastAnimationName);
        Assert.Empty(_events);
    }

    [Fact]
    public void UnknownAnimationsChangeNothing()
    {
        var doll = build(TO_AND_FRO);
        doll.animation.gotoAndPlay("go");
        Assert.Null(doll.animation.gotoAndPlay("come"));
        Assert.Equal(50, step(doll, 0.1f));
    }

    FastArmature build(string timeline)
    {
        read(armature(BONE, """{"name":"A","parent":"A","display":[{"name":"A","type":"image"}]}""", timeline));
        return _factory.buildFastArmature("doll")!;
    }

    void listen(EventDispatcher doll, params string[] types)
    {
        foreach (var type in types)
            doll.addEventListener(type, @event => _events.Add(@event.type));
    }

    static float step(FastArmature doll, float time)
    {
        doll.advanceTime(time);
        return xOf(doll);
    }

    static float xOf(FastArmature doll) => MathF.Round(doll.getBone("A")!.global.x);
}
