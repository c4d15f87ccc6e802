using pellatrove.state;

namespace pellatrove.domain;

/// <summary>Watches how long the player has done nothing.</summary>
[NotBuiltYet]
public class DowntimeController
{
    public virtual void initialise(StateManager stateManager) { }
}
