using pellatrove.misc;
using quorlin.events;

namespace pellatrove.game.events;

/// <summary>News of the creature that opens a level; travels on display objects.</summary>
public class EvilCatEvent(string pType, object? pData = null) : Event(pType, false, pData)
{
    public const string EVIL_CAT_STAR_COMPLETE = "evil_cat_star_complete";
    public const string EVIL_CAT_STAR_START = "evil_cat_star_start";

    /// <summary>Sent on the game bus, as a plain event.</summary>
    public const string RUN_EVIL_CAT_ON_FIELD = "run_evil_cat_on_field";

    /// <summary>Names the target of the fireball.</summary>
    public string catId => (data as ValueMap)?["catId"] as string ?? "";
}
