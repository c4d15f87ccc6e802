using System.IO;
using System.Text.Json;
using System.Text.RegularExpressions;
using pellatrove.misc;
using pellatrove.quorlin;
using Platform;

namespace LayoutShow;

/// <summary>What stands in the layouts while people look at them, in one of the game's languages.</summary>
/// <remarks>content/ui/samples.json: by layout, then by the path of the element.</remarks>
public sealed partial class Samples
{
    static readonly Dictionary<string, Dictionary<string, string>> _all =
        JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(
            File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "samples.json")))!;

    readonly ValueMap _texts;

    public Samples(string language)
    {
        var pack = new ZipAssetWrapper(Host.Shipped.Bytes("Embed/locale/" + language)
            ?? throw new ArgumentException($"The game doesn't speak {language}."));
        _texts = (ValueMap)JsonExtension.jsonToDictionary(pack.getText(language + ".json"))!["translations"]!;
        pack.dispose();
    }

    /// <summary>The layouts that have samples.</summary>
    public static IEnumerable<string> Layouts => _all.Keys;

    /// <summary>By the paths of the elements.</summary>
    public static IReadOnlyDictionary<string, string> Of(string template)
    {
        foreach (var (layout, samples) in _all)
        {
            if (template == layout || template.StartsWith(layout + "_"))
                return samples;
        }
        return new Dictionary<string, string>();
    }

    /// <summary>The text that the game calls so; what isn't one of its texts stands for itself.</summary>
    public string Text(string sample) => _texts[sample] is string text ? Amount().Replace(text, "128") : sample;

    /// <summary>All whose key begins so.</summary>
    public IEnumerable<KeyValuePair<string, string>> Texts(string start) =>
        _texts.Where(text => text.Key.StartsWith(start)).Select(static text => KeyValuePair.Create(text.Key, (string)text.Value!));

    [GeneratedRegex(@"\$1|{{\w+}}")]
    private static partial Regex Amount();
}
