using pellatrove.game.requirements;
using pellatrove.game.selector;

namespace pellatrove.game.controllers;

/// <summary>Finding goals, and the stones that they want.</summary>
public partial class LevelCompleteController
{
    public virtual IRequirementChecker? findChecker(string? type) => type == null ? null : _checkers.GetValueOrDefault(type);

    public virtual string? getRequirementSubtype(LevelRequirement requirement) => checkerOf(requirement).subType(requirement);

    /// <summary>The first goal of a type and, if given, of a subtype.</summary>
    public static LevelRequirement? findRequirementByType(
        List<LevelRequirement> requirements, string typeRequiremen, string? subType = null) =>
        requirements.Find(goal => goal.getType() == typeRequiremen && (subType == null || goal.getSubType() == subType));

    /// <summary>Whether the level has a goal of a type and, if given, of a subtype or for a kind of stone.</summary>
    public virtual bool hasRequirment(string type, string? subType = null) => _requirements.Exists(goal =>
        goal.type == type && (subType == null || subType == goal.getSubType() || subType == goal.getStone()));

    /// <summary>Whether a goal counts under this name.</summary>
    public virtual bool isEqualsRequirements(LevelRequirement requirement, string name) =>
        name == requirement.type || name == requirement.getSubType() || name == requirement.getStone()
        || requirement.getEffects()?.Exists(effect => effect.name == name) == true;

    /// <summary>The first goal, of the player or of the opponent, that counts under this name.</summary>
    public virtual LevelRequirement? getRequirmentByType(string name, bool isPlayer)
    {
        if (_bossController.isBossLevel) return first(_bossController.active.Keys, name);
        if (isPlayer) return first(_requirements, name);
        return first(_requirements.Where(static goal => goal.name == RequirementTypes.BOSS_AI)
            .SelectMany(static goal => goal.bossSettings?.requirements ?? []), name);
    }

    /// <summary>What the player has to do now: in a boss fight its active tasks, else all goals but the limit of moves.</summary>
    public virtual List<LevelRequirement> getCurrentRequirements() =>
        _bossController.isBossLevel ? bossRequirements() : simpleRequirements();

    public virtual List<LevelRequirement> simpleRequirements() =>
        _requirements.FindAll(static goal => goal.type != RequirementTypes.MOVES);

    public virtual List<LevelRequirement> bossRequirements() => [.. _bossController.active.Keys];

    /// <summary>The kinds of stones that the player has to destroy now.</summary>
    public virtual HashSet<StoneType> getReqStoneTypes() =>
    [
        .. getCurrentRequirements().Where(static goal => goal.type == RequirementTypes.STONE)
            .Select(static goal => StoneType.getStoneType(goal.getStone())),
    ];

    // Stones

    /// <summary>The level's goals that want stones, by the names of the kinds, effects and coverings that they want.</summary>
    public virtual Dictionary<string, LevelRequirement> stoneCheckers() => _stoneCheckers;

    /// <summary>The same for other goals, of which the later one takes a name that two share.</summary>
    public virtual Dictionary<string, LevelRequirement> getStoneCheckers(List<LevelRequirement> requirements)
    {
        var checkers = new Dictionary<string, LevelRequirement>();
        foreach (var goal in requirements)
            foreach (var name in namesOfStones(goal))
                if (name != null) checkers[name] = goal;
        return checkers;
    }

    static IEnumerable<string?> namesOfStones(LevelRequirement goal) => goal.getType() switch
    {
        RequirementTypes.BLOCKER =>
            goal.getSubType() is RequirementSubtype.AMBER or RequirementSubtype.NET or RequirementSubtype.SAND
                ? [goal.getSubType()]
                : [],
        RequirementTypes.MOTION_BY_TYPE => [goal.getSubType()],
        RequirementTypes.BONUS => goal.getEffects()?.Select(static string? (effect) => effect.name) ?? [],
        RequirementTypes.MILK => [RequirementTypes.MILK, goal.getSubType()],
        RequirementTypes.RUNE or RequirementTypes.STONE => [goal.getStone()],
        RequirementTypes.COLUMN or RequirementTypes.FISH or RequirementTypes.FLOWER or RequirementTypes.ICE
            or RequirementTypes.INK_ELEMENT or RequirementTypes.MARK or RequirementTypes.PUDDLE
            or RequirementTypes.WATER => [goal.getType()],
        _ => [],
    };

    /// <summary>Whether one of these goals still wants stones of a kind.</summary>
    public virtual bool stoneActive(string stoneType, Dictionary<string, LevelRequirement> stoneCheckers) =>
        stoneCheckers.TryGetValue(stoneType, out var goal) && !checkerOf(goal).isComplete(goal, counterOf(goal));

    /// <summary>Whether a goal still wants this stone.</summary>
    public virtual bool isStoneGoal(LevelRequirement requirement, GameStone stone) =>
        !isRequirementComplete(requirement) && checkerOf(requirement).isStoneGoal(requirement, _field, stone);

    /// <param name="diffCounter">What has happened since the camera came.</param>
    /// <param name="doCheckForComplete">A goal that is reached by this wants no stone any more.</param>
    public virtual bool isStoneGoalForCamera(
        LevelRequirement cameraRequirement, GameStone stone, LevelCounter diffCounter, bool doCheckForComplete)
    {
        var checker = checkerOf(cameraRequirement);
        return !(doCheckForComplete && checker.isComplete(cameraRequirement, diffCounter))
            && checker.isStoneGoal(cameraRequirement, _field, stone);
    }

    /// <summary>Whether the window shows anything that the player's goals want.</summary>
    public virtual bool anyTargetVisible()
    {
        var stones = _field.selectStones(StoneSelector.ALL_WITH_EMPTY, SelectType.ACTIVE_FIELD);
        return _builderDO.requirements.Exists(goal =>
            (!_bossController.isBossLevel || _bossController.isRequirementActive(goal)) && !isRequirementComplete(goal)
            && stones.Exists(stone => checkerOf(goal).isStoneGoal(goal, _field, stone)));
    }

    LevelRequirement? first(IEnumerable<LevelRequirement> requirements, string name) =>
        requirements.FirstOrDefault(goal => isEqualsRequirements(goal, name));
}
