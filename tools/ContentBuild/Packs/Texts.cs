using System.IO;
using System.Text.RegularExpressions;

namespace ContentBuild.Packs;

/// <summary>The languages. Each must say everything that English says, with the same parameters.</summary>
static partial class Texts
{
    const string Version = "0.8";

    /// <summary>The parameters that are filled in the order in which they stand.</summary>
    [GeneratedRegex(@"\$\d")]
    private static partial Regex Numbered { get; }

    /// <summary>Those that may change places.</summary>
    [GeneratedRegex(@"\{\{\w+\}\}|%\w+%")]
    private static partial Regex Called { get; }

    public static IReadOnlyDictionary<string, string> English(string root) => Read(Path.Combine(root, "texts", "en.json"));

    public static IEnumerable<Product> Products(string root) =>
        Directory.GetFiles(Path.Combine(root, "texts"), "*.json").Order(StringComparer.Ordinal).Select(static file =>
        {
            var language = Path.GetFileNameWithoutExtension(file);
            return Product.Zip($"locale/{language}.zip", [file], () => [new(language + ".json", File.ReadAllBytes(file))]);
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
