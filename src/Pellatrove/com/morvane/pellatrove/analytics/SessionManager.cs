namespace com.morvane.pellatrove.analytics;

/// <summary>The report about the time from one start of the game to its end.</summary>
[NotBuiltYet]
public static class SessionManager
{
    public static void sendReplayForSessionEnd(string replay)
    {
    }
}
