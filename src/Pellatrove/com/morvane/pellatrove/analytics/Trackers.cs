using pellatrove.domain.billingItem;

namespace com.morvane.pellatrove.analytics;

/// <summary>The services that collect reports.</summary>
[NotBuiltYet]
public static class Trackers
{
    public static AmplitudeTracker AMPLITUDE = new();
    public static AppsFlyerTracker APPSFLYER = new();
    public static AdwordTracker ADWORD = new();

    /// <summary>Makes them anew, for each start of the game.</summary>
    public static void initTrackers() => (AMPLITUDE, APPSFLYER, ADWORD) = (new(), new(), new());

    /// <summary>Something was bought for money.</summary>
    public static void trackPurchase(BillingItem item) { }

    public static void setUserProperty(string key, object? value) { }
}
