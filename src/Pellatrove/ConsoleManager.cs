using dorrel.console;
using injection;
using pellatrove.assets;
using pellatrove.billing;
using pellatrove.configurations;
using pellatrove.domain;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.preloader;
using pellatrove.state;
using pellatrove.tutorial;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using quorlin;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove;

/// <summary>The commands with which developers try things out in the running game. Only administrators have them.</summary>
/// <remarks>
/// Each command gets the rest of its line, and answers in the console. The published program is built without this class.
/// </remarks>
public partial class ConsoleManager
{
    protected readonly StateManager _stateManager;

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected BillingApi _billingApi;
    [Injected] protected IGameConstants _constants;
    [Injected] protected ITutorialManager _tutorialManager;
    [Injected] protected DialogManager _dialogManager;
    [Injected] protected IInjector _injector;
    [Injected] protected LocationFactory _locationFactory;

    public ConsoleManager(StateManager stateManager)
    {
        _stateManager = stateManager;
        addLevelCommands();
        addPlayerCommands();
        addPreviews();
        addChecks();
        addCommands(["postWall", "pw"], postWall);
        addCommands(["fbwall"], fbWallTest);

        addCommands(["version", "v"], printVersion);
        addCommands(["sendSupportLog", "sl"], static _ => SupportUtil.sendLetter());
        addCommands(["assetsStatus", "ass"], static _ => AssetManager.debugTraceStatus());
        addCommands(["traceStage"], traceAllStageItemsInfo);
        addCommands(["showStats"], static _ => Quorlin.current!.showStats = true);
        addCommands(["hideStats"], static _ => Quorlin.current!.showStats = false);
        addCommands(["q"], static _ => Cc.visible = false);
        addCommands(["lang"], setLang);
        addCommands(["restart"], static _ => _repository.reloadPage());
        addCommands(["relogin"], static _ => (BasePreloader.getInstance()?.application as AppBase)?.reloadUser());
        addCommands(["testAd"], testAd);

        listenToKeys();
    }

    /// <summary>Each start of the game has another one.</summary>
    static Repository _repository => Repository.getInstance();

    /// <summary>Gives a command its names.</summary>
    public virtual void addCommands(string[] commands, Action<string> callback)
    {
        foreach (var command in commands) Cc.addSlashCommand(command, callback);
    }

    public virtual void printVersion(string args)
    {
        Cc.log($"version: {PlatformInfo.getRuntimePlatform()} {VersionExtension.buildVersion}");
        Cc.log("server version: " + ApplicationConfig.getInstance().serverVersion);
    }

    public virtual void traceAllStageItemsInfo(string args) =>
        Cc.log(UIElement.debug_traceUIChildren(_repository.stage!, ignoreUnnamed: false));

    public virtual void setLang(string args)
    {
        if (_repository.gameConfig.languagesList?.ContainsKey(words(args)[0]) != true) Cc.warn("Which language? Such as: lang de");
        else ApplicationConfig.getInstance().serverLang = words(args)[0];
    }

    public virtual void testAd(string args)
    {
        if (!_repository.adManager.showVideoAdv(ApplicationConfig.getInstance().userId, "", null)) Cc.warn("There is no video now");
    }

    /// <summary>The screen that a command is for. On another one the developer is told, and there is none.</summary>
    T? on<T>() where T : GameState
    {
        if (_stateManager.currentState is T { initialized: true } state) return state;

        Cc.warn(typeof(T) == typeof(LevelState) ? "You are not in level state" : "You are not in map state");
        return null;
    }

    static string[] words(string args) => args.Split(' ');

    static string? word(string args, int place) => words(args) is var all && place < all.Length ? all[place] : null;

    /// <summary>0 when there is no number.</summary>
    static int number(string? text) => ValueForm.leadingInteger(text ?? "");
}
