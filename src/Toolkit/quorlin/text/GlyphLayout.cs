using System.Runtime.InteropServices;
using Platform;

namespace quorlin.text;

/// <summary>Breaks a text into lines within a box, shrinks it until it fits and aligns it.</summary>
/// <remarks>All lengths are in the font's own pixels until the glyphs have their places.</remarks>
public abstract class GlyphLayout<TGlyph> where TGlyph : IGlyph
{
    const float SMALLEST_SIZE = 3;

    /// <summary>The blank after a Japanese exclamation, as wide as a letter.</summary>
    const char WIDE_BLANK = '\u3000';

    /// <summary>Marks that stay with the character before them in scripts without blanks.</summary>
    const string NEVER_FIRST = "、。，．・：；！？」』）】〕〉》…ー々っゃゅょぁぃぅぇぉッャュョァィゥェォ";

    /// <summary>Added to every glyph's place.</summary>
    protected float mOffsetX, mOffsetY;

    /// <summary>The font size that the last layout ended with.</summary>
    protected float mLastFontSize;

    readonly List<CharLocation<TGlyph>> _locations = new(256);

    /// <summary>For each complete line, where in the list it ends.</summary>
    readonly List<int> _lineEnds = new(16);

    float _boxWidth, _boxHeight, _lineHeight, _spacing;
    float _penX, _penY;

    /// <summary>Place in the text of the last blank on the line being filled, or -1.</summary>
    int _blank;

    /// <summary>How many glyphs there are up to that blank.</summary>
    int _countToBlank;

    /// <summary>The size at which the glyphs were made.</summary>
    protected abstract float nativeSize { get; }

    protected abstract float nativeLineHeight { get; }

    /// <param name="fontSize">Below 0 a multiple of the font's own size.</param>
    /// <param name="autoScale">Takes a smaller size when the text doesn't fit.</param>
    /// <param name="kerning">No font has closer pairs of letters so far.</param>
    /// <param name="leading">Added between lines, in the font's own pixels.</param>
    /// <param name="forceLineHeight">0 for the font's own.</param>
    /// <param name="xAdvance">Added before each glyph.</param>
    /// <returns>What is to be drawn; valid until the next layout.</returns>
    public ReadOnlySpan<CharLocation<TGlyph>> arrangeChars(
        float width, float height, string? text, float fontSize, string hAlign, string vAlign,
        bool autoScale, bool kerning, float leading, float forceLineHeight, float xAdvance = 0)
    {
        text ??= "";
        var size = fontSize < 0 ? -fontSize * nativeSize : fontSize;
        for (mLastFontSize = size; ; mLastFontSize--)
        {
            var scale = mLastFontSize / nativeSize;
            (_boxWidth, _boxHeight, _spacing) = (width / scale, height / scale, xAdvance / scale);
            _lineHeight = forceLineHeight == 0 ? nativeLineHeight : forceLineHeight / scale;
            var fits = breakLines(text, leading, autoScale, reportsMissing: mLastFontSize == size);
            if (fits || !autoScale || mLastFontSize <= SMALLEST_SIZE)
                return place(scale, hAlign, vAlign);
        }
    }

    /// <returns>False for a character that the font lacks.</returns>
    protected abstract bool findGlyph(char code, out TGlyph glyph);

    /// <summary>Whether a line without blanks may end before this character; otherwise the text gets smaller.</summary>
    protected virtual bool breaksAnywhere(char code) => false;

    /// <summary>Gets each line as soon as its end is known, its glyphs in the order of the text.</summary>
    protected virtual void arrangeLine(Span<CharLocation<TGlyph>> line) { }

    /// <returns>Whether the whole text has found room.</returns>
    bool breakLines(string text, float leading, bool autoScale, bool reportsMissing)
    {
        _locations.Clear();
        _lineEnds.Clear();
        _penY = 0;
        startLine();
        if (_lineHeight > _boxHeight)
            return false;
        for (var i = 0; i < text.Length; i++)
        {
            var code = text[i] == BitmapFont.CHAR_SPACE_UNCODE ? BitmapFont.CHAR_SPACE : text[i];
            var isFull = code is BitmapFont.CHAR_NEWLINE or BitmapFont.CHAR_CARRIAGE_RETURN;
            if (!isFull && tryFind(code, reportsMissing, out var glyph) && !tryPut(glyph, code, i))
            {
                if (_blank < 0 && autoScale && !breaksAnywhere(code))
                    return false;
                i = goBack(text, i);
                if (_locations.Count == lineStart)
                    return false;
                isFull = true;
            }
            if (i == text.Length - 1)
                _lineEnds.Add(_locations.Count);
            else if (isFull && !tryNextLine(i, leading))
                return false;
        }
        return true;
    }

