using System.IO;
using System.Text.Json;
using Xunit;

namespace Platform.Tests.Window;

public sealed class WindowPlaceTests : IDisposable
{
    static readonly Screen Laptop = new(0, 0, 1366, 768, 1), Beamer = new(1366, 0, 1920, 1080, 1), Large = new(0, 0, 3840, 2160, 2);

    readonly string _file = Path.GetTempFileName();

    public void Dispose() => File.Delete(_file);

    /// <summary>A title bar of 40 points fits above it, and a panel of 48 that the system knows nothing of.</summary>
    [Theory]
    [InlineData(1024, 600, 1)]
    [InlineData(1366, 768, 1)]
    [InlineData(2560, 1440, 1.5)]
    [InlineData(3840, 2160, 2)]
    [InlineData(5120, 1440, 1)]
    [InlineData(1080, 1920, 1)]
    public void TheFirstWindowFillsTheScreenAsFarAsItCan(int width, int height, float scale)
    {
        var place = WindowPlace.First(new Screen(0, 0, width, height, scale), width, height);
        Assert.InRange(place.Height, 1, height - 88 * scale);
        Assert.InRange(place.Width, 1, width);
        Assert.True(place.Width > width * 0.85 || place.Height > height * 0.8, $"{place.Width}x{place.Height}");
        Assert.Equal(1.6, place.Width / (double)place.Height, 0.01);
    }

    [Fact]
    public void AWindowComesBackAsItWasLeftOrSuitsTheScreenThatIsThere()
    {
        var first = WindowPlace.First(Laptop, 1366, 738);
        Assert.Equal(first, Recall(first, Laptop));

        var left = new WindowPlace(1200, 800) { Screen = Beamer, X = 300, Y = -20, Maximised = true };
        File.WriteAllBytes(_file, JsonSerializer.SerializeToUtf8Bytes(left));
        Assert.Equal(left, Recall(first, Laptop, Beamer));
        Assert.Equal(first with { Maximised = true }, Recall(first, Laptop));
        // Twice as many pixels are as large for the eye.
        var onLarge = WindowPlace.First(Large, 3840, 2160);
        Assert.Equal(onLarge with { Width = 2400, Height = 1600, Maximised = true }, Recall(onLarge, Large));
    }

    [Theory]
    [InlineData(900, 600, 1300, 20)]
    [InlineData(1400, 800, 10, 20)]
    public void AWindowThatTheSystemLeftPastAScreenOpensWithinIt(int width, int height, int x, int y)
    {
        var left = new WindowPlace(width, height) { Screen = Laptop, X = x, Y = y };
        File.WriteAllBytes(_file, JsonSerializer.SerializeToUtf8Bytes(left));
        var first = WindowPlace.First(Laptop, 1366, 738);
        Assert.Equal(first with { Width = Math.Min(width, first.Width), Height = Math.Min(height, first.Height) }, Recall(first, Laptop));
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("{\"Width\":900,\"Hei")]
    public void ADamagedFileMeansAFirstWindow(string content)
    {
        File.WriteAllText(_file, content);
        var first = WindowPlace.First(Laptop, 1366, 738);
        Assert.Equal(first, Recall(first, Laptop));
    }

    WindowPlace Recall(WindowPlace first, params Screen[] screens) => new WindowMemory(_file).Recall(screens, first);
}
