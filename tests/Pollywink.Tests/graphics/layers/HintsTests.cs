using injection;
using pellatrove.assets;
using pellatrove.game;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.loader;
using pellatrove.quorlin;
using pellatrove.ui;
using Platform;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests;

/// <summary>What games of this kind can show to a player who hesitates.</summary>
public class HintsTests
{
    const string BOARD = """
        BGYPG
        GYPBY
        YPBGP
        BGYPG
        RRBRY
        """;

    [Fact]
    public void SparksPointAtTheMatchThatAMoveMakes()
    {
        using var level = new ShownLevel(BOARD);
        var hints = addHints(level);
        hints.startTimer(5);
        level.wait(4.9f);
        Assert.False(hints.hasHintAnimation(level.field.getStone(3, 4)!));
        Assert.Equal(0, sides(hints));
        level.wait(0.6f);
        Assert.All([0, 1, 3], x => Assert.True(hints.hasHintAnimation(level.field.getStone(x, 4)!)));
        Assert.Equal(8, sides(hints));
        hints.clear();
        level.step();
        Assert.Equal(0, sides(hints));
        Assert.Empty(Host.Faults);
    }

    /// <summary>The sides of cells at which sparks stream.</summary>
    static int sides(HintsLayerParticled hints)
    {
        var count = 0;
        foreach (var system in hints.children)
            for (var side = system.mSceneNode.FirstChild; side != null; side = side.NextSibling) count++;
        return count;
    }

    [Fact]
    public void WhatTheGoalsWantBeats()
    {
        using var level = new ShownLevel(BOARD, "50, red 3, blue 50");
        var hints = addHints(level);
        hints.showRequirementHint();
        level.wait(HintsLayer.DURATION);
        Assert.Equal("BBBBBRRR", beating(level));
        hints.clear();
        Assert.Equal("", beating(level));
        hints.showRequirementHint();
        level.wait(5 * HintsLayer.DURATION);
        Assert.Equal("", beating(level));
    }

    /// <summary>Less than six stones, or a tenth of all.</summary>
    [Theory]
    [InlineData(20, 10, false)]
    [InlineData(30, 10, false)]
    [InlineData(26, 9, true)]
    [InlineData(25, 9, false)]
    [InlineData(29, 90, true)]
    public void LittleIsLeftOfTheGoals(int reds, int blues, bool isLittle)
    {
        using var level = new ShownLevel(BOARD, $"50, red 30, blue {(blues > 10 ? 100 : 10)}");
        var counter = level.get<LevelCounter>();
        counter.setCounterValue(StoneType.RED.name, reds);
        counter.setCounterValue(StoneType.BLUE.name, blues);
        Assert.Equal(isLittle, addHints(level).isLastRequirements());
    }

    /// <summary>A hand pushes a stone that will roll.</summary>
    [Fact]
    public void TwoBonusesSwingTowardsEachOther()
    {
        using var level = new ShownLevel(BOARD.Replace("GYPBY", "GypiG"));
        var hints = addHints(level);
        var (left, right, ice) = (level.field.getStone(1, 1)!, level.field.getStone(2, 1)!, level.field.getStone(3, 1)!);
        hints.show(new Combination(left, Direction.RIGHT, [right]), 0);
        level.wait(HintsLayer.DURATION);
        Assert.True(view(left).x > 10 && view(right).x < -10);
        hints.clear();
        Assert.Equal((0, 0), (view(left).x, view(right).x));

        hints.show(new Combination(right, Direction.RIGHT, [left], effect: ExplosionEffect.ICE_CREAM_ROLL), 0);
        level.wait(HintsLayer.DURATION);
        Assert.All([right, ice], stone => Assert.True(hints.hasHintAnimation(stone)));
        Assert.Equal((0, 0), (view(left).x, view(right).x));
        hints.clear();
        Assert.False(hints.hasHintAnimation(ice));
        Assert.Empty(Host.Faults);

        DisplayObject view(GameStone stone) => level.get<StoneLayer>().getStoneWrapper(stone)!.view!;
    }

