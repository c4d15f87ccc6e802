using quorlin.display;
using rigwell.events;
using rigwell.fast;
using vantex.errors;
using Xunit;

namespace Toolkit.Tests.rigwell.fast;

public sealed class ArmatureTests : SkeletonTestBase
{
    [Fact]
    public void BonesMoveWithTheirParents()
    {
        read(armature("""{"name":"hand","parent":"arm"},{"name":"arm","parent":"body"},{"name":"body"}""", "", """
            {"name":"body","frame":[{"duration":10,"transform":{"skX":90,"skY":90,"scX":2,"scY":2}}]},
            {"name":"arm","frame":[{"duration":10,"transform":{"x":10}}]},
            {"name":"hand","frame":[{"duration":10,"transform":{"x":10}}]}
            """));
        var doll = _factory.buildFastArmature("doll")!;
        doll.animation.gotoAndPlay("go");
        var hand = doll.getBone("hand")!.global;
        Assert.Equal((0, 40, 2), (MathF.Round(hand.x), MathF.Round(hand.y), MathF.Round(hand.scaleX)));
        Assert.Equal(MathF.PI / 2, hand.rotation, 0.0001f);
    }

    [Theory]
    [InlineData("\"inheritScale\":0", "0 10", 1, 90)]
    [InlineData("\"inheritRotation\":0", "20 0", 2, 0)]
    public void BonesMayKeepTheirOwnScaleOrRotation(string flag, string place, float scale, float angle)
    {
        read(armature($$"""{"name":"body"},{"name":"arm","parent":"body",{{flag}}}""", "", """
            {"name":"body","frame":[{"duration":10,"transform":{"skX":90,"skY":90,"scX":2,"scY":2}}]},
            {"name":"arm","frame":[{"duration":10,"transform":{"x":10}}]}
            """));
        var doll = _factory.buildFastArmature("doll")!;
        doll.animation.gotoAndPlay("go");
        var arm = doll.getBone("arm")!.global;
        Assert.Equal((scale, angle), (MathF.Round(arm.scaleX), MathF.Round(arm.rotation * 180 / MathF.PI)));
        Assert.Equal(place, $"{Math.Abs(MathF.Round(arm.x))} {Math.Abs(MathF.Round(arm.y))}");
    }

    [Fact]
    public void ABoneFollowsANewParentAtOnce()
    {
        read(armature("""{"name":"hand"},{"name":"arm","transform":{"x":5}}""", "", ""));
        var doll = _factory.buildFastArmature("doll")!;
        var hand = doll.getBone("hand")!;
        hand.setParent(doll.getBone("arm"));
        doll.sortBoneList();
        doll.invalidUpdate();
        doll.advanceTime(0);
        Assert.Equal(5, hand.global.x);
    }

    /// <summary>One animation for each of two bones, and armatures that know none, one or both.</summary>
    [Fact]
    public void AnArmatureBuildsWhatItPlays()
    {
        read(twoAnimations());
        var whole = _factory.buildFastArmature("doll")!;
        whole.animation.gotoAndPlay("b");
        Assert.Equal("B", stackOf(whole));
        whole.animation.gotoAndPlay("a");
        Assert.Equal("A", stackOf(whole));

        var fixedOne = _factory.buildPartialFastArmature("doll", false, ["a"], false)!;
        Assert.Null(fixedOne.getSlot("B"));
        fixedOne.animation.gotoAndPlay("b");
        Assert.Equal("", stackOf(fixedOne));

        var growing = _factory.buildPartialFastArmature("doll", true, ["a"], true)!;
        growing.animation.gotoAndPlay("b");
        Assert.Equal("B", stackOf(growing));
    }

    /// <summary>As views hang texts on bones that show nothing.</summary>
    [Fact]
    public void WhatAViewHangsOnABoneMovesAndHidesWithIt()
    {
        read(twoAnimations());
        var doll = _factory.buildFastArmature("doll")!;
        var label = new Sprite { name = "label" };
        var slot = _factory.generateFastSlot();
        slot.name = "B_created";
        slot.display = label;
        doll.getBone("B")!.addSlot(slot);
        doll.animation.gotoAndPlay("b");
        Assert.Equal((30, true), (label.x, label.sceneNode.Shown));
        Assert.Equal(((Sprite)doll.display).numChildren - 1, slot.getDisplayIndex());

        doll.animation.gotoAndPlay("a");
        Assert.False(label.sceneNode.Shown);
        doll.animation.gotoAndPlay("b");
        Assert.True(label.sceneNode.Shown);
    }

