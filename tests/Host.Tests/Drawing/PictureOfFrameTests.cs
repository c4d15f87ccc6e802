using SkiaSharp;
using Xunit;

namespace Platform;

/// <summary>Frames drawn by the real graphics library, compared at telling points.</summary>
public class PictureOfFrameTests : IDisposable
{
    const int Tolerance = 3;

    static readonly Rgba8 _back = new(51, 102, 153);

    public PictureOfFrameTests()
    {
        Host.Start(HostMode.OffScreen, 320, 240);
        Eye.Back = new Rgba(0.2f, 0.4f, 0.6f);
    }

    public void Dispose() => Host.Reset();

    public static IEnumerable<object[]> Blends =>
    [
        [1, 0, new Rgba8(100, 50, 0)],
        [1, 10, new Rgba8(126, 101, 77)],
        [1, 1, new Rgba8(151, 152, 153)],
        [2, 10, new Rgba8(46, 71, 77)],
        [0, 10, new Rgba8(26, 51, 77)],
        [0, 5, new Rgba8(26, 51, 77)],
        [8, 7, _back],
    ];

    /// <summary>A half transparent (200, 100, 0) over the background.</summary>
    [DrawnTheory]
    [MemberData(nameof(Blends))]
    public void BlendsByFactors(int source, int destination, Rgba8 expected)
    {
        var paint = new Paint("Quorlin/Sprite") { Main = Picture.FromPixels(1, 1, [new Rgba8(200, 100, 0, 128)]) };
        paint.Set("SrcMode", source);
        paint.Set("DstMode", destination);
        Quad.Add(null, "quad", 10, 10, 100, 100, paint);
        using var frame = Frame();
        AssertColour(expected, frame, 60, 60);
        AssertColour(_back, frame, 60, 115);
    }

    [DrawnFact]
    public void ShippedPictureIsSharedUntilItIsRemoved()
    {
        var files = new MemoryShippedFiles();
        files.Add("dot.png", Picture.FromPixels(1, 1, [Rgba8.White]).ToPng());
        var first = files.Picture("dot")!;
        files.Expect("dot");
        Assert.Same(first, files.Picture("dot"));

        first.Remove();
        Assert.False(files.Picture("dot")!.Removed);
    }

    [DrawnFact]
    public void PicturesStandUprightInNestedPlaces()
    {
        // Rows from the bottom: red and green, then blue and white.
        var picture = Picture.FromPixels(2, 2, [new(255, 0, 0), new(0, 255, 0), new(0, 0, 255), new(255, 255, 255)]);
        var paint = new Paint("Quorlin/Sprite") { Main = picture };
        var turned = Quad.Add(null, "upright", 10, 10, 40, 40, paint);
        turned = Quad.Add(turned, "turned to the right", 140, 0, 40, 40, paint);
        (turned.Angle, turned.Scale) = (-90, new Vec3(2, 1));
        var flipped = paint.Copy();
        flipped.MainScale = new Vec2(1, -1);
        Quad.Add(null, "stored from the top", 200, 10, 40, 40, flipped);

        using var frame = Frame();
        AssertColour(new(0, 0, 255), frame, 13, 13);
        AssertColour(new(255, 255, 255), frame, 47, 13);
        AssertColour(new(255, 0, 0), frame, 13, 47);
        AssertColour(new(0, 255, 0), frame, 47, 47);
        AssertColour(new(0, 0, 255), frame, 147, 13);
        AssertColour(new(255, 255, 255), frame, 147, 87);
        AssertColour(new(255, 0, 0), frame, 113, 13);
        AssertColour(new(255, 0, 0), frame, 203, 13);
    }

    [DrawnFact]
    public void StraightPicturesAreMultipliedByTheirAlpha()
    {
        // One block, all of it red with alpha 128; more bytes than it needs.
        Assert.True(Picture.Dxt5Works);
        byte[] block = [128, 128, 0, 0, 0, 0, 0, 0, 0x00, 0xf8, 0x00, 0xf8, 0, 0, 0, 0, 99, 99];
        var compressed = new Paint("Quorlin/Sprite") { Main = Picture.FromDxt5(4, 4, block) };
        Quad.Add(null, "compressed", 0, 0, 20, 20, compressed);

        var split = new Paint("Quorlin/Sprite") { Main = Picture.FromPixels(1, 1, [new(255, 0, 0)]) };
        split.Set("_AlphaTex", Picture.FromPixels(1, 1, [new(0, 0, 0, 128)]));
        split.Keyword("SPLIT_ALPHA");
        Quad.Add(null, "split", 20, 0, 20, 20, split);

        using var frame = Frame();
        AssertColour(new(153, 51, 77), frame, 10, 10);
        AssertColour(new(153, 51, 77), frame, 30, 10);
    }

    [DrawnTheory]
    [InlineData("")]
    [InlineData("no picture")]
    public void ADamagedFileGivesAPlaceholder(string content)
    {
        Assert.False(Picture.TryDecode(System.Text.Encoding.ASCII.GetBytes(content), out var picture));
        Assert.InRange(picture.Width, 1, 16);
        Quad.Add(null, "quad", 0, 0, 20, 20, new Paint("Quorlin/Sprite") { Main = picture });
        using var frame = Frame();
    }

