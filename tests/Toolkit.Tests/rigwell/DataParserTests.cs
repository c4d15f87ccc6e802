using System.IO;
using rigwell.objects;
using Xunit;

namespace Toolkit.Tests.rigwell;

public class DataParserTests
{
    [Fact]
    public void TimesAreInMilliseconds()
    {
        var armature = readAnimation("""
            "duration":12,"frame":[{"duration":6},{"duration":6}],
            "timeline":[{"name":"body","frame":[{"duration":5},{"duration":7}]}]
            """, frameRate: 24);
        var animation = armature.animationDataList[0];
        var timeline = animation.timelineList[0];
        Assert.Equal((500, 500, 250), (animation.duration, timeline.duration, animation.lastFrameDuration));
        Assert.Equal([(0, 208), (208, 292)], timeline.frameList.Select(frame => (frame.position, frame.duration)));
        Assert.Equal([(0, 250), (250, 250)], animation.frameList.Select(frame => (frame.position, frame.duration)));
    }

    [Fact]
    public void FramesNextToHiddenDisplaysDontTween()
    {
        var animation = readAnimation("""
            "duration":4,"timeline":[{"name":"body","frame":[
                {"duration":1},{"duration":1},{"duration":1,"displayIndex":-1},{"duration":1,"tweenEasing":0.5}]}]
            """).animationDataList[0];
        Assert.False(animation.autoTween);
        Assert.Equal([0, float.NaN, float.NaN, 0.5f],
            animation.timelineList[0].frameList.Select(frame => ((TransformFrame)frame).tweenEasing));
        Assert.Equal([true], animation.slotTimelineList[0].usedIndexes);
    }

    [Theory]
    [InlineData(0, 190)]
    [InlineData(1, 190)]
    [InlineData(2, 550)]
    [InlineData(-1, -170)]
    public void GlobalFramesCountTheirTurns(int turns, float degrees)
    {
        var animation = readAnimation($$$"""
            "duration":2,"timeline":[{"name":"body","frame":[
                {"duration":1,"tweenRotate":{{{turns}}},"transform":{"skX":170,"skY":170}},
                {"duration":1,"transform":{"skX":-170,"skY":-170}}]}]
            """, isGlobal: 1).animationDataList[0];
        var frame = (TransformFrame)animation.timelineList[0].frameList[1];
        Assert.Equal(degrees, frame.transform.skewX * 180 / MathF.PI, 0.01f);
    }

    [Fact]
    public void GlobalFramesAreSeenFromTheMovingParent()
    {
        var armature = readArmature("""
            "bone":[{"name":"hand","parent":"arm"},{"name":"arm","transform":{"x":5}}],
            "animation":[{"name":"a","duration":2,"timeline":[
                {"name":"arm","frame":[{"duration":2,"transform":{"x":10,"y":20,"skX":90,"skY":90,"scX":2,"scY":2}}]},
                {"name":"hand","frame":[{"duration":2,"transform":{"x":10,"y":40,"skX":90,"skY":90,"scX":2,"scY":4}}]}]}]
            """, isGlobal: 1);
        var animation = armature.animationDataList[0];
        var hand = ((TransformFrame)animation.getTimeline("hand")!.frameList[0]).transform;
        Assert.Equal((10, 0), (MathF.Round(hand.x, 3), MathF.Round(hand.y, 3)));
        Assert.Equal((0, 1, 2), (hand.skewX, hand.scaleX, hand.scaleY));
        Assert.Equal(5, ((TransformFrame)animation.getTimeline("arm")!.frameList[0]).transform.x);
    }

    [Fact]
    public void BonesFollowTheirParentsAndUnknownMembersAreSkipped()
    {
        var armature = readArmature("""
            "extra":{"name":"not this","bone":[{"name":"nor this"}]},
            "bone":[{"name":"hand","parent":"arm","transform":{"x":7}},{"name":"arm","parent":"body"},
                {"name":"tail","parent":"lost"},{"name":"body","transform":{"x":3,"note":["?"]}}],
            "animation":[{"name":"wave","duration":1,"timeline":[{"name":"arm","frame":[{}]}]}]
            """);
        Assert.Equal("armature", armature.name);
        Assert.Equal(["tail", "body", "arm", "hand"], armature.boneDataList.Select(bone => bone.name));
        Assert.Equal(3, armature.getBoneData("body")!.transform.x);
        Assert.Equal(["hand", "body", "tail"], armature.animationDataList[0].hideTimelineNameMap);

        // The arm hangs on the body, though the body doesn't move.
        Assert.Equal(["arm", "body"], armature.getPartialData(["wave"]).avaliableDisplayObject.Keys);
    }

