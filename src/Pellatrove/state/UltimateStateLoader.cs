using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.graphics;
using pellatrove.state.loadTasks;
using pellatrove.state.loadViews;
using pellatrove.windows.dialogManager.blocker;
using vantex.events;

namespace pellatrove.state;

/// <summary>Makes everything ready that a screen needs, behind a view that covers the screen.</summary>
public class UltimateStateLoader
{
    const string CHANNEL = nameof(UltimateStateLoader);

    static readonly Type[] LEVEL_TASKS =
    [
        typeof(LoadStart), typeof(LoadLanguage), typeof(LoadScenario), typeof(LoadAdditionalData), typeof(LoadServerData),
        typeof(LoadShowComix), typeof(LoadLockStateAssets), typeof(LoadStaticData), typeof(LoadEffectsAtlasCore),
        typeof(LoadStoneAssets), typeof(WarmUpArmaturePool), typeof(WarmUpEffectPool), typeof(PrepareFriendStoneAssets),
    ];

    static readonly Type[] TASKS =
    [
        typeof(LoadStart), typeof(LoadLanguage), typeof(LoadScenario), typeof(LoadAdditionalData), typeof(LoadServerData),
        typeof(LoadLockStateAssets), typeof(LoadStaticData),
    ];

    [Injected] protected IInjector _injector;
    [Injected] protected IEventDispatcher _ed;

    protected GameState _state;
    protected StateManager _manager;
    protected Action _onStartedCallback;

    /// <summary>None for the first screen.</summary>
    protected GameState? _oldState;

    // These three are there while a screen loads.
    protected ILoadView? _view;
    protected LoadTasksController? _loadTasks;
    protected BlockerLayerBase? _clickOverlayQuorlin;

    protected LoadTasksController? _backgroundLoadTasks;

    /// <summary>Gives up what is still loading.</summary>
    public virtual void startLoad(StateManager stateManager, Action onStartedCallback, GameState newState, GameState? oldState)
    {
        (_manager, _onStartedCallback, _state, _oldState) = (stateManager, onStartedCallback, newState, oldState);
        killOldTasks();
        if (oldState != null || newState.stateName != GameState.MAP_STATE) blockClicks();
        SessionManager.sendLoadingStateForSessionEnd(true);
        _view = stateManager.createLoadingView(oldState, newState);
        if (Array.IndexOf(StateManager.LEVEL, newState.stateName) < 0)
        {
            createTasks();
            return;
        }
        CategoryLevels.loadLevelTime = TimeUtil.localTimeSeconds;
        _ed.dispatchEvent(new GameEvent(GameEvent.HIDE_BONUS_PANEL));
        createLevelTasks();
    }

    /// <summary>Adds a task to a list if there is anything for it to do.</summary>
    public virtual void createTask(LoadTasksController controller, Type taskClass)
    {
        var task = (AbstractLoadTask)_injector.instantiateUnmapped(taskClass);
        (task.state, task.oldState) = (_state, _oldState);
        if (task.needLoad()) controller.addTask(task);
    }

    public virtual void createLevelTasks() => run(LEVEL_TASKS);

    public virtual void createTasks()
    {
        run(TASKS);
        startBackgroundTasks();
    }

    /// <summary>Loads what levels need while the player is still elsewhere.</summary>
    public virtual void startBackgroundTasks()
    {
        if (_backgroundLoadTasks != null) return;

        _backgroundLoadTasks = new LoadTasksController();
        createTask(_backgroundLoadTasks, typeof(LoadEffectsAtlasCore));
        _backgroundLoadTasks.startLoad();
    }

    public virtual void killOldTasks()
    {
        unblockClicks();
        if (_loadTasks != null)
        {
            forgetTasks(_loadTasks);
            _loadTasks.dispose();
            _loadTasks = null;
        }
        _view?.updateProgress(0);
        _view?.killView();
        _view = null;
    }

    public virtual void completeLoad(Event @event)
    {
        forgetTasks(_loadTasks!);
        _loadTasks = null;
        completeAll();
    }

    public virtual void progressLoad(Event @event)
    {
        var progress = _loadTasks!.progress;
        _view!.updateProgress(double.IsNaN(progress) ? 0 : (int)(progress * 100));
    }

    /// <summary>The window has another size.</summary>
    public virtual void centerView() => _view?.resize();

    public virtual void completeAll()
    {
        var state = _state;
        _view = null;
        unblockClicks();
        Cc.logch(CHANNEL, "completeAll", state.stateName);
        state.active = true;
        state.show();

        // It may have led the player on to another screen at once.
        if (_state != state) return;

        SessionManager.sendLoadingStateForSessionEnd(false);
        _onStartedCallback();
    }

    public virtual void destroy()
    {
        Cc.logch(CHANNEL, "destroy", _state.stateName);
        _injector.Unmap(typeof(ILoadView));
    }

    void run(Type[] taskClasses)
    {
        var tasks = _loadTasks = new LoadTasksController();
        foreach (var taskClass in taskClasses) createTask(tasks, taskClass);
        createTask(tasks, _oldState == null ? typeof(LoadFirstFinish) : typeof(LoadFinish));
        tasks.addEventListener(LoadTaskEvent.PROGRESS, progressLoad);
        tasks.addEventListener(LoadTaskEvent.COMPLETE, completeLoad);
        tasks.startLoad();
    }

    void forgetTasks(LoadTasksController tasks)
    {
        tasks.removeEventListener(LoadTaskEvent.PROGRESS, progressLoad);
        tasks.removeEventListener(LoadTaskEvent.COMPLETE, completeLoad);
    }

    void blockClicks()
    {
        Cc.logch("lock", CHANNEL);
        _clickOverlayQuorlin = ApplicationLayers.getInstance().clickBlocker.createTransparentBlocker();
    }

    void unblockClicks()
    {
        if (_clickOverlayQuorlin == null) return;

        Cc.logch("unlock", CHANNEL);
        _clickOverlayQuorlin.destroy();
        _clickOverlayQuorlin = null;
    }
}
