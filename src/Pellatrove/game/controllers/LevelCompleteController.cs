using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;
using pellatrove.game.requirements.checkers;
using pellatrove.misc;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>The goals of a level: which of them are reached, what they still want, and whether the level is over.</summary>
public partial class LevelCompleteController(List<LevelRequirement> requirements, GameField field)
{
    // Answers of getStatus

    public const string LOST = "lost";
    public const string WON = "won";
    public const string BOSS_WON = "boss_won";
    public const string IN_PROGRESS = "in_progress";

    /// <summary>With all stars, a level need not go on for more points.</summary>
    const int ALL_STARS = 3;

    [Injected] protected LevelCounter _levelCounter;
    [Injected] protected RequirementCheckers _requirementCheckers;
    [Injected] protected FieldBuilderDO _builderDO;
    [Injected] protected BossAIController _bossAIController;
    [Injected] protected BossFightController _bossController;
    [Injected] protected IEventDispatcher _ed;

    protected readonly List<LevelRequirement> _requirements = requirements;
    protected readonly GameField _field = field;
    protected Dictionary<string, IRequirementChecker> _checkers = [];
    protected Dictionary<string, LevelRequirement> _stoneCheckers = [];

    [AfterInjection]
    public virtual void initialize()
    {
        resetAddCounts();
        _checkers = _requirementCheckers.createCheckersMap();
        _stoneCheckers = getStoneCheckers(_requirements);
    }

    /// <summary>All goals, in the order of the level.</summary>
    public virtual List<LevelRequirement> requirements => _requirements;

    // The end of the level

    /// <summary>How the level stands. A reached score keeps it going while moves are left, for the sake of more stars.</summary>
    public virtual string getStatus()
    {
        var isLost = !hasMovesLeft();
        var isDone = true;
        var isPlayedForScores = false;
        foreach (var goal in _requirements)
        {
            if (!checkRequirementComplete(goal, _levelCounter, false)) isDone &= !isRequirementPrimary(goal);
            else if (isBlocking(goal)) isPlayedForScores = Repository.getInstance().currentLevelStar != ALL_STARS;
            isLost |= isPaintedOver(goal);
        }
        var isWon = (isDone || bossComplete()) && (isLost || !isPlayedForScores);
        reportProgress();
        return isWon ? WON : isLost ? LOST : statusOfOpponent();
    }

    /// <summary>Whether the player will have won when the board rests. Unlike <see cref="getStatus"/> this remembers nothing, so anybody may ask.</summary>
    public bool areGoalsReached =>
        _requirements.Exists(goal => goal.getType() == RequirementTypes.BOSS_FIGHT && isReached(goal))
        || _requirements.TrueForAll(goal => !isRequirementPrimary(goal) || isReached(goal));

    public virtual bool hasMovesLeft() => _levelCounter.movesLeft > 0;

    public virtual bool bossComplete() => _requirements.Exists(goal =>
        goal.getType() == RequirementTypes.BOSS_FIGHT && checkRequirementComplete(goal, _levelCounter, false));

    /// <summary>Whether the opponent has reached its goals.</summary>
    public virtual bool bossAIWin(LevelRequirement requirement) => checkerOf(requirement).isComplete(requirement, _levelCounter);

    public virtual bool mayContinue(LevelRequirement requirement) =>
        ((BossAIChecker)checkerOf(requirement)).mayContinue(requirement);

    /// <summary>Whether the player has to reach the goal in order to win.</summary>
    public virtual bool isRequirementPrimary(LevelRequirement requirement) => requirement.getType() switch
    {
        RequirementTypes.BOSS_AI => false,
        RequirementTypes.MOVES => _levelCounter.mode != LevelCounter.MODE_MOVES,
        _ => true,
    };

    /// <summary>Whether the level may go on when the goal is reached.</summary>
    public static bool isBlocking(LevelRequirement requirement) => requirement.getType() == RequirementTypes.SCORES;

    string statusOfOpponent()
    {
        if (_requirements.FindLast(isOpponent) is not { } opponent || !bossAIWin(opponent)) return IN_PROGRESS;
        return mayContinue(opponent) ? LOST : BOSS_WON;
    }

    /// <summary>The dark colour has covered all that the player had painted.</summary>
    bool isPaintedOver(LevelRequirement goal) =>
        goal.getType() == RequirementTypes.CELL_COLOR && !_bossAIController.isBossLevel
        && _levelCounter.getValue(CellColor.DARKNESS.nameColor) > 0 && _levelCounter.getValue(CellColor.LIGHT.nameColor) == 0;

    static bool isOpponent(LevelRequirement goal) => goal.getType() == RequirementTypes.BOSS_AI;

    // Reports

    /// <summary>Tells the level's report how far the player is, or in a fight how far the boss is down.</summary>
    void reportProgress()
    {
        var boss = _requirements.FindLast(static goal => goal.isFight);
        var bossProgress = boss == null ? 0 : getRequirementProgress(boss);
        CategoryLevels.progress = _requirements.Exists(static goal => goal.getType() == RequirementTypes.BOSS_FIGHT)
            ? bossProgress
            : _requirements.Where(isRequirementPrimary).Select(goal => getRequirementProgress(goal)).DefaultIfEmpty(1).Average();
        if (!_requirements.Exists(isOpponent)) return;
        CategoryLevels.isBossAI = true;
        CategoryLevels.bossAIProgress = bossProgress;
    }

    public virtual double getRequirementProgress(LevelRequirement requirement, LevelCounter? counter = null) =>
        checkerOf(requirement).progress(requirement, counter ?? _levelCounter);

    /// <summary>What was missing when the level was lost, as JSON.</summary>
    public virtual string getMissedJson()
    {
        const int endless = 999;
        var missed = new ValueMap();
        foreach (var goal in _requirements)
        {
            if (goal.getType() == RequirementTypes.MOVES || goal.getCount() is < 1 or >= endless) continue;
            var count = getCount(goal, _levelCounter);
            missed[goal.getKey()!] = (double)(goal.isSpreading() ? count : goal.getCount() - count);
        }
        return JsonExtension.toJson(missed)!;
    }
}
