using injection;
using pellatrove.domain;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;
using pellatrove.game.unitTest.behaviorPatterns.typeCheckers;

namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>Searches for the opponent's next move: for his goals, and by what his level says of his taste.</summary>
public class BossAIHintManager : HintsManager
{
    /// <summary>What he likes best when he could earn a third point.</summary>
    public static readonly HashSet<int> MULTIPLY_PRIORITY_TYPES =
        [BehaviorData.TYPE_COLOR_CELLS, BehaviorData.TYPE_EXECUTED_GOAL, BehaviorData.TYPE_SUPER_COMBO];

    public const int MULTIPLIER = 3;

    const int POINTS_BEFORE_LAST = 2;

    [Injected] protected BossAIController _bossAIController;

    /// <summary>The usual weights, while others hold for one choice.</summary>
    protected readonly Dictionary<TypeCombinationChecker, int> _weights = [];

    public override List<LevelRequirement> requirements => _bossAIController.bossReq;

    /// <summary>Only the level decides.</summary>
    public override void setWeight(List<BehaviorData> weights, int typeSelect, bool isPrioritySelect)
    {
        var taste = _bossAIController.bossSettings?.testData ?? new TestData();
        base.setWeight(getBehaviorList(taste), taste.ckQueue ? QUEUE_SELECT : RANDOM_SELECT, taste.ckPriority);
    }

    public virtual List<BehaviorData> getBehaviorList(TestData taste) =>
        BehaviorConfig.CONFIGS.ConvertAll(kind => new BehaviorData(kind.typeBehavior, taste.weightOf(kind.typeBehavior)));

    public override void changePriority(List<TypeCombinationChecker> checkers)
    {
        if (_bossAIController.count != POINTS_BEFORE_LAST || _field.player) return;

        foreach (var checker in checkers)
        {
            if (!MULTIPLY_PRIORITY_TYPES.Contains(checker.type)) continue;
            _weights[checker] = checker.weight;
            checker.weight *= MULTIPLIER;
        }
    }

    public override void resetPriority()
    {
        foreach (var (checker, weight) in _weights) checker.weight = weight;
        _weights.Clear();
    }
}
