/*
 * Appends a tree of values to one StringBuilder. serializeValue chooses the form by run-time type
 * and comes back to itself through serializeDictionary and serializeArray. The first value without
 * a form, or a container nested too deep, returns false through all callers, and write then gives
 * null instead of the partial text. Output and depth are kept between calls, so each tree needs a
 * new instance.
 */
using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Text;

namespace pellatrove.misc;

/// <summary>Writes one tree of values as JSON, in plain ASCII.</summary>
class JsonWriter
{
    const int BUILDER_CAPACITY = 2000;

    /// <summary>What stands in a string as it is.</summary>
    static readonly SearchValues<char> PLAIN =
        SearchValues.Create([.. Enumerable.Range(' ', '~' - ' ' + 1).Select(code => (char)code).Except(['"', '\\'])]);

    readonly StringBuilder _output = new(BUILDER_CAPACITY);
    int _depth;

    /// <summary>Null when the tree holds a value that can't be written.</summary>
    public string? write(object? value) => serializeValue(value) ? _output.ToString() : null;

    bool serializeValue(object? value)
    {
        switch (value)
        {
            case null: _output.Append("null"); break;
            case string text: serializeString(text); break;
            case char character: serializeString([character]); break;
            case bool flag: _output.Append(flag ? "true" : "false"); break;
            case double number: serializeNumber(number); break;
            // Whole numbers pass through double and 15 significant digits: the long
            // 1234567890123456789 is written as 1.23456789012346E+18.
            case float or int or long or uint or ulong or short or ushort or byte or sbyte:
                serializeNumber(Convert.ToDouble(value, CultureInfo.InvariantCulture));
                break;
            case ValueMap map: return serializeDictionary(map);
            // Lists are written; arrays drop to the default case and fail the whole tree.
            case IList array and not Array: return serializeArray(array);
            default: return false;
        }
        return true;
    }

    bool serializeDictionary(ValueMap map)
    {
        if (!open('{')) return false;
        var separator = "";
        foreach (var (key, value) in map)
        {
            _output.Append(separator);
            serializeString(key);
            _output.Append(':');
            if (!serializeValue(value)) return false;
            separator = ", ";
        }
        return close('}');
    }

    bool serializeArray(IList array)
    {
        if (!open('[')) return false;
        for (var i = 0; i < array.Count; i++)
        {
            if (i > 0) _output.Append(", ");
            if (!serializeValue(array[i])) return false;
        }
        return close(']');
    }

    bool open(char bracket)
    {
        _output.Append(bracket);
        // The 65th nested container fails, the same limit as in JsonReader. This also ends a tree
        // that contains itself, which would otherwise recurse until the stack ran out.
        return ++_depth <= MiniJSONCodec.MAX_DEPTH;
    }

    bool close(char bracket)
    {
        _output.Append(bracket);
        _depth--;
        return true;
    }

    void serializeString(ReadOnlySpan<char> text)
    {
        _output.Append('"');
        // Copies each plain run in one piece and escapes the character that stopped it; with none
        // left, or an empty text, the index is -1 and the rest is appended below.
        while (text.IndexOfAnyExcept(PLAIN) is var length and >= 0)
        {
            _output.Append(text[..length]);
            appendEscaped(text[length]);
            text = text[(length + 1)..];
        }
        _output.Append(text).Append('"');
    }

    void appendEscaped(char unit)
    {
        switch (unit)
        {
            case '"' or '\\': _output.Append('\\').Append(unit); break;
            case '\b': _output.Append("\\b"); break;
            case '\t': _output.Append("\\t"); break;
            case '\n': _output.Append("\\n"); break;
            case '\f': _output.Append("\\f"); break;
            case '\r': _output.Append("\\r"); break;
            default: _output.Append(CultureInfo.InvariantCulture, $"\\u{(int)unit:x4}"); break;
        }
    }

    /// <summary>JSON has no infinities; written as such, they would make the whole text unreadable.</summary>
    void serializeNumber(double number) =>
        _output.Append(CultureInfo.InvariantCulture, $"{(double.IsFinite(number) ? number : 0):G15}");
}
