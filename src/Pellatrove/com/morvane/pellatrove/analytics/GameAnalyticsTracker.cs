namespace com.morvane.pellatrove.analytics;

/// <summary>Reports how the game is played.</summary>
[NotBuiltYet]
public class GameAnalyticsTracker : Tracker
{
    /// <summary>Decides whether this player is reported on.</summary>
    public static void configure()
    {
    }
}
