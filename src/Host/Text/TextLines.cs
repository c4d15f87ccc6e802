namespace Platform;

/// <summary>Breaks a text into lines of a given width and knows where each character stands.</summary>
sealed class TextLines
{
    readonly List<int> _starts = [];
    readonly List<float> _lefts = [];

    internal int Count => _starts.Count;

    /// <summary>The distance of a character from its line's left end.</summary>
    internal float Left(int place) => _lefts[place];

    internal int Start(int line) => _starts[line];

    /// <summary>The last place in a line where the caret can stand.</summary>
    internal int End(int line) => line + 1 < Count ? _starts[line + 1] - 1 : _lefts.Count - 1;

    internal int LineOf(int place)
    {
        var line = Count - 1;
        while (_starts[line] > place)
            line--;
        return line;
    }

    /// <summary>The place in a line that is nearest to a distance from its left end.</summary>
    internal int Nearest(int line, float x)
    {
        line = Math.Clamp(line, 0, Count - 1);
        var place = _starts[line];
        while (place < End(line) && (_lefts[place] + _lefts[place + 1]) / 2 < x)
            place++;
        return place;
    }

    internal void Arrange(string text, float width, Func<char, float> advance)
    {
        _starts.Clear();
        _lefts.Clear();
        _starts.Add(0);
        var x = 0f;
        var wordStart = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            var step = c == '\n' ? 0 : advance(c);
            if (x + step > width && c != ' ' && i > _starts[^1])
                x = Wrap(wordStart > _starts[^1] ? wordStart : i, x);
            _lefts.Add(x);
            x += step;
            if (c == '\n')
            {
                _starts.Add(i + 1);
                x = 0;
            }
            if (c is ' ' or '\n' || IsIdeograph(c))
                wordStart = i + 1;
        }
        _lefts.Add(x);
    }

    /// <summary>Moves the characters from a place on to a new line; gives where the next one stands there.</summary>
    float Wrap(int from, float x)
    {
        _starts.Add(from);
        if (from >= _lefts.Count)
            return 0;
        var shift = _lefts[from];
        for (var i = from; i < _lefts.Count; i++)
            _lefts[i] -= shift;
        return x - shift;
    }

    /// <summary>Scripts without blanks may break after any character.</summary>
    static bool IsIdeograph(char c) => c >= '\u2e80';
}
