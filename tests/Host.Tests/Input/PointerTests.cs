using SDL;
using Xunit;

namespace Platform.Tests.Input;

public sealed class PointerTests : IDisposable
{
    public PointerTests() => Host.Start(HostMode.Headless, 800, 600);

    public void Dispose() => Host.Reset();

    [Fact]
    public void QuickClicksAndSwipesAreFeltStepByStep()
    {
        Host.Point(10, 10, true);
        Host.Point(50, 10, true);
        Host.Point(50, 10, false);
        Host.Point(90, 10, true);
        Host.Point(90, 10, false);

        var seen = new List<string>();
        for (var i = 0; i < 6; i++)
        {
            Host.Step();
            seen.Add($"{(Pointer.WentDown ? "press" : Pointer.WentUp ? "release" : Pointer.Down ? "held" : "free")} {Pointer.Place.X}");
        }
        Assert.Equal(["press 10", "held 50", "release 50", "press 90", "release 90", "free 90"], seen);
    }

    /// <summary>Whoever sees nothing happen clicks again, and doesn't mean what the first click opens.</summary>
    [Fact]
    public void ClicksThatWaitInOnePlaceAreOne()
    {
        foreach (var x in new[] { 10, 11, 10, 90, 90, 10 })
        {
            Host.Point(x, 10, true);
            Host.Point(x, 10, false);
        }
        var seen = new List<float>();
        for (var i = 0; i < 20; i++)
        {
            Host.Step();
            if (Pointer.WentDown)
                seen.Add(Pointer.Place.X);
        }
        Assert.Equal([10, 90, 10], seen);
    }

    /// <summary>As whoever clicks a piece and then drags it, or pushes the map again and again.</summary>
    [Fact]
    public void DragsThatWaitAreAllFelt()
    {
        foreach (var end in new[] { 10, 90, 90 })
        {
            Host.Point(10, 10, true);
            Host.Point(end, 10, true);
            Host.Point(end, 10, false);
        }
        var drags = 0;
        for (var i = 0; i < 20; i++)
        {
            Host.Step();
            if (Pointer.WentUp && Pointer.Place.X == 90)
                drags++;
        }
        Assert.Equal(2, drags);
    }

    /// <summary>The desktop doesn't say when the player lets go beside a window that has lost the focus.</summary>
    [DrawnFact]
    public unsafe void WhatIsHeldIsLetGoWithTheFocus()
    {
        Host.Start(HostMode.OffScreen, 800, 600);
        Host.Point(10, 10, true);
        Host.Step();
        Assert.True(Pointer.Down);

        var news = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST };
        SDL3.SDL_PushEvent(&news);
        Host.Step();
        Assert.False(Pointer.Down);
    }

    /// <summary>As for a swipe with three fingers, which changes the workspace.</summary>
    [DrawnFact]
    public unsafe void ATouchThatTheDesktopTakesEndsNowhere()
    {
        Host.Start(HostMode.OffScreen, 800, 600);
        Host.Point(10, 10, true);
        Host.Step();
        var release = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP };
        release.button.button = (byte)SDLButton.SDL_BUTTON_LEFT;
        var news = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_FINGER_CANCELED };
        SDL3.SDL_PushEvent(&release);
        SDL3.SDL_PushEvent(&news);
        Host.Step();
        Assert.Equal((false, Pointer.Nowhere), (Pointer.Down, Pointer.Place));
    }

    [Theory]
    [InlineData(800, 600, 0, 0, 0, 0)]
    [InlineData(800, 600, 800, 600, 800, -600)]
    [InlineData(801, 601, 801, 601, 801, -601)]
    public void PixelsAreUnitsOfTheWorld(int width, int height, float x, float y, float worldX, float worldY)
    {
        Host.Start(HostMode.Headless, width, height);
        Assert.Equal(new Vec2(worldX, worldY), Eye.ToWorld(new Vec2(x, y)));
    }

    [Fact]
    public void KeysAndWheelLastOneFrame()
    {
        Host.Press(Key.Escape);
        Host.Turn(1);
        Host.Turn(2);
        Host.Step();
        Assert.True(Keys.WentDown(Key.Escape) && Keys.WentUp(Key.Escape));
        Assert.Equal(3, Pointer.Wheel);

        Host.Step();
        Assert.False(Keys.WentDown(Key.Escape) || Keys.WentUp(Key.Escape));
        Assert.Equal(0, Pointer.Wheel);
    }
}
