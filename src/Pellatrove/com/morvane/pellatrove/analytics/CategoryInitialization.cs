namespace com.morvane.pellatrove.analytics;

/// <summary>Reports how far a start of the game has come.</summary>
[NotBuiltYet]
public static class CategoryInitialization
{
    public static void sendEvent(string name) { }
}
