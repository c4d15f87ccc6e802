using System.Globalization;

namespace pellatrove.misc;

/// <summary>Whole numbers with leading zeros.</summary>
public static class IntToString
{
    /// <summary>The zeros stand before the sign, too: -5 becomes 0-5.</summary>
    public static string intToString(int value, int length) =>
        value.ToString(CultureInfo.InvariantCulture).PadLeft(length, '0');
}
