namespace com.morvane.pellatrove.analytics;

/// <summary>The report of one level.</summary>
[NotBuiltYet]
public class AmplitudeLevelStatistic;
