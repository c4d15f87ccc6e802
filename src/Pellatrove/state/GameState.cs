using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.game;
using pellatrove.loader;
using pellatrove.sound;
using pellatrove.ui.constructor;
using pellatrove.windows.dialogManager;
using quorlin.display;
using vantex.errors;
using vantex.geom;
using Event = vantex.events.Event;
using EventDispatcher = vantex.events.EventDispatcher;

namespace pellatrove.state;

/// <summary>The base of every screen. Each has a constant STATE_NAME, and is made anew whenever the player comes to it.</summary>
/// <remarks>
/// In its life come: <see cref="setData"/> and <see cref="initilizeLoad"/>; the loading; <see cref="initialize"/>;
/// <see cref="show"/> and <see cref="start"/>; <see cref="hide"/>, <see cref="unlockStateAssets"/> and <see cref="stop"/>.
/// A screen that is left while it loads is never initialised, nor stopped.
/// </remarks>
public abstract class GameState : EventDispatcher
{
    public const string MAIN_MENU = "main_menu_state";
    public const string PRELOADER_STATE = "preloader_state";
    public const string FRIEND_STATE = "friend_state";
    public const string MAP_STATE = "map_state";
    public const string LEVEL_STATE = "level_state";
    public const string TREE_STATE = "tree_state";
    public const string TUTORIAL_LEVEL = "tutorial_level";
    public const string TUTORIAL_MAP = "tutorial_map";
    public const string TUTORIAL_TREE = "tutorial_tree";
    public const string PERFOMANCE_TEST = "perfomance_test";

    /// <summary>The screen sends it when <see cref="loadServerData"/> has brought everything.</summary>
    public const string COMPLETE_LOAD_SERVER_DATA = "completeLoadServerData";

    public const string HIDE_COMPLETE = "hide_complete";
    public const string SHOW_COMPLETE = "show_complete";

    /// <summary>Seconds until the frames of a new screen count: its first ones are slow.</summary>
    const float SETTLING = 2;

    [Injected] protected DialogManager _dialogManager;
    [Injected] protected SoundManager _soundManager;

    protected GameStateData? _stateData;
    protected bool _initialized;
    protected readonly string _debugChannelName;

    protected GameState() => _debugChannelName = GetType().Name;

    public virtual string stateName => throw new IllegalOperationError("Abstract Method");
    public virtual Rectangle stateBounds => throw new IllegalOperationError("Abstract Method");
    public virtual DialogManager dialogManager => _dialogManager;

    /// <summary>Where the screen draws.</summary>
    public virtual DisplayObjectContainer? container => null;
    public virtual DisplayObjectContainer? uiContainer => null;
    public virtual UIOrientation? ui => null;
    public virtual bool initialized => _initialized;

    /// <summary>The player sees the screen and can use it.</summary>
    public virtual bool active { get; set; }

    public virtual GameStateData? data => _stateData;

    [AfterInjection]
    public virtual void postConstruct() { }

    public virtual void setData(GameStateData? data) => _stateData = data;

    public virtual void initilizeLoad() { }

    public virtual bool getAnimation(GameState? oldState) => oldState != null && oldState.stateName != stateName;

    /// <summary>Builds the screen. All that it needs is loaded, and the old screen is gone.</summary>
    public virtual void initialize()
    {
        _initialized = true;
        Analytics.track(Analytics.ACT_INIT, Analytics.ACT_STATE_LOADED, stateName);
    }

    public virtual bool needLoadServerData() => false;
    public virtual void loadServerData() { }
    public virtual bool needLoad() => false;

    /// <summary>Answers the loader of the screen's files; none when there is nothing to wait for.</summary>
    public virtual CoreResourceLoader? load() => null;

    /// <summary>The player sees the screen.</summary>
    public virtual void start()
    {
        Delayed.call0(SETTLING, FPSCounter.getInstance().reset);
        Analytics.currentState = this;
    }

    public virtual void show() => dispatchEvent(new Event(SHOW_COMPLETE));

    /// <summary>Ends with <see cref="HIDE_COMPLETE"/>, which may come before this returns.</summary>
    public virtual bool hide()
    {
        dispatchEvent(new Event(HIDE_COMPLETE));
        return false;
    }

    public virtual void showUI() { }
    public virtual void hideUI() { }

    /// <summary>The window has another size.</summary>
    public virtual void resize() { }

    public virtual void stop() => _initialized = false;

    public virtual StateDO createStateDO() => new(stateName, data);

    public virtual Point getBoostersPosition() => new(808, 260);

    /// <summary>The back key, when no dialog wants it.</summary>
    /// <returns>Whether the screen has taken it.</returns>
    public virtual bool onEscapeButtonClicked() => false;

    /// <summary>Keeps what the screen needs from being thrown away while it is loaded.</summary>
    public virtual void lockStateAssets() { }
    public virtual void unlockStateAssets() { }
}
