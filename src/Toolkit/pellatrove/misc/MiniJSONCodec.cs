namespace pellatrove.misc;

/// <summary>
/// The game's JSON. Texts become <see cref="ValueMap"/>, List&lt;object?&gt;, string, double, bool and null; neither
/// direction ever throws.
/// </summary>
public static class MiniJSONCodec
{
    /// <summary>How deep objects and arrays may lie in one another, so that no file can exhaust the stack.</summary>
    public const int MAX_DEPTH = 64;

    static int _lastErrorIndex = -1;
    static string _lastErrorSnippet = "";

    /// <summary>The value that the text begins with; null when it can't be read. What follows the value is not looked at.</summary>
    public static object? jsonDecode(string? json)
    {
        if (string.IsNullOrEmpty(json)) return null;

        var reader = new JsonReader(json);
        var success = reader.parseValue(out var value);
        _lastErrorIndex = success ? -1 : reader.position;
        _lastErrorSnippet = success ? "" : snippet(json, reader.position);
        return value;
    }

    /// <summary>Null when the tree holds anything that JSON can't express, or nests too deep to be read again.</summary>
    public static string? jsonEncode(object? json) => new JsonWriter().write(json);

    public static bool lastDecodeSuccessful() => _lastErrorIndex == -1;

    /// <summary>Where the last text stopped making sense; -1 when it was read.</summary>
    public static int getLastErrorIndex() => _lastErrorIndex;

    /// <summary>The text around that place, for messages.</summary>
    public static string getLastErrorSnippet() => _lastErrorSnippet;

    static string snippet(string json, int index)
    {
        var start = int.Max(0, index - 5);
        return json[start..int.Min(index + 16, json.Length)];
    }
}
