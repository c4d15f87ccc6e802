using pellatrove.misc;
using Platform;

namespace com.morvane.pellatrove.analytics.extensions;

/// <summary>What the service of <see cref="AmplitudeTracker"/> would be told on a device that has it.</summary>
public static class AmplitudeExtension
{
    const string SERVICE = "Amplitude";

    public static void setUserId(string value) => Host.Reports.Add(SERVICE, "user", value);

    public static void setUserProperty(string key, object? value) => Host.Reports.Add(SERVICE, "user." + key, TextForm.of(value));

    /// <param name="prms">A JSON object.</param>
    public static void sendAmplitude(string ev, string prms) => Host.Reports.Add(SERVICE, ev, prms);
}
