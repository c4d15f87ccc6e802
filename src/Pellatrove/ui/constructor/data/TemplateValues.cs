using System.Globalization;
using pellatrove.misc;

namespace pellatrove.ui.constructor.data;

/// <summary>Reads the members of a template's objects.</summary>
static class TemplateValues
{
    public static float number(this ValueMap data, string key, float otherwise = 0) => data[key] switch
    {
        double number => (float)number,
        string text when float.TryParse(text, CultureInfo.InvariantCulture, out var number) => number,
        _ => otherwise,
    };

    public static string? text(this ValueMap data, string key) => data[key] as string;

    /// <summary>A number, or a text that holds one in decimal or, after "0x", in hexadecimal digits; else black.</summary>
    public static uint color(this ValueMap data, string key)
    {
        if (data[key] is double number) return (uint)number;
        if (data[key] is not string text) return 0;

        var isHex = text.StartsWith("0x", StringComparison.OrdinalIgnoreCase);
        var (digits, style) = isHex ? (text[2..], NumberStyles.AllowHexSpecifier) : (text, NumberStyles.Integer);
        return uint.TryParse(digits, style, CultureInfo.InvariantCulture, out var color) ? color : 0;
    }
}
