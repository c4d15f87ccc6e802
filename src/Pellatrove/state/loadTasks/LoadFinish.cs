using injection;
using pellatrove.game;
using pellatrove.loader;
using pellatrove.misc;
using pellatrove.state.loadViews;
using vantex.events;

namespace pellatrove.state.loadTasks;

/// <summary>Changes from the old screen to the new one behind the view, and takes the view away.</summary>
public class LoadFinish : AbstractLoadTask
{
    /// <summary>Seconds in which the old screen can let go of its things.</summary>
    const float DELAY_BEFORE_UNLOAD = 0.01f;

    [Injected] protected ILoadView _loadView;
    [Injected] protected StateManager _stateManager;

    /// <summary>Building the new screen may itself have led to another one.</summary>
    bool _isDestroyed;

    public override double percents => 0.01;
    public override bool needLoad() => true;

    public override void loadInternal()
    {
        if (_oldState == null)
        {
            prepareView();
            return;
        }
        _oldState.addEventListener(GameState.HIDE_COMPLETE, completeHide);
        _oldState.hide();
    }

    public override void destroy()
    {
        _isDestroyed = true;
        _oldState?.removeEventListener(GameState.HIDE_COMPLETE, completeHide);
        Delayed.killCallsTo(switchStates);
        Delayed.killCallsTo(unload);
        Delayed.killTweensOf(this);
    }

    void completeHide(Event @event)
    {
        _oldState!.removeEventListener(GameState.HIDE_COMPLETE, completeHide);
        prepareView();
    }

    void prepareView() => _loadView.preStateView(switchStates);

    void switchStates()
    {
        if (_isDestroyed) return;

        CoreLoader.getInstance()!.loader.removeAll();
        _stateManager.switchState(_state);
        if (!_isDestroyed) Delayed.call0(DELAY_BEFORE_UNLOAD, unload);
    }

    void unload() => NativeAppHelper.unloadResources(endView);

    void endView()
    {
        if (!_isDestroyed) _loadView.endView(dispatchCompleteEvent);
    }
}
