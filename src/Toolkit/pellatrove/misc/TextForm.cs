using System;
using System.Globalization;

namespace pellatrove.misc;

/// <summary>The text of untyped values, the same on every computer.</summary>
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
}
