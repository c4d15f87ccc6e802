using System.Collections.Generic;
using System.Linq;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.effects;
using pellatrove.graphics.layers;
using Xunit;

namespace Pollywink.Tests.graphics.effects;

/// <summary>Effects that stand ready for games with other boosters. Here they have no pictures, and hand everything on all the same.</summary>
public class RareEffectsTests
{
    /// <param name="from">The stone that explodes, and the one that it was swapped with.</param>
    /// <param name="to">A stone that it takes, hit from below and, the second time, from the right.</param>
    /// <param name="after">Seconds until the effect hands on.</param>
    /// <param name="delays">Seconds that this stone then waits, each time that it is hit.</param>
    public static TheoryData<StoneEffectBase, string, string, float, float[]> effects => new()
    {
        { new EffectIceCreamRoll(), "34 44", "64", 0, [0.63f] },
        { new EffectIceCreamRollBonus(), "34 44", "64", 0, [0.63f] },
        { new EffectIceCreamSuper(), "34 44", "77", 0, [1.5f + 0.09f + 0.9f, 1.5f + 0.09f + 0.95f + 0.9f] },
        { new EffectIceCreamSuper(), "34 44", "10", 0, [1.5f + 0.09f + 2.16f + 1.08f] },
        { new EffectLollipopIceCream(), "34 44", "78", 2.2f, [0.09f + 0.72f] },
        { new EffectLollipop(), "34 44", "64", 0, [2.2f] },
        { new EffectLollipopSuper(), "14 24", "64", 0, [4.5f] },
        { new EffectExcalibur(), "34 44", "64", 0, [0] },
    };

    [Theory, MemberData(nameof(effects), DisableDiscoveryEnumeration = true)]
    public void StonesWaitForWhatComes(StoneEffectBase effect, string from, string to, float after, float[] delays)
    {
        using var level = new ShownLevel(string.Join('\n', Enumerable.Repeat("RGBYRGBYR\nBYRGBYRGB", 5).SelectMany(static rows => rows.Split('\n')).Take(9)));
        level.get<EffectsLayer>().addEffect(ExplosionEffect.LOLLIPOP, effect);
        var explosion = new Explosion(stone(from), ExplosionEffect.LOLLIPOP) { mergeStone = stone(from[3..]) };
        foreach (var _ in delays) explosion.addExplosion(stone(to)).showView = true;

        var handedOn = new List<Explosion>();
        level.get<EffectsLayer>().showStoneEffect(explosion, handedOn.AddRange, 1);
        Assert.Equal(delays, explosion.explosions.ConvertAll(static child => child.delay), static (one, other) => System.Math.Abs(one - other) < 0.01f);
        if (after > 0)
        {
            level.wait(after - 0.1f);
            Assert.Empty(handedOn);
        }
        level.wait(0.2f);
        Assert.Equal(explosion.explosions, handedOn);
        level.wait(8);
        Assert.Equal(0, level.get<EffectsLayer>().overStoneEffects.numChildren + level.get<BonusLollipopLayer>().numChildren);

        GameStone stone(string place) => level.field.getStone(place[0] - '0', place[1] - '0')!;
    }
}
