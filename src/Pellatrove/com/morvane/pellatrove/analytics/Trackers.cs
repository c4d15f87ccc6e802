namespace com.morvane.pellatrove.analytics;

/// <summary>The services that collect reports.</summary>
[NotBuiltYet]
public static class Trackers
{
    public static AmplitudeTracker AMPLITUDE = new();
}
