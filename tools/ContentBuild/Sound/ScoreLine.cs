using System.Globalization;
using System.Text.RegularExpressions;

namespace ContentBuild.Sound;

/// <summary>One instrument's notes, read from text such as "harp*.5 C4+E4:2*.7 _ G4 | ...".</summary>
sealed partial class ScoreLine
{
    public required string Instrument { get; init; }
    public required double Volume { get; init; }

    /// <summary>Begins again until its part is full.</summary>
    public required bool Repeats { get; init; }

    public List<(double At, double Steps, double Force, int[] Pitches)> Notes { get; } = [];
    public double Length { get; private set; }

    /// <exception cref="FormatException">Its message quotes the word that is wrong.</exception>
    public static ScoreLine Parse(string text)
    {
        var words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0 || Head().Match(words[0]) is not { Success: true } head)
            throw new FormatException($"\"{text}\" must begin with an instrument");
        var line = new ScoreLine
        {
            Instrument = head.Groups[1].Value,
            Volume = Number(head.Groups[2]) ?? 1,
            Repeats = words[^1] == "...",
        };
        line.ReadNotes(words[1..(line.Repeats ? ^1 : ^0)]);
        return line.Length > 0 ? line : throw new FormatException($"\"{text}\" has no notes");
    }

    void ReadNotes(string[] words)
    {
        var steps = 1.0;
        foreach (var word in words.Where(static w => w != "|"))
        {
            if (Note().Match(word) is not { Success: true } note)
                throw new FormatException($"\"{word}\" is no note");
            steps = Number(note.Groups[2]) ?? steps;
            if (note.Groups[1].Value != "_")
                Notes.Add((Length, steps, Number(note.Groups[3]) ?? 1, note.Groups[1].Value.Split('+').Select(PitchOf).ToArray()));
            Length += steps;
        }
    }

    static int PitchOf(string name) =>
        12 * (name[^1] - '0') + 12 + name[0] switch { 'C' => 0, 'D' => 2, 'E' => 4, 'F' => 5, 'G' => 7, 'A' => 9, _ => 11 } - (name.Length - 2);

    static double? Number(Group group) => group.Success ? double.Parse(group.ValueSpan, CultureInfo.InvariantCulture) : null;

    [GeneratedRegex(@"^(\w+)(?:\*(\d*\.?\d+))?$")]
    private static partial Regex Head();

    [GeneratedRegex(@"^(_|[A-G]b?\d(?:\+[A-G]b?\d)*)(?::(\d*\.?\d+))?(?:\*(\d*\.?\d+))?$")]
    private static partial Regex Note();
}
