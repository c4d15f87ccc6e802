/*
 * Reports a start as a progression, a count and one life spent, then marks the level as the one
 * being attempted; winning or leaving sets that mark back to 0.
 */
namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports a level begun.</summary>
public class AnalyticsLevelStartCommand : AnalyticsLevelCommand
{
    protected override void report()
    {
        Analytics.trackProgression(CategoryProgression.STATUS_START, progression);
        design(CategoryLevels.START, 1);
        Analytics.trackResource(
            Analytics.FLOW_TYPE_SINK, CategoryPayments.CURRENCY_VIRTUAL, CategoryPayments.TYPE_LIFE, CategoryPayments.TYPE_LIFE, 1, area);
        amplitude.levelStart(level);
        SessionManager.sendParamsForSessionEnd(false, level);
        CategoryLevels.setCurrentAttemptByLevel(level);
    }
}
