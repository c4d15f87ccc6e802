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
    public virtual StateManager stateManager { get; private set; }

    public virtual void initialize(StateManager stateManager)
    {
        this.stateManager = stateManager;
        var view = _injector.instantiateUnmapped<TutorialView>();
        _injector.MapValue<ITutorialView>(view);
        Repository.getInstance().resizer.addEventListener(
            GameResizer.GAME_RESIZE_EVENT, _ => Delayed.call0(AFTER_RESIZE, view.resize));
    }

    public virtual void start() { }
}
