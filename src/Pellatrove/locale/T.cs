namespace pellatrove.locale;

/// <summary>The texts of the game in the player's language.</summary>
[NotBuiltYet]
public static class T
{
    public const string LANG_CHANGED = "lang_changed";
    public const string EMPTY_STRING = "";

    /// <summary>The code of the loaded language.</summary>
    public static string? currentLang { get; private set; }

    public static void init(string data, string lang) => currentLang = lang;

    public static string text(string id, object?[]? formatParams = null) => id;

    public static string domainText(string domain, string id, object?[]? formatParams = null) => id;

    public static bool existsId(string id) => false;

    public static string createIdForDomain(string domain, string id) => $"{domain}_{id}";

    public static string getPathForLang(string lang) => $"locale/{lang}.zip";
}
