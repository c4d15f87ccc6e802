using System;
using injection;
using pellatrove.state.loadViews;
using pellatrove.windows.dialogManager;
using vantex.display;
using vantex.events;

namespace pellatrove.state;

/// <summary>Leads from one screen of the game to the next.</summary>
[NotBuiltYet]
public class StateManager : EventDispatcher
{
    public static readonly string[] MAP = [GameState.MAP_STATE, GameState.TUTORIAL_MAP, GameState.FRIEND_STATE];
    public static readonly string[] TREE = [GameState.TREE_STATE, GameState.TUTORIAL_TREE];
    public static readonly string[] LEVEL = [GameState.LEVEL_STATE, GameState.TUTORIAL_LEVEL, GameState.PERFOMANCE_TEST];

    [Injected] protected IInjector _injector;
    [Injected] protected DialogManager _dialogManager;
    [Injected] protected IEventDispatcher _ed;

    protected GameState? _currentState, _oldState, _newState;
    protected StateEventProxy _stateEventProxy;
    protected Sprite _loaderContainer;

    /// <summary>The screen that is shown, or the one that loads.</summary>
    public virtual GameState? currentState { get => _currentState; set => _currentState = value; }

    /// <summary>The screen that is shown while another one loads.</summary>
    public virtual GameState? oldState => _oldState;

    public virtual StateEventProxy eventProxy => _stateEventProxy;
    public virtual DialogManager dialogManager => _dialogManager;
    public virtual Sprite loaderContainer => _loaderContainer;

    public virtual void start(StateEventProxy eventProxy, Sprite loaderContainer) { }

    /// <summary>Asks for a screen from outside of any.</summary>
    public virtual void manualStateRequest(string stateId, GameStateData? stateData = null) { }

    public virtual void initialize(Event? @event) { }
    public virtual void addState(Type stateClass) { }
    public virtual void onResize(Event @event) { }
    public virtual void resize(bool initialResize) { }
    public virtual bool isStateStarted() => false;
    public virtual void switchStateInternal() { }
    public virtual void stopOldState() { }
    public virtual void startState(string name, GameStateData? data, bool? needUpdateLastState = null) { }
    public virtual void onStateLoadCancel(Event @event) { }
    public virtual string getDefaultStateName() => GameState.TREE_STATE;
    public virtual void stateStarted() { }
    public virtual void requestState(Event @event) { }
    public virtual void requestReloadState(Event @event) { }
    public virtual void updateState() { }
    public virtual void restartMapState() { }
    public virtual ILoadView createLoadingViewInternal(GameState? oldState, GameState newState) => throw new NotImplementedException();
    public virtual GameState? getState(string stateId) => null;
    public void switchState(GameState newState) { }
    public ILoadView createLoadingView(GameState? oldState, GameState newState) => throw new NotImplementedException();
}
