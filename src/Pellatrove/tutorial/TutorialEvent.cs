using vantex.events;

namespace pellatrove.tutorial;

/// <summary>A message of the tutorial.</summary>
[NotBuiltYet]
public class TutorialEvent(string type, TutorialEventData? data = null) : Event(type)
{
    public const string AVAILABLE_MOVE_STONES = "availableMoveStones";

    /// <summary>The map has shown everything, and the player is left.</summary>
    public const string MAP_TRIGER_SCRIPT = "mapTrigerScript";
    public const string MAP_STATE_STOP = "mapStateStop";

    public TutorialEventData? data { get; } = data;

    public override Event clone() => new TutorialEvent(type, data);
}
