using System.Linq;
using injection;
using pellatrove.assets;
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

    [Fact]
    public void ArrowsShowWhereStonesFall()
    {
        using var level = new ShownLevel(BOARD.Replace("YPBGP", "#PBGP"));
        EffectsPool.init([], new() { ["gravityTip"] = static (armature, id) => new EffectMultipointAnimation(armature, id) }, false);
        var gravity = level.get<GravityHintLayaer>();
        level.get<FieldWrapper>().addChild(gravity);
        gravity.initialize();
        level.wait(GravityHintLayaer.DELAY_AFTER_ACTIVE - 0.1f);
        Assert.Equal(0, gravity.numChildren);
        level.wait(0.6f);
        var tip = Assert.IsType<EffectMultipointAnimation>(gravity.getChildAt(0));
        Assert.Equal(24, tip.children.Count(static child => child is MeshCopy));
        level.wait(2);
        Assert.Equal(0, gravity.numChildren);
        Assert.Empty(Host.Faults);
    }

    /// <summary>Friends in balls of milk call as long as nobody moves anything, but not from under a net.</summary>
    [Fact]
    public void FriendsCallFromTheirMilk()
    {
        using var level = new ShownLevel(BOARD.Replace("GYPBY", "GMPMY") + "\n3,1 netLevel 1");
        AssetManager.addAssetsFromAsset(CoreLoader.UI_ATLAS, pack(CoreLoader.UI_ATLAS));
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
