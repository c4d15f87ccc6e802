using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using Platform;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests;

/// <summary>The chain that the player draws from a swipe stone.</summary>
public class SwipeTests
{
    const string BOARD = """
        BGYPG
        GRRBY
        YwPRP
        BGYRG
        GPBYB
        """;

    [Fact]
    public void TheChainIsDrawnFromStoneToStone()
    {
        using var level = new ShownLevel(BOARD);
        point(level, 1, 2, pressed: false);
        point(level, 1, 2, pressed: true);

        point(level, 1, 1, pressed: true);
        point(level, 2, 1, pressed: true);
        Assert.Equal(2, lines(level));
        Assert.Equal([(1, 1), (2, 1)], stones(level, static view => view.scaleX > 1.19f));
        Assert.Equal([(1, 1), (1, 2), (2, 1), (3, 2), (3, 3)], stones(level, static view => view.alpha == 1));

        point(level, 1, 1, pressed: true);
        Assert.Equal(1, lines(level));
        Assert.Equal([(1, 1)], stones(level, static view => view.scaleX > 1.19f));

        point(level, 1, 1, pressed: false);
        Assert.Equal(0, lines(level));
        Assert.Equal(25, stones(level, static view => (view.alpha, view.scaleX) == (1, 1)).Count());
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void AChainExplodes()
    {
        using var level = new ShownLevel(BOARD);
        point(level, 1, 2, pressed: false);
        foreach (var (x, y) in new[] { (1, 2), (1, 1), (2, 1), (3, 2) }) point(level, x, y, pressed: true);
        point(level, 3, 2, pressed: false);
        Assert.True(level.waitFor(GameEvent.MOVE_END));
        Assert.DoesNotContain('w', level.rows);
        level.check();
        Assert.Empty(Host.Faults);
    }

    /// <summary>As when a dialog comes over it: the pointer must not draw on without a button.</summary>
    [Fact]
    public void AChainWhoseEndWasNotHeardIsGivenUp()
    {
        using var level = new ShownLevel(BOARD);
        var rows = level.rows;
        point(level, 1, 2, pressed: false);
        foreach (var (x, y) in new[] { (1, 2), (1, 1), (2, 1) }) point(level, x, y, pressed: true);
        level.get<InteractionController>().deactivate();
        point(level, 2, 1, pressed: false);
        level.get<InteractionController>().activate();

        level.click(0, 0);
        Assert.Equal(0, lines(level));
        level.wait(1);
        Assert.Equal(rows, level.rows);
        Assert.Equal(25, stones(level, static view => (view.alpha, view.scaleX) == (1, 1)).Count());
        Assert.Empty(Host.Faults);
    }

    /// <summary>As when another window comes to the front while the player draws.</summary>
    [Fact]
    public void AChainThatThePlayerDidNotEndCostsNothing()
    {
        using var level = new ShownLevel(BOARD);
        var rows = level.rows;
        point(level, 1, 2, pressed: false);
        foreach (var (x, y) in new[] { (1, 2), (1, 1), (2, 1), (3, 2) }) point(level, x, y, pressed: true);
        Host.Point(Pointer.Nowhere.X, Pointer.Nowhere.Y, false);
        level.wait(1);
        Assert.Equal((0, rows), (lines(level), level.rows));
    }

    /// <summary>A hand shows the player how it is done, and leaves everything as it was.</summary>
    [Fact]
    public void AChainIsShownAgainAndAgainUntilItIsStopped()
    {
        using var level = new ShownLevel(BOARD);
        var show = level.get<SwipeAutoAnimation>();
        var chain = new Combination(level.field.getStone(1, 2)!, null, [level.field.getStone(1, 1)!, level.field.getStone(2, 1)!]);
        show.startAnimation(chain, repeat: true);
        for (var round = 0; round < 2; round++)
        {
            level.wait(SwipeAutoAnimation.DELAY_START + 3 * SwipeAutoAnimation.DELAY_SWIPE + 0.1f);
            Assert.Equal(2, lines(level));
            level.wait(SwipeAutoAnimation.DELAY_SWIPE + SwipeAutoAnimation.DELAY_REPEAT - 0.1f);
            Assert.Equal(0, lines(level));
        }
        level.wait(SwipeAutoAnimation.DELAY_START + 2 * SwipeAutoAnimation.DELAY_SWIPE + 0.1f);
        Assert.Equal(1, lines(level));
        show.stop();
        level.wait(3);
        Assert.Equal(25, stones(level, static view => (view.alpha, view.scaleX) == (1, 1)).Count());
    }

    static void point(ShownLevel level, int x, int y, bool pressed)
    {
        var (atX, atY) = level.at(x, y);
        Host.Point(atX, atY, pressed);
        level.step(20);
    }

    static int lines(ShownLevel level) =>
        level.get<StoneLayer>().getDefaultLayer(LayersSortOrder.LAYER_FIELD_STONE_BOTTOM)!.children
            .OfType<DisplayObjectContainer>().SelectMany(static layer => layer.children).Count(static child => child.name == SwipeViewController.SWIPE_LINE);

    static IEnumerable<(int x, int y)> stones(ShownLevel level, Func<StoneWrapper, bool> condition) =>
        level.all().Where(stone => condition(level.get<StoneLayer>().getStoneWrapper(stone)!)).Select(stone => (stone.posX, stone.posY));
}
