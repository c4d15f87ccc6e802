using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.effects;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using Platform;
using quorlin.display;
using vantex.geom;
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

    /// <summary>Energy is felt a little before it has arrived, or with it. What stands still needs none.</summary>
    [Fact]
    public void TravellingStonesWaitForTheirEnergy()
    {
        using var level = new ShownLevel("""
            RVGB
            GBRG
            1,0 motionData {"motionType":1,"road":[{"x":2,"y":0}]}
            """);
        foreach (var (effect, seconds) in ((StoneEffectBase, float)[])[(new EffectEnergy(), 1.3f), (new PennockEffectEnergy(), 1.7f)])
        {
            level.get<EffectsLayer>().addEffect(ExplosionEffect.ENERGY, effect);
            var energy = new Explosion(level.field.getStone(0, 1)!, ExplosionEffect.ENERGY);
            foreach (var x in (int[])[1, 2]) energy.addExplosion(level.field.getStone(x, 0)!);
            level.get<EffectsLayer>().showStoneEffect(energy, static _ => { }, 1);
            Assert.Equal([seconds, 0], energy.explosions.Select(static child => System.MathF.Round(child.delay, 3)));
        }
    }

    [Fact]
    public void RocketsLandBeforeTheirStonesGoOff()
    {
        using var level = new ShownLevel("RYGB\nGBRG");
        level.get<EffectsLayer>().addEffect(ExplosionEffect.BOSS_AI_BONUS, new EffectBossAIBonus());
        var attack = new Explosion(level.field.getStone(0, 1)!, ExplosionEffect.BOSS_AI_BONUS);
        foreach (var x in (int[])[1, 3, 2]) attack.addExplosion(level.field.getStone(x, 0)!).stone.destroyFromSquare = x != 2;

        var handedOn = new List<Explosion>();
        level.get<EffectsLayer>().showStoneEffect(attack, handedOn.AddRange, 1);
        level.wait(2);
        Assert.Equal((0, 2), (handedOn.Count, flying.numChildren));
        level.wait(1);
        Assert.Equal(attack.explosions, handedOn);
        Assert.Equal(0, flying.numChildren);
    }

    /// <summary>They flash when they are nearly at the counter, but not over what follows the level.</summary>
    [Fact]
    public void ClimbersOfALevelThatWasLeftAreSeenNoMore()
    {
        using var level = new ShownLevel("RYGB\nGBRG");
        var climb = new Explosion(level.field.getStone(0, 1)!, ExplosionEffect.CLIMB_FLY);
        var climber = climb.addExplosion(level.field.getStone(1, 0)!).stone;
        (climber.silentExplode, climber.penalti) = (true, 2);
        level.get<EffectsLayer>().showStoneEffect(climb, static _ => { }, 1);
        level.wait(0.5f);
        Assert.Equal(1, flying.numChildren);

        level.open("RYGB\nGBRG");
        for (var frame = 0; frame < 60; frame++)
        {
            level.step();
            Assert.Equal(0, flying.numChildren);
        }
    }

    static BaseLayer flying => pellatrove.ApplicationLayers.getInstance().accrualEffectsLayer;

    [Fact]
    public void PointsOfAFightGrowOnTheirWay()
    {
        using var level = new ShownLevel("RYGB\nGBRG");
        var arrived = 0;
        level.get<EffectsLayer>().createComboPointTween(new Point(100, 100), new Point(200, 100), () => arrived++);
        Assert.Equal(0.7f, flying.getChildAt(0).scaleX);
        level.wait(0.9f);
        Assert.InRange(flying.getChildAt(0).scaleX, 0.9f, 1);
        level.wait(0.2f);
        Assert.Equal((1, 0), (arrived, flying.numChildren));
    }

    /// <summary>Whatever the rules do to cells and coverings, somebody answers for its picture.</summary>
    [Fact]
    public void AllHitsAreKnown()
    {
        using var level = new ShownLevel("RYGB\nGBRG");
        var effects = level.get<EffectsLayer>();
        foreach (var hit in (ConcreteEffect[])[ConcreteEffect.PORTAL_IN, ConcreteEffect.FLOWER_TO_PANEL, ConcreteEffect.COLUMN_DAMAGE])
            effects.showConcreteEffect(hit, 1, 1);
        effects.playPrepareEffect([new PrepareEffectData(PrepareEffect.TRIGER, 1)], new Explosion(level.field.getStone(0, 0)!, ExplosionEffect.NONE));
        Assert.DoesNotContain(((MemoryLog)Host.Log).Entries, static entry => entry.Message.StartsWith("Nothing shows"));
    }

    /// <summary>Of a match, only the stones that have become something else are shown anew.</summary>
    [Fact]
    public void StonesOfAMatchShowWhatTheyHaveBecome()
    {
        using var level = new ShownLevel("RYGB\nGBRG");
        List<GameStone> stones = [.. Enumerable.Range(0, 3).Select(x => level.field.getStone(x, 0)!)];
        foreach (var stone in stones) stone.effect = StoneEffect.BOMB;
        stones[0].updateView = stones[2].updateView = true;
        level.get<ExploderView>().explodeCombinations([new Combination(stones[0], horizontal: stones[1..])]);
        Assert.Equal([true, false, true], stones.Select(stone => looks(stone).EndsWith("bomb")));
        Assert.DoesNotContain(stones, static stone => stone.updateView);

        string looks(GameStone stone) => ((ArmatureGfx)level.get<StoneLayer>().getStoneWrapper(stone)!.view!).id!;
    }
}
