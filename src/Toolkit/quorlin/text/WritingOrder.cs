namespace quorlin.text;

/// <summary>Arabic letters stand from right to left, numbers and other scripts among them don't. This finds the order.</summary>
public sealed class WritingOrder
{
    enum Kind : byte { Left, Right, Number, Other }

    const string MIRRORED = "()[]{}<>«»";

    /// <summary>For each character how often the order is turned around for it: 1 for Arabic, 2 for a number in it.</summary>
    readonly byte[] _turns;

    public WritingOrder(string text)
    {
        var kinds = Array.ConvertAll(text.ToCharArray(), kindOf);

        // Most words decide: a player's name must not turn a whole sentence.
        var around = countWords(kinds, Kind.Right) < countWords(kinds, Kind.Left) ? Kind.Left : Kind.Right;
        joinNumbers(text, kinds, around);
        joinOthers(text, kinds, around);
        _turns = Array.ConvertAll(kinds, kind => (byte)(kind == Kind.Right ? 1 : kind == around ? 0 : 2));
    }

    public bool isRightToLeft(int index) => _turns[index] == 1;

    /// <summary>Brackets still open towards what they hold.</summary>
    public string mirror(string text)
    {
        var characters = text.ToCharArray();
        for (var i = 0; i < characters.Length; i++)
        {
            var place = MIRRORED.IndexOf(characters[i]);
            if (place >= 0 && isRightToLeft(i))
                characters[i] = MIRRORED[place ^ 1];
        }
        return new string(characters);
    }

    /// <summary>Puts the glyphs of a line, which are in the text's order, into that from left to right.</summary>
    public void arrange<TGlyph>(Span<CharLocation<TGlyph>> line) where TGlyph : IGlyph
    {
        turn(line, 2);
        turn(line, 1);
    }

    void turn<TGlyph>(Span<CharLocation<TGlyph>> line, int turns) where TGlyph : IGlyph
    {
        for (var start = 0; start < line.Length; start++)
        {
            var end = start;
            while (end < line.Length && _turns[line[end].index] >= turns)
                end++;
            line[start..end].Reverse();
            start = end;
        }
    }

    static Kind kindOf(char code) => code switch
    {
        _ when char.IsDigit(code) => Kind.Number,
        _ when DynamicBitmapFont.isArabic(code) => Kind.Right,
        _ when char.IsLetter(code) => Kind.Left,
        _ => Kind.Other,
    };

    static int countWords(Kind[] kinds, Kind kind)
    {
        var count = 0;
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] == kind && (i == 0 || kinds[i - 1] != kind))
                count++;
        }
        return count;
    }

    /// <summary>Signs belong to the number that they touch, and a number to the word in another script before it.</summary>
    static void joinNumbers(string text, Span<Kind> kinds, Kind around)
    {
        var word = around;
        for (var i = 0; i < kinds.Length; i++)
        {
            var follows = i > 0 && char.IsDigit(text[i - 1]);
            var leads = i + 1 < text.Length && char.IsDigit(text[i + 1]);
            var belongs = text[i] switch
            {
                '%' or '+' or '-' or '$' or '€' => follows || leads,
                ',' or '.' or ':' or '/' => follows && leads,
                _ => false,
            };
            if (belongs)
                kinds[i] = Kind.Number;
            if (kinds[i] is Kind.Left or Kind.Right)
                word = kinds[i];
            else if (kinds[i] == Kind.Number && word == Kind.Left)
                kinds[i] = Kind.Left;
        }
    }

    /// <summary>Blanks and the like go with their neighbours; brackets, and what parts unlike ones, with the text.</summary>
    static void joinOthers(string text, Span<Kind> kinds, Kind around)
    {
        for (var i = 0; i < kinds.Length; i++)
        {
            if (MIRRORED.Contains(text[i]))
                kinds[i] = around;
        }
        var before = around;
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] != Kind.Other)
            {
                before = sideOf(kinds[i]);
                continue;
            }
            var end = i;
            while (end < kinds.Length && kinds[end] == Kind.Other)
                end++;
            var after = end < kinds.Length ? sideOf(kinds[end]) : around;
            kinds[i..end].Fill(before == after ? before : around);
            i = end - 1;
        }
    }

    static Kind sideOf(Kind kind) => kind == Kind.Left ? Kind.Left : Kind.Right;
}
