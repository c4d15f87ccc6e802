using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.graphics.tweens;
using pellatrove.quorlin.animation;
using Platform;
using vantex.geom;
using Xunit;

namespace Pollywink.Tests.graphics.tweens;

public class ThrowTests
{
    const string EFFECT = "lineExplosion_red";

    public static TheoryData<ITweenFireball, float, float> throws => new()
    {
        { new TweenFireball(), 0.576f, 1.2f },
        { new TweenSquare(), 1.7f, 0.8f },
        { new TweenSquare(0.4f), 1.7f, 0.4f },
        { new TweenEnergy(), 1.7f, 0.5f },
    };

    /// <summary>The effect arrives at its goal, returns to its pool and leaves its cell; only then is the thrower told.</summary>
    [Theory, MemberData(nameof(throws), DisableDiscoveryEnumeration = true)]
    public void anEffectFliesToItsGoalAndReturnsToItsPool(ITweenFireball thrown, float seconds, float scale)
    {
        using var board = new BoardPools();
        var (layer, cell, effect) = (new EffectMovedLayer("effects"), new GameCell(0, 0), EffectsPool.getFromPool(EFFECT));
        board.root.addChild(layer);
        layer.addView(cell, effect, movable: false);
        var arrived = false;
        thrown.start(effect, new Point(32, 32), new Point(224, 32), () => arrived = layer.getListView(cell) == null);
        Assert.Equal(seconds, thrown.duration, 0.001);

        wait(seconds - 0.03f);
        Assert.False(arrived);
        Assert.Same(layer, effect.parent);
        Assert.Equal((224, 32), (effect.x, effect.y), (one, other) => Point.distance(new(one.x, one.y), new(other.x, other.y)) < 15);
        Assert.Equal(scale, effect.scaleX, 0.06);
        wait(0.06f);
        Assert.True(arrived);
        Assert.Same(effect, EffectsPool.getFromPool(EFFECT));
        Assert.Empty(Host.Faults);
    }

    /// <summary>The next level may have taken the effect already.</summary>
    [Fact]
    public void throwsEndWithTheirLevel()
    {
        using var board = new BoardPools();
        var effect = EffectsPool.getFromPool(EFFECT);
        board.root.addChild(effect);
        var calls = new List<string>();
        new TweenFireball().start(effect, new Point(0, 0), new Point(100, 0), () => calls.Add("arrived"));
        wait(0.1f);
        PooledThrow.endAll();
        Assert.Null(effect.parent);

        board.root.addChild(EffectsPool.getFromPool(EFFECT));
        wait(0.4f);
        Assert.Equal((0, 1), (effect.x, effect.scaleX));
        Assert.Empty(calls);
    }

    /// <summary>It flies as long as it plays.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void aClipMayStayWhereItHasArrived(bool goes)
    {
        using var board = new BoardPools();
        var (clip, arrived) = (new HalfASecond(), 0);
        board.root.addChild(clip);
        new TweenExcalibur { clearOnComlete = goes }.start(clip, new Point(0, 0), new Point(100, 50), () => arrived++);
        wait(0.25f);
        Assert.Equal((50, 25), (clip.x, clip.y), (one, other) => Point.distance(new(one.x, one.y), new(other.x, other.y)) < 5);
        wait(0.27f);
        Assert.Equal((1, !goes), (arrived, clip.parent != null));
    }

    sealed class HalfASecond : RigwellAnimationClip
    {
        public override float totalTime => 0.5f;
    }

    static void wait(float seconds)
    {
        for (; seconds > 0; seconds -= 0.01f) Host.Step(0.01f);
    }
}
