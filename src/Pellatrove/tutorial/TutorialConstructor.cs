using pellatrove.state;
using pellatrove.tutorial.steps;

namespace pellatrove.tutorial;

/// <summary>Leads new players through the lessons that the server's script describes.</summary>
[NotBuiltYet]
public class TutorialConstructor : ITutorialManager
{
    public virtual TutorialStepBase? currentStep => null;
    public virtual void initialize(StateManager stateManager) { }
    public virtual void start() { }
}