    [Fact]
    public void ArmaturesInSlotsPlayAlong()
    {
        const string inner = """
            {"name":"inner","bone":[{"name":"A"}],"skin":[{"name":"skin","slot":[]}],"animation":[
                {"name":"go","duration":10,"fadeInTime":0,"tweenEasing":0,"timeline":[
                    {"name":"A","frame":[{"duration":5},{"duration":5,"transform":{"x":100}}]}]}]}
            """;
        read(armature("""{"name":"A"}""", """{"name":"A","parent":"A","display":[{"name":"inner","type":"armature"}]}""",
            """{"name":"A","frame":[{"duration":10}]}""") + "," + inner);
        var doll = _factory.buildFastArmature("doll")!;
        doll.animation.gotoAndPlay("go");
        doll.advanceTime(0.1f);
        Assert.Equal(50, ((FastArmature)doll.getSlot("A")!.childArmature!).getBone("A")!.global.x, 0.001f);
        var error = Assert.Throws<Error>(() => _factory.buildFastArmature("doll", true));
        Assert.Contains("doesn't support child armatures", error.Message);
    }

    [Fact]
    public void AMeshAtRestShowsWhatAViewHides()
    {
        read(twoAnimations());
        var doll = _factory.buildFastArmature("doll", true)!;
        var mesh = ((MeshSprite)doll.display).getMesh();
        Assert.Equal(12, mesh.UsedIndices);
        doll.getBone("A")!.visible = false;
        doll.advanceTime(0.1f);
        Assert.Equal(6, mesh.UsedIndices);
    }

    [Fact]
    public void AListenerMayEndTheArmature()
    {
        read(armature("""{"name":"A"}""", """{"name":"A","parent":"A","display":[{"name":"A","type":"image"}]}""",
            """{"name":"A","frame":[{"duration":10}]}"""));
        var doll = _factory.buildFastArmature("doll")!;
        var image = (Image)doll.getSlot("A")!.display!;
        doll.addEventListener(AnimationEvent.COMPLETE, _ =>
        {
            doll.animation.gotoAndPlay("go");
            doll.dispose();
            Assert.False(image.disposed);
        });
        doll.animation.gotoAndPlay("go");
        doll.advanceTime(1);
        Assert.True(image.disposed);
        doll.dispose();
        doll.advanceTime(1);
        doll.advanceTime(0);
    }

    /// <remarks>An armature that throws would stop all others.</remarks>
    [Theory]
    [InlineData(0)]
    [InlineData(0.3f)]
    public void AnArmatureStandsStillWhenItsSkeletonHasEnded(float fadeInTime)
    {
        read(armature("""{"name":"A"}""", "", """{"name":"A","frame":[{"duration":5},{"duration":5,"transform":{"x":100}}]}"""));
        var doll = _factory.buildFastArmature("doll")!;
        doll.animation.gotoAndPlay("go", fadeInTime);
        _factory.dispose();
        doll.advanceTime(0.1f);
        doll.animation.play();
        doll.advanceTime(0.3f);
        Assert.Equal(0, doll.getBone("A")!.global.x);
    }

    static string twoAnimations() => """
        {"name":"doll","bone":[{"name":"A"},{"name":"B","transform":{"x":30}}],"skin":[{"name":"skin","slot":[
                {"name":"A","parent":"A","z":0,"display":[{"name":"A","type":"image"}]},
                {"name":"B","parent":"B","z":1,"display":[{"name":"B","type":"image"}]}]}],
            "animation":[
                {"name":"a","duration":10,"fadeInTime":0,"timeline":[{"name":"A","frame":[{"duration":10}]}]},
                {"name":"b","duration":10,"fadeInTime":0,"timeline":[{"name":"B","frame":[{"duration":10}]}]}]}
        """;
}
