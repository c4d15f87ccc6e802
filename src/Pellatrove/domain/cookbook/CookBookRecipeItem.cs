/*
 * Holds one recipe read from a config record and builds the paths of its icon pictures from a
 * stored base name. CookBookConfig fills it through parse, then orders recipes by page and
 * searches them for the lowest level.
 */
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.cookbook;

/// <summary>A page of the cookbook.</summary>
public class CookBookRecipeItem
{
    /// <summary>The level that brings it.</summary>
    public int level;

    public int page;
    public string? name;
    public string? ingredients;
    public string? recipe;

    /// <summary>The film in which it is cooked.</summary>
    public string? youtubeUrl;

    public string? shareImageUurl;
    string? _icon;

    /// <summary>
    /// Ask this before using the icon paths: without a base name they are still built, as
    /// "cookbook/_small.png".
    /// </summary>
    public virtual bool hasIcon => !string.IsNullOrEmpty(_icon);
    public virtual string iconSmallUrl => iconUrl("small");
    public virtual string iconDisabledUrl => iconUrl("disabled");
    public virtual string iconLargeUrl => iconUrl("large");

    public virtual void parse(ValueMap data)
    {
        level = ValueForm.leadingInteger(data["level"]);
        page = ValueForm.leadingInteger(data["page"]);
        name = data.text("name");
        ingredients = data.text("ingredients");
        recipe = data.text("recipe");
        youtubeUrl = data.text("youtubeUrl");
        shareImageUurl = data.text("shareImageUrl");
        _icon = data.text("iconUrl");
    }

    /// <summary>
    /// A base name "soup" with the size "small" gives "cookbook/soup_small.png".
    /// </summary>
    string iconUrl(string size) => $"cookbook/{_icon}_{size}.png";
}
