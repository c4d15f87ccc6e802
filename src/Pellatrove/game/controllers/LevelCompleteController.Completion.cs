using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.graphics;

namespace pellatrove.game.controllers;

/// <summary>Which goals are reached. A goal that has been reached once stays so, until it is reset.</summary>
public partial class LevelCompleteController
{
    /// <summary>The counts with which goals were reached, by counter and goal.</summary>
    protected readonly Dictionary<string, int> _checkerComplete = [];
    protected readonly Dictionary<string, bool> _checkerFreeze = [];

    /// <param name="forModeTrigger">A camera asks, whose counter holds what has happened since it came.</param>
    public virtual bool checkRequirementComplete(LevelRequirement requirement, LevelCounter levelCounter, bool forModeTrigger)
    {
        if (isRequirementFrozen(requirement)) return false;
        var key = getCheckerKey(levelCounter, requirement);
        if (_checkerComplete.ContainsKey(key)) return true;

        var checker = checkerOf(requirement);
        var isComplete = requirement.allOnTheField && forModeTrigger
            ? checkIfLevelRequementAllItemsOnFieldCompelted(requirement)
            : checker.isComplete(requirement, levelCounter, forModeTrigger);
        if (!isComplete) return false;

        // Noted first, for the mirrors ask again.
        _checkerComplete[key] = checker.count(requirement, levelCounter);
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_MIRROR_STONES));
        return true;
    }

    /// <summary>Unlike <see cref="checkRequirementComplete"/> this remembers nothing, so anybody may ask.</summary>
    public bool isReached(LevelRequirement goal) => !isRequirementFrozen(goal)
        && (_checkerComplete.ContainsKey(getCheckerKey(_levelCounter, goal)) || checkerOf(goal).isComplete(goal, _levelCounter));

    /// <summary>Asks anew, whatever was found before. The tasks of a boss fight have a counter of their own.</summary>
    public virtual bool isRequirementComplete(LevelRequirement requirement) =>
        checkerOf(requirement).isComplete(requirement, _bossController.isBossLevel ? _bossController.bossCounter! : counterOf(requirement));

    /// <summary>What the goal's panel shows.</summary>
    public virtual int getCount(LevelRequirement requirement, LevelCounter counter)
    {
        if (!_checkerComplete.TryGetValue(getCheckerKey(counter, requirement), out var count))
            return checkerOf(requirement).count(requirement, counter);
        return requirement.isSpreading() ? count : requirement.getCount();
    }

    /// <summary>Lets a goal be judged anew on a counter.</summary>
    public virtual void resetChecker(LevelCounter counter, LevelRequirement requirement) =>
        _checkerComplete.Remove(getCheckerKey(counter, requirement));

    /// <summary>Ends what the checkers remember for one move.</summary>
    public virtual void resetCheckers()
    {
        foreach (var checker in _checkers.Values) checker.reset();
    }

    public virtual void resetAddCounts()
    {
        foreach (var goal in _requirements) goal.addCountReset();
    }

    public virtual string getCheckerKey(LevelCounter counter, LevelRequirement requirement) =>
        counter.uniqueID + requirement.uniqueID;

    // A frozen goal never counts as reached

    public virtual void freezeRequirement(LevelRequirement requirement) => _checkerFreeze[requirement.uniqueID] = true;

    public virtual void unfreezeRequirement(LevelRequirement requirement) => _checkerFreeze[requirement.uniqueID] = false;

    public virtual bool isRequirementFrozen(LevelRequirement requirement) =>
        _checkerFreeze.GetValueOrDefault(requirement.uniqueID);

    // What is left in the window

    /// <summary>Whether nothing that the goal wants is left in the window.</summary>
    public virtual bool checkIfLevelRequementAllItemsOnFieldCompelted(LevelRequirement requirement) =>
        requirement.getType() switch
        {
            RequirementTypes.BLOCKER => countBlockers(requirement.getSubType() ?? ""),
            RequirementTypes.INK_ELEMENT => countBlockers(RequirementTypes.INK_ELEMENT),
            _ => countStoneTypes(requirement),
        } < 1;

    /// <summary>The stones that the goal wants, whether it is reached or not.</summary>
    public virtual int countStoneTypes(LevelRequirement requirement)
    {
        var checker = checkerOf(requirement);
        return _field.selectStones(StoneSelector.ALL_WITH_EMPTY, SelectType.ACTIVE_FIELD)
            .Count(stone => checker.isStoneGoal(requirement, _field, stone));
    }

    public virtual int countBlockers(string type) =>
        _field.selectStones(new BLOCKERS_BY_TYPE(type), SelectType.ACTIVE_FIELD).Count;

    /// <summary>What the player has reached, an opponent may still want.</summary>
    LevelCounter counterOf(LevelRequirement goal) =>
        _bossAIController.bossSettings?.requirements.Contains(goal) == true ? _bossAIController.bossCounter! : _levelCounter;

    IRequirementChecker checkerOf(LevelRequirement requirement) => findChecker(requirement.getType())
        ?? throw new InvalidOperationException($"No rule tells when a goal of the type \"{requirement.getType()}\" is reached.");
}
