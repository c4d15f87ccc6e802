using System.IO;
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

    /// <summary>Computers differ in their fonts: there, only the averages of cells as large as a text are compared.</summary>
    const int CELL_WIDTH = 240, CELL_HEIGHT = 54, CELL_TOLERANCE = 20;

    public void Dispose()
    {
        Quorlin.current?.dispose();
        Host.Reset();
    }

    [DrawnFact]
    public void ImagesLookAsTheyDid() => compare("images", ImageScene.fill);

    [DrawnFact]
    public void TextsLookAsTheyDid() => compare("texts", TextScene.fill);

    [DrawnFact]
    public void ParticlesLookAsTheyDid() => compare("particles", ParticleScene.fill);

    [DrawnFact(letters: "Жم夕ส안")]
    public void TextsInTheComputersFontsLookAsTheyDid() => compare("deviceTexts", DeviceTextScene.fill, isCoarse: true);

    static void compare(string name, Action<Sprite> fill, bool isCoarse = false)
    {
        Host.Start(HostMode.OffScreen, 480, 320);
        Eye.Back = new Rgba(0.2f, 0.4f, 0.6f);
        var root = new Sprite();
        _ = new Quorlin(root);
        fill(root);
        Host.Step();
        Assert.Empty(Host.Faults);

        var drawn = Renderer.FrameAsPng();
        var stored = Path.Combine(AppContext.BaseDirectory, "quorlin", "pictures", name + ".png");
        var stray = File.Exists(stored) ? compare(File.ReadAllBytes(stored), drawn, isCoarse) : 1000;
        if (stray <= STRAY)
            return;
        var file = Path.Combine(Path.GetTempPath(), name + ".png");
        File.WriteAllBytes(file, drawn);
        Assert.Fail($"{stray} of 1000 pixels differ from {stored}. See {file}");
    }

    /// <returns>How many of a thousand pixels or cells differ.</returns>
    static int compare(byte[] expected, byte[] drawn, bool isCoarse)
    {
        using var a = SKBitmap.Decode(expected);
        using var b = SKBitmap.Decode(drawn);
        Assert.Equal((a.Width, a.Height), (b.Width, b.Height));
        var tolerance = isCoarse ? CELL_TOLERANCE : TOLERANCE;
        var (x, y) = isCoarse ? (average(a), average(b)) : (a.Pixels, b.Pixels);
        return x.Zip(y).Count(pair => differ(pair.First, pair.Second, tolerance)) * 1000 / x.Length;
    }

    static bool differ(SKColor a, SKColor b, int tolerance) =>
        Math.Abs(a.Red - b.Red) > tolerance || Math.Abs(a.Green - b.Green) > tolerance || Math.Abs(a.Blue - b.Blue) > tolerance;

    static SKColor[] average(SKBitmap picture)
    {
        var pixels = picture.Pixels;
        var cells = pixels.Select((pixel, i) => (pixel, cell: (i % picture.Width / CELL_WIDTH, i / picture.Width / CELL_HEIGHT)));
        return [.. cells.GroupBy(static p => p.cell, static p => p.pixel).Select(static c => new SKColor(
            (byte)c.Average(static p => p.Red), (byte)c.Average(static p => p.Green), (byte)c.Average(static p => p.Blue)))];
    }
}
