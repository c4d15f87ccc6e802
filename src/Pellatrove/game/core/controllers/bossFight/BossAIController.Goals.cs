using pellatrove.game.requirements;

namespace pellatrove.game.core.controllers.bossFight;

/// <remarks>This part knows who has reached what.</remarks>
public partial class BossAIController
{
    protected readonly LevelCounter _counterOfBoss = new();

    /// <summary>The level's counts when the sides last got theirs.</summary>
    protected LevelCounter _copyCounter;

    protected Dictionary<string, LevelRequirement> _bossStoneCheckers = [];
    protected Dictionary<StoneEffect, bool> _motionBoss = [], _motionUser = [];

    /// <summary>What the player has to do in such a fight.</summary>
    public virtual List<LevelRequirement> userReq { get; private set; } = [];

    /// <summary>What the opponent has to do.</summary>
    public virtual List<LevelRequirement> bossReq => bossSettings?.requirements ?? [];

    /// <summary>The opponent's scoreboard; none in other levels.</summary>
    public virtual LevelCounter? bossCounter => isBossLevel ? _counterOfBoss : null;

    /// <summary>The scoreboard of whoever has the turn.</summary>
    public virtual LevelCounter getCounter() => _field.player ? _counter : _counterOfBoss;

    public virtual List<LevelRequirement> filterRequirements(List<LevelRequirement> requirements) =>
        requirements.FindAll(static goal => !NOT_PROGRESS_REQUIREMENTS.Contains(goal.getType()));

    /// <summary>The board has been set up, or changed from outside.</summary>
    public virtual void update()
    {
        if (isBossLevel) updateDamage();
    }

    /// <summary>Gives the opponent what was done for him, or in his turn.</summary>
    public virtual void updateDamage()
    {
        foreach (var (key, change) in _counter.difference(_copyCounter).data)
        {
            if (!addToBossCounter(goalCounterKey(key, bossReq), goalCounterKey(key, userReq))) continue;

            _counterOfBoss.addCounterValue(key, change);
            _counter.decrementCounterValue(key, change);
        }
        updateCopy();
    }

    /// <summary>Paint counts for whom it belongs to, all else for whoever has the turn.</summary>
    public virtual bool addToBossCounter(LevelRequirement? bossGoal, LevelRequirement? userGoal) =>
        _field.player
            ? bossGoal?.getSubType() == CellColor.DARKNESS.nameColor
            : bossGoal != null || userGoal != null && userGoal.getSubType() != CellColor.LIGHT.nameColor;

    public virtual void updateCopy() => _copyCounter = _counter.copy();

    /// <summary>The goal for which a count of the level is made.</summary>
    public virtual LevelRequirement? goalCounterKey(string key, List<LevelRequirement> requirements) =>
        requirements.Find(goal => _lCController.findChecker(goal.getType())?.goalCounterKey(goal, key) == true);

    // Questions

    /// <summary>The opponent's goals that count stones, by the name of the kind that they count.</summary>
    public virtual Dictionary<string, LevelRequirement> bossStoneCheckers() => _bossStoneCheckers;

    /// <summary>The travelling stones that count for the side whose turn it is; none outside such a fight.</summary>
    public virtual Dictionary<StoneEffect, bool>? currentMotionEffects() =>
        !isBossLevel ? null : userMarch ? _motionUser : _motionBoss;

    public virtual Dictionary<StoneEffect, bool> getMotionEffects(List<LevelRequirement> requirements) => requirements
        .Where(static goal => goal.getType() == RequirementTypes.MOTION_BY_TYPE)
        .Select(static goal => StoneEffect.getEffect(goal.getSubType())).Distinct()
        .ToDictionary(static effect => effect, static _ => true);

    /// <summary>Whether a goal counts what the opponent does, or what the player does in such a fight.</summary>
    public virtual bool isBossCounter(LevelRequirement requirement) =>
        LevelRequirement.findSameRequirement(requirement, bossReq) != null;

    /// <inheritdoc cref="isBossCounter"/>
    public virtual bool isUserCounter(LevelRequirement requirement) =>
        LevelRequirement.findSameRequirement(requirement, userReq) != null;

    /// <summary>Whether it is the turn of the side that has the goal.</summary>
    public virtual bool isRequirementActive(LevelRequirement requirement) =>
        _field.player ? isUserCounter(requirement) : isBossCounter(requirement);
}
