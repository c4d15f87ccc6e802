using System.Globalization;

namespace ContentBuild.Layouts;

/// <summary>What a line says about its elements for one shape of the window.</summary>
sealed record Wording
{
    static readonly string[] _marks = ["corner", "image", "button", "turns", "behind", "hidden", "mirrored"];

    /// <summary>Follows a name that has small letters only, as styles do.</summary>
    const char Named = ':';

    /// <summary>Those that stand side by side, each with others that may take its place. Empty for a mere picture.</summary>
    public IReadOnlyList<string[]> Names { get; private init; } = [];

    public Style Style { get; init; } = new();

    /// <summary>The side of the window to which they are fixed, such as "TL".</summary>
    public string? Side { get; private init; }

    /// <summary>Their distance from there, or from the middle of what they are in.</summary>
    public Size? At { get; private init; }

    public float? Scale { get; private init; }

    IReadOnlyList<string> Marks { get; init; } = [];

    /// <summary>Takes no room among the other lines.</summary>
    public bool IsPlaced => Side != null || At != null;

    bool IsEmpty { get; init; }

    /// <param name="mark">A word that says how the code uses the elements, such as "corner".</param>
    public bool Has(string mark) => Marks.Contains(mark);

    /// <returns>None where the window's shape has no such elements.</returns>
    public static Wording? Read(string line, Shape shape, StyleBook styles, string place)
    {
        var sides = line.Split('|');
        var wide = Read(sides[0], styles, place);
        if (shape != Shape.High || sides.Length == 1)
            return wide.IsEmpty ? null : wide;
        var high = Read(sides[1], styles, place);
        return high.IsEmpty ? null : high.Or(wide);
    }

    static Wording Read(string text, StyleBook styles, string place)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var names = words.TakeWhile(word => word.EndsWith(Named) || (IsName(word) && styles.Find(word) == null)).ToList();
        var wording = new Wording
        {
            Names = [.. names.Select(static name => name.TrimEnd(Named)).SelectMany(ContentBuild.Names.Expand).Select(static name => name.Split('/'))],
            IsEmpty = words.Length == 0,
        };
        foreach (var word in words.Skip(names.Count))
        {
            wording = wording.With(word, styles)
                ?? throw new ContentException(place, $"{word} is no style, size, place or picture of the interface");
        }
        return wording;
    }

    /// <summary>Styles have small letters only, names have others too.</summary>
    static bool IsName(string word) =>
        char.IsAsciiLetter(word[0]) && word.Any(static c => char.IsAsciiLetterUpper(c) || char.IsAsciiDigit(c)) && !IsSide(word);

    static bool IsSide(string word) => word is [('T' or 'C' or 'B'), ('L' or 'C' or 'R')];

    Wording? With(string word, StyleBook styles)
    {
        if (_marks.Contains(word))
            return this with { Marks = [.. Marks, word] };
        if (IsSide(word))
            return this with { Side = word };
        if (word is ['@', ..] && Size.TryParse(word[1..], ',', out var at))
            return this with { At = at };
        if (word is ['*', ..] && float.TryParse(word[1..], CultureInfo.InvariantCulture, out var scale))
            return this with { Scale = scale };
        if (Size.TryParse(word, 'x', out var size))
            return this with { Style = new Style { Size = size }.Or(Style) };
        return styles.Find(word) is { } style ? this with { Style = style.Or(Style) } : null;
    }

    Wording Or(Wording wide) => new()
    {
        Names = Names.Count > 0 ? Names : wide.Names,
        Style = Style.Or(wide.Style),
        Side = IsPlaced ? Side : wide.Side,
        At = IsPlaced ? At : wide.At,
        Scale = Scale ?? wide.Scale,
        Marks = [.. Marks.Union(wide.Marks)],
    };
}
