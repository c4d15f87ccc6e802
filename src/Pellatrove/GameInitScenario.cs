using vantex.events;

namespace pellatrove;

/// <summary>Asks the server for everything that the game needs to begin.</summary>
[NotBuiltYet]
public class GameInitScenario : EventDispatcher
{
    /// <summary>It sends "complete" when it is.</summary>
    public virtual bool completed => true;
}
