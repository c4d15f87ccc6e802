/*
 * Works out, once per lost level, which goals were missed, and reports it. The constructor does
 * the whole job: it sums up the goals by kind, turns the sums into outcomes and sends them, so
 * making the object is all a caller needs to do. The steps can't be swapped, as each reads the
 * fields that the one before has filled.
 */
using pellatrove.game;
using pellatrove.game.requirements;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports which goals of a lost level were missed: 1 for those, 0 for the others.</summary>
public class LoseLevelAnalytics
{
    /// <summary>The level has no such goal, or the player has done nothing for it.</summary>
    const double NONE = -1;

    /// <summary>
    /// Kept as double because the outcome is sent as the value of a design report.
    /// </summary>
    protected double _reqScoreFail = NONE, _reqRuneFail = NONE, _reqIceFail = NONE, _reqMarkFail = NONE, _reqWaterFail = NONE;

    // What was collected, and what the goals want.
    protected int _scores, _scoresNeed, _ice, _iceNeed, _runes, _runesNeed, _mark, _markNeed;

    /// <summary>What the goals want gone, and what is left.</summary>
    protected int _water, _waterLeft;

    protected readonly string _area;

    /// <summary>
    /// Calls updateRequirement and track, which are virtual: an override in a subclass would run
    /// before that subclass's own constructor body.
    /// </summary>
    public LoseLevelAnalytics(LevelCounter counter, List<LevelRequirement> requirements, string area)
    {
        _area = area;
        // The sums must be complete before they are compared, since a level may have several goals
        // of one kind.
        foreach (var requirement in requirements) updateRequirement(counter, requirement);
        _reqScoreFail = isTaskFailed(_scores, _scoresNeed);
        _reqIceFail = isTaskFailed(_ice, _iceNeed);
        _reqRuneFail = isTaskFailed(_runes, _runesNeed);
        _reqMarkFail = isTaskFailed(_mark, _markNeed);
        _reqWaterFail = isTaskFailed(_water, _waterLeft);
        track();
    }

    /// <summary>
    /// Adds one goal to the sums of its kind. Two rune goals with 10 of 15 and 20 of 20 stones
    /// become 30 of 35, one outcome for both. A kind without a case here changes nothing and isn't
    /// reported.
    /// </summary>
    public virtual void updateRequirement(LevelCounter counter, LevelRequirement requirement)
    {
        var count = requirement.getCount();
        switch (requirement.getType())
        {
            case RequirementTypes.ICE:
                _ice += counter.getValue(LevelCounter.ICE_CELL);
                _iceNeed += count;
                break;
            case RequirementTypes.MARK:
                _mark += counter.getValue(LevelCounter.MARK);
                _markNeed += count;
                break;
            case RequirementTypes.RUNE:
                _runes += counter.getValue(requirement.getStone() ?? "");
                _runesNeed += count;
                break;
            case RequirementTypes.SCORES:
                _scores += counter.getValue(LevelCounter.SCORES);
                _scoresNeed += count;
                break;
            case RequirementTypes.WATER:
                _water += count;
                _waterLeft += counter.getValue(StoneType.WATER.name);
                break;
        }
    }

    /// <summary>
    /// For scores, ice, runes and marks the first argument is what was collected and the second
    /// what was wanted, whatever the parameters are called. So (30, 50) gives 1, (50, 50) gives 0,
    /// and (0, 50) gives NONE.
    /// </summary>
    public static double isTaskFailed(int need, int has) => need < 1 ? NONE : need < has ? 1 : 0;

    public virtual void track()
    {
        track(CategoryLevels.OVER_LOSE_SCORE, _reqScoreFail);
        track(CategoryLevels.OVER_LOSE_ICE, _reqIceFail);
        track(CategoryLevels.OVER_LOSE_RUNE, _reqRuneFail);
        track(CategoryLevels.OVER_LOSE_MARK, _reqMarkFail);
        track(CategoryLevels.OVER_LOSE_WATER, _reqWaterFail);
    }

    void track(string reason, double outcome)
    {
        // Comparing doubles exactly works here, because NONE is assigned as it is and never
        // calculated.
        if (outcome != NONE) Analytics.trackDesign(reason, outcome, _area);
    }
}
