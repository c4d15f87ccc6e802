using System.Text.RegularExpressions;

namespace ContentBuild;

/// <summary>Names that stand for several: "{c}" for each colour, "{1..3}" for each number, "{top|bottom}" for each word.</summary>
static partial class Names
{
    public static IReadOnlyList<string> Colours { get; } = ["red", "blue", "green", "yellow", "orange", "purple", "pink"];

    [GeneratedRegex(@"\{(\d)\.\.(\d)\}")]
    private static partial Regex Range { get; }

    [GeneratedRegex(@"\{(\w+(\|\w+)+)\}")]
    private static partial Regex Choice { get; }

    public static IEnumerable<string> Expand(string name) => Expand(name, "").Select(static n => n.Key);

    /// <summary>Puts colour and word into the text that belongs to the name too, and the number in place of "{n}".</summary>
    /// <remarks>"{n-1}" is the number before.</remarks>
    public static IEnumerable<KeyValuePair<string, string>> Expand(string name, string text)
    {
        if (name.Contains("{c}"))
            return Colours.SelectMany(c => Expand(name.Replace("{c}", c), text.Replace("{c}", c)));
        if (Range.Match(name) is { Success: true } range)
        {
            return NumbersOf(range).SelectMany(n => Expand(
                name.Replace(range.Value, $"{n}"), text.Replace("{n}", $"{n}").Replace("{n-1}", $"{n - 1}")));
        }
        if (Choice.Match(name) is { Success: true } choice)
        {
            return choice.Groups[1].Value.Split('|').SelectMany(word => Expand(
                name.Replace(choice.Value, word), text.Replace(choice.Value, word)));
        }
        return [new(name, text)];
    }

    static IEnumerable<int> NumbersOf(Match range)
    {
        var (first, last) = (range.Groups[1].Value[0] - '0', range.Groups[2].Value[0] - '0');
        return Enumerable.Range(first, last - first + 1);
    }
}
