using pellatrove.state;

namespace pellatrove;

/// <summary>The commands with which administrators try things out.</summary>
[NotBuiltYet]
public class ConsoleManager(StateManager stateManager)
{
    protected readonly StateManager _stateManager = stateManager;
}
