using injection;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;

namespace pellatrove.game;

/// <summary>Judges whether the last move, with all that followed from it, changed anything for a goal.</summary>
public class SuccessfulActionController
{
    [Injected] public LevelCounter counter;
    [Injected] public LevelCompleteController goals;
    [Injected] public BossAIController rival;

    protected List<LevelRequirement> _uiRequirementList = [];
    protected LevelCounter? _startCounter;
    protected bool _success;

    public virtual bool success => _success;

    /// <summary>A move has begun, and isn't over.</summary>
    public bool isMoving => _startCounter != null;

    /// <summary>Watches these goals. What a rival reaches is no success of the player.</summary>
    public virtual void setRequirements(List<LevelRequirement> uiRequirementList) =>
        _uiRequirementList = uiRequirementList.FindAll(static goal => goal.getType() != RequirementTypes.BOSS_AI);

    /// <summary>What rules explode after a move, and a rival's turn, begin as moves do but belong to the player's.</summary>
    public virtual void startMove()
    {
        _success = false;
        _startCounter ??= counter.copy();
    }

    public virtual void endMove()
    {
        _success = _uiRequirementList.Exists(check);
        _startCounter = null;
    }

    /// <summary>
    /// Whether the count of a goal has changed since the move began. Only less of what spreads is a success; against a rival,
    /// the player counts what he has destroyed.
    /// </summary>
    public virtual bool check(LevelRequirement goal)
    {
        if (_startCounter == null || goals.findChecker(goal.getType()) is not { } checker) return false;
        var change = checker.count(goal, counter) - checker.count(goal, _startCounter);
        return goal.isSpreading() && !rival.isBossLevel ? change < 0 : change != 0;
    }
}
