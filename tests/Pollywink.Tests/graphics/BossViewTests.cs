using pellatrove.game.events;
using pellatrove.game.hero;
using pellatrove.game.requirements;
using pellatrove.graphics.layers;
using pellatrove.loader;
using pellatrove.loader.resourceDecoders;
using pellatrove.misc;
using Platform;
using Xunit;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace Pollywink.Tests.graphics;

public class BossViewTests
{
    /// <summary>Also when a blow has driven him away while he took aim.</summary>
    [Fact]
    public void TheThiefGrowsWhenHeComes()
    {
        var boss = new LevelRequirement(new ValueMap { ["type"] = RequirementTypes.BOSS_FIGHT, ["count"] = 90.0 }) { bossSettings = new() };
        using var level = new ShownLevel("RYGB\nGBRG", dress: source => source.requirements.Add(boss));
        new GraphicsFactoryDecoder().decode(Host.Shipped.Bytes("Embed/quorlinLibs/common"), CoreLoader.COMMON_QUORLIN_GFX);
        var size = 0f;
        foreach (var state in new[] { HeroState.CHANGE_STAGE_12, HeroState.PREPARE_SPAWN_BLOCKER, HeroState.CHANGE_STAGE_23 })
        {
            level.get<IEventDispatcher>().dispatchEvent(new HeroEvent(HeroEvent.PLAY, state));
            for (var frame = 0; frame < 150; frame++)
            {
                level.step();
                var old = size;
                size = level.get<EffectsLayer>().overStoneEffects.height;
                Assert.True(size < old + 100, $"{state.animationToPlay} {frame}: {old} to {size}");
            }
        }
        Assert.NotEqual(0, size);
    }
}
