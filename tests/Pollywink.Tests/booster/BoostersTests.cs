using injection;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.loader;
using pellatrove.loader.resourceDecoders;
using pellatrove.localProgress;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.windows.dialogManager;
using Platform;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.booster;

/// <summary>Boosters on the board. They are free here, as they are in a lesson.</summary>
public sealed class BoostersTests
{
    const string PLATES_AND_NETS = """
        XXXXRG
        nnnGYP
        BGYPBR
        YPBRGY
        GYRBPG
        PBGYRB
        X plate 1
        n green 0, netLevel 1
        """;

    [Fact]
    public void The_paw_takes_what_hinders_the_player_first()
    {
        using var level = start(PLATES_AND_NETS);
        var before = level.all();
        Assert.Equal(7, before.Count(static stone => stone.isNet || stone.stoneType == StoneType.PLATE));

        // Stones stay when they lose their nets.
        use(level, "paw");
        Assert.True(level.waitFor(GameEvent.EXPLOSION_VIEW_COMPLETE));
        Assert.Equal(10 - 3, before.Except(level.all()).Count());
        Assert.True(level.waitFor(GameEvent.MOVE_END));
        Assert.DoesNotContain(level.all(), stone => stone.isNet || stone.stoneType == StoneType.PLATE);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void The_paw_stays_the_players_when_there_is_nothing_to_hit()
    {
        using var level = start("LLL\nLLL\nL lock 1");
        use(level, "paw");
        level.wait(0.5f);
        Assert.False(level.get<BoosterController>().isHandler());
        Assert.DoesNotContain(level.events, found => found.type == GameEvent.APPLY_BOOSTER);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_wand_takes_one_stone_with_its_cat_or_without(bool hasCat)
    {
        using var level = start("BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR");
        if (hasCat) loadCat();
        use(level, "wand");
        level.click(2, 4);
        Assert.True(level.waitFor(GameEvent.MOVE_END));
        Assert.Equal("..... RB..R RBPGR GYPPB RGBBG", level.rows);
        Assert.Equal(0, level.get<LevelCounter>().getValue(LevelCounter.MOVE_COUNT));
        level.wait(2);
        Assert.False(level.get<BoosterController>().isHandler());
        Assert.Empty(Host.Faults);
    }

    /// <summary>A blast leaves a gap, as no stones come in here.</summary>
    [Fact]
    public void The_wand_waits_for_something_that_it_can_hit()
    {
        using var level = start("BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR", "5, red 9");
        use(level, "wand");
        level.click(2, 0);
        Assert.True(level.waitFor(GameEvent.MOVE_END));
        level.wait(2);

        use(level, "wand");
        level.click(2, 0);
        level.wait(0.5f);
        Assert.DoesNotContain(level.events, found => found.type == GameEvent.APPLY_BOOSTER);
        level.click(2, 1);
        Assert.True(level.waitFor(GameEvent.APPLY_BOOSTER));
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void The_player_may_move_while_the_wands_cat_leaves()
    {
        using var level = start("BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR", "5, red 9");
        loadCat();
        use(level, "wand");
        level.click(2, 0);
        Assert.True(level.waitFor(GameEvent.ACTIVATE_INTERACTION));
        level.drag(2, 3, Direction.BOTTOM);
        Assert.True(level.get<BoosterController>().isHandler());
        Assert.True(level.waitFor(GameEvent.MOVE_END));
        Assert.Equal(1, level.get<LevelCounter>().getValue(LevelCounter.MOVE_COUNT));
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void A_stone_chosen_while_the_wands_cat_leaves_stays_marked()
    {
        using var level = start("BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR", "5, red 9");
        loadCat();
        use(level, "wand");
        level.click(2, 0);
        Assert.True(level.waitFor(GameEvent.ACTIVATE_INTERACTION));
        level.click(1, 4);
        Assert.True(level.get<BoosterController>().isHandler());
        level.wait(2);
        Assert.False(level.get<BoosterController>().isHandler());
        Assert.Contains(level.get<SelectedLayer>().children, static mark => mark.visible);
        Assert.Empty(Host.Faults);
    }

    /// <summary>The second one is like the first, and isn't taken.</summary>
    [Fact]
    public void Chosen_stones_change_places_and_lose_their_marks()
    {
        using var level = start("BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR");
        use(level, "move");
        level.click(0, 0);
        level.click(1, 2);
        level.click(4, 0);
        Assert.True(level.waitFor(GameEvent.MOVE_END));
        Assert.Equal("..YGB .PPYR YBBPB GYRBG RGGRR", level.rows);
        Assert.Equal(0, level.get<LevelCounter>().getValue(LevelCounter.MOVE_COUNT));
        Assert.Equal(2, EffectsPool.getConcretePool(StoneAssets.STONE_SELECTED_GRAPHICS).length);
        Assert.Empty(Host.Faults);
    }

    [Theory]
    [InlineData("lollipop", "..... ..... ....G PBPPB BYBBG")]
    [InlineData("excalibur", "..... B...R RP.GR GYYBG RGYRR")]
    public void Games_may_add_boosters_for_a_colour_or_a_cross(string booster, string expected)
    {
        using var level = start("BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR");
        var boosters = level.get<BoosterController>();
        boosters.register("lollipop", level.get<IInjector>().instantiateUnmapped<BonusLollipopHandler>());
        boosters.register("excalibur", level.get<IInjector>().instantiateUnmapped<BonusExcaliburHandler>());
        use(level, booster);
        level.click(2, booster == "lollipop" ? 3 : 2);
        Assert.True(level.waitFor(GameEvent.MOVE_END));
        Assert.Equal(expected, level.rows);
        Assert.False(boosters.isHandler());
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void The_last_wand_is_paid_for_and_the_next_one_offered()
    {
        using var game = new StartedGame();
        Repository.getInstance().user.boosters.setCount("wand", 1);
        LocalUserDataProcessor.getInstance().user.getBoosters()["wand"] = 1.0;
        game.play(1);
        game.waitUntil(() => game.field.active);
        press(game, "wand");
        var target = game.field.getStone(4, 4)!;
        Mouse.press(game.level.injector!.Get<StoneLayer>().getStoneWrapper(target)!);
        game.waitUntil(() => !game.level.injector!.Get<BoosterController>().isHandler());
        Assert.DoesNotContain(target, game.field.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD));
        Assert.Equal(0, Repository.getInstance().user.boosters.wand);
        Assert.Empty(game.dialogs.opened);

        press(game, "wand");
        Assert.Equal(DialogList.BOOSTER_SHOP, Assert.Single(game.dialogs.opened).windowName);
        Assert.Single(game.bus.events, GameEvent.APPLY_BOOSTER);
        Assert.Empty(Host.Faults);
    }

    /// <summary>Whatever the shape of the window, and whether it is locked or open.</summary>
    [Fact]
    public void A_single_booster_stands_in_the_middle_of_its_row()
    {
        using var game = new StartedGame();
        game.play(1);
        var panel = game.level.getUI()!.boostersPanel;
        panel.setLockedBoosters(["wand", "move", "paw"], "wand");
        foreach (var (width, height) in new[] { (850, 640), (640, 960), (850, 640) })
        {
            Repository.getInstance().resizer.resize(width, height);
            game.step(30);
            Assert.Equal(0, panel.getBoosterButton("wand")!.x, 0.01);
        }
        panel.setLockedBoosters(["move", "paw"], null);
        game.step(30);
        Assert.Equal(0, panel.getBoosterButton("wand")!.x, 0.01);
    }

    static ShownLevel start(string board, string goals = "50")
    {
        var level = new ShownLevel(board, goals);
        LocationManager.parseLocations([new ValueMap { ["location"] = 1.0, ["levelBegin"] = 1.0, ["levelEnd"] = 20.0, ["exist"] = true }]);
        Repository.getInstance().setUser((ValueMap)LocalDataProcessor.forceGetResponse("user.template", embed: true)!["response"]!);
        level.get<BoosterController>().testBooster = "test";
        level.wait(1);
        return level;
    }

    static void loadCat() => new GraphicsFactoryDecoder().decode(
        Host.Shipped.Bytes("Embed/quorlinLibs/common"), CoreLoader.COMMON_QUORLIN_GFX);

    static void use(ShownLevel level, string booster)
    {
        level.events.Clear();
        level.get<vantex.events.IEventDispatcher>().dispatchEvent(new BoosterEvent(BoosterEvent.BOOSTER, booster));
    }

    static void press(StartedGame game, string booster)
    {
        var button = game.level.getUI()!.boostersPanel.getBoosterButton(booster)!;
        Mouse.press(button);
    }
}
