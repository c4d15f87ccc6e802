using com.morvane.pellatrove.analytics;
using com.morvane.pellatrove.analytics.commands;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game.commands;
using pellatrove.game.quests;
using pellatrove.graphics;
using pellatrove.locale;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.preloader;
using pellatrove.social;
using pellatrove.state;
using pellatrove.tutorial;
using pellatrove.ui.accrualsEffect;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pellatrove.windows.popupGameUpdate;
using quorlin.errors;
using vantex.events;

namespace pellatrove;

// The second half of the start: the player is known, and the first screen comes.
public abstract partial class AppBase
{
    /// <summary>Those of the first move, so that it doesn't pay for them.</summary>
    static readonly Type[] FIRST_COMMANDS =
    [
        typeof(ExplodeCombinationsCommand), typeof(InteractionCommand), typeof(SwapCommand), typeof(SwipeCommand),
        typeof(StonesExplodedCommand), typeof(FallStonesOnStartCommand), typeof(UpdateMovesCountCommand), typeof(ShowFlyToPanelCommand),
        typeof(AnaliticsCombinationsCommand),
    ];

    /// <summary>What the player has won can't be written, and he was told.</summary>
    bool _isUnsaved;

    /// <summary>Asks for the first screen.</summary>
    public virtual void startStateInternal() => throw new AbstractMethodError();

    /// <summary>The classes of all screens.</summary>
    public virtual List<Type> getGameStates() => [];

    /// <summary>Those of the lessons.</summary>
    public virtual List<Type> getTutorialStates() => [];

    public virtual void onGameInited(Event @event)
    {
        Cc.logch(CHANNEL, "----- Scenario inited -----");
        Repository.getInstance().adManager.initialize();
        ((IEventDispatcher)@event.target!).removeEventListener(Event.COMPLETE, onGameInited);
        CategoryInitialization.sendEvent(CategoryInitialization.PRELOADER_INIT_API_SERVER);
        GameAnalyticsTracker.configure();
        _injector.Get<QuestManager>().initialize();
        StoneViewFactory.initialize(_injector.Get<StoneViewClassMap>());
        _ed.dispatchEvent(new AnalyticsEvent(AnalyticsEvent.SCENARIO_LOADED));
        configureStateManager();
        startGame();
        SocialLoginManager.initilize();
    }

    public virtual void configureStateManager()
    {
        Cc.logch(CHANNEL, "<< configure state manager");
        _dialogManager = _injector.Get<DialogManager>();
        _dialogManager.start(_dialogContainer, _dialogTopContainer, _waitScreenContainer);
        _stateManager = _injector.Get<StateManager>();
        _stateManager.start(new StateEventProxy(), _loaderContainer);
        CategoryPayments.stateManager = _stateManager;
        foreach (var container in new[] { _dialogContainer, _loaderContainer, _dialogTopContainer, _waitScreenContainer })
            _flashApp.addChild(container);
        populateGameStates();
#if DEBUG
        if (ApplicationConfig.getInstance().isAdmin) helpDevelopers();
#endif
    }

#if DEBUG
    void helpDevelopers()
    {
        _injector.injectInto(_consoleManager = new ConsoleManager(_stateManager));
        _stateManager.addState(typeof(PerfomanceTestState));
    }
#endif

    public virtual void populateGameStates() => getGameStates().ForEach(_stateManager.addState);

    public virtual void populateTutorialStates() => getTutorialStates().ForEach(_stateManager.addState);

    public virtual void startGame()
    {
        Cc.logch(CHANNEL, "<< startGame");
        warmUpCommands();
        BasePreloader.getInstance()?.cancelStackCheck();
        Analytics.track(Analytics.ACT_INIT, Analytics.ACT_INIT_LOADED);
        startTutorial();
        CategoryInitialization.sendEvent(CategoryInitialization.PRELOADER_START_STATE);
        startState();
        Analytics.track(Analytics.ACT_INIT, Analytics.ACT_INIT_COMPLETE);
        Analytics.track(Analytics.ACT_TIMING, Analytics.ACT_LOAD, Analytics.loadLabel(JSCallbackManagerNative.getLoadTime()));
    }

    public virtual void warmUpCommands()
    {
        foreach (var command in FIRST_COMMANDS) _injector.Prepare(command);
        AccrualsEffect.init();
    }

    public virtual void startTutorial()
    {
        Cc.logch(CHANNEL, "<< startTutorial");
        populateTutorialStates();
        _tutorialManager = _injector.Get<ITutorialManager>();
        _tutorialManager.initialize(_stateManager);
        _tutorialManager.start();
    }

    void startState()
    {
        Cc.logch(CHANNEL, "<< startState");
        Repository.getInstance().eventDispatcher.addEventListener(StateEvent.STATE_STARTED, onFirstStateStarted);
        startStateInternal();
    }

    public virtual void onFirstStateStarted(Event @event)
    {
        Cc.logch(CHANNEL, "<< onFirstStateStarted");
        NativePreloader.flashStage?.removeEventListener(Event.DEACTIVATE, onAppExit);
        Repository.getInstance().eventDispatcher.removeEventListener(StateEvent.STATE_STARTED, onFirstStateStarted);
        Repository.getInstance().gameStarted = true;
        if (!ApplicationConfig.getInstance().isMobile) return;

        // Not before: its dialog needs what the first screen has loaded.
        FullDiskManager.registerFullDiskErrorCallback(onFullDiskErrorHandler);
        checkSaving();
        Repository.getInstance().eventDispatcher.addEventListener(StateEvent.STATE_STARTED, onStateStarted);
        if (InternetExtension.isConnectionAvaliable) checkUpdates();
    }

    /// <summary>A disk may fail later, too. Who is in a level then learns it on the map.</summary>
    void onStateStarted(Event @event)
    {
        if (Repository.getInstance().isSoftUpdateWindowAllowedToShowNow()) checkSaving();
    }

    /// <summary>Who can't save must know it before he plays on. Once is enough, as long as it lasts.</summary>
    void checkSaving()
    {
        var (store, wasUnsaved) = (LocalUserDataProcessor.getInstance(), _isUnsaved);
        store.flush();
        _isUnsaved = store.isUnsaved;
        // Of a full disk he reads in another dialog, which lets none open beside it.
        if (!_isUnsaved || wasUnsaved) return;

        _dialogManager!.createWindow(DialogList.ALERT_DIALOG, new AlertDialogParams
        {
            title = T.text("not_saved_title"), message = T.text("not_saved_message"), textOk = T.text("common_btnOk"),
        }, top: true);
    }

    void checkUpdates()
    {
        var config = ApplicationConfig.getInstance();
        Cc.log("Checking game updates");
        Cc.log("current version: ", VersionExtension.bundleVersion);
        Cc.log("actual version: ", config.actualBundleVersion);
        if (VersionExtension.bundleVersion >= config.actualBundleVersion) return;

        Cc.log("Game requires update, showing update windows with forceUpdate = ", config.forceUpdate);
        _dialogManager!.createWindow(DialogList.POPUP_GAME_UPDATE, new GameUpdateParams
        {
            forceUpdate = config.forceUpdate,
            title = T.domainText(PopupGameUpdate.TRANSLATION_DOMAIN, "title_mob"),
            message = T.domainText(PopupGameUpdate.TRANSLATION_DOMAIN, "message_mob"),
            updateBtnText = T.domainText(PopupGameUpdate.TRANSLATION_DOMAIN, "update_mob"),
        }, top: true);
    }
}
