using System.Globalization;
using System.IO;
using System.Threading.Tasks;
using com.morvane.pellatrove.analytics;
using com.morvane.pellatrove.analytics.gameanalytics.domain;
using GameServer;
using injection;
using pellatrove;
using pellatrove.game;
using pellatrove.loader;
using pellatrove.loader.nativeLoaders;
using pellatrove.locale;
using pellatrove.localProgress;
using pellatrove.localProgress.user;
using pellatrove.misc;
using Platform;
using pollywink.loader;
using pollywink.preloader;
#if DEBUG
using pollywink.sibling;
#endif
using quorlin;
using quorlin.display;
using quorlin.platform;
using quorlin.utils;

namespace pollywink;

/// <summary>The program that starts the game.</summary>
public static class Program
{
    const int LOGO = 0;

    /// <summary>Seconds in which the logo appears before the computer is put to other work.</summary>
    const float FIRST_LOOK = 0.1f;

    /// <summary>Where the game looks for its server, as its launch parameters say.</summary>
    const string SERVER = "http://127.0.0.1:8037";

    /// <summary>Developers have one beside the game. For all others it lives inside.</summary>
    static bool _hasServerOutside;

    /// <summary>Developers try out what costs money or a film: it is all pretended.</summary>
    static bool _hasStore;

    static int Main(string[] args)
    {
        Terminal.Join();
        if (args.Contains("--help"))
        {
            Console.WriteLine(StartOptions.USAGE + RunOptions.Usage);
            return 0;
        }
        List<string> rest = [.. args];
        try
        {
            StartOptions.level = take(rest, "--level");
            StartOptions.seed = take(rest, "--seed") ?? StartOptions.seed;
        }
        catch (ArgumentException e)
        {
            return Host.Refuse(e);
        }
        _hasServerOutside = rest.Remove("--server");
        _hasStore = rest.Remove("--store");
#if DEBUG
        if (rest.Remove("--admin")) ApplicationConfig.given[ApplicationConfig.ADMIN] = 1;
        if (rest.Remove("--sibling")) return SiblingGame.run([.. rest]);
#endif
        return Host.Run("Pollywink", [.. rest], begin);
    }

    /// <summary>Shows the logo, and uses the time to get ready.</summary>
    public static void begin()
    {
        EarlyCompiler.Begin(typeof(Host).Assembly, typeof(Quorlin).Assembly, typeof(AppBase).Assembly, typeof(Program).Assembly, typeof(HomeServer).Assembly);
        Injector.Expect(typeof(AppBase).Assembly, typeof(Program).Assembly);
        // The log's mask takes a while when it first finds something.
        Task.Run(static () => Secrets.mask("token=0"));
        // The first screen asks for the player's files one by one, and a slow disk would hold it up each time. The system has them by then.
        Task.Run(static () => Directory.GetFiles(LocalDataHelper.PATH, "*", SearchOption.AllDirectories).Append(LocalResourceManager.VERSIONS)
            .ToList().ForEach(static file => File.ReadAllBytes(file)));
        DeviceFont.Expect();
        Host.Shipped.Expect(PollywinkPreloader.BACK);
        EnterFrameHelper.sendsHover = true;
        if (_hasServerOutside) goOutside();
        else takeServerIn(_hasStore);
        defineScenes();
        Scenes.Load(LOGO);
        Delayed.call0(FIRST_LOOK, expectPacks);
    }

    /// <summary>All that the first screen loads. Who plays in another language than the computer's waits a moment longer.</summary>
    static void expectPacks() => EmbedLoadingItem.expect(
        CoreLoader.GFX, CoreLoader.UI_ATLAS, CoreLoader.COMMON_QUORLIN_GFX, CoreLoader.FONTS, T.getPathForLang(Host.Device.Language),
        CoreLoader.DIALOGS_QUORLIN, CoreLoader.GAME_FIELD_UI, CoreLoader.SOUNDS_ROOT + CoreLoader.SOUNDS_COMMON_DATA,
        PollywinkCoreLoader.STATE_LOADER_UI, PollywinkCoreLoader.STATE_LOADER_ATLAS);

    /// <summary>The game server answers within the program, and nothing outside is needed: nobody sells, shows films or knows friends.</summary>
    public static void takeServerIn(bool hasStore = false)
    {
        var (assets, sales) = (Host.Shipped, hasStore ? TestStore.SalesFile : null);
        Host.Web = new HomeServer(Host.Web, SERVER, () => ServerData.Read(assets, sales), static () => LocalUserDataProcessor.getInstance().writeLocalData());
        if (!hasStore) (Host.Store, Host.VideoAds) = (new NoStore(), new NoVideo());
    }

    /// <summary>The developers' server also takes the reports on how the game is played. Its keys mean nothing elsewhere.</summary>
    static void goOutside()
    {
        Host.Network = new TestNetwork();
        (GACore.API_URL, AmplitudeTracker.AMPLITUDE_API_URL) = (SERVER, SERVER + "/amplitude");
        var given = ApplicationConfig.given;
        (given[ApplicationConfig.ANALYTICS_GAME_KEY], given[ApplicationConfig.ANALYTICS_SECRET_KEY]) = ("test-game", "test-secret");
        given[AmplitudeTracker.KEY] = "test-api";
    }

    /// <summary>The logo's scene leads on to that of the game, which is loaded again whenever the game starts anew.</summary>
    public static void defineScenes()
    {
        Scenes.Define(LOGO, static () => new Node("logo").Add<Splash>());
        Scenes.Define(Splash.GAME_SCENE, static () =>
        {
            var game = new Node("game");
            game.Add<RoutineScheduler>();
            game.Add<ImagePool>();
            game.Add<MeshDisplayPool>();
            var checker = game.Add<InternetExtension>();
            game.Add<PollywinkEntryPoint>().internetChecker = checker;
        });
    }

    /// <summary>Takes an option that the host doesn't know out of the arguments.</summary>
    static int? take(List<string> args, string option)
    {
        var place = args.IndexOf(option);
        if (place < 0) return null;
        if (!int.TryParse(args.ElementAtOrDefault(place + 1), CultureInfo.InvariantCulture, out var value))
            throw new ArgumentException($"{option} needs a number.");
        args.RemoveRange(place, 2);
        return value;
    }
}
