using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using Platform;
using quorlin.text;
using Xunit;

namespace Pollywink.Tests.graphics;

/// <summary>What the player sees of a move, and when.</summary>
public class MovesTests
{
    /// <summary>The heart at (3, 3) makes a match to the left. More moves remain.</summary>
    const string BOARD = """
        BPYGP
        PYBYG
        YGPBY
        RRBRG
        GYGPB
        """;

    const string GOALS = "50, red 60";

    [Fact]
    public void aMatchIsSwappedAndThenFilledFromAbove()
    {
        using var level = new ShownLevel(BOARD, GOALS);
        var (heart, drop, above) = (level.field.getStone(3, 3)!, level.field.getStone(2, 3)!, level.field.getStone(2, 0)!);
        level.drag(3, 3, Direction.LEFT);
        level.wait(0.15f);
        Assert.Equal((2.5f, 2.5f), (column(level, heart), column(level, drop)), near);
        level.wait(0.11f);
        Assert.Equal((2.1f, 2.9f), (column(level, heart), column(level, drop)), near);
        level.wait(0.06f);
        Assert.Equal("60", Assert.IsType<TextField>(Assert.Single(level.get<ScoreLayer>().children)).text);

        Assert.True(level.waitFor("activateInteraction"));
        Assert.InRange(level.events[^1].time, 0.74f, 0.87f);
        Assert.Equal((2, 1), place(level, above), near);
        Assert.Equal(".. .", string.Concat(level.rows[..2], " ", level.rows[2..3]));
        Assert.Single(level.events, static found => found.type == "moveEnd");
        Assert.Empty(Host.Faults);
    }

    /// <summary>The drops that fall onto the heart's place make a second match, which is worth more.</summary>
    [Fact]
    public void aCascadeIsOneMove()
    {
        using var level = new ShownLevel("""
            BPYGP
            PYGYG
            YBBGP
            RRBRY
            GYGPB
            """, GOALS);
        var scores = new List<string>();
        level.drag(3, 3, Direction.LEFT);
        while (!level.events.Exists(static found => found.type == "activateInteraction"))
        {
            scores.AddRange(level.get<ScoreLayer>().children.OfType<TextField>().Select(static field => field.text).Except(scores));
            Assert.False(level.get<InteractionController>().active);
            level.step();
        }
        Assert.Equal(["60", "180"], scores);
        Assert.InRange(level.events[^1].time, 1.15f, 1.35f);
        Assert.Equal(2, level.events.Count(static found => found.type == "explosionView"));
        Assert.Single(level.events, static found => found.type == "moveEnd");
        Assert.Empty(Host.Faults);
    }

    /// <summary>The drops take the last blossom while the flower still moves from the first.</summary>
    [Fact]
    public void aFlowerIsSeenToItsEnd()
    {
        using var level = new ShownLevel("""
            YBYP
            PRPY
            YRYP
            *GBB
            PRPY
            * effect_flower_2, flowerColorsData {"stoneTypes":["red","blue"]}
            """);
        var flower = level.field.getStone(0, 3)!;
        var view = level.get<StoneLayer>().getStoneWrapper(flower)!;
        level.drag(1, 3, Direction.BOTTOM);
        while (!flower.isDestroyed()) level.step();
        level.wait(1.5f);
        Assert.NotNull(view.parent);
        level.wait(0.6f);
        Assert.Null(view.parent);
    }

    /// <summary>While the player thinks, a move is tried that takes a blossom. A portal shows both all the same.</summary>
    [Fact]
    public void aTriedMoveTakesNoBlossom()
    {
        using var level = new ShownLevel("""
            BYGYB
            GRGBP
            RPRYG
            *YPBP
            RBGYG
            * effect_flower_2, flowerColorsData {"stoneTypes":["red","blue"]}
            """);
        level.wait(1);
        var copy = level.get<StoneLayer>().getStoneWrapper(level.field.getStone(0, 3)!)!.clone()!;
        Assert.Equal(["blue_color_flower", "red_color_flower"],
            copy.withAllInside().Select(static part => part.name).Where(static name => name.EndsWith("_color_flower")).Order());
    }

