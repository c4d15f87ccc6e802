using quorlin.events;

namespace rigwell.events;

/// <summary>An armature's slots have a new order.</summary>
public class ArmatureEvent(string type) : Event(type)
{
    public const string Z_ORDER_UPDATED = "zOrderUpdated";
}
