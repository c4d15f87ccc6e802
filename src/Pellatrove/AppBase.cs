using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.billing;
using pellatrove.configurations;
using pellatrove.domain;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.preloader;
using pellatrove.social;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.tutorial;
using pellatrove.windows.dialogManager;
using quorlin;
using quorlin.errors;
using quorlin.events;
using vantex.display;
using Event = vantex.events.Event;
using IEventDispatcher = vantex.events.IEventDispatcher;
using Sprite = vantex.display.Sprite;

namespace pellatrove;

/// <summary>The application: it puts all services together, asks the server who plays, and opens the first screen.</summary>
/// <remarks>Its constructor does the first half. The rest follows when the <see cref="GameInitScenario"/> is through.</remarks>
public abstract partial class AppBase
{
    const string CHANNEL = "App";

    static readonly StageDisplayState[] DISPLAY_STATES =
        [StageDisplayState.FULL_SCREEN_INTERACTIVE, StageDisplayState.FULL_SCREEN, StageDisplayState.NORMAL];

    protected StateManager _stateManager;
    protected ITutorialManager _tutorialManager;
    protected DialogManager? _dialogManager;
#if DEBUG
    protected ConsoleManager? _consoleManager;
#endif
    protected IContext _context;
    protected IInjector _injector;

    /// <summary>The bus of the whole application.</summary>
    protected IEventDispatcher _ed;

    // What services take for the game on the stage.
    protected readonly Sprite _flashApp = new();
    protected readonly Sprite _dialogContainer = new() { name = "_dialogContainer" };
    protected readonly Sprite _dialogTopContainer = new() { name = "_dialogTopContainer" };
    protected readonly Sprite _loaderContainer = new() { name = "_loaderContainer" };
    protected readonly Sprite _waitScreenContainer = new() { name = "_waitScreenContainer" };

    /// <param name="appParameters">The launch parameters, see <see cref="ApplicationConfig"/>.</param>
    protected AppBase(ValueMap appParameters)
    {
        var config = ApplicationConfig.getInstance();
        config.init(appParameters);
        ApiConnector.getInstance().configure(config.token, config.apiHost, supportTurbo: config.isMobile);
        NativeAppHelper.configureConsole();
        NativeAppHelper.addDeviceInfo();
        Trackers.initTrackers();
        Trackers.AMPLITUDE.init(appParameters);
        Trackers.APPSFLYER.init(appParameters);
        Trackers.ADWORD.init(appParameters);
        PlatformInfo.setSocialPlatform(appParameters["socialPlatform"] as string);
        CategoryInitialization.sendEvent(CategoryInitialization.PRELOADER_CREATE_MAIN_CLASS);
        initialize();
    }

    public virtual IInjector injector => _injector;

    /// <summary>Installs the variant's <see cref="EmbedManager"/>.</summary>
    public virtual void setupEmbedManager() => throw new AbstractMethodError();

    /// <summary>The variant's <see cref="IGameConfiguration"/>.</summary>
    public virtual Type configuratorClass() => throw new AbstractMethodError();

    public virtual void initialize()
    {
        var config = ApplicationConfig.getInstance();
        var repository = Repository.getInstance();
        var stage = NativePreloader.flashStage!;
        stage.addEventListener(Event.DEACTIVATE, onAppExit);
        repository.setStage(Quorlin.current!.stage);
        repository.resizer.init();
        NativeAppHelper.configureStateResizeHandler();
        stage.addChild(_flashApp);
        Quorlin.current.root.addChild(ApplicationLayers.getInstance());
        setupEmbedManager();
        initInjectionContext();
        checkQuorlin();
        Analytics.track(Analytics.ACT_INIT, Analytics.ACT_INIT_MAIN);

        Ticker.getInstance().init();
        Ticker.getInstance().start();
        ApiConnector.getInstance().setup();
        SocialApi.getInstance().configure(config.config, _flashApp);
        CategoryInitialization.sendEvent(CategoryInitialization.PRELOADER_INIT_API);
        configureClasses();

        // It hears of purchases from now on.
        _injector.Get<BillingApi>();
        listenToScreenSize(repository);
        if (config.isMobile)
            Cc.logch(CHANNEL, "initialization flashVars => ", JsonExtension.toJson(config.config));
        else
            Cc.logch(CHANNEL, "version: ", VersionExtension.buildVersion);
        if (config.isAdmin) helpAdministrators();
        _injector.Get<SoundManager>().init();
        _injector.injectInto(repository);

        var scenario = _injector.Get<GameInitScenario>(config.isMobile ? "mobile" : "social");
        if (config.isMobile) repository.isMobile = true;
        _injector.MapValue(scenario);
        FPSCounter.getInstance().init();
        NativeAppHelper.configureMouseWheel();
        Analytics.configureFullscreenAnalitics(stage);
        scenario.addEventListener(Event.COMPLETE, onGameInited);
        scenario.initApi();
    }

    protected virtual void initInjectionContext()
    {
        _context = new Context();
        _context.Install(new EventDispatcherExtension());
        _context.Install(new EventCommandMapExtension());
        _context.Install(new AnalyticsExtension());
        _context.Initialise();
        _injector = _context.injector;
        _ed = _injector.Get<IEventDispatcher>();
        Methods.injector = _injector;
    }

    /// <summary>The classes of levels follow with each level.</summary>
    void configureClasses()
    {
        var configuration = (IGameConfiguration)_injector.instantiateUnmapped(configuratorClass());
        _injector.MapValue(configuration);
        configuration.configureCoreClasses();
        configuration.configureLogicClasses();
        configuration.configureUIClasses();
    }

    void listenToScreenSize(Repository repository)
    {
        foreach (var state in DISPLAY_STATES) repository.addEventListener(state.ToString(), onScreenSize);
    }

    void helpAdministrators()
    {
        Quorlin.current!.stage.addEventListener(KeyboardEvent.KEY_UP, onKeyUp);
        Quorlin.current.showStatsAt("right", "bottom");
    }
}
