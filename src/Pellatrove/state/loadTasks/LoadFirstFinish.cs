using injection;
using pellatrove.game;
using pellatrove.loader;
using pellatrove.misc;
using pellatrove.preloader;
using pellatrove.state.loadViews;
using pellatrove.windows.dialogManager;

namespace pellatrove.state.loadTasks;

/// <summary>Brings the first screen, in the place of the preloader's picture.</summary>
public class LoadFirstFinish : AbstractLoadTask
{
    [Injected] protected StateManager _stateManager;
    [Injected] protected DialogManager _dialogManager;
    [Injected] protected ILoadView _loadView;

    protected BasePreloader? _preloader;
    bool _isDestroyed;

    public override double percents => 0;
    public override bool needLoad() => true;

    public override void loadInternal()
    {
        _preloader = BasePreloader.getInstance();
        _loadView.preStateView(showState);
    }

    public override void destroy()
    {
        _isDestroyed = true;
        Delayed.killCallsTo(showState);
    }

    void showState()
    {
        if (_isDestroyed) return;

        _preloader?.cancelStateStackCheck();
        reportStage("PreloaderStartedState");
        _dialogManager.initWaitView();
        _dialogManager.setWaitScreenVisible(false);
        CoreLoader.getInstance()!.loader.removeAll();
        _stateManager.switchState(_state);
        _preloader?.complete();
        dispatchCompleteEvent();
        NativeAppHelper.unloadResources(() => _loadView.endView(null));
    }
}
