/*
 * Reports a win from the score up: design events and the progression first, then the tutorial's
 * end, the bonuses and the counts for the session. The base class runs it only when data sources
 * were injected, which is why they are used here without a check.
 */
using pellatrove;
using pellatrove.game;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports a level won.</summary>
public class AnalyticsLevelCompleteCommand : AnalyticsLevelEndCommand
{
    protected override void report()
    {
        var stars = AmplitudeLevelStatistic.starsFor(scores, dataSources!.starsData);
        if (CategoryTutorial.started)
            CategoryTutorial.sendEvent(level, CategoryTutorial.STEP_COMPLETE, CategoryTutorial.DESC_COMPLETE, levelCounter.getValue(LevelCounter.MOVE_COUNT));
        design(CategoryViral.LEVELS_STARSCOUNT, stars);
        // A first win sends the attempts it took, so a streak of two losses gives 3. A replay
        // sends only the stars gained: 2 stars after an earlier 3 give 0 and not -1.
        if (previousStars < 1) design(CategoryLevels.OVER_FIRST_TIME, attempt);
        else design(CategoryLevels.REPLAYS_SUCCESS, Math.Max(0, stars - previousStars));

        trackManualTime();
        design(CategoryLevels.TIME_AUTO, FPSCounter.getInstance().autoPlaySeconds);
        design(CategoryLevels.OVER_LOSE_STREAK, attempt);
        trackFrames();
        trackFullScreen();
        trackMoves();
        design(CategoryLevels.OVER_RESULT_WIN, scores);
        Analytics.trackProgression(CategoryProgression.STATUS_COMPLETE, progression, scores, attempt);
        design(CategoryLevels.boosterUsed ? CategoryLevels.OVER_WIN_WITH_BOOSTER : CategoryLevels.OVER_WIN_WITHOUT_BOOSTER, attempt);
        design(CategoryLevels.paymentUsed ? CategoryLevels.OVER_WIN_WITH_PAYMENT : CategoryLevels.OVER_WIN_WITHOUT_PAYMENT, attempt);
        if (CategoryTutorial.started)
        {
            CategoryTutorial.sendEvent(level, CategoryTutorial.STEP_END, CategoryTutorial.DESC_END);
            // Later wins send no tutorial steps until the flag is set again.
            CategoryTutorial.started = false;
        }
        trackBonuses();
        endLevel(AmplitudeLevelStatistic.RESULT_WIN, isFuuu: true, missed: null);
        CategoryLevels.setCurrentAttemptByLevel(0);
    }
}
