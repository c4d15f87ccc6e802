using com.morvane.pellatrove.analytics.extensions;
using com.morvane.pellatrove.analytics.gameanalytics;
using pellatrove;
using pellatrove.domain.billingItem;
using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>The services that collect reports.</summary>
public static class Trackers
{
    const string AMAZON = "AM";

    public static GoogleAnalyticsTracker GOOGLE_ANALYTICS = new();
    public static GameAnalyticsTracker GAME_ANALYTICS = new();
    public static AmplitudeTracker AMPLITUDE = new();
    public static AppsFlyerTracker APPSFLYER = new();
    public static AdwordTracker ADWORD = new();

    /// <summary>Makes them anew, for each start of the game. Before that they take no reports.</summary>
    public static void initTrackers()
    {
        // A service that never answers would hold their connections for good.
        Analytics.safely(static () => AMPLITUDE?.endRequests());
        Analytics.safely(GameAnalytics.endRequests);
        (GOOGLE_ANALYTICS, GAME_ANALYTICS, AMPLITUDE, APPSFLYER, ADWORD) = (new(), new(), new(), new(), new());
    }

    /// <summary>Something was bought for money.</summary>
    public static void trackPurchase(BillingItem billingItem)
    {
        Analytics.safely(() => AdwordExtension.trackPayment(TextForm.of(billingItem.priceFb)));
        Analytics.safely(() => APPSFLYER.trackPurchase(billingItem.nameItem, billingItem.priceFb));
        if (PlatformInfo.getSocialPlatform() == AMAZON)
            Analytics.safely(() => FirebaseExtension.trackPurchase(billingItem.priceFb / 100f));
    }

    /// <summary>Something about the player that is true of all his reports.</summary>
    public static void setUserProperty(string key, object? value) => Analytics.safely(() =>
    {
        AmplitudeExtension.setUserProperty(key, value);
        FirebaseExtension.setUserProperty(key, value);
    });
}
