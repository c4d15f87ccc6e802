using pellatrove.locale;
using pellatrove.misc;

namespace pellatrove.ui.hint;

/// <summary>Puts the texts of tooltips together: a caption, if there is one, above a description.</summary>
public static class HintsTexts
{
    public const string TRANSLATION_DOMAIN = "hintsTexts";

    /// <summary>By the number of stars.</summary>
    public static readonly string[] MEDAL_TAGS = ["", "", "tree_bronzeMedal", "tree_silverMedal", "tree_goldMedal"];

    const string MISSING = "null";

    public static string caption(string id) => text(id + "_c");

    public static string description(string id) => text(id + "_d");

    public static string getHintText(string id, IReadOnlyList<object?>? @params = null)
    {
        var (caption, text) = (HintsTexts.caption(id), description(id));
        if (caption != "") text = $"{caption}\n{text}";
        return @params == null ? text : StringUtils.format(text, @params);
    }

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id) is var found and not MISSING ? found : "";
}
