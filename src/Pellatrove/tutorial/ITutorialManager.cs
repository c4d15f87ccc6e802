using pellatrove.state;

namespace pellatrove.tutorial;

/// <summary>Decides which lesson comes when.</summary>
[NotBuiltYet]
public interface ITutorialManager
{
    void initialize(StateManager stateManager);
    void start();
}
