using System.Collections.Generic;
using injection;
using pellatrove.game.controllers;
using pellatrove.game.requirements;

namespace pellatrove.game;

/// <summary>Judges whether the last move, with all that followed from it, changed anything for a goal.</summary>
public class SuccessfulActionController
{
    [Injected] public LevelCounter counter;
    [Injected] public LevelCompleteController goals;

    protected List<LevelRequirement> _uiRequirementList = [];
    protected LevelCounter? _startCounter;
    protected bool _success;

    public virtual bool success => _success;

    /// <summary>Watches these goals.</summary>
    public virtual void setRequirements(List<LevelRequirement> uiRequirementList) => _uiRequirementList = uiRequirementList;

    public virtual void startMove()
    {
        _success = false;
        _startCounter = counter.copy();
    }

    public virtual void endMove() => _success = _uiRequirementList.Exists(check);

    /// <summary>Whether the count of a goal has changed since the move began. Only less of what spreads is a success.</summary>
    public virtual bool check(LevelRequirement goal)
    {
        if (_startCounter == null || goals.findChecker(goal.getType()) is not { } checker) return false;
        var change = checker.count(goal, counter) - checker.count(goal, _startCounter);
        return goal.isSpreading() ? change < 0 : change != 0;
    }
}
