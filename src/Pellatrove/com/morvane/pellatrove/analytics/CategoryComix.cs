namespace com.morvane.pellatrove.analytics;

/// <summary>Reports how much players see of the films.</summary>
[NotBuiltYet]
public static class CategoryComix
{
    public static void trackComixInit(string id) { }
    public static void trackComixLoaded(string id) { }
    public static void trackComixFinish(string id) { }

    /// <param name="progress">The part that was seen, from 0 to 1.</param>
    public static void trackComixSkip(string id, float progress) { }
}