    [DrawnFact]
    public void MasksCutAndManyPicturesShareADrawCall()
    {
        var mask = new Paint("Quorlin/Mask");
        mask.Set("_MaskId", 7);
        Quad.Add(null, "mask", 20, 20, 30, 30, mask, default(Rgba8));
        Rgba8[] colours = [new(255, 0, 0), new(0, 255, 0), new(0, 0, 255), new(255, 255, 0)];
        for (var i = 0; i < 4; i++)
        {
            var paint = new Paint("Quorlin/Sprite") { Main = Picture.FromPixels(1, 1, [colours[i]]) };
            paint.Set("_MaskId", 7);
            paint.Set("_StencilComp", 3);
            Quad.Add(null, "cut", 10 + i * 10, 10, 10, 100, paint);
        }
        using var frame = Frame();
        Assert.Equal(2, Renderer.DrawCalls);
        AssertColour(_back, frame, 15, 30);
        AssertColour(colours[1], frame, 25, 30);
        AssertColour(colours[2], frame, 35, 30);
        AssertColour(colours[3], frame, 45, 30);
        AssertColour(_back, frame, 25, 55);
    }

    [DrawnFact]
    public void ACaptureIsTheFrame()
    {
        Quad.Add(null, "quad", 0, 0, 100, 50, new Paint("Quorlin/Sprite"), new Rgba8(200, 100, 50));
        var capture = Capture.Scene(readable: true);
        using var sharp = SKBitmap.Decode(capture.ToPng());
        Assert.Equal((320, 240), (sharp.Width, sharp.Height));
        AssertColour(new(200, 100, 50), sharp, 99, 25);
        AssertColour(_back, sharp, 100, 25);

        Capture.Blur(capture, 5);
        using var soft = SKBitmap.Decode(capture.ToPng());
        AssertColour(new(126, 101, 101), soft, 99, 25, tolerance: 12);
        AssertColour(_back, soft, 200, 200);
    }

    [DrawnFact]
    public void QuadsShareDrawCallsPastOthersThatTheyDontTouch()
    {
        var plain = new Paint("Quorlin/Sprite");
        var erasing = new Paint("Quorlin/Sprite");
        erasing.Set("SrcMode", 0);
        Rgba8 red = new(255, 0, 0), green = new(0, 255, 0);
        Quad.Add(null, "below", 0, 0, 100, 50, plain, red);
        Quad.Add(null, "hole", 20, 0, 20, 50, erasing);
        Quad.Add(null, "aside", 60, 0, 20, 50, plain, green);
        Quad.Add(null, "hole aside", 90, 0, 20, 50, erasing);
        Quad.Add(null, "over the hole", 30, 0, 20, 50, plain, green);
        Quad.Add(null, "over all", 34, 0, 2, 50, plain, red);

        using var frame = Frame();
        Assert.Equal(3, Renderer.DrawCalls);
        foreach (var (x, colour) in new[] { (10, red), (25, Rgba8.Black), (32, green), (35, red), (45, green), (70, green), (95, Rgba8.Black) })
            AssertColour(colour, frame, x, 25);
    }

    public static IEnumerable<object[]> Covers =>
    [
        [320, 255, 1, _back],
        [300, 255, 2, new Rgba8(255, 0, 0)],
        [320, 128, 2, new Rgba8(153, 51, 77)],
    ];

    [DrawnTheory]
    [MemberData(nameof(Covers))]
    public void WhatLiesUnderAPictureOfTheSceneIsntDrawn(int width, byte alpha, int drawCalls, Rgba8 expected)
    {
        var scene = new Paint("Quorlin/Sprite") { Main = Capture.Scene(readable: false) };
        var erasing = new Paint("Quorlin/Sprite");
        erasing.Set("SrcMode", 0);
        Quad.Add(null, "below", 0, 0, 320, 240, erasing);
        Quad.Add(null, "red", 0, 0, 320, 240, new Paint("Quorlin/Sprite"), new Rgba8(255, 0, 0));
        Quad.Add(null, "scene", 0, 0, width, 240, scene, new Rgba8(255, 255, 255, alpha));
        using var frame = Frame();
        Assert.Equal(drawCalls, Renderer.DrawCalls);
        AssertColour(expected, frame, 310, 100);
    }

    [DrawnFact]
    public void AMaskUnderAPictureOfTheSceneStillCuts()
    {
        var scene = new Paint("Quorlin/Sprite") { Main = Capture.Scene(readable: false) };
        var mask = new Paint("Quorlin/Mask");
        var cut = new Paint("Quorlin/Sprite");
        mask.Set("_MaskId", 7);
        cut.Set("_MaskId", 7);
        cut.Set("_StencilComp", 3);
        Quad.Add(null, "mask", 0, 0, 20, 20, mask);
        Quad.Add(null, "scene", 0, 0, 320, 240, scene);
        Quad.Add(null, "cut", 10, 10, 100, 100, cut, new Rgba8(255, 0, 0));
        using var frame = Frame();
        AssertColour(new(255, 0, 0), frame, 15, 15);
        AssertColour(_back, frame, 25, 25);
    }

    [DrawnFact]
    public void ARestingFrameAllocatesNothing()
    {
        var paint = new Paint("Quorlin/Sprite") { Main = Picture.FromPixels(1, 1, [Rgba8.White]) };
        for (var i = 0; i < 100; i++)
            Quad.Add(null, "quad", i, i, 10, 10, paint);
        for (var i = 0; i < 60; i++)
            Renderer.DrawFrame();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Renderer.DrawFrame();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    static SKBitmap Frame()
    {
        Renderer.DrawFrame();
        return SKBitmap.Decode(Renderer.FrameAsPng());
    }

    static void AssertColour(Rgba8 expected, SKBitmap frame, int x, int y, int tolerance = Tolerance)
    {
        var found = frame.GetPixel(x, y);
        var off = Math.Max(Math.Abs(found.Red - expected.R), Math.Max(Math.Abs(found.Green - expected.G), Math.Abs(found.Blue - expected.B)));
        Assert.True(off <= tolerance, $"{found} instead of {expected} at {x}, {y}");
    }
}
