namespace pellatrove.misc;

/// <summary>JSON for callers that know what they expect.</summary>
public static class JsonExtension
{
    /// <summary>Null when the text is no readable object.</summary>
    public static ValueMap? jsonToDictionary(string? json) => MiniJSONCodec.jsonDecode(json) as ValueMap;

    /// <summary>Null when the text is no readable array.</summary>
    public static List<object?>? jsonToArray(string? json) => MiniJSONCodec.jsonDecode(json) as List<object?>;

    /// <summary>Null when a value in the tree can't be written.</summary>
    public static string? toJson(object? obj) => MiniJSONCodec.jsonEncode(obj);

    /// <summary>A quick look at the first and the last character: the text may still be unreadable.</summary>
    public static bool isValidJSON(string? json) =>
        string.IsNullOrEmpty(json) || (json[0] is '{' or '[' && json[^1] is '}' or ']');

    /// <summary>Converts nothing: always null.</summary>
    public static object? stringMapToObject(ValueMap? map) => null;

    /// <summary>Converts nothing: always null.</summary>
    public static ValueMap? objectToStringMap(object? obj) => null;
}
