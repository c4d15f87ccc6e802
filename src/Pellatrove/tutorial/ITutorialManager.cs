using pellatrove.state;
using pellatrove.tutorial.steps;

namespace pellatrove.tutorial;

/// <summary>Decides which lesson comes when.</summary>
public interface ITutorialManager
{
    /// <summary>Comes once, before all else.</summary>
    void initialize(StateManager stateManager);

    /// <summary>Reads the script.</summary>
    void start();

    /// <summary>Ends the lessons that are being given. They can begin anew.</summary>
    void stop();

    /// <summary>The lesson that was begun last.</summary>
    TutorialStepBase? currentStep { get; }

    StateManager stateManager { get; }
}
