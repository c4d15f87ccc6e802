using Xunit;

namespace Platform.Tests.Text;

public sealed class LogConsoleTests : IDisposable
{
    readonly List<string> _entered = [];

    public LogConsoleTests()
    {
        Host.Start(HostMode.Headless);
        LogConsole.LineEntered += _entered.Add;
    }

    public void Dispose()
    {
        LogConsole.LineEntered -= _entered.Add;
        Host.Reset();
    }

    [Fact]
    public void TestersOpenItEnterCommandsAndCloseIt()
    {
        Host.Press(Key.F1);
        Host.Step();
        Assert.False(LogConsole.Visible);

        LogConsole.AllowGesture();
        Host.Press(Key.F1);
        Host.Step();
        Assert.True(LogConsole.Visible);

        LogConsole.Add(LogKind.Warning, "careful");
        Host.Type("level 3");
        Host.Press(Key.Enter);
        Host.Point(10, 10, true);
        Host.Type("next");
        Host.Step();
        Assert.Equal(["level 3"], _entered);
        Assert.False(Pointer.Down);
        Assert.Contains("console", Host.Listing());

        Host.Press(Key.Escape);
        Host.Step();
        Assert.False(LogConsole.Visible);
        Assert.DoesNotContain("console", Host.Listing());

        foreach (var isOpen in new[] { true, false })
        {
            Host.Press(Key.F1);
            Host.Step();
            Assert.Equal(isOpen, LogConsole.Visible);
        }
        Assert.Empty(Host.Faults);
    }
}
