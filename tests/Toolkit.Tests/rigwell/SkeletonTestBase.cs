using Platform;
using quorlin.display;
using quorlin.textures;
using rigwell.factories;
using rigwell.fast;
using rigwell.utils;

namespace Toolkit.Tests.rigwell;

/// <summary>A factory with one skeleton, and an atlas with pictures of 60 by 40 called "A", "B" and "C".</summary>
public abstract class SkeletonTestBase : IDisposable
{
    protected const string ATLAS = """
        {"name":"atlas","SubTexture":[
            {"name":"A","x":0,"y":0,"width":60,"height":40},
            {"name":"B","x":64,"y":0,"width":60,"height":40},
            {"name":"C","x":128,"y":0,"width":60,"height":40,"frameWidth":80,"frameHeight":60}]}
        """;

    protected readonly EngineFactory _factory = new();
    protected readonly QuorlinTexture _texture;

    protected SkeletonTestBase()
    {
        Host.Start(HostMode.Headless);
        var picture = Picture.FromPixels(256, 128, new Rgba8[256 * 128]);
        _texture = QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(picture));
    }

    public void Dispose() => Host.Reset();

    /// <param name="armatures">As a skeleton file lists them.</param>
    protected void read(string armatures, string name = "skeleton") => _factory.readGfxObkect(new GfxObject
    {
        skeletonData = SkeletonFiles.open($$"""{"name":"{{name}}","frameRate":25,"isGlobal":0,"armature":[{{armatures}}]}"""),
        textureData = SkeletonFiles.open(ATLAS),
        textureAtlas = _texture,
    });

    /// <summary>Bones, each with a slot of its name, and one animation "go".</summary>
    /// <param name="slots">Of the only skin, as a skeleton file lists them.</param>
    /// <param name="timelines">Of the animation.</param>
    protected static string armature(string bones, string slots, string timelines) => $$"""
        {"name":"doll","bone":[{{bones}}],"skin":[{"name":"skin","slot":[{{slots}}]}],
            "animation":[{"name":"go","duration":10,"fadeInTime":0,"tweenEasing":0,"timeline":[{{timelines}}]}]}
        """;

    /// <summary>Where the armature's pictures lie in it.</summary>
    protected static string boundsOf(FastArmature armature)
    {
        var sprite = (Sprite)armature.display;
        var bounds = sprite.getBounds(sprite);
        return $"{bounds.x:0.##} {bounds.y:0.##} {bounds.width:0.##} {bounds.height:0.##}";
    }

    /// <summary>What is seen, from the lowest to the highest, by the names of the slots.</summary>
    protected static string stackOf(FastArmature armature)
    {
        List<FastSlot> seen = armature.slotList.FindAll(isSeen);
        seen.Sort((a, b) => a.getDisplayIndex() - b.getDisplayIndex());
        return string.Concat(seen.ConvertAll(slot => slot.name));
    }

    static bool isSeen(FastSlot slot) => slot.displayIndex >= 0
        && slot.display is DisplayObject { sceneNode.Shown: true } or MeshDisplay { active: true };
}
