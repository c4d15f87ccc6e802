using vantex.events;

namespace pellatrove.tutorial;

/// <summary>A message of the lessons.</summary>
public class TutorialEvent(string type, TutorialEventData? data = null) : Event(type)
{
    // Of a level in which a lesson is given.
    public const string TUTORIAL_LEVEL_STARTED = "tutorial_level_post_start";

    /// <summary>The level is won.</summary>
    public const string TUTORIAL_LEVEL_FINISHED = "tutorial_level_finished";
    public const string TUTORIAL_LEVEL_STOP = "tutorial_level_stop";

    // Of the map and the tree.
    public const string MAP_PRE_START = "tutorial_map_pre_start";
    public const string MAP_POST_START = "tutorial_map_start";
    public const string TREE_START = "tree_starts";
    public const string TREE_LOCATION_OPEN = "tree_location_open";

    /// <summary>The map has shown everything, and the player is left.</summary>
    public const string MAP_TRIGER_SCRIPT = "mapTrigerScript";
    public const string MAP_STATE_STOP = "mapStateStop";

    // Of the lesson itself.
    public const string STEP_SUBSCRIBED = "step_subscribed";
    public const string AVAILABLE_MOVE_STONES = "availableMoveStones";
    public const string CLEAN = "clean";

    /// <summary>The player has had enough.</summary>
    public const string SKIP = "skip";
    public const string COMPLETE_STEP = "completeStep";

    public TutorialEventData? data { get; } = data;

    public override Event clone() => new TutorialEvent(type, data);
}
