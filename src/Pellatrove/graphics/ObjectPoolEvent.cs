using vantex.events;

namespace pellatrove.graphics;

/// <summary>News of a pool of display objects.</summary>
public class ObjectPoolEvent(string type) : Event(type)
{
    public const string INIT_COMPLETE = "poolInitComplete";
}
