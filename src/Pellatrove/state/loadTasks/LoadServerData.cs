using vantex.events;

namespace pellatrove.state.loadTasks;

/// <summary>Waits for what the screen asks of the server.</summary>
public class LoadServerData : AbstractLoadTask
{
    public override double percents => 0;
    public override bool needLoad() => _state.needLoadServerData();

    public override void loadInternal()
    {
        _state.addEventListener(GameState.COMPLETE_LOAD_SERVER_DATA, completeLoadServerDataHandler);
        _state.loadServerData();
    }

    public override void destroy() =>
        _state.removeEventListener(GameState.COMPLETE_LOAD_SERVER_DATA, completeLoadServerDataHandler);

    void completeLoadServerDataHandler(Event @event)
    {
        destroy();
        reportStage("PreloaderTaskLoadServData");
        dispatchCompleteEvent();
    }
}
