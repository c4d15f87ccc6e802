using System.IO;
using Platform;
using quorlin;
using quorlin.display;
using rigwell.factories;
using rigwell.fast;
using rigwell.objects;
using rigwell.textures;
using vantex.errors;
using vantex.events;
using Xunit;

namespace Toolkit.Tests.rigwell;

public sealed class EngineFactoryTests : SkeletonTestBase
{
    const string STILL = """{"name":"A","frame":[{"duration":10}]}""";
    const string SLOT = """{"name":"A","parent":"A","display":[{"name":"A","type":"image","transform":{"pX":0,"pY":0}}]}""";

    [Fact]
    public void AtlasFileIsReadToTheBit()
    {
        var bytes = Convert.FromHexString("0A0B01096E616D650605C3A915537562546578747572650903010A010006020378048100"
            + "0B77696474680540500000000000000D68656967687404200F726F74617465640609547275650101");
        var atlas = new EngineTextureAtlas(_texture, SkeletonFiles.plain(bytes));
        Assert.Equal("é", atlas.name);
        var region = atlas.getTexture("é")!;
        Assert.Equal([new Vec2(0.5f, 0.75f), new(0.75f, 0.75f), new(0.5f, 1), new(0.75f, 1)], region.getUVs());
        Assert.False(region.rotated);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PicturesLieWhereBoneFrameAndDisplaySay(bool isMesh)
    {
        read(armature("""{"name":"A","transform":{"x":90,"y":50,"scX":2}}""",
            """
            {"name":"A","parent":"A","display":[
                {"name":"A","type":"image","transform":{"x":10,"skX":90,"skY":90,"pX":0,"pY":0}}]}
            """,
            """{"name":"A","frame":[{"duration":10,"transform":{"x":10}}]}"""));
        var doll = _factory.buildFastArmature("doll", isMesh)!;
        doll.animation.gotoAndPlay("go");
        Assert.Equal("40 50 80 60", boundsOf(doll));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SlotsKeepTheirOrderWhenTheyComeBack(bool isMesh)
    {
        read(armature(
            string.Join(',', "ABCD".Select(name => $$"""{"name":"{{name}}"}""")),
            string.Join(',', "ABCD".Zip([2, 0, 1, 3], (name, z) =>
                $$"""{"name":"{{name}}","parent":"{{name}}","z":{{z}},"display":[{"name":"{{name}}","type":"image"}]}""")),
            """
            {"name":"B","frame":[{"duration":3},{"duration":3,"displayIndex":-1},{"duration":4,"z":5}]},
            {"name":"A","frame":[{"duration":10}]},{"name":"C","frame":[{"duration":10}]},{"name":"D","frame":[{"duration":10}]}
            """));
        var doll = _factory.buildFastArmature("doll", isMesh)!;
        Assert.Equal("BCA", stackOf(doll));
        doll.animation.gotoAndPlay("go");
        doll.advanceTime(0.2f);
        Assert.Equal("CA", stackOf(doll));
        doll.advanceTime(0.1f);
        Assert.Equal("BCA", stackOf(doll));
        Assert.Equal(5, doll.getSlot("B")!.zOrder);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatAViewHidesStaysHidden(bool isMesh)
    {
        read(armature("""{"name":"A"}""", SLOT, """{"name":"A","frame":[{"duration":5},{"duration":5}]}"""));
        var doll = _factory.buildFastArmature("doll", isMesh)!;
        doll.animation.gotoAndPlay("go");
        doll.getBone("A")!.visible = false;
        doll.advanceTime(0.3f);
        Assert.Equal("", stackOf(doll));
        doll.getBone("A")!.visible = true;
        Assert.Equal("A", stackOf(doll));
    }

    [Fact]
    public void PicturesWithoutAPivotAreCentredOnTheirFrame()
    {
        read(armature("", "", ""));
        var atlas = _factory.getTextureAtlas("skeleton")!;
        var trimmed = (Image)_factory.generateDisplay(atlas, "C", float.NaN, 0)!;
        var whole = (Image)_factory.generateDisplay(atlas, "A", 0, float.NaN)!;
        Assert.Equal((40, 30, 30, 20), (trimmed.pivotX, trimmed.pivotY, whole.pivotX, whole.pivotY));
        Assert.Null(_factory.generateDisplay(atlas, "D", 0, 0));
        Assert.Null(_factory.generateMeshDisplay(atlas, "D", 0, 0));
    }

    [Fact]
    public void ColoursReachPictures()
    {
        read(armature("""{"name":"A"}""", SLOT,
            """{"name":"A","frame":[{"duration":10,"colorTransform":{"aM":50,"rM":100,"gM":50,"bM":0}}]}"""));
        var doll = _factory.buildFastArmature("doll")!;
        doll.animation.gotoAndPlay("go");
        var image = (Image)doll.getSlot("A")!.display!;
        Assert.Equal((0.5f, 0xFF7F00u), (image.alpha, image.color));
    }

    [Fact]
    public void UnknownThingsGiveNoArmatureAndNamesAreTakenOnce()
    {
        var completed = 0;
        _factory.addEventListener(Event.COMPLETE, _ => completed++);
        read(armature("""{"name":"A"}""", SLOT, STILL));
        Assert.Equal(1, completed);
        Assert.Null(_factory.buildFastArmature("puppet"));
        Assert.Null(_factory.buildFastArmature("doll", fromRigwellDataName: "other"));
        Assert.Null(_factory.buildFastArmature("doll", fromTextureAtlasName: "other"));
        Assert.Empty(_factory.buildFastArmature("doll", skinName: "other")!.slotList);
        Assert.Throws<ArgumentError>(() => read(armature("", "", "")));
        Assert.Equal(1, completed);
    }

    [Fact]
    public void RecordedAnimationsLookTheSame()
    {
        read(armature("""{"name":"A"}""", SLOT,
            """{"name":"A","frame":[{"duration":5},{"duration":5,"transform":{"x":100}}]}"""));
        var doll = _factory.buildFastArmature("doll")!;
        var record = doll.enableAnimationCache(60, ["go"], false);
        Assert.Equal(24, record.getAnimationCache("go")!.frameNum);

        doll.animation.gotoAndPlay("go");
        Assert.Equal(8, xOf(doll));
        doll.advanceTime(0.1f);
        Assert.Equal(50, xOf(doll));
        doll.advanceTime(1);
        Assert.Equal(100, xOf(doll));

        var twin = _factory.buildFastArmature("doll")!;
        record.bindCacheUserArmature(twin);
        twin.enableCache = true;
        twin.animation.gotoAndPlay("go");
        Assert.Equal(8, xOf(twin));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(64, 64)]
    [InlineData(65, 128)]
    public void SizesGrowToPowersOfTwo(int size, int expected) => Assert.Equal(expected, _factory.getNearest2N(size));

    [Fact]
    public void TheTesterPlaysFilesAsTheyLieInALibrary()
    {
        var tester = new Node("tester").Add<RigwellAnimationTester>();
        tester.skeleton = SkeletonFiles.pack($$"""
            {"name":"s","frameRate":25,"isGlobal":0,"armature":[{{armature("""{"name":"A"}""", SLOT, STILL)}}]}
            """);
        tester.atlas = SkeletonFiles.pack(ATLAS);
        tester.texture = Picture.FromPixels(1, 1, new Rgba8[1]);
        (tester.armatureName, tester.animationName) = ("doll", "go");
        Host.Step();
        Assert.Equal("FastMeshArmature", Quorlin.current!.stage.getChildAt(1).name);
    }

    [Fact]
    public void DamagedSkeletonsAreReadOrRefused()
    {
        var file = SkeletonFiles.write($$"""
            {"name":"s","frameRate":25,"isGlobal":1,"armature":[{{armature(
                """{"name":"A"},{"name":"B","parent":"A"}""",
                SLOT + """,{"name":"B","parent":"B","z":1,"display":[{"name":"inner","type":"armature"}]}""",
                """{"name":"A","frame":[{"duration":5,"colorTransform":{"aM":50}},{"duration":5,"displayIndex":-1}]},"""
                    + """{"name":"B","frame":[{"duration":10,"tweenRotate":1}]}""")}},
                {"name":"inner","bone":[{"name":"A"}],"skin":[{"name":"skin","slot":[{{SLOT}}]}],"animation":[]}]}
            """);
        Mutator.Attack(file, 1000, play, isRefusal);
    }

    [Fact]
    public void DamagedAtlasesAreReadOrRefused() =>
        Mutator.Attack(SkeletonFiles.write(ATLAS), 1000,
            file => new EngineTextureAtlas(_texture, SkeletonFiles.plain(file)), isRefusal);

    static bool isRefusal(Exception error) => error is InvalidDataException;

    void play(byte[] file)
    {
        var skeleton = DataParser.parseData(SkeletonFiles.plain(file))!;
        var atlas = new EngineTextureAtlas(_texture, SkeletonFiles.open("""{"SubTexture":[{"name":"A"}]}"""));
        foreach (var data in skeleton.armatureDataList)
        {
            var armature = _factory.buildFastArmatureUsingArmatureDataFromTextureAtlas(false, skeleton, data, atlas);
            foreach (var animation in data.animationDataList)
            {
                armature.animation.gotoAndPlay(animation.name);
                for (var i = 0; i < 5; i++)
                    armature.advanceTime(0.1f);
            }
            armature.dispose();
        }
    }

    static float xOf(FastArmature doll) => MathF.Round(doll.getSlot("A")!.globalTransformMatrix.tx);
}