    [Fact]
    public void SkinsShareTheirSlots()
    {
        var armature = readArmature("""
            "bone":[{"name":"body"}],
            "skin":[
                {"name":"day","slot":[{"name":"body","parent":"body","z":2,
                    "display":[{"name":"sun","type":"image","transform":{"pX":4}}]}]},
                {"name":"night","slot":[{"name":"body","parent":"body","display":[{"name":"moon","type":"image"}]}]}]
            """);
        var slot = Assert.Single(armature.slotDataList);
        Assert.Equal(2, slot.zOrder);
        armature.setSkinData("night");
        Assert.Equal("moon", Assert.Single(slot.displayDataList).name);
        armature.setSkinData(null);
        Assert.Equal(("sun", 4), (slot.displayDataList[0].name, slot.displayDataList[0].pivot.x));
        armature.setSkinData("lost");
        Assert.Empty(slot.displayDataList);
    }

    [Theory]
    [InlineData("""{"name":"s"}""", "Skeleton \"s\" needs a frame rate above 0")]
    [InlineData("""{"frameRate":25,"armature":[{"name":"a","bone":[{"name":"x","parent":"y"},{"name":"y","parent":"x"}]}]}""",
        "Armature \"a\": bone \"x\" is among its own parents")]
    [InlineData("""
        {"frameRate":25,"armature":[
            {"name":"a","skin":[{"slot":[{"name":"s","display":[{"name":"b","type":"armature"}]}]}]},
            {"name":"b","skin":[{"slot":[{"name":"s","display":[{"name":"a","type":"armature"}]}]}]}]}
        """, "Armature \"b\" shows itself, or more than 250 others")]
    [InlineData("""{"frameRate":25,"armature":[{"animation":[{"name":"go","timeline":[{"name":"t"}]}]}]}""",
        "Timeline \"t\" has no frames")]
    [InlineData("""{"frameRate":25,"armature":[{"animation":[{"name":"go","duration":3000000}]}]}""",
        "A duration of 3000000 frames")]
    public void WhatCantBeBuiltIsRefused(string json, string expected) =>
        Assert.Equal(expected, Assert.Throws<InvalidDataException>(() => SkeletonFiles.readSkeleton(json)).Message);

    [Fact]
    public void AtlasesNameTheirRegions()
    {
        var atlas = ObjectDataParserAmf.parseTextureAtlasDataFromBytes(SkeletonFiles.write("""
            {"name":"pictures","SubTexture":[
                {"name":"a","x":1,"y":2,"width":3,"height":4.5,"frameX":-1,"frameWidth":9,"frameHeight":8,"rotated":"true"},
                {"name":"b","frameWidth":9,"rotated":"True"}]}
            """));
        Assert.Equal("pictures", atlas.name);
        var (a, b) = (atlas.regions["a"], atlas.regions["b"]);
        Assert.Equal("Rectangle(1,2 3x4.5) Rectangle(-1,0 9x8) True", $"{a.region} {a.frame} {a.rotated}");
        Assert.Equal("Rectangle(0,0 0x0)  False", $"{b.region} {b.frame} {b.rotated}");
    }

    static ArmatureData readAnimation(string members, int frameRate = 25, int isGlobal = 0) =>
        readArmature($$"""
            "bone":[{"name":"body"}],"animation":[{"name":"a",{{members}}}]
            """, frameRate, isGlobal);

    static ArmatureData readArmature(string members, int frameRate = 25, int isGlobal = 0) =>
        SkeletonFiles.readSkeleton($$"""
            {"name":"s","armature":[{"name":"armature",{{members}}}],"frameRate":{{frameRate}},"isGlobal":{{isGlobal}}}
            """).armatureDataList[0];
}
