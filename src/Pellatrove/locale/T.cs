using pellatrove.misc;
using Platform;

namespace pellatrove.locale;

/// <summary>The texts of the game in the player's language. A text that is missing shows its key.</summary>
public static class T
{
    /// <summary>Sent over the application's bus when the texts are those of another language.</summary>
    public const string LANG_CHANGED = "lang_changed";

    public const string EMPTY_STRING = "";

    const string COMMON = "common";

    static Language? _language;

    /// <summary>The code of the loaded language.</summary>
    public static string? currentLang { get; private set; }

    /// <summary>Takes another language. One that can't be read throws, and leaves the old one.</summary>
    public static void init(string data, string lang)
    {
        _language = Language.encode(data);
        currentLang = DeviceFont.Language = lang;
    }

    /// <param name="formatParams">Take the places of $1 and so on, in the order in which they stand.</param>
    public static string text(string id, object?[]? formatParams = null)
    {
        if (_language?.getTranslation(id) is not { } translation) return id;
        return formatParams == null ? translation : StringUtils.format(translation, formatParams);
    }

    /// <summary>The text of a part of the game, else the one that all parts share.</summary>
    /// <inheritdoc cref="text"/>
    public static string domainText(string domain, string id, object?[]? formatParams = null)
    {
        var (own, common) = (createIdForDomain(domain, id), createIdForDomain(COMMON, id));
        return text(!existsId(own) && existsId(common) ? common : own, formatParams);
    }

    /// <summary>In Turkish, i and ı are two letters also when they are large.</summary>
    public static string capitals(string text) =>
        (currentLang == "tr" ? text.Replace('i', 'İ').Replace('ı', 'I') : text).ToUpperInvariant();

    public static bool existsId(string id) => _language?.getTranslation(id) != null;

    public static string createIdForDomain(string domain, string id) => $"{domain}_{id}";

    public static string getPathForLang(string lang) => $"locale/{lang}.zip";

    public static DomainTranslator host(string domain) => new(domain);
}
