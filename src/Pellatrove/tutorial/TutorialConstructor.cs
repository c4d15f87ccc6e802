using injection;
using pellatrove.state;
using pellatrove.tutorial.steps;

namespace pellatrove.tutorial;

/// <summary>Leads new players through the lessons that the server's script describes.</summary>
[NotBuiltYet]
public class TutorialConstructor : ITutorialManager
{
    [Injected] protected IInjector _injector;

    public virtual TutorialStepBase? currentStep => null;

    public virtual void initialize(StateManager stateManager)
    {
        var view = new TutorialView();
        _injector.MapValue<ITutorialView>(view);
        ApplicationLayers.getInstance().tutorialLayer.addChild(view);
    }

    public virtual void start() { }
}
