using vantex.events;

namespace pellatrove.game.events;

/// <summary>A count of the level has changed by a difference.</summary>
public class LevelCounterEvent(string type, string itemName, int value) : Event(type)
{
    public string itemName { get; } = itemName;
    public int difference { get; } = value;
}
