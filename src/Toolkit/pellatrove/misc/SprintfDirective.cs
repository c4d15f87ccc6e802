using System.Globalization;

namespace pellatrove.misc;

/// <summary>One directive of a <see cref="Sprintf"/> format, such as %05.2f.</summary>
struct SprintfDirective
{
    const string CONVERSIONS = "%sScCdixXoeEfgG";

    /// <summary>'\0' when the format ended before it.</summary>
    public char conversion { get; private set; }

    bool _zeros;
    bool _left;
    bool _plus;
    bool _space;
    bool _alternative;
    int _width;
    int? _precision;

    /// <summary>Reads from behind the percent sign; characters that mean nothing here are passed over.</summary>
    public static SprintfDirective read(string format, ref int position)
    {
        var directive = new SprintfDirective();
        while (position < format.Length && directive.conversion == '\0') directive.take(format[position++]);
        return directive;
    }

    void take(char character)
    {
        var inFlags = _width == 0 && _precision is null;
        switch (character)
        {
            case '0' when inFlags: _zeros = true; break;
            case '-' when inFlags: _left = true; break;
            case '+' when inFlags: _plus = true; break;
            case ' ' when inFlags: _space = true; break;
            case '#' when inFlags: _alternative = true; break;
            case '.': _precision ??= 0; break;
            case >= '0' and <= '9' when _precision is null: _width = _width * 10 + character - '0'; break;
            case >= '0' and <= '9': _precision = _precision * 10 + character - '0'; break;
            default:
                if (CONVERSIONS.Contains(character)) conversion = character;
                break;
        }
    }

    public string write(object? value) => conversion switch
    {
        's' or 'S' => writeText(TextForm.of(value), _precision ?? 0),
        'c' or 'C' => writeText(TextForm.of(value), 1),
        'd' or 'i' => writeWhole(number(value)),
        'x' => writeBits(number(value), "x", "0x"),
        'X' => writeBits(number(value), "X", "0X"),
        'o' => writeBits(number(value), "o", "0"),
        'f' => finish(fixedPoint(value), number(value)),
        'e' or 'E' => finish(scientific(value), number(value)),
        'g' or 'G' => finish(shorter(scientific(value), fixedPoint(value)), number(value)),
        _ => "",
    };

    string writeText(string text, int longest)
    {
        if (longest > 0 && longest < text.Length) text = text[..longest];
        return _left ? text.PadRight(_width) : text.PadLeft(_width);
    }

    string writeWhole(double value)
    {
        var digits = Math.Truncate(Math.Abs(value)).ToString("F0", CultureInfo.InvariantCulture);
        return finish(precise(digits), value);
    }

    /// <summary>The value's 32 bits, which have no sign.</summary>
    string writeBits(double value, string form, string prefix)
    {
        var bits = (uint)(long)value;
        var digits = form == "o" ? Convert.ToString(bits, 8) : bits.ToString(form, CultureInfo.InvariantCulture);
        return pad(precise(digits), _alternative ? prefix : "");
    }

    /// <summary>As many digits as the precision asks for; 0 with precision 0 has none.</summary>
    string precise(string digits) => _precision == 0 && digits == "0" ? "" : digits.PadLeft(_precision ?? 0, '0');

    /// <summary>Rounds the decimal text, so that a price of 1.005 becomes 1.01 although its binary value lies below.</summary>
    string fixedPoint(object? value)
    {
        var precision = _precision ?? 6;
        var form = "F" + precision;
        var digits = decimal.TryParse(TextForm.of(value), NumberStyles.Float, CultureInfo.InvariantCulture, out var exact)
            ? Math.Round(Math.Abs(exact), Math.Min(precision, 28), MidpointRounding.AwayFromZero).ToString(form, CultureInfo.InvariantCulture)
            : Math.Abs(number(value)).ToString(form, CultureInfo.InvariantCulture);
        return _alternative && precision == 0 ? digits + "." : digits;
    }

    string scientific(object? value)
    {
        var exponent = char.IsUpper(conversion) ? "E+00" : "e+00";
        var form = _precision == 0 ? "0" : "0." + new string('0', _precision ?? 6);
        return Math.Abs(number(value)).ToString(form + exponent, CultureInfo.InvariantCulture);
    }

    static string shorter(string scientific, string fixedPoint) => scientific.Length < fixedPoint.Length ? scientific : fixedPoint;

    string finish(string digits, double value) => pad(digits, value < 0 ? "-" : _plus ? "+" : _space ? " " : "");

    string pad(string digits, string prefix)
    {
        if (_left) return (prefix + digits).PadRight(_width);
        if (_zeros) return prefix + digits.PadLeft(Math.Max(_width - prefix.Length, 0), '0');
        return (prefix + digits).PadLeft(_width);
    }

    static double number(object? value) => value switch
    {
        null => 0,
        "" => 0,
        string text => ValueForm.toNumber(text),
        bool flag => flag ? 1 : 0,
        char => double.NaN,
        IConvertible other => other.ToDouble(CultureInfo.InvariantCulture),
        _ => double.NaN,
    };
}
