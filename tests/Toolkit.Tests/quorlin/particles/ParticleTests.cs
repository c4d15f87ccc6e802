using Platform;
using quorlin.particles;
using quorlin.textures;
using Toolkit.Tests.quorlin.display;
using vantex.errors;
using vantex.geom;
using Xunit;

namespace Toolkit.Tests.quorlin.particles;

public sealed class ParticleTests : StageTestBase
{
    readonly SubTexture _texture =
        QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(Picture.FromPixels(64, 64, new Rgba8[64 * 64])));

    [Fact]
    public void ParticlesFlyFromEveryPoint()
    {
        var system = new PDParticleSystemOptimized(TestParticles.describe(("angle", 90), ("speed", 100)), _texture);
        _root.addChild(system);
        system.addEmitPoint(new Point(64, 32));
        system.addEmitPoint(new Point(264, 32));
        system.start();

        // However long the frame, no more than 0.033 seconds pass.
        system.advanceTime(1);
        Assert.Contains("emitPoint | Picture \"\" normal #ffffffff | 32,-3.3 96,-3.3 96,60.7 32,60.7", Host.Listing());
        Assert.Contains("232,-3.3", Host.Listing());
        for (var i = 0; i < 14; i++)
            system.advanceTime(0.033f);
        Assert.Equal(5, system.numParticles);

        system.stop(clearParticles: true);
        system.start();
        Assert.StartsWith("0 ", Host.Listing());
    }

    [Fact]
    public void ParticlesLiveAsLongAsDescribedAndNoneIsSeenAfterwards()
    {
        var system = new PDParticleSystem(TestParticles.describe(("particleLifeSpan", 0.1f), ("maxParticles", 2)), _texture);
        _root.addChild(system);
        system.start(0.06f);
        system.advanceTime(0.03f);
        system.advanceTime(0.03f);
        Assert.Equal((2, false), (system.numParticles, system.isEmitting));
        for (var i = 0; i < 5; i++)
            system.advanceTime(0.03f);
        Assert.Equal(0, system.numParticles);
        Assert.StartsWith("0 ", Host.Listing());
    }

    [Fact]
    public void ParticlesCircleAroundARadialEmitter()
    {
        var circle = TestParticles.describe(("emitterType", 1), ("maxRadius", 100), ("minRadius", 100), ("rotatePerSecond", 90));
        var system = new PDParticleSystem(circle, _texture) { x = 200, y = 200 };
        _root.addChild(system);
        system.start(0.01f);
        for (var i = 0; i < 40; i++)
            system.advanceTime(0.025f);

        // After a second the first particle has gone from the left to below, where y counts down.
        Assert.Contains("| 168,268 232,268 232,332 168,332", Host.Listing());
    }

    [Fact]
    public void FewerParticlesComeMoreSlowly()
    {
        var system = new PDParticleSystem(TestParticles.describe(), _texture) { maxNumParticles = 4 };
        _root.addChild(system);
        system.start();
        for (var i = 0; i < 15; i++)
            system.advanceTime(0.03f);
        Assert.Equal((2, 1), (system.emissionRate, system.numParticles));

        system.populate(100);
        Assert.Equal(4, system.numParticles);
    }

    [Fact]
    public void ParticlesLetTouchesThrough()
    {
        var floor = add(_root, "floor");
        _root.addChild(new PDParticleSystem(TestParticles.describe(), _texture));

        // What was measured before must not count as the particles' size.
        Assert.Equal(100, floor.width);
        Assert.Same(floor, _stage.findTouched(50, 50));
    }

    [Theory]
    [InlineData("maxParticles", 20000, 16383, 16383 / 2f)]
    [InlineData("particleLifeSpan", 0, 20, 2000)]
    public void ADescriptionSetsRoomAndRate(string element, float value, int capacity, float rate)
    {
        var system = new PDParticleSystem(TestParticles.describe((element, value)), _texture);
        Assert.Equal((capacity, rate), (system.capacity, system.emissionRate));
    }

    [Theory]
    [InlineData("<gravity x=\"0\" y=\"0\"/>", "", "<gravity>")]
    [InlineData("alpha=\"1\"", "alpha=\"full\"", "\"full\"")]
    [InlineData("\"771\"", "\"772000\"", "unsupported blending function: 772000")]
    [InlineData("</particles>", "", "particles")]
    public void ADamagedFileIsNamed(string part, string damaged, string cause)
    {
        var config = TestParticles.describe().Replace(part, damaged);
        var error = Assert.Throws<ArgumentError>(() => new PDParticleSystem(config, _texture, "sparks.pex"));
        Assert.Contains("\"sparks.pex\"", error.Message);
        Assert.Contains(cause, error.Message);
    }
}
