using System.Collections.Generic;
using System.Linq;
using injection;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.game;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.state;
using pellatrove.tutorial;
using vantex.geom;

namespace Walk;

/// <summary>How the player plays a level: does what a lesson asks for, and follows the game's hints.</summary>
static class Board
{
    /// <summary>What the lesson asks for now; none when there is no lesson.</summary>
    public static TutorialActionsData? Advice(LevelState level)
    {
        if (Repository.getInstance().injector!.Get<ITutorialManager>().currentStep is not { active: true } lesson || lesson.level != level.getLevel())
            return null;
        var actions = lesson.tutorialData.stepData.actions;
        var now = actions.Count - 2 - lesson.actionIndex;
        return now >= 0 && now < actions.Count ? actions[now] : null;
    }

    /// <summary>Whether the board takes moves, or clicks for the booster in hand.</summary>
    public static bool IsListening(LevelState level) => level.injector is { } parts
        && (parts.Get<InteractionController>().active || parts.Get<BoosterController>().isHandler());

    public static int Moves(LevelState level) => level.getCounter().getValue(LevelCounter.MOVE_COUNT);

    /// <summary>Changes whenever the player comes on in a level; 0 elsewhere.</summary>
    public static int Stage => Repository.getInstance().stateManager?.currentState is LevelState { injector: not null } level
        ? 100 * Moves(level) + (Advice(level)?.actionId ?? 0)
        : 0;

    public static IEnumerable<float> Follow(TutorialActionsData advice, LevelState level) => advice.actionType switch
    {
        TutorialActionsData.COMBINATION => Mouse.Drag(PlaceOf(advice.tutorialPoints[^2], level), PlaceOf(advice.tutorialPoints[^1], level)),
        TutorialActionsData.ACTION_REQUIREMENT => Mouse.Press(Sight.Find("ButtonOk")),
        TutorialActionsData.BOOSTER_WAND_SELECT => Mouse.Press(Sight.Find("BoosterWandButton")),
        TutorialActionsData.BOOSTER_SWAP_SELECT => Mouse.Press(Sight.Find("BoosterSwapButton")),
        TutorialActionsData.BOOSTER_PAW_SELECT => Mouse.Press(Sight.Find("BoosterClawButton")),
        _ => Mouse.Click(PlaceOf(advice.tutorialPoints.Find(static point => point.hand != null)!, level)),
    };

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

    static Point PlaceOf(TutorialCellData cell, LevelState level) => PlaceOf(cell.x, cell.y, level);

    static Point PlaceOf(int x, int y, LevelState level)
    {
        var cells = level.injector!.Get<CellsLayer>();
        return cells.localToGlobal(cells.getPoint(x, y));
    }
}
