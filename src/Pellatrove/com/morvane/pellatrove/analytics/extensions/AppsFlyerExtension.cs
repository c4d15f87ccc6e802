using pellatrove.misc;
using Platform;

namespace com.morvane.pellatrove.analytics.extensions;

/// <summary>What the service of <see cref="AppsFlyerTracker"/> would be told on a device that has it.</summary>
public static class AppsFlyerExtension
{
    const string SERVICE = "AppsFlyer";

    public static void init() => Host.Reports.Add(SERVICE, "launch", "");

    /// <param name="revenue">Dollars.</param>
    public static void trackPurchase(string? goodId, string revenue) => Host.Reports.Add(SERVICE, "af_purchase", JsonExtension.toJson(
        new ValueMap { ["af_revenue"] = revenue, ["af_content_id"] = goodId, ["af_currency"] = "USD" })!);
}
