/*
 * Reports an exit as a failure, with lost energy, a failed progression and the quit result, then
 * sets the level of the attempt to 0.
 */
namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports a level left.</summary>
public class AnalyticsLevelCloseCommand : AnalyticsLevelLostCommand
{
    protected override void report()
    {
        design(CategoryLevels.LOSE_ENERGY, 1);
        design(CategoryLevels.OVER_EXIT, 1);
        Analytics.trackProgression(CategoryProgression.STATUS_FAIL, progression, scores);
        endLevel(AmplitudeLevelStatistic.RESULT_QUIT);
        CategoryLevels.setCurrentAttemptByLevel(0);
    }
}
