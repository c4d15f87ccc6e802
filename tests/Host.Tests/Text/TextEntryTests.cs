using SDL;
using Xunit;

namespace Platform.Tests.Text;

public sealed class TextEntryTests : IDisposable
{
    readonly TextEntry _entry = new();
    readonly List<string> _ended = [];

    public TextEntryTests()
    {
        Host.Start(HostMode.Headless, 800, 600);
        _entry.Ended += _ended.Add;
        _entry.FocusLost += () => _ended.Add("lost");
        // From (100, 100) to (300, 220) on the surface.
        _entry.Show(new Vec2(-300, 200), new Vec2(100, 60), new Vec2(2, 2), Rgba.Black, 20, "one");
    }

    public void Dispose() => Host.Reset();

    [Fact]
    public void KeysEditTheTextAndNothingElse()
    {
        Host.Type(" two");
        Host.Press(Key.Enter);
        Host.Type("three!");
        Host.Press(Key.Backspace);
        Host.Press(Key.Up);
        Host.Press(Key.Home);
        Host.Press(Key.Delete);
        Host.Type("O");
        Host.Press(Key.End, shift: true);
        Host.Press(Key.X, control: true);
        Host.Press(Key.Down);
        Host.Press(Key.End);
        Host.Press(Key.V, control: true);
        Host.Step();
        Assert.Equal("O\nthreene two", _entry.Text);
        Assert.False(Keys.WentDown(Key.Enter));
        Assert.Empty(_ended);
    }

    [Fact]
    public void AClickOutsideEndsTypingAndStillCounts()
    {
        Host.Type("s");
        Host.Point(150, 150, true);
        Host.Point(150, 150, false);
        Host.Step();
        Assert.False(Pointer.WentDown);
        Assert.Empty(_ended);

        Host.Point(500, 150, true);
        Host.Step();
        Assert.True(Pointer.WentDown);
        Assert.Equal(["ones", "lost"], _ended);
    }

    [Fact]
    public void EscapeBringsTheFirstTextBackAndGoesNoFurther()
    {
        Host.Type("s");
        Host.Press(Key.Escape);
        Host.Step();
        Assert.Equal(["one", "lost"], _ended);
        Assert.False(Keys.WentDown(Key.Escape));

        Host.Press(Key.Escape);
        Host.Step();
        Assert.True(Keys.WentDown(Key.Escape));
    }

    [LettersFact("A")]
    public void AClickPutsTheCaretBetweenTheNearestLetters()
    {
        Host.Point(101, 110, true);
        Host.Point(101, 110, false);
        Host.Type("n");
        Host.Step();
        Host.Step();
        Assert.Equal("none", _entry.Text);
    }

    /// <summary>The desktop doesn't say when the player lets go beside a window that has lost the focus.</summary>
    [DrawnFact]
    public unsafe void NoMoreIsMarkedAfterTheFocusIsLost()
    {
        Host.Start(HostMode.OffScreen, 800, 600);
        _entry.Show(new Vec2(-300, 200), new Vec2(100, 60), new Vec2(2, 2), Rgba.Black, 20, "one");
        Host.Point(299, 110, true);
        Host.Step();
        var news = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST };
        SDL3.SDL_PushEvent(&news);
        Host.Step();
        Host.Point(101, 110, true);
        Host.Type("s");
        Host.Step();
        Assert.Equal("ones", _entry.Text);
    }
}
