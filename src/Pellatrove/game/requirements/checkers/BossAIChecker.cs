using injection;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;

namespace pellatrove.game.requirements.checkers;

/// <summary>An opponent with goals of its own. The goal counts as reached when the opponent has won.</summary>
public class BossAIChecker() : CounterChecker(RequirementTypes.BOSS_AI)
{
    /// <summary>Goals that the player can still undo.</summary>
    public static readonly HashSet<string?> MAY_CONTINUE_REQUIREMENTS = [RequirementTypes.CELL_COLOR];

    [Injected] protected BossAIController _bossAIController;
    [Injected] protected LevelCompleteController _lCController;
    [Injected] protected LevelCounter _counter;
    [Injected] protected ChestController _chestController;

    public override bool isComplete(LevelRequirement requirement, LevelCounter counter, bool? forModeTrigger = null)
    {
        foreach (var goal in goalsOf(requirement))
        {
            if (goal.getType() == RequirementTypes.CELL_COLOR && isPlayerPaintedOver()) return true;
            if (!isReached(goal)) return false;
        }
        return true;
    }

    public override double progress(LevelRequirement requirement, LevelCounter counter) => goalsOf(requirement)
        .Select(goal => _lCController.getRequirementProgress(goal, _bossAIController.bossCounter))
        .DefaultIfEmpty(1)
        .Average();

    /// <summary>What the opponent has done for all his goals.</summary>
    public override int count(LevelRequirement requirement, LevelCounter counter) => goalsOf(requirement)
        .Sum(goal => Math.Min(_lCController.getCount(goal, _bossAIController.bossCounter!), goal.getCount()));

    public override string? subType(LevelRequirement requirement) => requirement.getType();

    public override bool goalCounterKey(LevelRequirement requirement, string key) => false;

    /// <summary>Whether the player could still turn the tables on an opponent that has reached its goals.</summary>
    public virtual bool mayContinue(LevelRequirement bossReq) =>
        goalsOf(bossReq).Exists(goal => !isReached(goal) || MAY_CONTINUE_REQUIREMENTS.Contains(goal.getType()));

    bool isReached(LevelRequirement goal) => _lCController.checkRequirementComplete(goal, _bossAIController.bossCounter!, false);

    /// <summary>No cell has the player's colour, and no chest would bring it back.</summary>
    bool isPlayerPaintedOver() =>
        _counter.getValue(CellColor.LIGHT.nameColor) == 0 && !_chestController.haveCellColor(CellColor.LIGHT);

    static List<LevelRequirement> goalsOf(LevelRequirement requirement) => requirement.bossSettings?.requirements ?? [];
}