    /// <summary>The game may still be looking for the best move. Runes with a way out point to it meanwhile.</summary>
    [Fact]
    public void AHintWaitsForTheBestMove()
    {
        using var level = new ShownLevel(BOARD.Replace("YPBGP", "1PBGP").Replace("RRBRY", "RRBR2"));
        var hints = level.get<HintsLayer>();
        Assert.Equal([true, false], new[] { (0, 2), (4, 4) }.Select(rune => hints.haveExitPath(level.field.getStone(rune.Item1, rune.Item2)!)));

        var search = level.get<HintsManager>();
        search.startAnalyzeCombinations();
        Assert.Null(search.getBestCombination());
        hints.showHint();
        Assert.False(hints.isShowed(level.field.getStone(3, 4)!));
        level.step(2);
        Assert.True(hints.isShowed(level.field.getStone(3, 4)!));
    }

    /// <summary>How stones fall in each cell, and with which neighbours an ice cream can merge.</summary>
    [Theory]
    [InlineData(typeof(GravityHintLayaer), StoneAssets.GRAVITY_TIP, 24)]
    [InlineData(typeof(IceCreamHintLayaer), StoneAssets.ICE_CREAM_TIP, 2 + 3)]
    public void ArrowsShowTheWay(System.Type kind, string effect, int arrows)
    {
        using var level = new ShownLevel(BOARD.Replace("YPBGP", "#PBGP").Replace("BGYPG\nG", "iGiPG\nG"));
        EffectsPool.init([], new() { [effect] = static (armature, id) => new EffectMultipointAnimation(armature, id) }, false);
        var tips = (RepeatedTipLayer)level.screen.injector.Get(kind);
        level.get<FieldWrapper>().addChild(tips);
        tips.initialize();
        level.wait(RepeatedTipLayer.DELAY_AFTER_ACTIVE - 0.1f);
        Assert.Equal(0, tips.numChildren);
        level.wait(0.6f);
        var tip = Assert.IsType<EffectMultipointAnimation>(tips.getChildAt(0));
        Assert.Equal(arrows, tip.children.Count(static child => child is MeshCopy));
        level.wait(2);
        Assert.Equal(0, tips.numChildren);
        Assert.Empty(Host.Faults);
    }

    /// <summary>Friends in balls of milk call as long as nobody moves anything, but not from under a net.</summary>
    [Fact]
    public void FriendsCallFromTheirMilk()
    {
        using var level = new ShownLevel(BOARD.Replace("GYPBY", "GMPMY") + "\n3,1 netLevel 1");
        UITemplateManager.getInstance().registerTemplateLibAsset(pack(CoreLoader.GAME_FIELD_UI), CoreLoader.GAME_FIELD_UI);
        var friends = level.get<FriendHelpLayer>();
        for (var round = 0; round < 2; round++)
        {
            level.wait(FriendHelpLayer.DELAY_SHOW - 0.1f);
            Assert.Equal(0, friends.numChildren);
            level.wait(1.1f);
            var bubble = friends.getChildAt(0);
            Assert.Equal(CellsLayer.center(1, 1), (bubble.x, bubble.y));
            level.wait(6);
        }
    }

    static ZipAssetWrapper pack(string name) => new(Host.Shipped.Bytes("Embed/" + name[..^".zip".Length])!);

    static HintsLayerParticled addHints(ShownLevel level)
    {
        foreach (var config in new[] { CoreLoader.PARTICLE_CONFIG_HORIZONTAL, CoreLoader.PARTICLE_CONFIG_VERTICAL })
            AssetManager.addObject(config, Host.Shipped.Text("Embed/" + config[..^".pex".Length]));
        var hints = level.screen.injector.instantiateUnmapped<HintsLayerParticled>();
        level.get<FieldWrapper>().addChild(hints);
        return hints;
    }

    static string beating(ShownLevel level) => string.Concat(level.all()
        .Where(stone => level.get<StoneLayer>().getStoneWrapper(stone)!.scaleX > 1)
        .Select(static stone => char.ToUpperInvariant(stone.stoneType.name[0])).Order());
}
