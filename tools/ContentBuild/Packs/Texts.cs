using System.IO;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace ContentBuild.Packs;

/// <summary>The languages. Each must say everything that English says, with the same parameters.</summary>
static partial class Texts
{
    const string Version = "0.8";

    /// <summary>A blank at which no text field ends a line. At U+00A0 they do.</summary>
    const string Tie = "\u202f";

    /// <summary>The parameters that are filled in the order in which they stand.</summary>
    [GeneratedRegex(@"\$\d")]
    private static partial Regex Numbered { get; }

    /// <summary>Those that may change places.</summary>
    [GeneratedRegex(@"\{\{\w+\}\}|%\w+%")]
    private static partial Regex Called { get; }

    /// <summary>Where translators want no line to end, and where a short word could be left alone in the last one.</summary>
    [GeneratedRegex(@"\u00a0|(?<=.{16}) (?=\S.{0,8}$)")]
    private static partial Regex Tied { get; }

    /// <summary>What the player's desktop, his friends or the support get. Elsewhere a tie looks narrower than a blank.</summary>
    [GeneratedRegex("^(common_game|mob_notif|socialTexts|story|support)_")]
    private static partial Regex SentAway { get; }

    public static IReadOnlyDictionary<string, string> English(string root) => Read(Path.Combine(root, "texts", "en.json"));

    public static IEnumerable<Product> Products(string root) =>
        Directory.GetFiles(Path.Combine(root, "texts"), "*.json").Order(StringComparer.Ordinal).Select(static file =>
        {
            var language = Path.GetFileNameWithoutExtension(file);
            return Product.Zip($"locale/{language}.zip", [file], () => [new(language + ".json", Pack(file))]);
        });

    public static IEnumerable<string> Faults(string root)
    {
        var english = English(root);
        return Directory.GetFiles(Path.Combine(root, "texts"), "*.json").Order(StringComparer.Ordinal)
            .SelectMany(file => Faults(file, Read(file), english));
    }

    static IEnumerable<string> Faults(string file, Dictionary<string, string> texts, IReadOnlyDictionary<string, string> english)
    {
        foreach (var (key, text) in english)
        {
            if (!texts.TryGetValue(key, out var translated) || translated == "")
                yield return $"{file}: {key} is missing";
            else if (ParametersOf(text) != ParametersOf(translated))
                yield return $"{file}: {key} has other parameters than in English";
        }
        foreach (var key in texts.Keys.Where(key => !english.ContainsKey(key)))
            yield return $"{file}: {key} is unknown in English";
    }

    static byte[] Pack(string file) => JsonSerializer.SerializeToUtf8Bytes(new
    {
        ver = Version,
        id = Path.GetFileNameWithoutExtension(file),
        translations = Read(file).ToDictionary(static text => text.Key, static text => SentAway.IsMatch(text.Key) ? text.Value : Tied.Replace(text.Value, Tie)),
    }, JsonFile.Plain);

    static string ParametersOf(string text) => string.Join(
        ' ', Numbered.Matches(text).Select(static m => m.Value)
            .Concat(Called.Matches(text).Select(static m => m.Value).Order(StringComparer.Ordinal)));

    static Dictionary<string, string> Read(string file)
    {
        var language = JsonFile.Read<Language>(file);
        return language.Ver == Version && language.Id == Path.GetFileNameWithoutExtension(file)
            ? language.Translations
            : throw new ContentException(file, $"\"ver\" must be \"{Version}\" and \"id\" the file's name");
    }

    sealed record Language(string Ver, string Id, Dictionary<string, string> Translations);
}
