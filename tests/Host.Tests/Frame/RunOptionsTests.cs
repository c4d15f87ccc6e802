using Xunit;

namespace Platform.Tests.Frame;

public class RunOptionsTests
{
    [Theory]
    [InlineData("--size", "--size")]
    [InlineData("--size 1280", "1280")]
    [InlineData("--size 0x5", "0x5")]
    [InlineData("--shot a.png", "a.png")]
    [InlineData("--input no/such/file", "no/such/file")]
    [InlineData("--speed 2", "no option --speed")]
    [InlineData("--speed", "no option --speed")]
    public void WrongArgumentsAreNamed(string arguments, string named)
    {
        var error = Assert.Throws<ArgumentException>(() => RunOptions.Parse(arguments.Split(' ')));
        Assert.Contains(named, error.Message);
    }

    [Theory]
    [InlineData("--slow 30", true)]
    [InlineData("--size 850x640", false)]
    [InlineData("--step 0.02", false)]
    [InlineData("--quit 100", false)]
    public void OnlyAPlayersWindowIsRemembered(string arguments, bool isRemembered) =>
        Assert.Equal(isRemembered, RunOptions.Parse(arguments.Split(' ')).RemembersWindow);

    [Fact]
    public void AnOptionWithoutAValueStandsBetweenOthers()
    {
        var options = RunOptions.Parse(["--size", "300x200", "--log", "--slow", "30"]);
        Assert.Equal((300, true, 30), (options.Width, options.ShowsMessages, options.Slow));
    }

    [Fact]
    public void AScriptPlaysThePlayer()
    {
        Host.Start(HostMode.Headless);
        var script = InputScript.Parse(["# a click", "", "3 release 5 7", "2 press 5 6", "2 resize 300 200"]);
        for (var frame = 1; frame <= 3; frame++)
        {
            script.Play(frame);
            Host.Step();
            Assert.Equal((frame == 2, frame == 3), (Pointer.WentDown, Pointer.WentUp));
        }
        Assert.Equal((300, 200, new Vec2(5, 7)), (Surface.Width, Surface.Height, Pointer.Place));
        Host.Reset();

        var error = Assert.Throws<FormatException>(() => InputScript.Parse(["1 move 3 4", "2 jump 3 4"]));
        Assert.Contains("line 2", error.Message);
    }
}
