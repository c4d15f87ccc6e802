using vantex.events;

namespace pellatrove.tutorial;

/// <summary>A message of the tutorial.</summary>
[NotBuiltYet]
public class TutorialEvent(string type, TutorialEventData? data = null) : Event(type)
{
    public const string AVAILABLE_MOVE_STONES = "availableMoveStones";

    public TutorialEventData? data { get; } = data;

    public override Event clone() => new TutorialEvent(type, data);
}
