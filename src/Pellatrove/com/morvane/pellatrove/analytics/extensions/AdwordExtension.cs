using pellatrove.domain.answers;
using pellatrove.misc;
using Platform;

namespace com.morvane.pellatrove.analytics.extensions;

/// <summary>Tells an advertiser what his advertisements brought. A file with his labels switches it on.</summary>
public static class AdwordExtension
{
    const string SERVICE = "AdWords", LABELS = "Adwords/adwords_params";

    static ValueMap? _config;

    public static void init() => _config ??= JsonExtension.jsonToDictionary(Host.Shipped.Text(LABELS));

    public static void trackLaunch() => report("launch", null);

    /// <param name="value">Cents. Without one the file's own counts.</param>
    public static void trackPayment(string? value) => report("payment", value);

    static void report(string what, string? value)
    {
        if (_config?.part(what) is not { } labels) return;
        if (string.IsNullOrEmpty(value)) value = labels.text("value");
        foreach (var label in new[] { "iosLabel", "androidLabel" })
            Host.Reports.Add(SERVICE, what, JsonExtension.toJson(
                new ValueMap { ["label"] = labels.text(label), ["value"] = value, ["isRepeatable"] = labels["isRepeatable"] is true })!);
    }
}
