/*
 * Follows the splash scene by stepping a headless Host through time and reading its listing and
 * the current scene. The constructor defines scene 0 with the Splash and an empty scene 1 that
 * stands for the game.
 */
using Platform;
using quorlin.platform;
using Xunit;

namespace Toolkit.Tests.quorlin.platform;

public sealed class SplashTests : IDisposable
{
    public SplashTests()
    {
        Host.Start(HostMode.Headless, 800, 600);
        Scenes.Define(0, static () => new Node("splash").Add<Splash>());
        Scenes.Define(1, static () => new Node("game"));
    }

    public void Dispose() => Host.Reset();

    [Fact]
    public void TheLogoComesAndGoesBeforeTheGameBegins()
    {
        var files = new MemoryShippedFiles();
        files.Add("logo.png", Renderer.FrameAsPng());
        Host.Shipped = files;
        Scenes.Load(0);

        Host.Step(0.3f);
        // The logo is centred at two thirds of the window: 533.33 by 400 of 800 by 600.
        Assert.Contains("#6c6c6c6c | 133.33,100 666.67,100 666.67,500 133.33,500", Host.Listing());
        Host.Step(0.5f);
        Assert.Contains("#ffffffff", Host.Listing());
        // Now 1.9 seconds have passed and the splash still stands; the steps to 2.2 seconds must
        // end it.
        Host.Step(1.1f);
        Assert.Equal(0, Scenes.Current);
        Host.Step(0.2f);
        Host.Step(0.1f);

        Assert.Equal(1, Scenes.Current);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void WithoutALogoTheGameBeginsAtOnce()
    {
        Scenes.Load(0);
        Host.Step();
        Host.Step();
        Assert.Equal(1, Scenes.Current);
    }
}
