using injection;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.state;
using vantex.geom;

namespace Walk;

/// <summary>How the player plays a level: he follows the game's hints.</summary>
static class Board
{
    /// <summary>Whether the board takes moves, or clicks for the booster in hand.</summary>
    public static bool IsListening(LevelState level) => level.injector is { } parts
        && (parts.Get<InteractionController>().active || parts.Get<BoosterController>().isHandler());

    public static int Moves(LevelState level) => level.getCounter().getValue(LevelCounter.MOVE_COUNT);

    /// <summary>Changes whenever the player comes on in a level; empty elsewhere.</summary>
    public static string Stage => Repository.getInstance().stateManager?.currentState is LevelState { injector: not null } level
        ? $"{Moves(level)} {Lesson.Message}"
        : "";

    /// <summary>Makes the move that the game would advise, or uses the booster in hand there.</summary>
    public static IEnumerable<float> FollowHint(LevelState level)
    {
        var hints = level.injector!.Get<HintsManager>();
        hints.startAnalyzeCombinations();
        hints.unitTestAnalyzeCombinations();
        if (hints.getBestCombination() is not { direction: { } way, stone: var stone })
            return [];
        var (from, to) = (PlaceOf(stone.posX, stone.posY, level), PlaceOf(stone.posX + way.x, stone.posY + way.y, level));
        return level.injector!.Get<BoosterController>().isHandler() ? Mouse.Click(from).Append(0.5f).Concat(Mouse.Click(to)) : Mouse.Drag(from, to);
    }

    static Point PlaceOf(int x, int y, LevelState level)
    {
        var cells = level.injector!.Get<CellsLayer>();
        return cells.localToGlobal(cells.getPoint(x, y));
    }
}
