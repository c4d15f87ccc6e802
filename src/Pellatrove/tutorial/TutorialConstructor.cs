using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.state;
using pellatrove.tutorial.steps;
using pellatrove.ui;

namespace pellatrove.tutorial;

/// <summary>Leads new players through the lessons that the server's script describes.</summary>
[NotBuiltYet]
public class TutorialConstructor : ITutorialManager
{
    /// <summary>Seconds until everything on the screen has its new place.</summary>
    const float AFTER_RESIZE = 0.05f;

    [Injected] protected IInjector _injector;

    public virtual TutorialStepBase? currentStep => null;

    public virtual void initialize(StateManager stateManager)
    {
        var view = new TutorialView(_injector.Get<ITutorialMessage>());
        _injector.MapValue<ITutorialView>(view);
        ApplicationLayers.getInstance().tutorialLayer.addChild(view);
        Repository.getInstance().resizer.addEventListener(
            GameResizer.GAME_RESIZE_EVENT, _ => Delayed.call0(AFTER_RESIZE, view.resize));
    }

    public virtual void start() { }
}
