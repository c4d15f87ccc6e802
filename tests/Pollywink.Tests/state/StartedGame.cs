using System.Threading;
using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.game;
using pellatrove.game.replay;
using pellatrove.loader;
using pellatrove.localProgress;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.social;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using Platform;
using pollywink.graphics;
using pollywink.state;
using pollywink.ui.constructor.fonts;
using pollywink.windows;
using quorlin;
using quorlin.display;
using quorlin.utils;
using vantex.events;
using EventDispatcher = vantex.events.EventDispatcher;

namespace Pollywink.Tests.state;

/// <summary>The game with its levels and an empty map, on a device without a server.</summary>
sealed class StartedGame : IDisposable
{
    readonly IContext _application;

    /// <param name="opensDialogs">Whether dialogs open; otherwise they are only noted.</param>
    /// <param name="windows">Knows the dialogs; the game's own unless another one is given.</param>
    public StartedGame(
        bool opensDialogs = false, HostMode mode = HostMode.Headless, int width = 850, int height = 640, string language = "en",
        Type? windows = null)
    {
        CleanUp.start(mode, width, height);
        ApplicationConfig.getInstance().init(new ValueMap { ["mobile"] = true, ["lang"] = language });
        var root = new Sprite();
        _ = new Quorlin(root);
        ApiConnector.getInstance().configure("", "http://game/m3api/", supportTurbo: true);
        ApiConnector.getInstance().setup();
        root.addChild(ApplicationLayers.getInstance());
        Repository.getInstance().setStage(root.stage!);
        LocationManager.parseLocations(locations);
        var player = LocalDataProcessor.forceGetResponse("user.template", embed: true)!;
        LocalUserDataProcessor.getInstance().loadFromResponse(player, updateLocalData: false);
        Repository.getInstance().setUser((ValueMap)player["response"]!);
        Repository.getInstance().setSocialUser(new SocialUser("adminId", "common_player"));
        Repository.getInstance().isMobile = true;
        Repository.getInstance().resizer.resize(width, height);
        _ = new PollywinkBitmapFontsManager();
        _ = new PollywinkStoneAssets();
        new Node("routines").Add<RoutineScheduler>();

        _application = LevelScreen.createApplication();
        var injector = _application.injector;
        injector.MapValue<IEventDispatcher>(bus);
        if (opensDialogs) injector.MapOne(typeof(DialogManager), windows ?? typeof(PollywinkDialogManager));
        else injector.MapValue<DialogManager>(dialogs);
        injector.MapValue(typeof(GameContextConfig), typeof(GameContextConfig), GameContextConfig.CONFIG_CLASS);
        foreach (var service in new[]
        {
            typeof(SoundManager), typeof(DowntimeController), typeof(CoreLoader), typeof(LevelsManager),
            typeof(LevelTopHelper),
        })
            injector.MapOne(service);
        injector.MapOne<GameInitScenario, KnownPlayer>();
        injector.MapOne<StateManager, PollywinkStateManager>();
        injector.Get<CoreLoader>();
        this.windows = injector.Get<DialogManager>();
        this.windows.registerDialogs();
        Repository.getInstance().dialogManager = this.windows;
        states = injector.Get<StateManager>();
        states.start(new StateEventProxy(), new vantex.display.Sprite());
        injector.injectInto(Repository.getInstance());
        states.addState(typeof(PollywinkLevelState));
        states.addState(typeof(Map));
    }

    /// <summary>For configurations, which replace them.</summary>
    public static List<object?> locations =>
        [new ValueMap { ["location"] = 1.0, ["levelBegin"] = 1.0, ["levelEnd"] = 20.0, ["exist"] = true }];

    /// <summary>The length of a frame, in seconds.</summary>
    public float frame { get; set; } = 1 / 60f;

    public StateManager states { get; }
    public DialogManager windows { get; }

    /// <summary>Notes what would have opened.</summary>
    public Dialogs dialogs { get; } = new();
    public Bus bus { get; } = new();
    public LevelState level => (LevelState)states.currentState!;
    public GameField field => level.injector!.Get<GameField>();

    /// <summary>Opens a level as the map does, and waits until it has begun.</summary>
    public void play(int number, GameStateData? data = null)
    {
        Repository.getInstance().selectedLevel = $"lvl{number}";
        states.manualStateRequest(GameState.LEVEL_STATE, data);
        waitUntil(states.isStateStarted);
    }

    /// <summary>Plays the first level up to the winning move, after which the board plays itself out.</summary>
    public void win()
    {
        play(1);
        while (!level.isWon)
        {
            if (field.isLevelEnd() < 0) play(1);
            move();
            waitUntil(() => field.active || field.isLevelEnd() != GameField.LEVEL_STATUS_PLAY);
            step(30);
        }
    }

    public void playBack(string record) => _application.injector.instantiateUnmapped<ClientReplayPlayer>().play(record);

    public void step(int frames = 1)
    {
        for (; frames > 0; frames--) Host.Step(frame);
    }

    /// <param name="seconds">On the clock of the game.</param>
    public void waitUntil(Func<bool> condition, int seconds = 60) => Patience.Until(condition, () =>
    {
        if (Host.Faults.Any()) throw new InvalidOperationException($"{string.Join('\n', Host.Faults)} {string.Join(' ', bus.events)}");
        step();
        // Files are read meanwhile, whatever the clock of the game says.
        if (!states.isStateStarted()) Thread.Sleep(1);
    }, seconds * 60);

    /// <summary>Gives it as soon as the player can use it.</summary>
    public DialogWindowQuorlin waitForDialog()
    {
        waitUntil(() => windows.currentWindow() is { opened: true });
        return (DialogWindowQuorlin)windows.currentWindow()!;
    }

    public void move() => Mouse.move(level.injector!);

    /// <summary>Presses a part of the dialog that is open.</summary>
    public void press(string part) => Mouse.press(((DialogWindowQuorlin)windows.currentWindow()!).getElement("PopupCanvas." + part)!);

    public void Dispose()
    {
        _application.Destroy();
        CleanUp.forgetAll();
    }

    sealed class KnownPlayer : GameInitScenario
    {
        public override bool completed => true;
    }

    public sealed class Map : GameState
    {
        public const string STATE_NAME = MAP_STATE;
        public override string stateName => STATE_NAME;
    }

    public sealed class Dialogs : DialogManager
    {
        public readonly List<DialogQueueNode> opened = [];

        public override void initHelper() => _quorlinHelper = new DialogManagerHelper(this);

        public override void createWindow(string name, DialogWindowParams? param = null, bool top = false) =>
            opened.Add(new DialogQueueNode(name, param, top));

        public override void createOpenTween(IDialogWindow pDialog, Action pCompleteCallback) => pCompleteCallback();
        public override void createCloseTween(IDialogWindow pDialog, Action pCompleteCallback) => pCompleteCallback();
    }

    public sealed class Bus : EventDispatcher
    {
        public readonly List<string> events = [];

        public override bool dispatchEvent(Event @event)
        {
            events.Add(@event.type);
            return base.dispatchEvent(@event);
        }
    }
}
