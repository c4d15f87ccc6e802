using System.Globalization;
using System.Text.RegularExpressions;

namespace pellatrove.misc;

/// <summary>
/// Reads a decoded value, from JSON or from XML, as the form that a record expects; a value of another form throws.
/// </summary>
public static partial class ValueForm
{
    /// <summary>
    /// A number (rounded to the nearest integer, halves to the even one), a flag or a text holding a decimal integer; none is 0.
    /// </summary>
    public static int toInt(object? value) => value switch
    {
        null => 0,
        int number => number,
        double number => Convert.ToInt32(number),
        float number => Convert.ToInt32(number),
        bool flag => flag ? 1 : 0,
        string text => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture),
        _ => throw new InvalidCastException($"{value} is no integer"),
    };

    /// <summary>A boolean; none is false.</summary>
    public static bool toFlag(object? value) => value switch
    {
        null => false,
        bool flag => flag,
        _ => throw new InvalidCastException($"{value} is no flag"),
    };

    /// <summary>A number, or the one that a text begins with; not-a-number when there is none.</summary>
    public static double toNumber(object? value) => value switch
    {
        double number => number,
        string text when leadingNumber().Match(text) is { Success: true } found =>
            double.Parse(found.ValueSpan, CultureInfo.InvariantCulture),
        _ => double.NaN,
    };

    /// <summary>The decimal integer that the value's text begins with, 0 when there is none.</summary>
    public static int leadingInteger(object? value)
    {
        var digits = leadingDigits().Match(TextForm.of(value)).ValueSpan;
        return int.TryParse(digits, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    [GeneratedRegex(@"^\s*[+-]?([0-9]+\.?[0-9]*|\.[0-9]+)([eE][+-]?[0-9]+)?")]
    private static partial Regex leadingNumber();

    [GeneratedRegex(@"^\s*[+-]?[0-9]+")]
    private static partial Regex leadingDigits();
}
