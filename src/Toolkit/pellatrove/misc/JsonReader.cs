/*
 * Reads JSON by recursive descent: parseValue picks a parser by the next character that is not
 * white space, and parseObject and parseArray call it again for what they hold. The parsers share
 * one position that they move past whatever they have read, so their order of calls is the order
 * of the text. A false result goes straight up through all callers, which leaves position at the
 * trouble for MiniJSONCodec to report. The text must not be empty, since its first character is
 * looked at on construction. An instance reads one text.
 */
using System.Globalization;
using System.Text;

namespace pellatrove.misc;

/// <summary>Reads one JSON text. Commas are taken as they come: they may be missing, doubled, leading or trailing.</summary>
class JsonReader(string text)
{
    // Level files consist of small numbers for the most part: they share their boxes.
    static readonly object[] SMALL_NUMBERS = [.. Enumerable.Range(0, 256).Select(number => (object)(double)number)];
    static readonly object TRUE = true;
    static readonly object FALSE = false;

    /// <summary>
    /// Made at the first string with an escape and reused by later ones; no string is read inside
    /// another, so one buffer is enough.
    /// </summary>
    StringBuilder? _unescaped;
    /// <summary>
    /// Containers open at the moment. A failure leaves it raised, which does no harm because the
    /// reading ends there.
    /// </summary>
    int _depth;

    /// <summary>The next character to read; after a failure the one that could not be read.</summary>
    public int position { get; private set; } = text[0] == '\uFEFF' ? 1 : 0;

    /// <summary>False when the text can't be read; the value is null then.</summary>
    public bool parseValue(out object? value)
    {
        value = null;
        switch (lookAhead())
        {
            case '{': return parseObject(out value);
            case '[': return parseArray(out value);
            case '"':
                var success = parseString(out var content);
                value = content;
                return success;
            case '-' or (>= '0' and <= '9'): return parseNumber(out value);
            case 't': return readWord("true", TRUE, out value);
            case 'f': return readWord("false", FALSE, out value);
            case 'n': return readWord("null", null, out value);
            default: return false;
        }
    }

    /// <summary>The next character that is not white space, '\0' at the end.</summary>
    char lookAhead()
    {
        while (position < text.Length)
        {
            var next = text[position];
            if (next is not (' ' or '\t' or '\n' or '\r')) return next;
            position++;
        }
        // Matches no case in parseValue and no closing bracket, so a text that breaks off fails
        // like one with a wrong character.
        return '\0';
    }

    bool parseObject(out object? value)
    {
        value = null;
        if (!enter()) return false;

        var map = new ValueMap();
        while (!leaves('}'))
        {
            // parseString steps over the opening quote without checking it, so the quote has to be
            // seen here first.
            if (lookAhead() != '"' || !parseString(out var key) || lookAhead() != ':') return false;
            position++;
            if (!parseValue(out var member)) return false;
            map[key!] = member;
        }
        value = map;
        return true;
    }

    bool parseArray(out object? value)
    {
        value = null;
        if (!enter()) return false;

        var array = new List<object?>();
        while (!leaves(']'))
        {
            if (!parseValue(out var item)) return false;
            array.Add(item);
        }
        value = array;
        return true;
    }

    bool enter()
    {
        // Tested before counting: the 64th nested container is still read, the 65th fails with
        // position on its bracket.
        if (_depth == MiniJSONCodec.MAX_DEPTH) return false;
        _depth++;
        position++;
        return true;
    }

    bool leaves(char end)
    {
        while (lookAhead() == ',') position++;
        // False means that another item must follow, so [1,,2 3] gives three items. At the end of
        // the text it is false too, and the caller's next read then fails and ends the loop.
        if (lookAhead() != end) return false;
        _depth--;
        position++;
        return true;
    }

    bool parseString(out string? value)
    {
        value = null;
        var start = ++position;
        if (!skipPlain()) return false;
        if (text[position] == '"')
        {
            // Without escapes the text is cut out directly; the increment comes after the cut and
            // steps over the closing quote.
            value = text[start..position++];
            return true;
        }

        var buffer = (_unescaped ??= new StringBuilder()).Clear();
        while (text[position] == '\\')
        {
            // For a\nb this appends a, readEscape adds the line feed, and b waits from the new
            // start for the next round or the final append.
            buffer.Append(text, start, position - start);
            if (!readEscape(buffer)) return false;
            start = position;
            if (!skipPlain()) return false;
        }
        value = buffer.Append(text, start, position++ - start).ToString();
        return true;
    }

    /// <summary>Goes to the next quote or backslash; false when there is none.</summary>
    bool skipPlain()
    {
        var length = text.AsSpan(position).IndexOfAny('"', '\\');
        position = length < 0 ? text.Length : position + length;
        return length >= 0;
    }

    /// <summary>Escapes that mean nothing are dropped.</summary>
    bool readEscape(StringBuilder buffer)
    {
        // A backslash as the very last character has nothing to escape and fails the string.
        if (++position == text.Length) return false;
        var escaped = text[position++];
        switch (escaped)
        {
            case '"' or '\\' or '/': buffer.Append(escaped); break;
            case 'b': buffer.Append('\b'); break;
            case 'f': buffer.Append('\f'); break;
            case 'n': buffer.Append('\n'); break;
            case 'r': buffer.Append('\r'); break;
            case 't': buffer.Append('\t'); break;
            case 'u': return readUnit(buffer);
        }
        return true;
    }

    bool readUnit(StringBuilder buffer)
    {
        if (text.Length - position < 4) return false;
        var digits = text.AsSpan(position, 4);
        // Each escape yields one UTF-16 unit, so a character written as a surrogate pair comes
        // together from two escapes in a row.
        if (ushort.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var unit)) buffer.Append((char)unit);
        position += 4;
        return true;
    }

    bool parseNumber(out object? value)
    {
        var start = position;
        // Nine digits at most, as 999999999 still fits an int. A sign, a point, an exponent or a
        // tenth digit leads to the full parse below, which begins again at start.
        var whole = 0;
        while (position < text.Length && text[position] is >= '0' and <= '9' && position - start < 9)
            whole = whole * 10 + text[position++] - '0';

        if (position == text.Length || !isNumberPart(text[position]))
        {
            value = whole < SMALL_NUMBERS.Length ? SMALL_NUMBERS[whole] : (double)whole;
            return true;
        }

        while (position < text.Length && isNumberPart(text[position])) position++;
        const NumberStyles STYLE = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint | NumberStyles.AllowExponent;
        // The finite check turns down numbers such as 1e400, which parse to infinity.
        var success = double.TryParse(text.AsSpan(start, position - start), STYLE, CultureInfo.InvariantCulture, out var number)
            && double.IsFinite(number);
        // Goes back so that the reported error is where the number begins.
        if (!success) position = start;
        value = success ? number : null;
        return success;
    }

    static bool isNumberPart(char character) => character is (>= '0' and <= '9') or '+' or '-' or '.' or 'e' or 'E';

    bool readWord(string word, object? meaning, out object? value)
    {
        var success = text.AsSpan(position).StartsWith(word);
        value = success ? meaning : null;
        if (success) position += word.Length;
        return success;
    }
}
