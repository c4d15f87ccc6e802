using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace GameServer;

/// <summary>Reads values that may be missing.</summary>
public static class JsonValues
{
    public static double Number(this JsonObject data, string key) => data[key] switch
    {
        JsonValue value when value.GetValueKind() == JsonValueKind.Number => double.Parse(value.ToJsonString(), CultureInfo.InvariantCulture),
        JsonValue value when value.GetValueKind() == JsonValueKind.True => 1,
        JsonValue value when value.GetValueKind() == JsonValueKind.String =>
            double.TryParse(value.GetValue<string>(), CultureInfo.InvariantCulture, out var number) ? number : 0,
        _ => 0,
    };

    public static int Integer(this JsonObject data, string key) => (int)data.Number(key);

    public static bool Flag(this JsonObject data, string key) => data.Text(key).ToLowerInvariant() == "true";

    /// <summary>As in signatures.</summary>
    public static string Text(this JsonObject data, string key) => data[key] switch
    {
        null => "null",
        JsonValue value when value.GetValueKind() == JsonValueKind.String => value.GetValue<string>(),
        JsonValue value when value.GetValueKind() == JsonValueKind.Number => data.Number(key).ToString("G15", CultureInfo.InvariantCulture),
        var other => other.ToJsonString(),
    };

    /// <summary>A map within the map, made if there is none.</summary>
    public static JsonObject Part(this JsonObject data, string key)
    {
        if (data[key] is not JsonObject part) data[key] = part = [];
        return part;
    }

    public static IEnumerable<JsonObject> Parts(this JsonObject data, string key) => (data[key] as JsonArray ?? []).OfType<JsonObject>();

    public static JsonObject Parse(string json) => JsonNode.Parse(json)!.AsObject();
}
