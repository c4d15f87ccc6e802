using injection;
using vantex.events;

namespace pellatrove.state.loadTasks;

/// <summary>Waits until the server has told the game all that it needs to begin.</summary>
public class LoadScenario : AbstractLoadTask
{
    [Injected] protected GameInitScenario _initScenario;

    public override double percents => 0;
    public override bool needLoad() => !_initScenario.completed;
    public override void loadInternal() => _initScenario.addEventListener(Event.COMPLETE, completeLoadScenario);
    public override void destroy() => _initScenario.removeEventListener(Event.COMPLETE, completeLoadScenario);

    void completeLoadScenario(Event @event)
    {
        destroy();
        reportStage("PreloaderTaskLoadScenario");
        dispatchCompleteEvent();
    }
}
