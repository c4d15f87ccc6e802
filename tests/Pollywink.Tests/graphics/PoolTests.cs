using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.pools;
using Platform;
using pollywink.graphics.layers;
using Xunit;

namespace Pollywink.Tests.graphics;

public class PoolTests
{
    [Fact]
    public void EverythingShippedIsTakenPlayedAndTakenAgain()
    {
        using var board = new BoardPools();
        board.warmUp();
        Assert.Equal(ArmaturePool.totalCount + EffectsPool.totalCount, ArmaturePool.warmedUpCount + EffectsPool.warmedUpCount);
        foreach (var (id, item) in board.assets.poolConfig)
        {
            if (item.isEffect)
                playEffect(board, id);
            else
                playArmature(board, id, item);
        }
        Assert.Equal(0, board.root.numChildren);
        Assert.Equal(0, board.movingCount);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void TheSecondPlanBuildsOnlyWhatIsMissing()
    {
        using var board = new BoardPools();
        board.assets.fastCacheConfigure();
        board.warmUp();
        var first = EffectsPool.warmedUpCount;
        board.assets.fullCacheConfigure();
        Assert.False(EffectsPool.ready);
        board.warmUp();
        Assert.Equal(board.assets.poolConfig.Values.Where(item => item.isEffect).Sum(item => item.count), first + EffectsPool.warmedUpCount);
        board.assets.fullCacheConfigure();
        Assert.True(EffectsPool.ready);
    }

    [Fact]
    public void WhatIsMissingIsReportedOnceAndHoldsNothingUp()
    {
        using var board = new BoardPools();
        board.assets.poolConfig.Remove("lineExplosion_red");
        board.assets.poolConfig["star"].armature = "lost";
        for (var i = 0; i < 2; i++)
        {
            board.root.addChild(EffectsPool.getFromPool("lineExplosion_red"));
            board.root.addChild(EffectsPool.getFromPool("star"));
            board.run(0.1f);
            Assert.Equal(0, board.root.numChildren);
        }
        Assert.Equal(["No graphics config for lineExplosion_red", "No armature for star"],
            Host.Faults.Select(fault => fault[fault.IndexOf("No ")..].Trim()));
    }

    [Fact]
    public void NothingIsLentToTwo()
    {
        using var board = new BoardPools();
        var armature = ArmaturePool.getFromPool("red");
        armature.dispose();
        armature.dispose();
        Assert.NotSame(ArmaturePool.getFromPool("red"), ArmaturePool.getFromPool("red"));

        var effect = EffectsPool.getFromPool("star");
        effect.clean();
        effect.dispose();
        Assert.NotSame(EffectsPool.getFromPool("star"), EffectsPool.getFromPool("star"));
    }

    [Fact]
    public void ACountMayBeGivenForEveryColour()
    {
        using var board = new BoardPools();
        var counts = new Dictionary<string, int> { ["ball_red"] = 1 };
        board.assets.addColored(counts, "ball", 4);
        Assert.Equal(StoneType.regulars.Select(static kind => ("ball_" + kind.name, 4)), counts.Select(static pair => (pair.Key, pair.Value)));
    }

    /// <summary>A basket has room for five.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(6)]
    public void EntrancesShowWhatTheyDrop(int stones)
    {
        using var board = new BoardPools();
        var view = new PollywinkSpecialDropArrowFactory().createSpecialDropArrowView(
            new GameCell(0, 0), [.. Enumerable.Repeat(new GameStone(StoneType.RED, 0, 0), stones)]);
        board.root.addChild(view);
        var body = Assert.IsType<ArmaturePoolObject>(view.getChildAt(0));
        Assert.Equal($"cat{Math.Min(stones, 5)}", body.armature.animation.lastAnimationName);
        view.actionAnimate(new GameCell(0, 1));
        view.dispose();
        Assert.Same(body, ArmaturePool.getFromPool(PollywinkSpecialDropArrowRigwelledView.POOL_ID_BODY));
        Assert.Empty(Host.Faults);
    }

    static void playEffect(BoardPools board, string id)
    {
        var effect = EffectsPool.getFromPool(id);
        board.root.addChild(effect);
        effect.alpha = 0;
        var isEndless = board.clipOf(id).animationDataList.Any(static animation => animation.playTimes == 0);
        board.run(effect.totalTime + 0.1f);
        Assert.Equal(isEndless, effect.parent != null);
        effect.clean();

        Assert.Same(effect, EffectsPool.getFromPool(id));
        Assert.Equal(1, effect.alpha);
        effect.clean();
    }

    static void playArmature(BoardPools board, string id, PoolConfigItem item)
    {
        var lent = ArmaturePool.getFromPool(id);
        board.root.addChild(lent);
        foreach (var animation in item.animations!)
        {
            var duration = lent.play(animation, false);
            Assert.True(duration > 0, animation);
            board.run(duration + 0.1f);
        }
        lent.returnToPool();
        Assert.Same(lent, ArmaturePool.getFromPool(id));
        lent.returnToPool();
    }
}
