using System.Globalization;
using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>Reads the values that the records of special cells have in common.</summary>
static class RecordValues
{
    public static int integer(this ValueMap data, string key) => ValueForm.toInt(data[key]);

    /// <summary>The integer of a key, or the given one when the record has no such key.</summary>
    public static int integer(this ValueMap data, string key, int missing) =>
        data.TryGetValue(key, out var value) ? ValueForm.toInt(value) : missing;

    public static bool flag(this ValueMap data, string key) => ValueForm.toFlag(data[key]);

    public static string? text(this ValueMap data, string key) => text(data[key]);

    public static string? text(object? value) => value == null ? null : TextForm.of(value);

    /// <summary>A decoded object, or the text of one; none when it is missing or the text is no object.</summary>
    public static ValueMap? record(object? value) => value switch
    {
        null => null,
        ValueMap map => map,
        string text => JsonExtension.jsonToDictionary(text),
        _ => throw new InvalidCastException($"{TextForm.of(value)} is no record"),
    };

    /// <summary>The elements of a list; no list has none.</summary>
    public static List<object?> list(this ValueMap data, string key) => data[key] as List<object?> ?? [];

    public static List<Position> positions(this ValueMap data, string key) =>
        [.. data.list(key).OfType<ValueMap>().Select(Position.parse)];

    /// <summary>A period is a list of numbers, or one number alone.</summary>
    public static List<int> integers(object? value) => value is List<object?> list
        ? list.ConvertAll(ValueForm.toInt)
        : [ValueForm.toInt(value)];

    public static int truncated(object? value) => (int)Convert.ToDouble(value, CultureInfo.InvariantCulture);
}
