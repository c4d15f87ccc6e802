using System.Globalization;

namespace pellatrove.misc;

/// <summary>The text of untyped values and the order of texts, the same on every computer whatever its language.</summary>
public static class TextForm
{
    /// <summary>null, true and false as words, numbers with at most 15 digits (single precision: 7), all else by its own text.</summary>
    public static string of(object? value) => value switch
    {
        null => "null",
        string text => text,
        bool flag => flag ? "true" : "false",
        double number => number.ToString("G15", CultureInfo.InvariantCulture),
        float number => number.ToString("G7", CultureInfo.InvariantCulture),
        IFormattable other => other.ToString(null, CultureInfo.InvariantCulture),
        _ => value.ToString() ?? "null",
    };

    /// <summary>-1, 0 or 1. Case counts only between texts that are equal without it.</summary>
    public static int compare(string a, string b) =>
        Math.Sign(string.Compare(a, b, CultureInfo.InvariantCulture, CompareOptions.None));
}
