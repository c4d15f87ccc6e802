using Xunit;

namespace Platform.Tests.Tweens;

public class FrameTests : IDisposable
{
    public FrameTests() => Host.Start(HostMode.Headless);

    public void Dispose() => Host.Reset();

    [Fact]
    public void FramesPlayTweensAndLogTheirFailures()
    {
        TweenEngine.To(this, 0.1f, new TweenSettings { OnComplete = () => throw new InvalidOperationException("late") }, true);
        Host.Step(0.05f);
        Assert.Empty(Host.Faults);
        Host.Step(0.05f);
        Assert.Contains("late", Assert.Single(Host.Faults));
    }
}
