using System;
using System.Globalization;

namespace pellatrove.misc;

/// <summary>Reads a decoded value, from JSON or from XML, as the form that a record expects; a value of another form throws.</summary>
public static class ValueForm
{
    /// <summary>A number (rounded to the nearest integer, halves to the even one) or a text holding a decimal integer; none is 0.</summary>
    public static int toInt(object? value) => value switch
    {
        null => 0,
        int number => number,
        double number => Convert.ToInt32(number),
        float number => Convert.ToInt32(number),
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
}