    [Fact]
    public void stonesThatDontMatchReturn()
    {
        using var level = new ShownLevel(BOARD, GOALS);
        var (rows, one, two) = (level.rows, level.field.getStone(0, 0)!, level.field.getStone(1, 0)!);
        level.drag(0, 0, Direction.RIGHT);
        level.wait(0.3f);
        Assert.Equal((1, 0), (column(level, one), column(level, two)), near);
        level.drag(3, 3, Direction.LEFT);
        Assert.DoesNotContain(level.events, static found => found.type == "swap_event");

        level.wait(0.3f);
        Assert.Equal((0, 1), (column(level, one), column(level, two)), near);
        Assert.Equal(rows, level.rows);
        Assert.Equal(0, level.field.getCounter().getValue(LevelCounter.MOVE_COUNT));
        level.drag(3, 3, Direction.LEFT);
        Assert.Contains(level.events, static found => found.type == "moveBegin");
    }

    /// <summary>Input stays on while a stone visits an empty cell, so the next motion may begin before it is home.</summary>
    [Fact]
    public void everyStoneComesHomeFromEmptyCells()
    {
        using var level = new ShownLevel(BOARD.Replace("BPYGP", "BPY.P"), GOALS);
        var (left, right) = (level.field.getStone(2, 0)!, level.field.getStone(4, 0)!);
        level.drag(2, 0, Direction.RIGHT);
        level.wait(0.1f);
        level.drag(4, 0, Direction.LEFT);
        level.wait(0.7f);
        Assert.Equal((2, 4), (column(level, left), column(level, right)), near);
    }

    /// <summary>The hinted stone swings towards its neighbour, and those that it would match grow. The next touch ends it.</summary>
    [Fact]
    public void stonesStirWhenThePlayerHesitates()
    {
        using var level = new ShownLevel(BOARD, GOALS);
        level.wait(4.9f);
        Assert.All(looks(level), look => Assert.Equal((0, 1), look));
        level.wait(0.3f);
        Assert.Collection(looks(level).Where(static look => look != (0, 1)).Order(), grows, grows, swings);
        level.wait(1.8f);
        Assert.Equal(3, looks(level).Count(static look => look != (0, 1)));

        level.drag(3, 3, Direction.LEFT);
        Assert.All(looks(level), look => Assert.Equal((0, 1), look));
        level.waitFor("activateInteraction");
        level.wait(4.9f);
        Assert.All(looks(level), look => Assert.Equal((0, 1), look));
        level.wait(0.3f);
        Assert.Contains(looks(level), static look => look != (0, 1));
    }

    static void grows((float shift, float scale) look)
    {
        Assert.Equal(0, look.shift);
        Assert.InRange(look.scale, 1.05f, 1.1f);
    }

    static void swings((float shift, float scale) look)
    {
        Assert.InRange(look.shift, 8, 13);
        Assert.Equal(1, look.scale);
    }

    /// <summary>So many moves are possible that the touch interrupts the search for the best one.</summary>
    [Fact]
    public void aHintComesAfterATouchThatMovesNothing()
    {
        using var level = new ShownLevel("""
            RRBRRYYGYY
            GGPGGBBPBB
            RRBRRYYGYY
            GGPGGBBPBB
            """, GOALS);
        level.drag(0, 0, Direction.LEFT);
        Assert.Contains(level.events, static found => found.type == "swap_event");
        level.wait(5.3f);
        Assert.Contains(looks(level), static look => look != (0, 1));
    }

    /// <summary>How far each stone's picture lies beside its place, and how large it is.</summary>
    static List<(float shift, float scale)> looks(ShownLevel level) =>
    [
        .. level.field.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD)
            .Select(stone => level.get<StoneLayer>().getStoneWrapper(stone)?.view).OfType<BaseStoneGfx>()
            .Select(static view => (MathF.Abs(view.x) + MathF.Abs(view.y), view.scaleX)),
    ];

    static bool near((float x, float y) one, (float x, float y) other) =>
        Math.Abs(one.x - other.x) < 0.1f && Math.Abs(one.y - other.y) < 0.1f;

    static float column(ShownLevel level, GameStone stone) => place(level, stone).x;

    /// <summary>Where the picture of a stone is, in cells.</summary>
    static (float x, float y) place(ShownLevel level, GameStone stone)
    {
        var wrapper = level.get<StoneLayer>().getStoneWrapper(stone)!;
        return ((wrapper.x - 32) / CellsLayer.CELL_SIZE, (wrapper.y - 32) / CellsLayer.CELL_SIZE);
    }
}
