using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Platform;
using quorlin;
using quorlin.display;
using SkiaSharp;
using Xunit;

namespace Toolkit.Tests.quorlin.pictures;

/// <summary>Scenes drawn by the real graphics library, compared with pictures that somebody has looked at.</summary>
/// <remarks>When a scene is meant to change, look at the picture that the failure names and store it in this folder.</remarks>
public sealed class PictureTests : IDisposable
{
    /// <summary>Drivers differ at edges: how far a part of a colour may be off, and how many pixels in a thousand more.</summary>
    const int TOLERANCE = 16, STRAY = 3;

    static readonly Dictionary<string, Action<Sprite>> _scenes = new()
    {
        ["images"] = ImageScene.fill,
    };

    public static TheoryData<string> names => [.. _scenes.Keys];

    public void Dispose()
    {
        Quorlin.current?.dispose();
        Host.Reset();
    }

    [Theory]
    [MemberData(nameof(names))]
    public void LooksAsItDid(string name)
    {
        Host.Start(HostMode.OffScreen, 480, 320);
        Eye.Back = new Rgba(0.2f, 0.4f, 0.6f);
        var root = new Sprite();
        _ = new Quorlin(root);
        _scenes[name](root);
        Host.Step();
        Assert.Empty(Host.Faults);

        var drawn = Renderer.FrameAsPng();
        var stored = Path.Combine(AppContext.BaseDirectory, "quorlin", "pictures", name + ".png");
        var stray = File.Exists(stored) ? compare(File.ReadAllBytes(stored), drawn) : 1000;
        if (stray <= STRAY)
            return;
        var file = Path.Combine(Path.GetTempPath(), name + ".png");
        File.WriteAllBytes(file, drawn);
        Assert.Fail($"{stray} of 1000 pixels differ from {stored}. See {file}");
    }

    static bool differ(SKColor a, SKColor b) =>
        Math.Abs(a.Red - b.Red) > TOLERANCE || Math.Abs(a.Green - b.Green) > TOLERANCE || Math.Abs(a.Blue - b.Blue) > TOLERANCE;

    static int compare(byte[] expected, byte[] drawn)
    {
        using var a = SKBitmap.Decode(expected);
        using var b = SKBitmap.Decode(drawn);
        Assert.Equal((a.Width, a.Height), (b.Width, b.Height));
        return a.Pixels.Zip(b.Pixels, differ).Count(static d => d) * 1000 / (a.Width * a.Height);
    }
}
