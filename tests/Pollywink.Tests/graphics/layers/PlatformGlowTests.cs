using pellatrove.assets;
using pellatrove.game.core.controllers.platform;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.loader;
using Platform;
using quorlin.particles;
using vantex.events;
using Xunit;

namespace Pollywink.Tests.graphics.layers;

public class PlatformGlowTests
{
    /// <summary>A button wants red stones for the platform beside it. Whoever waits sees that, until he moves.</summary>
    [Fact]
    public void WhoHesitatesSeesWhatAButtonMoves()
    {
        using var level = new ShownLevel("""
            BR##Y
            GYBGB
            _BYRG
            1,0 platformData {"id":1,"typeActivation":2,"typeMove":2,"speed":1,"glowed":true,"path":[{"x":2,"y":0}]}
            _ platformTriggerData {"id":1,"stoneTypes":[{"stoneType":"red","count":2}]}
            """);
        foreach (var config in new[] { CoreLoader.PARTICLE_CONFIG_HORIZONTAL, CoreLoader.PARTICLE_CONFIG_VERTICAL })
            AssetManager.addObject(config, Host.Shipped.Text("Embed/" + config[..^".pex".Length]));
        var glow = level.get<PlatformGlowLayer>();
        level.get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        level.wait(PlatformGlowLayer.DELAY_SHOW - 0.5f);
        Assert.Equal(0, glow.numChildren);

        level.wait(1.5f);
        var sparks = Assert.IsType<PDParticleSystemOptimized>(glow.getChildAt(0));
        Assert.Equal((1, 0, 0), (sparks.startColor.red, sparks.startColor.green, sparks.startColor.blue));
        Assert.True(sparks.numParticles > 0);

        level.get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));
        Assert.Equal(0, sparks.numParticles);

        glow.showGlowPlatform(level.get<PlatformController>().platforms[0].data);
        level.wait(0.5f);
        Assert.True(sparks.numParticles > 0);
    }
}
