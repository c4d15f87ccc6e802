namespace com.morvane.pellatrove.analytics;

/// <summary>The game has no web page to report on.</summary>
public class GoogleAnalyticsTracker : Tracker;

/// <inheritdoc cref="GoogleAnalyticsTracker"/>
public class GoogleAnalyticsAdapter
{
    public virtual void track(string category, string action, string label, double value) { }
    public virtual void setGroup() { }
}
