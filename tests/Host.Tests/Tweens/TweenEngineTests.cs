using Marrish.Qarvel.Plugins.Core;
using Xunit;

namespace Platform.Tests.Tweens;

public class TweenEngineTests : IDisposable
{
    public class Thing
    {
        public virtual double Number { get; set; }
        public float Broken { get => 0; set => throw new InvalidOperationException("setter"); }
    }

    public class DoublingThing : Thing
    {
        public override double Number { set => base.Number = 2 * value; }
    }

    readonly List<Exception> _failures = [];

    public TweenEngineTests() => TweenEngine.Failed += _failures.Add;

    public void Dispose() => TweenEngine.Reset();

    [Fact]
    public void AFailingCallbackIsReportedAndStopsNothingElse()
    {
        var calls = new List<string>();
        var sequence = new TweenSequence { OnComplete = () => calls.Add("sequence") };
        sequence.InsertCall(0, () => throw new InvalidOperationException("first"));
        sequence.InsertCall(0, () => calls.Add("second"));
        sequence.Play();
        var settings = new TweenSettings { OnComplete = () => calls.Add("tween") };
        TweenEngine.To(this, 0, settings, allowEmpty: true);

        TweenEngine.Advance(0.1f);
        TweenEngine.Advance(0.1f);
        Assert.Equal(["tween", "second", "sequence"], calls);
        Assert.Equal("first", Assert.Single(_failures).Message);
    }

    [Fact]
    public void ATargetThatFailsEndsItsTween()
    {
        var settings = new TweenSettings();
        settings.Property("Broken", 1);
        TweenEngine.To(new Thing(), 1, settings);
        TweenEngine.Advance(0.1f);
        TweenEngine.Advance(0.1f);
        Assert.Equal("setter", Assert.Single(_failures).Message);
    }

    [Fact]
    public void ANumberOfWhichAClassOverridesOnlyOneHalfCanBeTweened()
    {
        var thing = new DoublingThing();
        var settings = new TweenSettings();
        settings.Property("Number", 5);
        TweenEngine.To(thing, 1, settings);
        TweenEngine.Advance(1);
        Assert.Equal(10, thing.Number);
    }

    [Theory]
    [InlineData(false, false, 5, 10, 5)]
    [InlineData(true, false, 5, 10, 15)]
    [InlineData(false, true, -2.7, 0, -2)]
    public void ADoubleTrackCountsFromItsStart(bool relative, bool pixelPerfect, double end, double start, double expected)
    {
        var thing = new Thing { Number = start };
        var settings = new TweenSettings { PixelPerfect = pixelPerfect };
        settings.Property("Number", new PlugDouble(end, relative));
        TweenEngine.To(thing, 1, settings);
        TweenEngine.Advance(1);
        Assert.Equal(expected, thing.Number);
    }
}
