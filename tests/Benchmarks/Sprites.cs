using System.Diagnostics;
using Platform;
using quorlin;
using quorlin.display;
using quorlin.textures;

namespace Benchmarks;

/// <summary>1,000 moving, turning sprites of 10 pictures each, as in the busiest moments of a game.</summary>
static class Sprites
{
    const int Count = 1000;
    const int Pictures = 10;

    static readonly Sprite[] _sprites = new Sprite[Count];

    public static void Run()
    {
        Host.Start(HostMode.OffScreen, 850, 640);
        Build(new Quorlin(new Sprite()).root);
        FrameTimes.Print("sprites", $"{Count} moving sprites of {Pictures} pictures", Frame);
        Host.Reset();
    }

    /// <summary>Milliseconds from the first sprite's move until the picture is drawn.</summary>
    static double Frame(int frame)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Count; i++)
        {
            var sprite = _sprites[i];
            sprite.x = (i * 7 + frame) % 850;
            sprite.y = (i * 13 + frame) % 640;
            sprite.rotation = (i + frame) * 0.01f;
        }
        FrameTimes.Step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static void Build(DisplayObjectContainer root)
    {
        var pixels = new Rgba8[16];
        Array.Fill(pixels, new Rgba8(255, 200, 100, 220));
        var texture = QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(Picture.FromPixels(4, 4, pixels)));
        for (var i = 0; i < Count; i++)
        {
            root.addChild(_sprites[i] = new Sprite());
            for (var j = 0; j < Pictures; j++)
                _sprites[i].addChild(new Image(texture) { x = j * 3 - 15, y = j % 3, color = (uint)(i * 16000 + j) });
        }
    }
}
