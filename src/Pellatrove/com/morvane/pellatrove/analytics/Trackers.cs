using pellatrove.domain.billingItem;

namespace com.morvane.pellatrove.analytics;

/// <summary>The services that collect reports.</summary>
[NotBuiltYet]
public static class Trackers
{
    public static GoogleAnalyticsTracker GOOGLE_ANALYTICS = new();
    public static GameAnalyticsTracker GAME_ANALYTICS = new();
    public static AmplitudeTracker AMPLITUDE = new();
    public static AppsFlyerTracker APPSFLYER = new();
    public static AdwordTracker ADWORD = new();

    /// <summary>Makes them anew, for each start of the game. Before that they take no reports.</summary>
    public static void initTrackers() =>
        (GOOGLE_ANALYTICS, GAME_ANALYTICS, AMPLITUDE, APPSFLYER, ADWORD) = (new(), new(), new(), new(), new());

    /// <summary>Something was bought for money.</summary>
    public static void trackPurchase(BillingItem item) { }

    public static void setUserProperty(string key, object? value) { }
}
