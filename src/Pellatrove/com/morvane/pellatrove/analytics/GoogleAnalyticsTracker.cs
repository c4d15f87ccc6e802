namespace com.morvane.pellatrove.analytics;

/// <summary>The game has no web page to report on.</summary>
public class GoogleAnalyticsTracker : Tracker;
