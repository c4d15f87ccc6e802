using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports how far players come in the first lessons.</summary>
[NotBuiltYet]
public static class CategoryTutorial
{
    public static void sendCatEvent(string @event, ValueMap? @params = null) { }

    /// <param name="type">How the player came to this step.</param>
    public static void sendEvent(int level, int step, string description, int? value = null, string? type = null) { }

    /// <summary>The same on the map.</summary>
    public static void sendMapEvent(string tutorialType, int step, string description, int? value = null, string? type = null) { }
}
