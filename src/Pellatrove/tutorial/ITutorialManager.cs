using pellatrove.state;
using pellatrove.tutorial.steps;

namespace pellatrove.tutorial;

/// <summary>Decides which lesson comes when.</summary>
[NotBuiltYet]
public interface ITutorialManager
{
    void initialize(StateManager stateManager);
    void start();
    StateManager stateManager { get; }

    /// <summary>The lesson that was begun last.</summary>
    TutorialStepBase? currentStep { get; }
}
