using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.graphics;
using pellatrove.loader;
using pellatrove.location;
using pellatrove.state.loadViews;
using pellatrove.ui;
using pellatrove.windows.dialogManager;
using vantex.display;
using vantex.errors;
using vantex.events;

namespace pellatrove.state;

/// <summary>Leads from one screen of the game to the next.</summary>
/// <remarks>A request while a screen loads is carried out at once: what was loading is given up.</remarks>
public class StateManager : EventDispatcher
{
    /// <summary>The screens on which the player is at the map, at the tree, or in a level.</summary>
    public static readonly string[] MAP = [GameState.MAP_STATE, GameState.TUTORIAL_MAP, GameState.FRIEND_STATE];
    public static readonly string[] TREE = [GameState.TREE_STATE, GameState.TUTORIAL_TREE];
    public static readonly string[] LEVEL = [GameState.LEVEL_STATE, GameState.TUTORIAL_LEVEL, GameState.PERFOMANCE_TEST];

    const string CHANNEL = "StateManager";

    [Injected] protected IInjector _injector;
    [Injected] protected DialogManager _dialogManager;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected DowntimeController _downtimeController;

    protected Dictionary<string, Type> _stateClasses;
    protected GameState? _currentState, _oldState, _newState;
    protected bool _stateStarted;
    protected StateDO? _lastStateDO;
    protected StateEventProxy _stateEventProxy;
    protected UltimateStateLoader _stateLoader;
    protected Sprite _loaderContainer;

    /// <summary>The player has seen a screen. Until then, the preloader's picture is still there.</summary>
    bool _hasShown;

    /// <summary>The screen that is shown, or the one that loads.</summary>
    public virtual GameState? currentState { get => _currentState; set => _currentState = value; }

    /// <summary>The screen that is shown while another one loads.</summary>
    public virtual GameState? oldState => _oldState;

    public virtual StateEventProxy eventProxy => _stateEventProxy;
    public virtual DialogManager dialogManager => _dialogManager;
    public virtual Sprite loaderContainer => _loaderContainer;

    /// <summary>The application's.</summary>
    public virtual IInjector injector => _injector;

    public virtual void start(StateEventProxy eventProxy, Sprite loaderContainer)
    {
        (_stateEventProxy, _loaderContainer) = (eventProxy, loaderContainer);
        eventProxy.addEventListener(StateEvent.REQUEST_STATE, requestState);
        eventProxy.addEventListener(StateEvent.REQUEST_RELOAD_STATE, requestReloadState);
        eventProxy.addEvents(this);
        _stateClasses = [];
        initialize(null);
    }

    public virtual void initialize(Event? @event)
    {
        _downtimeController.initialise(this);
        _injector.MapOne<UltimateStateLoader>();
        _stateLoader = _injector.Get<UltimateStateLoader>();
        Repository.getInstance().resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
    }

    /// <param name="stateClass">Has a constant STATE_NAME. It replaces another one with that name.</param>
    public virtual void addState(Type stateClass)
    {
        var name = stateClass.GetField("STATE_NAME")?.GetValue(null) as string;
        if (string.IsNullOrEmpty(name))
            Cc.errorch(CHANNEL, "State class ", stateClass, "should have a static field `STATE_NAME` with it's name!");
        if (name != null) _stateClasses[name] = stateClass;
    }

    public virtual GameState? getState(string stateId) =>
        _currentState?.stateName == stateId ? _currentState : _oldState?.stateName == stateId ? _oldState : null;

    /// <summary>False while a screen loads.</summary>
    public virtual bool isStateStarted() => _stateStarted;

    public virtual void onResize(Event @event) => resize(false);

    /// <param name="initialResize">The screen has just been built, for this size.</param>
    public virtual void resize(bool initialResize)
    {
        if (!initialResize && _currentState is { initialized: true }) _currentState.resize();
        _stateLoader.centerView();
        _ed.dispatchEvent(new GameEvent(GameEvent.STATE_RESIZED));
    }

    // Requests

