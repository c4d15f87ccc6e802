using System.Threading;
using Xunit;

namespace Platform.Tests.Frame;

public sealed class FrameTimesTests : IDisposable
{
    public FrameTimesTests() => Host.Start(HostMode.Headless);

    public void Dispose() => Host.Reset();

    /// <summary>Fails after it has called somebody who takes long.</summary>
    sealed class Caller : Script
    {
        public override void EachFrame()
        {
            Thread.Sleep(10);
            FrameTimes.Enter("called");
            Thread.Sleep(30);
            throw new InvalidOperationException("broken on purpose");
        }
    }

    [Fact]
    public void ASlowFrameNamesThoseWhoHaveWorkedThemselves()
    {
        new Node("slow").Add<Caller>();
        Host.EachFrame(Turns.Tweens, static _ => Thread.Sleep(60));
        FrameTimes.On = true;
        Host.Step();
        var (total, first) = FrameTimes.Take();
        Assert.True(total >= 100);
        Assert.All(["Caller", "called", $"{nameof(FrameTimesTests)}.{nameof(ASlowFrameNamesThoseWhoHaveWorkedThemselves)}"],
            who => Assert.Contains($"{who} ", first));

        FrameTimes.On = false;
        Host.Step();
        Assert.Equal((0, ""), FrameTimes.Take());
    }
}
