using System.Globalization;
using pellatrove.misc;

namespace pellatrove.domain.answers;

/// <summary>Reads the server's answers. A missing value counts as nothing, and so does one of another kind.</summary>
public static class AnswerValues
{
    public static double number(this ValueMap data, string key) => data[key] switch
    {
        double number => number,
        int number => number,
        bool flag => flag ? 1 : 0,
        string text => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0,
        _ => 0,
    };

    /// <summary>What follows the point is cut off.</summary>
    public static int integer(this ValueMap data, string key) => (int)data.number(key);

    public static int integer(this ValueMap data, string key, int missing) =>
        data.ContainsKey(key) ? data.integer(key) : missing;

    public static bool flag(this ValueMap data, string key) => data[key] is "true" || data.number(key) != 0;

    public static bool flag(this ValueMap data, string key, bool missing) =>
        data.ContainsKey(key) ? data.flag(key) : missing;

    public static string? text(this ValueMap data, string key) => data[key] is { } value ? TextForm.of(value) : null;

    /// <summary>An object within the answer.</summary>
    public static ValueMap? part(this ValueMap data, string key) => data[key] as ValueMap;

    public static List<object?>? items(this ValueMap data, string key) => data[key] as List<object?>;

    /// <summary>The objects of a list, none when there is no list.</summary>
    public static IEnumerable<ValueMap> parts(this ValueMap data, string key) => (data.items(key) ?? []).OfType<ValueMap>();
}
