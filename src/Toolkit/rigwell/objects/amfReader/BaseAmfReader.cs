using System.Globalization;
using System.IO;

namespace rigwell.objects.amfReader;

/// <summary>Passes over whatever it is given; subclasses read the members that they know.</summary>
public class BaseAmfReader(AmfReader reader) : IAmfReaderProcessor
{
    protected readonly AmfReader _reader = reader;

    public virtual void onKeyFound(string key) => _reader.read();

    public virtual void onArrayFound(int length)
    {
        for (var i = 0; i < length; i++)
            _reader.read();
    }

    /// <summary>Everything is true that doesn't read like a no.</summary>
    public virtual bool parseDBBoolean(string? value) =>
        value is not ("" or "0" or "NaN" or "false" or "null" or "undefined");

    /// <summary>Any value, as text; "null" for none.</summary>
    protected string readText() => _reader.read() switch
    {
        null => "null",
        bool flag => flag ? "true" : "false",
        var value => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };

    protected string? readTextOrNull() => _reader.read() switch
    {
        null => null,
        string text => text,
        var value => throw new InvalidDataException($"A text was expected in place of {value}"),
    };

    protected bool readFlag() => parseDBBoolean(readText());
}
