using injection;
using pellatrove.loader;
using pellatrove.state.loadViews;
using pellatrove.ui;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using vantex.errors;
using vantex.events;
using Xunit;
using Quad = quorlin.display.Quad;
using QuorlinSprite = quorlin.display.Sprite;

namespace pellatrove.state;

public sealed class StateManagerTests : ScreenTestBase
{
    static readonly List<string> _log = [];

    readonly Context _context = new();
    readonly StateManager _states;
    readonly StateEventProxy _proxy = new();

    public StateManagerTests()
    {
        _log.Clear();
        var (bus, loader, dialogs) = (new Bus(), new Loaded(), new Dialogs());
        _context.injector.MapValue<IEventDispatcher>(bus);
        _context.injector.MapValue<CoreLoader>(loader);
        _context.injector.MapValue<DialogManager>(dialogs);
        foreach (var service in new[] { typeof(sound.SoundManager), typeof(domain.DowntimeController) })
            _context.injector.MapOne(service);
        _context.injector.MapOne<GameInitScenario, KnownPlayer>();
        _context.injector.MapOne<StateManager, States>();
        _states = _context.injector.Get<StateManager>();
        _states.start(_proxy, new vantex.display.Sprite());
        foreach (var state in new[] { typeof(A), typeof(B), typeof(C) }) _states.addState(state);
    }

