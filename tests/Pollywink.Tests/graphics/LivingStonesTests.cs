using injection;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.fish;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using pellatrove.graphics.pools;
using Xunit;

namespace Pollywink.Tests;

/// <summary>Special stones that move now and then while nothing else does.</summary>
public class LivingStonesTests
{
    const string BOARD = """
        BGYPG
        GYPBY
        YPBGP
        0,0 mark true
        2,1 mark true
        4,2 mark true
        3,0 mark true, amberLevel 3
        """;

    [Fact]
    public void EachMovesOnceBeforeTheFirstDoesAgain()
    {
        using var level = new ShownLevel(BOARD);
        var marks = level.screen.injector.instantiateUnmapped<Marks>();
        List<GameStone> round = [.. new[] { (0, 0), (2, 1), (4, 2) }.Select(place => level.field.getStone(place.Item1, place.Item2)!)];

        level.wait(3 * FieldAnimations.DELAY_SEC + 0.1f);
        Assert.Equal(round.ToHashSet(), marks.moved.ToHashSet());
        Assert.Equal(3, marks.moved.Count);
        level.wait(FieldAnimations.DELAY_SEC);
        Assert.Equal(3, marks.moved.Count);
        level.wait(FieldAnimations.DELAY_SEC);
        Assert.Equal(4, marks.moved.Count);

        level.open("RGB");
        level.wait(3 * FieldAnimations.DELAY_SEC);
        Assert.Equal(4, marks.moved.Count);
    }

    [Fact]
    public void ASwirlLooksAroundAndRestsAgain()
    {
        using var level = new ShownLevel("RGB");
        // What is given back last is lent first.
        var lent = ArmaturePool.getFromPool("swirl");
        lent.returnToPool();
        string shown() => lent.armature.animation.lastAnimationName!;
        level.open(BOARD.Replace("GYPBY", "G@PBY"));
        level.wait(9.9f);
        Assert.Equal(SwirlGfx.GRAPGHICS_NAME, shown());
        level.wait(0.3f);
        Assert.Equal(SwirlGfx.ACTIVE_ANIM_NAME, shown());
        level.wait(3);
        Assert.Equal(SwirlGfx.GRAPGHICS_NAME, shown());
    }

    [Fact]
    public void AClimberThatIsBeingMadeStirsLater()
    {
        using var level = new ShownLevel(BOARD + "\n2,1 effect_climb");
        var climber = (SimpleStoneGfx)level.get<StoneLayer>().getStoneWrapper(level.field.getStone(2, 1)!)!.view!;
        level.wait(ClimbAnimations.DELAY_CRAFT - 0.2f);
        climber.playOnceAnimation();
        var making = climber.getChildAt(0);
        level.wait(0.4f);
        Assert.Same(making, climber.getChildAt(0));
    }

    [Fact]
    public void AnIceCreamWavesAboveTheOthers()
    {
        using var level = new ShownLevel(BOARD.Replace("GYPBY", "GYiBY"));
        var ice = level.get<StoneLayer>().getStoneWrapper(level.field.getStone(2, 1))!;
        var place = ice.parent;
        level.wait(IceCreamAnimations.DELAY_CRAFT + 0.1f);
        Assert.NotEqual(place, ice.parent);
        level.wait(3);
        Assert.Equal(place, ice.parent);
    }

    class Marks : MarkAnimations
    {
        public readonly List<GameStone> moved = [];

        public override void playView(StoneWrapper wrapper)
        {
            moved.Add(wrapper.stone!);
            base.playView(wrapper);
        }
    }
}
