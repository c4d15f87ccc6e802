/*
 * Writes events, user properties and purchases as reports for one service. The parameters of an
 * event are turned into text, thinned out to the limits and stored as one JSON object.
 */
using System.Collections;
using pellatrove.misc;
using Platform;

namespace com.morvane.pellatrove.analytics.extensions;

/// <summary>A service that gets every event, with short texts only.</summary>
public static class FirebaseExtension
{
    public const int MAX_PARAMS = 25;

    const string SERVICE = "Firebase";
    const int LONGEST = 100;

    public static void trackEvent(string evt, ValueMap? prms)
    {
        Host.Log.Write(LogKind.Info, "track firebase " + evt);
        var taken = new ValueMap();
        // Null parameters count as none, and the event still goes out.
        foreach (var (key, value) in prms ?? [])
        {
            // Counts what was taken, not what was seen: a text of 101 characters is skipped and
            // leaves its place to a later one.
            if (taken.Count == MAX_PARAMS) break;
            if (textOf(value) is { Length: <= LONGEST } text) taken[key] = text;
        }
        Host.Reports.Add(SERVICE, evt.Replace(' ', '_'), JsonExtension.toJson(taken)!);
    }

    public static void setUserProperty(string key, object? value) => Host.Reports.Add(SERVICE, "user." + key, textOf(value));

    /// <param name="value">Dollars.</param>
    public static void trackPurchase(float value)
    {
        Host.Log.Write(LogKind.Info, "trackPurchase firebase " + TextForm.of(value));
        Host.Reports.Add(SERVICE, "ecommerce_purchase", JsonExtension.toJson(new ValueMap { ["currency"] = "USD", ["value"] = value })!);
    }

    /// <summary>
    /// Maps and lists become JSON, whose whole length then counts against the limit in trackEvent.
    /// </summary>
    static string textOf(object? value) => value switch
    {
        true => "True",
        false => "False",
        ValueMap or IList => JsonExtension.toJson(value) ?? "",
        _ => TextForm.of(value),
    };
}
