using System.Collections.Generic;
using injection;
using pellatrove.game.requirements;

namespace pellatrove.game;

/// <summary>Judges whether the last move, with all that followed from it, changed anything for a goal.</summary>
public class SuccessfulActionController
{
    [Injected] public LevelCounter counter;

    protected List<string?> _uiRequirementList = [];
    protected LevelCounter? _startCounter;
    protected bool _success;

    public virtual bool success => _success;

    /// <summary>Watches the counts of these goals.</summary>
    public virtual void setRequirements(List<LevelRequirement> uiRequirementList) =>
        _uiRequirementList = uiRequirementList.ConvertAll(static requirement => requirement.getType());

    public virtual void startMove()
    {
        _success = false;
        _startCounter = counter.copy();
    }

    public virtual void endMove() => _success = _uiRequirementList.Exists(check);

    /// <summary>Whether a count has changed since the move began. Only less water is a success.</summary>
    public virtual bool check(string? action)
    {
        if (_startCounter == null || action == null) return false;
        var change = counter.getValue(action) - _startCounter.getValue(action);
        return action == StoneType.WATER.name ? change < 0 : change != 0;
    }
}
