/*
 * Adds to the level's running count the stones hit by square blasts that HintsManager regards as
 * goals.
 */
using injection;
using pellatrove.game;
using pellatrove.game.unitTest.behaviorPatterns;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Counts what the blasts of squares hit.</summary>
public class AnaliticsSquaresActivatedCommand : AnalyticsCommand
{
    [Injected] protected AnalyticsEvent @event;
    [Injected] protected HintsManager hintsManager;

    /// <summary>
    /// The event's data must be a sequence. Entries that are null or no GameStone are skipped.
    /// </summary>
    protected override void report() =>
        CategoryLevels.squaresCount += ((IEnumerable<object?>)@event.data!).OfType<GameStone>().Count(hintsManager.isStoneGoal);
}