    /// <summary>Asks for a screen from outside of any.</summary>
    public virtual void manualStateRequest(string stateId, GameStateData? stateData = null) =>
        dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, stateId, stateData));

    public virtual void requestState(Event @event)
    {
        var request = (StateEvent)@event;
        if (_currentState?.stateName == request.stateId) Cc.warnch(CHANNEL, "State is running");
        startState(request.stateId!, request.stateData);
        updateState();
    }

    public virtual void requestReloadState(Event @event)
    {
        if (_currentState == null) throw new Error("requestReloadState currentState == null");

        var request = (StateEvent)@event;
        updateState();
        startState(request.stateId!, request.stateData, needUpdateLastState: false);
    }

    /// <summary>Closes all dialogs.</summary>
    public virtual void updateState()
    {
        _dialogManager.closeAll();
        Cc.logch(CHANNEL, "update state:", _currentState?.stateName ?? "null");
    }

    /// <summary>Begins the map or the tree again, if the player is there: the server knew something new.</summary>
    public virtual void restartMapState()
    {
        switch (_currentState?.stateName)
        {
            case GameState.MAP_STATE or GameState.TUTORIAL_MAP:
                var location = Repository.getInstance().user.findLastOpenedLocation();
                while (location > 0 && !LocationManager.isLocationExist(location)) location--;
                if (location > 0)
                    manualStateRequest(
                        _currentState.stateName, new GameStateData { location = LocationManager.getLocationById(location) });
                break;
            case GameState.TREE_STATE or GameState.TUTORIAL_TREE:
                manualStateRequest(_currentState.stateName);
                break;
        }
    }

    // Loading

    /// <param name="needUpdateLastState">Whether the way back leads to the screen that is left. Not given, it does.</param>
    public virtual void startState(string name, GameStateData? data, bool? needUpdateLastState = null)
    {
        Cc.logch(CHANNEL, "try start state:", name);
        if (!_stateClasses.TryGetValue(name, out var stateClass))
        {
            Cc.errorch(CHANNEL, "no state for:", name);
            return;
        }
        stopOldState();
        if (needUpdateLastState != false && _currentState != null)
            _stateEventProxy.lastStateDO = _lastStateDO = _currentState.createStateDO();
        leaveCurrentState();

        _stateStarted = false;
        var state = _currentState = (GameState)_injector.instantiateUnmapped(stateClass);
        _stateEventProxy.addEvents(state);
        state.setData(data);
        state.initilizeLoad();
        CoreLoader.getInstance()!.loader.addEventListener(Event.CANCEL, onStateLoadCancel);
        _stateLoader.startLoad(this, stateStarted, state, _oldState);
        Repository.getInstance().currentStateName = _currentState.stateName;
    }

    /// <summary>A screen that was shown stays until the next one has loaded. One that was still loading is given up.</summary>
    void leaveCurrentState()
    {
        var isBuilt = _currentState is { initialized: true };
        if (_currentState != null && !isBuilt) _stateEventProxy.removeEvents(_currentState);
        _oldState = _hasShown || isBuilt ? _currentState : null;
    }

    /// <summary>The player would rather stay than wait for what can't be loaded.</summary>
    public virtual void onStateLoadCancel(Event @event)
    {
        CoreLoader.getInstance()!.loader.removeEventListener(Event.CANCEL, onStateLoadCancel);
        if (_currentState != null) end(_currentState);
        (_currentState, _oldState) = (_oldState, null);
        if (_currentState == null) manualStateRequest(getDefaultStateName());
        else manualStateRequest(_currentState.stateName, _currentState.data);
    }

    /// <summary>The screen for players who can't go back to any.</summary>
    public virtual string getDefaultStateName() => GameState.TREE_STATE;

    /// <summary>Chooses what covers the screen while the next one loads.</summary>
    /// <param name="oldState">None for the first screen.</param>
    public virtual ILoadView createLoadingViewInternal(GameState? oldState, GameState newState) =>
        throw new Error("Overrider me");

    public ILoadView createLoadingView(GameState? oldState, GameState newState)
    {
        var view = createLoadingViewInternal(oldState, newState);
        _injector.injectInto(view);
        _injector.MapValue<ILoadView>(view);
        view.setStates(oldState, newState);
        view.manager = this;
        view.initialize();
        return view;
    }

    // Switching

    /// <summary>The next screen has loaded.</summary>
    public void switchState(GameState newState)
    {
        _newState = newState;
        if (_oldState != null) _oldState.active = false;
        switchStateInternal();
        resize(true);
    }

    public virtual void switchStateInternal()
    {
        _dialogManager.closeAll();
        stopOldState();
        if (!_newState!.initialized) _newState.initialize();
        _dialogManager.showEnabled = true;
        _ed.dispatchEvent(new StateEvent(StateEvent.STATE_SWITCHED, _currentState!.stateName));
    }

    public virtual void stopOldState()
    {
        if (_oldState != null) end(_oldState);
        _oldState = null;
    }

    /// <summary>The player sees the new screen.</summary>
    public virtual void stateStarted()
    {
        _hasShown = true;
        var state = _newState!;
        state.start();

        // It may have led the player on to another screen, which still loads.
        if (_currentState != state) return;

        CoreLoader.getInstance()!.loader.removeEventListener(Event.CANCEL, onStateLoadCancel);
        NotificationsManager.getInstance().initialize();
        _stateStarted = true;
        _ed.dispatchEvent(new StateEvent(StateEvent.STATE_STARTED, _currentState!.stateName));
    }

    void end(GameState state)
    {
        if (state.initialized)
        {
            state.unlockStateAssets();
            state.stop();
        }
        _stateEventProxy.removeEvents(state);
    }
}
