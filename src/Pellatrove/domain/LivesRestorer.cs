namespace pellatrove.domain;

/// <summary>Gives lost lives back as time goes by.</summary>
[NotBuiltYet]
public class LivesRestorer
{
    /// <summary>Called once a second.</summary>
    public static void onTimerTick(float ignored) { }
}
