using pellatrove;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.cell;
using pellatrove.graphics.effects;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using pellatrove.sound;
using Platform;
using vantex.geom;
using Xunit;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace Pollywink.Tests.graphics.effects;

/// <summary>What the player sees of explosions, and that they never hold up the level.</summary>
public class ExplosionsTests
{
    const string GOALS = "50, red 60";

    /// <summary>The heart at (5, 4) completes a match with r, which goes off 0.3 s after the drag.</summary>
    const string BLAST = """
        BBYPGGYY
        BGPPBBGB
        PPYGGBGY
        GYPPYYPP
        BYRrGRGB
        PGYPYPPY
        YPBYGYBY
        GBYYGGYP
        r
        """;

    /// <summary>The model loses all these stones at once. On the screen, the blast has to reach them.</summary>
    [Theory]
    [InlineData("effect_vertical", 3, 1, 0.3f)]
    [InlineData("effect_horizontal", 0, 4, 0.3f)]
    [InlineData("effect_diagonal_cross", 5, 2, 0.283f)]
    [InlineData("effect_bomb", 3, 3, 0.5f)]
    public void ABlastReachesFartherStonesLater(string bonus, int x, int y, float seconds)
    {
        using var level = new ShownLevel(BLAST + " " + bonus, GOALS);
        var stone = level.field.getStone(x, y)!;
        level.drag(5, 4, Direction.LEFT);
        level.wait(0.3f + seconds - 0.06f);
        Assert.True(isShown(level, stone));
        Assert.NotSame(stone, level.field.getStone(x, y));
        level.wait(0.12f);
        Assert.False(isShown(level, stone));
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void AnExplosionThatCantBeShownCostsNoMove()
    {
        using var level = new ShownLevel(BLAST + " effect_vertical", GOALS);
        level.get<EffectsLayer>().addEffect(ExplosionEffect.VERTICAL, new Failing());
        level.drag(5, 4, Direction.LEFT);
        Assert.True(level.waitFor("activateInteraction"));
        Assert.Contains("VERTICAL at (3, 4)", Assert.Single(Host.Faults));
        assertShown(level);
    }

    /// <summary>Fails twice over: once before the others have been handed on, once after.</summary>
    sealed class Failing : EffectVertical
    {
        public override void postprocessing()
        {
            applyExplode();
            throw new InvalidOperationException();
        }
    }

    /// <summary>The stones of a match slide into the bonus that they make.</summary>
    [Fact]
    public void FourStonesBecomeABonus()
    {
        using var level = new ShownLevel("""
            BPRPGP
            RRYRYG
            YGPBYB
            PYGYBG
            """, GOALS);
        var (partner, swapped) = (level.field.getStone(0, 1)!, level.field.getStone(2, 0)!);
        var stones = level.get<StoneLayer>();
        level.drag(2, 0, Direction.BOTTOM);
        level.wait(0.42f);
        Assert.InRange(stones.getStoneWrapper(partner)!.x, 40, 150);

        level.wait(0.15f);
        var bonus = level.field.getStone(2, 1)!;
        Assert.Equal(("red", StoneEffect.VERTICAL), (bonus.stoneType.name, bonus.effect));
        Assert.True(isShown(level, bonus));
        Assert.False(isShown(level, partner) || isShown(level, swapped));
        Assert.Empty(Host.Faults);
    }

    /// <summary>Only one that flies to its goal leaves the board without a picture of its own.</summary>
    [Fact]
    public void AGhostThatNoGoalWantsAnyMoreIsSeenToDie()
    {
        using var level = new ShownLevel("RGB", "50, ghost 1");
        var ghost = new GhostGfx();
        ghost.setFlyEffects(null);
        Assert.True(ghost.hasExplodeAnimation());
    }

    /// <summary>A bonus that falls as soon as it is made takes them along, and they don't wait for it below.</summary>
    [Fact]
    public void StonesFlyFromWhereTheirBonusIsSeen()
    {
        using var level = new ShownLevel("""
            BPRYPG
            YGRBYB
            GRYPBY
            PYRGPG
            """, GOALS);
        var flying = ApplicationLayers.getInstance().accrualEffectsLayer;
        level.drag(1, 2, Direction.RIGHT);
        for (var (frame, count) = (0, 0); count < 3; count = flying.numChildren)
        {
            Assert.True(frame++ < 100);
            level.step();
            if (flying.numChildren == count) continue;

            var bonus = level.all().Single(static stone => stone.effect == StoneEffect.HORIZONTAL);
            var seen = level.get<CellsLayer>().localToGlobal(level.get<StoneLayer>().getPoint(bonus));
            Assert.Equal(seen.y, flying.getChildAt(flying.numChildren - 1)!.localToGlobal(new Point(0, 0)).y, 15f);
        }
    }

    /// <summary>Otherwise they would stand in their old places again.</summary>
    [Fact]
    public void WhatMirrorsCountTwiceFliesFromTheBonusToo()
    {
        using var level = new ShownLevel("""
            BPRPGP
            RRYRYG
            YGPBYB
            PYGYBG
            0,1 mirror true
            1,1 mirror true
            3,1 mirror true
            """, GOALS);
        var items = new List<FlyToPanelData>();
        level.get<IEventDispatcher>().addEventListener(
            GameEvent.SHOW_FLY_TO_PANEL, news => items.AddRange((List<FlyToPanelData>)((GameEvent)news).data!));
        level.drag(2, 0, Direction.BOTTOM);
        level.wait(0.6f);
        Assert.Equal((6, 3), (items.Count, items.Count(static item => item.getStone()!.mirrorCopy)));
        Assert.All(items, item => Assert.Equal((2, 1), (item.bonus!.posX, item.bonus.posY)));
    }

    /// <summary>Later, it would be gone for a moment, and then be there again to fly to its goal.</summary>
    [Theory]
    [InlineData("water 1", 3, 3, -1, 0.42f)]
    [InlineData("effect_super", 2, 4, 1, 0.68f)]
    public void WhatAGoalWantsFliesOffWhenItBursts(string what, int x, int y, int way, float seconds)
    {
        using var level = new ShownLevel($"""
            BPYGP
            PYBYG
            YGPBY
            RRBRG
            GYXPB
            X {what}
            """, GOALS);
        level.drag(x, y, way < 0 ? Direction.LEFT : Direction.RIGHT);
        level.wait(0.75f);
        var flight = level.events.FindLast(static found => found.type == GameEvent.SHOW_FLY_TO_PANEL).time;
        Assert.InRange(flight, seconds - 0.05f, seconds + 0.05f);
    }

    /// <summary>When the hearts are gone, the drops above them fall beside another one.</summary>
    [Fact]
    public void EachMatchOfAMoveSoundsHigher()
    {
        using var level = new ShownLevel("""
            BPYGP
            PBBYG
            GGPBY
            RRBRG
            YBGPB
            """, GOALS);
        var ears = new Ears();
        var (repository, usual) = (Repository.getInstance(), Repository.getInstance().soundManager);
        repository.soundManager = ears;
        level.drag(3, 3, Direction.LEFT);
        Assert.True(level.waitFor("activateInteraction"));
        repository.soundManager = usual;
        Assert.Equal(["combination_01", "combination_02"], ears.heard.Where(static id => id.StartsWith("combination")).Distinct().Take(2));
    }

    /// <summary>Three stones with energy wind a mouse up for three steps, which sounds like more than one.</summary>
    [Fact]
    public void AMouseIsHeardToTakeInSeveralStepsAtOnce()
    {
        using var level = new ShownLevel("""
            VGYBGP
            BYGYBG
            rrBrYB
            GBYGBY
            0,0 motionData {"motionType":1,"road":[{"x":1,"y":0},{"x":2,"y":0},{"x":3,"y":0},{"x":4,"y":0},{"x":5,"y":0}]}
            r effect_energy
            """, GOALS);
        var ears = new Ears();
        var (repository, usual) = (Repository.getInstance(), Repository.getInstance().soundManager);
        repository.soundManager = ears;
        level.drag(3, 2, Direction.LEFT);
        level.wait(3);
        repository.soundManager = usual;
        Assert.Equal([Sounds.MOTION_MOVE_MULTI], ears.heard.Where(static id => id.StartsWith("motion_move")));
    }

    sealed class Ears : SoundManager
    {
        public readonly List<string> heard = [];

        public override void playSound(string id) => heard.Add(id);
    }

    /// <summary>A match wears off what lies under its stones at once, and what lies beside them a moment later.</summary>
    [Fact]
    public void AMatchWearsBlockersOff()
    {
        using var level = new ShownLevel("""
            BPYGP
            PYBYG
            YGPBY
            RRBRG
            GYXPB
            X plate 2
            2,2 amberLevel 3
            1,3 netLevel 1
            0,3 ice 2
            """, GOALS);
        var stones = level.get<StoneLayer>();
        var (netted, amber, plate) = (level.field.getStone(1, 3)!, level.field.getStone(2, 2)!, level.field.getStone(2, 4)!);
        int ice() => ((IceView)level.get<IceLayer>().getView(0, 3)!).currentLevel;
        int covering(GameStone stone, string key) => stones.getStoneWrapper(stone)!.getBlockerLevel(key);

        level.drag(3, 3, Direction.LEFT);
        level.wait(0.36f);
        Assert.Equal((1, 0), (ice(), covering(netted, StoneBlockerGfx.STONE_BLOCKER_NET)));
        Assert.Equal((3, 2), (covering(amber, StoneBlockerGfx.STONE_BLOCKER_AMBER), stones.getStoneWrapper(plate)!.view!.level));
        level.wait(0.12f);
        Assert.Equal((2, 1), (covering(amber, StoneBlockerGfx.STONE_BLOCKER_AMBER), stones.getStoneWrapper(plate)!.view!.level));

        Assert.True(level.waitFor("activateInteraction"));
        Assert.Same(netted, level.field.getStone(1, 3));
        Assert.True(netted.isMovable());
        assertShown(level);
    }

    /// <summary>After each pair of bonuses, the screen shows the very board that the rules have left.</summary>
    [Theory]
    [InlineData("effect_vertical", "effect_horizontal")]
    [InlineData("effect_vertical", "effect_bomb")]
    [InlineData("effect_bomb", "effect_bomb")]
    [InlineData("effect_diagonal_cross", "effect_vertical")]
    [InlineData("effect_square", "effect_vertical")]
    [InlineData("effect_square", "effect_bomb")]
    [InlineData("effect_super", "effect_vertical")]
    [InlineData("effect_super", "effect_bomb")]
    [InlineData("effect_super", "effect_square")]
    [InlineData("effect_super", "effect_super")]
    public void PairsOfBonusesLeaveTheBoardThatIsShown(string one, string two)
    {
        using var level = new ShownLevel(pair(one, two), GOALS);
        level.drag(2, 2, Direction.RIGHT);
        Assert.True(level.waitFor("activateInteraction"));
        Assert.Empty(Host.Faults);
        assertShown(level);
    }

    /// <summary>Effects wait, throw and hand on for seconds. None of it may reach the next level.</summary>
    [Fact]
    public void ALevelCanBeLeftDuringAnyBlast()
    {
        var board = pair("effect_super", "effect_bomb");
        using var level = new ShownLevel(board, GOALS);
        for (var moment = 0.5f; moment < 5; moment += 0.5f)
        {
            level.drag(2, 2, Direction.RIGHT);
            level.wait(moment);
            level.open(board, GOALS);
            level.events.Clear();
            level.wait(1.5f);
            Assert.Empty(level.events);
        }
        Assert.Empty(Host.Faults);
        assertShown(level);
    }

    /// <summary>Two bonuses side by side at (2, 2), on a board that is filled up again.</summary>
    static string pair(string one, string two) => $"""
        YYPGPB
        GYPBPG
        BBrgYG
        PBBYGB
        BYYGBP
        r {one}
        g {two}
        {string.Join('\n', Enumerable.Range(0, 6).Select(x => $"{x},0 dropArrow 1"))}
        """;

    static bool isShown(ShownLevel level, GameStone stone) => level.get<StoneLayer>().getStoneWrapper(stone) != null;

    /// <summary>The board is shown as it is, and nothing else is on the screen.</summary>
    static void assertShown(ShownLevel level)
    {
        level.wait(1);
        level.check();
        var layers = new[] { "middle", "bottom", "top" }.Select(name => level.get<StoneLayer>().getDefaultLayer($"layer_field_stone_{name}")!);
        Assert.Equal(level.all().Count, layers.Sum(static layer => layer.children.Count(static child => child is StoneWrapper)));
        Assert.Equal(0, level.get<EffectsLayer>().stoneEffects.numChildren);
    }
}