    [Fact]
    public void theOldScreenGoesWhenTheNewOneIsReady()
    {
        show("A");
        request(new GameStateData { reload = true });

        Assert.Equal(["B setData", "B initilizeLoad", "B lock", "A hide", "A unlock", "A stop", "B initialize", "stateSwitched B"], _log);
        Assert.False(_states.isStateStarted());
        _log.Clear();
        step(4);
        Assert.Equal(["B show", "B start", "stateStarted B"], _log);
        Assert.True(_states.currentState!.active);
        Assert.True(_states.currentState.data!.reload);

        void request(GameStateData data) => _states.currentState!.dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, "B", data));
    }

    [Fact]
    public void aScreenThatStillLoadsIsGivenUpForAnother()
    {
        show("A");
        Screen.waits = true;
        _states.manualStateRequest("B");
        var givenUp = _states.currentState!;
        Screen.waits = false;
        _states.manualStateRequest("C");
        Assert.Contains("A stop", _log);
        givenUp.dispatchEvent(new Event(GameState.COMPLETE_LOAD_SERVER_DATA));
        givenUp.dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, "A"));
        step(4);
        Assert.Equal("C", _states.currentState!.stateName);
        Assert.DoesNotContain("B initialize", _log);

        _states.currentState.dispatchEvent(new StateEvent(StateEvent.REQUEST_LAST_STATE));
        step(4);
        Assert.Equal("B", _states.currentState.stateName);
        Assert.NotSame(givenUp, _states.currentState);
        Assert.Equal(0, ApplicationLayers.getInstance().clickBlocker.numChildren);
    }

    /// <summary>Otherwise the preloader's picture would stay over the screen.</summary>
    [Fact]
    public void theFirstScreenIsStillTheFirstWhenItIsAskedForAgain()
    {
        Screen.waits = true;
        _states.manualStateRequest("A");
        Screen.waits = false;
        _states.manualStateRequest("A");
        Assert.Equal(["view first", "view first"], _log.FindAll(static line => line.StartsWith("view")));
        Assert.Single(_log, "wait screen made");
        Assert.Single(_log, "stateStarted A");
    }

    [Fact]
    public void aScreenMayLeadOnAtOnce()
    {
        show("A");
        Screen.whenShown = () => _states.manualStateRequest("C");
        _states.manualStateRequest("B");
        step(8);
        Assert.DoesNotContain("B start", _log);
        Assert.Equal("C start", _log[^2]);
        Assert.Equal("stateStarted C", _log[^1]);
    }

    /// <summary>The next screen still loads, and its player can give that up.</summary>
    [Fact]
    public void aScreenThatLeadsOnWhenItStartsHasNotStartedTheNext()
    {
        show("A");
        Screen.whenStarted = () =>
        {
            Screen.waits = true;
            _states.manualStateRequest("C");
        };
        _states.manualStateRequest("B");
        step(8);
        Assert.False(_states.isStateStarted());
        Assert.DoesNotContain("stateStarted C", _log);

        Screen.waits = false;
        CoreLoader.getInstance()!.loader.dispatchEvent(new Event(Event.CANCEL));
        step(8);
        Assert.Equal("stateStarted B", _log[^1]);
    }

    [Fact]
    public void whoGivesUpLoadingStaysWhereHeWas()
    {
        show("A");
        Screen.waits = true;
        _states.manualStateRequest("B");
        Screen.waits = false;
        CoreLoader.getInstance()!.loader.dispatchEvent(new Event(Event.CANCEL));
        step(4);
        Assert.Equal("A", _states.currentState!.stateName);
        Assert.Equal("stateStarted A", _log[^1]);
    }

    [Fact]
    public void requestsThatCantBeGrantedChangeNothing()
    {
        Assert.Throws<Error>(() => _states.dispatchEvent(new StateEvent(StateEvent.REQUEST_RELOAD_STATE, "A")));
        Assert.Throws<IllegalOperationError>(() => _states.dispatchEvent(new StateEvent(StateEvent.REQUEST_LAST_STATE)));
        show("A");
        _states.manualStateRequest("nowhere");
        step(4);
        Assert.Equal("A", _states.currentState!.stateName);
        Assert.True(_states.isStateStarted());
    }

    [Fact]
    public void aLoaderThatEndsForgetsItsView()
    {
        show("A");
        Assert.NotNull(_states.injector.getMappingType(typeof(ILoadView)));
        _states.injector.Get<UltimateStateLoader>().destroy();
        Assert.Null(_states.injector.getMappingType(typeof(ILoadView)));
    }

    /// <summary>As a lesson does, which takes the place of a level.</summary>
    [Fact]
    public void somebodyMayAnswerRequestsInHisOwnWay()
    {
        _proxy.addProcessor(new Detour());
        show("A");
        Assert.Equal("C", _states.currentState!.stateName);
        _proxy.removeProcessor();
        show("A");
        Assert.Equal("A", _states.currentState!.stateName);
    }

    [Fact]
    public void whatIsShownAlreadyCanBeAScreen()
    {
        var shown = new QuorlinSprite();
        shown.addChild(new Quad(30, 20));
        var screen = new PreloaderState(shown);
        Assert.Equal(("preloader_state", 30, 20), (screen.stateName, screen.stateBounds.width, screen.stateBounds.height));
        Assert.Same(shown, screen.container);
        Assert.Equal([false, false, true], new GameState?[] { null, screen, new A() }.Select(screen.getAnimation));
        Assert.Equal((808, 260), (screen.getBoostersPosition().x, screen.getBoostersPosition().y));
    }

    void show(string state)
    {
        _states.manualStateRequest(state);
        step(4);
        _log.Clear();
    }

    public override void Dispose()
    {
        (Screen.waits, Screen.whenShown, Screen.whenStarted) = (false, null, null);
        _context.Destroy();
        base.Dispose();
    }

    /// <summary>Everything that screens share is there.</summary>
    sealed class Loaded : CoreLoader
    {
        public override bool commonCoreReady => true;
        public override bool isNeedLoadLanguage() => false;
        public override CoreResourceLoader loadFieldGfxCore() => loader;
    }

    sealed class A : Screen { public const string STATE_NAME = "A"; }
    sealed class B : Screen { public const string STATE_NAME = "B"; }
    sealed class C : Screen { public const string STATE_NAME = "C"; }

    class Screen : GameState
    {
        /// <summary>The server doesn't answer.</summary>
        public static bool waits;

        public static Action? whenShown, whenStarted;

        public override string stateName => GetType().Name;

        public override void setData(GameStateData? data) { base.setData(data); log("setData"); }
        public override void initilizeLoad() => log("initilizeLoad");
        public override bool needLoadServerData() => waits;
        public override void lockStateAssets() => log("lock");
        public override void unlockStateAssets() => log("unlock");
        public override void initialize() { base.initialize(); log("initialize"); }
        public override bool hide() { log("hide"); return base.hide(); }
        public override void stop() { base.stop(); log("stop"); }

        public override void show()
        {
            log("show");
            base.show();
            var next = whenShown;
            whenShown = null;
            next?.Invoke();
        }

        public override void start()
        {
            base.start();
            log("start");
            var next = whenStarted;
            whenStarted = null;
            next?.Invoke();
        }

        void log(string what) => _log.Add($"{stateName} {what}");
    }

    sealed class Detour : IStateEventProxyProcessor
    {
        public bool processStateEvent(StateEvent stateEvent, StateEventProxy proxy)
        {
            proxy.dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, "C"));
            return true;
        }
    }

    sealed class KnownPlayer : GameInitScenario
    {
        public override bool completed => true;
    }

    sealed class States : StateManager
    {
        public override ILoadView createLoadingViewInternal(GameState? oldState, GameState newState)
        {
            if (oldState == null) _log.Add("view first");
            return new StateLoadView();
        }
    }

    sealed class Dialogs : TestDialogs
    {
        public override void initWaitView() => _log.Add("wait screen made");
    }

    sealed class Bus : EventDispatcher
    {
        public override bool dispatchEvent(Event @event)
        {
            if (@event is StateEvent state) _log.Add($"{state.type} {state.stateId}");
            return base.dispatchEvent(@event);
        }
    }
}
