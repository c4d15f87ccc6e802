using System.Diagnostics;
using Platform;
using quorlin;
using quorlin.display;
using quorlin.textures;
using rigwell.factories;
using rigwell.fast;
using rigwell.objects;
using rigwell.textures;

namespace Benchmarks;

/// <summary>500 playing armatures of 10 bones in a chain, each with a picture; sprites, then meshes.</summary>
static class Armatures
{
    const int Count = 500;
    const int Bones = 10;
    const int Frames = 300;

    public static void Run()
    {
        Run(false);
        Run(true);
    }

    static void Run(bool isMesh)
    {
        Host.Start(HostMode.OffScreen, 850, 640);
        var armatures = Build(new Quorlin(new Sprite()).root, isMesh);
        for (var i = 0; i < 120; i++)
            Frame(armatures);

        var times = new (double advance, double draw)[Frames];
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
            times[i] = Frame(armatures);
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;

        Array.Sort(times);
        var (advance, draw) = times[Frames / 2];
        Console.WriteLine(FormattableString.Invariant(
            $"armatures: {advance:0.00} ms a frame to move {Count} {(isMesh ? "meshes" : "sprites")} of {Bones} bones, ")
            + FormattableString.Invariant($"fastest {times[0].advance:0.00} ms, and {draw:0.00} ms to draw them, ")
            + $"{allocated / Frames} bytes allocated a frame");
        Host.Reset();
    }

    static (double advance, double draw) Frame(FastArmature[] armatures)
    {
        var start = Stopwatch.GetTimestamp();
        foreach (var armature in armatures)
            armature.advanceTime(0.016f);
        var advance = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        FrameTimes.Step();
        var draw = Stopwatch.GetElapsedTime(start).TotalMilliseconds - advance;
        return (advance, draw);
    }

    static FastArmature[] Build(DisplayObjectContainer root, bool isMesh)
    {
        var pixels = new Rgba8[16];
        Array.Fill(pixels, new Rgba8(255, 200, 100, 220));
        var texture = QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(Picture.FromPixels(4, 4, pixels)));
        var factory = new EngineFactory();
        factory.addSkeletonData(Skeleton());
        factory.addTextureAtlas(new Atlas(texture), "doll");

        var armatures = new FastArmature[Count];
        for (var i = 0; i < Count; i++)
        {
            armatures[i] = factory.buildFastArmature("doll", isMesh)!;
            var display = (Sprite)armatures[i].display;
            (display.x, display.y) = (i * 7 % 850, i * 13 % 640);
            root.addChild(display);
            armatures[i].animation.gotoAndPlay("wave");
        }
        return armatures;
    }

    static RigwellData Skeleton()
    {
        var armature = new ArmatureData { name = "doll" };
        armature.initBoneDataList(Bones);
        armature.initSlotDataList(Bones);
        armature.initSkinDataList(1);
        armature.initAnimationDataList(1);
        var skin = new SkinData { name = "skin" };
        skin.initSkinDataList(Bones);
        var animation = new AnimationData { name = "wave", duration = 800, frameRate = 25, tweenEasing = 0 };
        for (var i = 0; i < Bones; i++)
        {
            armature.addBoneData(new BoneData { name = $"{i}", parent = i == 0 ? null : $"{i - 1}", inheritScale = true }, i);
            armature.addSlotData(new SlotData { name = $"{i}", parent = $"{i}", zOrder = i }, i);
            skin.addSlotData(Slot(i), i);
            animation.addTimeline(Fill(new TransformTimeline { name = $"{i}" }, Pose(0), Pose(20)));
            animation.addSlotTimeline(Fill(new SlotTimeline { name = $"{i}" }, new SlotFrame(), new SlotFrame()));
        }
        armature.addSkinData(skin, 0);
        armature.addAnimationData(animation, 0);
        var skeleton = new RigwellData { name = "doll" };
        skeleton.addArmatureData(armature);
        return skeleton;
    }

    static SlotData Slot(int index)
    {
        var slot = new SlotData { name = $"{index}", parent = $"{index}" };
        slot.initArray(1);
        slot.addDisplayData(new DisplayData { name = "picture", type = DisplayData.IMAGE });
        return slot;
    }

    static TransformFrame Pose(float degrees) => new()
    {
        transform = new DBTransform { x = 4, rotation = degrees * MathF.PI / 180 },
    };

    static T Fill<T>(T timeline, Frame first, Frame second) where T : Timeline
    {
        timeline.duration = 800;
        timeline.initFrameArray(2);
        first.duration = second.duration = second.position = 400;
        timeline.addFrame(first, 0);
        timeline.addFrame(second, 1);
        return timeline;
    }

    sealed class Atlas : TextureAtlas, ITextureAtlas
    {
        public Atlas(QuorlinTexture texture) : base(texture) => addRegion("picture", new(0, 0, 4, 4));
    }
}
