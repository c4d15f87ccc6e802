using vantex.events;

namespace pellatrove.graphics;

/// <summary>A message between the board and its level.</summary>
[NotBuiltYet]
public class GameEvent(string type, object? data = null) : Event(type)
{
    public const string APPLY_BOOSTER = "applyBooster";
    public const string BOOSTER_SIMPLIFICATION = "boosterSimplification";
    public const string PATH_FOUND = "pathFound";
    public const string EXPLOSION_VIEW_COMPLETE = "explosionViewComplete";

    public object? data { get; } = data;
}