    int lineStart => _lineEnds.Count == 0 ? 0 : _lineEnds[^1];

    void startLine() => (_penX, _blank) = (0, -1);

    bool tryFind(char code, bool reportsMissing, out TGlyph glyph)
    {
        if (findGlyph(code, out glyph))
            return true;
        if (reportsMissing)
            Host.Log.Write(LogKind.Warning, $"[Quorlin] Missing character: {(int)code}");
        return false;
    }

    /// <returns>Whether the glyph has room in the line. It is added in any case.</returns>
    bool tryPut(TGlyph glyph, char code, int index)
    {
        var x = _penX + glyph.xOffset + _spacing;
        _locations.Add(new CharLocation<TGlyph>(glyph, index, x, _penY + glyph.yOffset));
        _penX += glyph.xAdvance + _spacing;
        if (code is BitmapFont.CHAR_SPACE or BitmapFont.CHAR_TAB or WIDE_BLANK)
            (_blank, _countToBlank) = (index, _locations.Count);
        return x + glyph.width <= _boxWidth;
    }

    /// <summary>Takes back what must go to the next line: the word that was begun or, without a blank, the last glyph.</summary>
    /// <returns>The place in the text of the last character that stays.</returns>
    int goBack(string text, int index)
    {
        var count = _countToBlank;
        if (_blank < 0)
        {
            count = _locations.Count - 1;
            while (count > lineStart + 1 && NEVER_FIRST.Contains(text[_locations[count].index])) count--;
            var (full, best) = (count, 0);
            for (var start = full; start > lineStart + (full - lineStart) / 3; start--)
            {
                var place = _locations[start].index;
                var rank = rankBreak(text, place, isLast: text.Length - place <= full - lineStart);
                if (rank > best) (count, best) = (start, rank);
            }
            index = _locations[count].index;
        }
        CollectionsMarshal.SetCount(_locations, count);
        return _blank < 0 ? index - 1 : _blank;
    }

    /// <summary>How well a Japanese line ends before this character: phrases mostly end with hiragana, and begin without.</summary>
    /// <param name="isLast">All that follows has room in one line, which best begins with a sentence, or else with a clause.</param>
    static int rankBreak(string text, int index, bool isLast) => text[index - 1] switch
    {
        _ when NEVER_FIRST.Contains(text[index]) => 0,
        '。' or '！' or '？' => isLast ? 3 : 1,
        '、' => isLast ? 2 : 1,
        'を' => 1,
        var last => isHiragana(last) && last is not ('お' or 'ご') && !isHiragana(text[index]) ? 1 : 0,
    };

    static bool isHiragana(char code) => code is >= 'ぁ' and <= 'ゖ';

    bool tryNextLine(int index, float leading)
    {
        // A blank at the end would push the line out of the middle.
        if (_blank == index)
            _locations.RemoveAt(_locations.Count - 1);
        _lineEnds.Add(_locations.Count);
        if (_penY + leading + 2 * _lineHeight > _boxHeight)
            return false;
        _penY += _lineHeight + leading;
        startLine();
        return true;
    }

    /// <summary>Aligns the complete lines, scales them and leaves out the blanks.</summary>
    ReadOnlySpan<CharLocation<TGlyph>> place(float scale, string hAlign, string vAlign)
    {
        var all = CollectionsMarshal.AsSpan(_locations);
        var down = align(vAlign, _boxHeight - _penY - _lineHeight) + mOffsetY;
        var (start, count) = (0, 0);
        foreach (var end in _lineEnds)
        {
            var line = all[start..end];
            start = end;
            if (line.IsEmpty)
                continue;
            arrangeLine(line);
            var right = line[^1].x - line[^1].chr.bearing + line[^1].chr.xAdvance;
            var across = align(hAlign, _boxWidth - right) + mOffsetX;
            foreach (var location in line)
            {
                if (!location.chr.isVisible)
                    continue;
                var (x, y) = (scale * (location.x + across), scale * (location.y + down));
                all[count++] = location with { x = x, y = y, scale = scale };
            }
        }
        return all[..count];
    }

    /// <summary>The share of the free space that lies before the text, in whole pixels.</summary>
    static int align(string alignment, float free) => (int)(alignment switch
    {
        HAlign.CENTER => free * 0.5f,
        HAlign.RIGHT or VAlign.BOTTOM => free,
        _ => 0,
    });
}
