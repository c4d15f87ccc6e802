using pellatrove.misc;
using vantex.errors;

namespace pellatrove.locale;

/// <summary>The texts of one language, as its file has them.</summary>
public class Language(string? id, ValueMap? dict)
{
    /// <summary>The only version of the file that can be read.</summary>
    public const string VERSION = "0.8";

    const string LINE_BREAK = @"\n";

    protected readonly string? _id = id;
    protected readonly ValueMap _dict = dict ?? [];

    public virtual string? id => _id;
    public virtual ValueMap dict => _dict;

    /// <exception cref="Error">It is no language file, or one of another version.</exception>
    public static Language encode(string data)
    {
        var file = JsonExtension.jsonToDictionary(data) ?? throw new Error("This is no language file");
        var version = TextForm.of(file["ver"]);
        if (version != VERSION)
            throw new Error($"Language version is not supported! Current version {VERSION}, loaded version {version}");
        return new Language(TextForm.of(file["id"]), file["translations"] as ValueMap);
    }

    /// <summary>The text of a language file.</summary>
    public static string decode(Language language) => JsonExtension.toJson(
        new ValueMap { ["ver"] = VERSION, ["translations"] = language.dict, ["id"] = language.id })!;

    /// <summary>None when the language lacks it.</summary>
    public virtual string? getTranslation(string id)
    {
        if (_dict[id] is not { } value) return null;

        var text = TextForm.of(value);
        if (!text.Contains(LINE_BREAK, StringComparison.Ordinal)) return text;

        text = text.Replace(LINE_BREAK, "\n", StringComparison.Ordinal);
        _dict[id] = text;
        return text;
    }
}
