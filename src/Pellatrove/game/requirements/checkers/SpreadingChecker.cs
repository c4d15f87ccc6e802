using injection;
using pellatrove.game.core.controllers.bossFight;

namespace pellatrove.game.requirements.checkers;

/// <summary>
/// Goals to clear the board of something that spreads: what is left decides. Where an opponent destroys it, too, and where a
/// camera asks, it is what was destroyed.
/// </summary>
/// <param name="requirementType">The type of goals that it serves.</param>
/// <param name="leftKey">Counts what is on the board.</param>
/// <param name="destroyedKey">Counts what was destroyed.</param>
public abstract class SpreadingChecker(string requirementType, string leftKey, string destroyedKey)
    : CounterChecker(requirementType)
{
    [Injected] protected BossAIController _bossAIController;

    /// <summary>Whether the items of this goal spread at all.</summary>
    protected virtual bool spreads(LevelRequirement requirement) => true;

    protected override string? counterKey(LevelRequirement requirement) => destroyedKey;

    public override bool isComplete(LevelRequirement requirement, LevelCounter counter, bool? forModeTrigger = null)
    {
        var destroyed = base.count(requirement, counter);
        return forModeTrigger == true || countsDestroyed(requirement)
            ? destroyed >= requirement.getCount()
            : destroyed > 0 && counter.getValue(leftKey) < 1;
    }

    public override int count(LevelRequirement requirement, LevelCounter counter)
    {
        var destroyed = base.count(requirement, counter);
        if (countsDestroyed(requirement)) return destroyed;
        var left = counter.getValue(leftKey);
        return destroyed == 0 ? Math.Max(requirement.getCount(), left) : left;
    }

    public override double progress(LevelRequirement requirement, LevelCounter counter) => countsDestroyed(requirement)
        ? base.progress(requirement, counter)
        : Math.Max(share(requirement.getCount() - counter.getValue(leftKey), requirement), 0);

    bool countsDestroyed(LevelRequirement requirement) => !spreads(requirement) || _bossAIController.isBossLevel;
}
