/*
 * Reports a loss with its frames, moves, score and bonuses, and ends the level through the base
 * class, which adds whether the event called it nearly won and what was missed.
 */
namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports a level lost.</summary>
public class AnalyticsLevelFailCommand : AnalyticsLevelLostCommand
{
    protected override void report()
    {
        Analytics.trackProgression(CategoryProgression.STATUS_FAIL, progression, scores);
        trackFrames();
        trackMoves();
        design(CategoryLevels.OVER_RESULT_LOSE, scores);
        design(CategoryLevels.LOSE_ENERGY, 1);
        design(CategoryLevels.boosterUsed ? CategoryLevels.OVER_LOSE_WITH_BOOSTER : CategoryLevels.OVER_LOSE_WITHOUT_BOOSTER, 1);
        design(CategoryLevels.paymentUsed ? CategoryLevels.OVER_LOSE_WITH_PAYMENT : CategoryLevels.OVER_LOSE_WITHOUT_PAYMENT, attempt);
        trackFullScreen();
        // The limits are tried from the highest down: progress of 0.85 gives ":80", while exactly
        // 0.7 gives null and sends nothing.
        if (nearness is { } near) design(CategoryLevels.SO_CLOSE + near, 1);
        // A loss is a failed replay only if the level already has a star, and the stars held are
        // the value.
        if (previousStars >= 1) design(CategoryLevels.REPLAYS_FAIL, previousStars);
        _ = new LoseLevelAnalytics(levelCounter, _lcController.requirements, area);
        trackManualTime();
        trackBonuses();
        endLevel(AmplitudeLevelStatistic.RESULT_LOSS);
    }

    /// <summary>None when much was missing.</summary>
    static string? nearness => CategoryLevels.progress switch
    {
        > 0.9 => ":90",
        > 0.8 => ":80",
        > 0.7 => ":70",
        _ => null,
    };
}
