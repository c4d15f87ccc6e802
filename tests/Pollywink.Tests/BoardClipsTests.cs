/*
 * Loads the skeletons and pictures of the board's explosions from the shipped archive and plays
 * each animation of each armature once. The two read helpers unpack the archive into a factory;
 * the test then compares the skeleton data with the atlas and with the state in which an armature
 * ends up.
 */
using System.IO;
using System.IO.Compression;
using Platform;
using quorlin.textures;
using rigwell.factories;
using rigwell.objects;
using Xunit;

namespace Pollywink.Tests;

/// <summary>The clips of the board as they are shipped.</summary>
public sealed class BoardClipsTests : IDisposable
{
    public void Dispose() => CleanUp.forgetAll();

    [Fact]
    public void EveryClipHasItsPicturesAndPlays()
    {
        CleanUp.start();
        var factory = read(Path.Combine(AppContext.BaseDirectory, "Assets", "Embed", "libs", "Gfx.zip"));
        var atlas = factory.getTextureAtlas("Explosions")!;
        foreach (var data in factory.getSkeletonData("Explosions")!.armatureDataList)
        {
            var pictures = data.skinDataList.SelectMany(skin => skin.slotDataList).SelectMany(slot => slot.displayDataList)
                .Where(display => display.type == DisplayData.IMAGE);
            // A display names its picture only by text, so a missing region would show up only
            // here.
            Assert.All(pictures, picture => Assert.NotNull(atlas.getRegion(picture.name)));

            var armature = factory.buildFastArmature(data.name)!;
            foreach (var animation in data.animationDataList)
            {
                armature.animation.gotoAndPlay(animation.name);
                // Durations are in milliseconds, the clock in seconds: 500 gives 0.6 s, a tenth
                // past the end so that the last frame has surely been passed.
                armature.advanceTime(animation.duration / 1000f + 0.1f);
                // A new bonus springs up, then goes on to its endless movement.
                var next = animation.frameList.LastOrDefault()?.action;
                Assert.Equal(next ?? animation.name, armature.animation.animationState.name);
                // Only an animation with a limited number of plays and no successor comes to rest;
                // playTimes of 0 repeats.
                Assert.Equal(animation.playTimes > 0 && next == null, armature.animation.isComplete);
            }
        }
    }

    static ExtQuorlinFactory read(string path)
    {
        // The archive closes on return, so each entry is copied out whole before.
        using var pack = ZipFile.OpenRead(path);
        var factory = new ExtQuorlinFactory();
        Assert.True(Picture.TryDecode(read(pack, "texture.png"), out var picture));
        factory.gfxParseFiles(read(pack, "skeleton.amf3"), read(pack, "texture.amf3"),
            QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(picture)));
        return factory;
    }

    static byte[] read(ZipArchive pack, string name)
    {
        using var file = pack.GetEntry(name)!.Open();
        var bytes = new MemoryStream();
        file.CopyTo(bytes);
        return bytes.ToArray();
    }
}
