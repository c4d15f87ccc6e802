using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.gfx;
using pellatrove.graphics.pools;
using Platform;
using Xunit;

namespace Pollywink.Tests.graphics;

public sealed class StoneGfxTests : IDisposable
{
    readonly BoardPools _board = new();

    public void Dispose()
    {
        var faults = Host.Faults.ToList();
        _board.Dispose();
        Assert.Empty(faults);
    }

    [Fact]
    public void StonesAreCalledByKindEffectAndLevel()
    {
        Assert.Equal(
            ["red", "red", "red_effect_horizontal", "red_effect_big_bomb", "red_effect_bomb", "swirl", "swirl3", "rune_eye", "plate"],
            new (StoneType, StoneEffect?, int)[]
            {
                (StoneType.RED, null, 1), (StoneType.RED, StoneEffect.NONE, 1), (StoneType.RED, StoneEffect.HORIZONTAL, 1),
                (StoneType.RED, StoneEffect.BOMB, 1), (StoneType.RED, StoneEffect.BOMB, 2), (StoneType.SWIRL, null, 1),
                (StoneType.SWIRL, null, 3), (StoneType.RUNE_EYE, StoneEffect.KEY, 1), (StoneType.PLATE, StoneEffect.KEY, 1),
            }.Select(stone => _board.assets.getName(stone.Item1, stone.Item2, stone.Item3)));
    }

    [Fact]
    public void OneEntryMayStandForAllColoursOrDirections()
    {
        var config = _board.assets.poolConfig;
        config.Clear();
        _board.assets.appendConfig(config, """
            {"clinch_#direction":{"type":"fast","animations":["idle_#direction"],"count":2},
             "#color_to_#direction":{"type":"mesh","animations":["#color"]}}
            """);
        Assert.Equal(["clinch_TOP", "clinch_BOTTOM", "clinch_LEFT", "clinch_RIGHT"], config.Keys.Take(4));
        Assert.Equal(["idle_LEFT"], config["clinch_LEFT"].animations);
        Assert.Equal("pink_to_#direction", config.Keys.Last());
        Assert.Equal(["pink"], config["pink_to_#direction"].animations);
        Assert.Equal(11, config.Count);
    }

    [Fact]
    public void APlateShowsEachHitAndThenItsNewLevel()
    {
        // What is given back last is lent first.
        var lent = ArmaturePool.getFromPool("plate");
        lent.returnToPool();
        var armature = lent.armature;
        var plate = show(new PlateGfx(), level: 2);
        Assert.Equal("plateLvl2", armature.animation.lastAnimationName);
        plate.explode();
        plate.setLevel(1);
        Assert.Equal("plateDestroyLvl2", armature.animation.lastAnimationName);
        Assert.True(plate.explodeDuration > 0);
        _board.run((float)plate.explodeDuration / 0.9f + 0.1f);
        Assert.Equal("plateLvl1", armature.animation.lastAnimationName);

        // The level ends in the middle of a hit, and another stone gets the armature.
        plate.explode();
        plate.dispose();
        show(new PlateGfx(), level: 3);
        _board.run(2);
        Assert.Equal("plateLvl3", armature.animation.lastAnimationName);
    }

    /// <summary>Another picture would cut off the hit that this one shows.</summary>
    [Fact]
    public void ABlockerWithoutAClassKeepsItsPictureThroughItsHits()
    {
        StoneViewFactory.initialize(new NoClasses());
        var lent = ArmaturePool.getFromPool("plate");
        lent.returnToPool();
        var plate = show(StoneViewFactory.getView(StoneType.PLATE), level: 2);
        plate.explode();
        Assert.Equal("plateDestroyLvl2", lent.armature.animation.lastAnimationName);
        Assert.Equal([StoneType.PLATE], StoneType.kinds.Where(kind => StoneViewFactory.isCompatible(plate, kind)));
    }

    [Fact]
    public void ACoveringLosesOneLevelAtATime()
    {
        var stone = new GameStone(StoneType.RED, 0, 0) { amberLevel = 3 };
        var amber = new AmberGfx();
        _board.root.addChild(amber);
        amber.update(stone);
        stone.amberLevel = 1;
        foreach (var expected in new[] { "iceCubeLvl2", "iceCubeLvl1" })
        {
            amber.dectementLevel();
            amber.update(stone);
            Assert.Equal(expected, amber.animationName());
            Assert.Equal(1, amber.numChildren);
        }
        stone.amberLevel = 0;
        amber.dectementLevel();
        amber.update(stone);
        Assert.True(amber.isDestroyed());
        Assert.Equal(0, amber.numChildren);
    }

    [Fact]
    public void AStoneReturnsToItsOwnPictureAfterAnother()
    {
        _board.assets.appendConfig(_board.assets.poolConfig, """
            {"red_create":{"type":"mesh","animations":["jewelExplosion_red"],"armature":"jewelExplosion_red"}}
            """);
        var stone = new SimpleStoneGfx();
        stone.setGfx("red", false, null);
        show(stone, level: 1);
        var own = stone.getChildAt(0);
        stone.playAnimation(new PlayAnimationData("_unknown", 0));
        Assert.Same(own, stone.getChildAt(0));
        stone.playOnceAnimation();
        Assert.NotSame(own, stone.getChildAt(0));
        _board.run(3);
        Assert.Same(own, stone.getChildAt(0));
    }

    [Fact]
    public void ExplosionsOfAStoneThatIsGoneCountLater()
    {
        var stone = show(new SimpleStoneGfx(), level: 0);
        stone.updateMark(true);
        for (var i = 0; i < 3; i++)
            stone.explode();
        Assert.Equal((0, 0), (stone.level, stone.numChildren));
        stone.setLevel(3);
        stone.explode();
        Assert.Equal(0, stone.level);
    }

    [Fact]
    public void AMirroredStoneShowsOneSmallCopyInItsOwnState()
    {
        var stone = new SimpleStoneGfx();
        stone.setGfx("red_effect_vertical", true, null);
        stone.updateBonus(true);
        show(stone, level: 1);
        _board.run(2);
        stone.updateMirrored(true, false);
        stone.updateMirrored(true, false);
        Assert.Equal(3, stone.numChildren);
        var copy = Assert.IsType<SimpleStoneGfx>(stone.getChildAt(2));
        Assert.Equal(2, copy.numChildren);
        stone.updateMirrored(false, false);
        stone.dispose();
        Assert.Equal((0, 0), (stone.numChildren, _board.movingCount));
    }

    T show<T>(T gfx, int level) where T : BaseStoneGfx
    {
        gfx.setLevel(level);
        gfx.beginCreate();
        _board.root.addChild(gfx);
        return gfx;
    }

    sealed class NoClasses : StoneViewClassMap
    {
        public override Dictionary<StoneType, Type> classMap => [];
        public override Dictionary<int, Type> classMotionMap => [];
    }
}
