using injection;
using pellatrove.game;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics.layers;
using pellatrove.ui.constructor.elements;
using Platform;
using quorlin;
using quorlin.display;
using vantex.geom;

namespace Pollywink.Tests;

/// <summary>Plays as a player does, with what he sees. Each movement takes some frames.</summary>
static class Mouse
{
    /// <summary>In the middle.</summary>
    public static void press(DisplayObject thing)
    {
        var place = thing.getBounds(thing.stage);
        click(new Point(place.x + place.width / 2, place.y + place.height / 2));
    }

    public static void click(Point place)
    {
        foreach (var isDown in new[] { false, true, false }) point(place.x, place.y, isDown);
    }

    /// <summary>Drags a stone onto its neighbour.</summary>
    public static void drag(IInjector level, int x, int y, Direction direction)
    {
        var from = middleOf(level, x, y);
        point(from.x, from.y, false);
        for (var way = 0; way <= 40; way += 20) point(from.x + direction.x * way, from.y + direction.y * way, true);
        point(from.x, from.y, false);
    }

    /// <summary>Makes the move that the game would advise, if there is one.</summary>
    public static void move(IInjector level)
    {
        var hints = level.Get<HintsManager>();
        hints.startAnalyzeCombinations();
        hints.unitTestAnalyzeCombinations();
        if (hints.getBestCombination() is { direction: { } direction, stone: var stone }) drag(level, stone.posX, stone.posY, direction);
    }

    /// <summary>The middle of a cell, on the stage.</summary>
    public static Point middleOf(IInjector level, int x, int y)
    {
        var cells = level.Get<CellsLayer>();
        return cells.localToGlobal(cells.getPoint(x, y));
    }

    /// <param name="name">Its own or, where it has none, that of its class.</param>
    /// <returns>None when no such button can be seen.</returns>
    public static DisplayObject? findButton(string name, DisplayObject? within = null)
    {
        within ??= Quorlin.current!.root;
        if (!within.visible) return null;
        if (within is UIButton && within.name == name || within.GetType().Name == name) return within;
        return (within as DisplayObjectContainer)?.children.Select(child => findButton(name, child)).FirstOrDefault(static found => found != null);
    }

    static void point(float x, float y, bool isDown)
    {
        Host.Point(x, y, isDown);
        Host.Step();
    }
}
