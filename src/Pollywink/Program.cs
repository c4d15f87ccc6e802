using System.Collections.Generic;
using System.Globalization;
using System.Threading.Tasks;
using injection;
using pellatrove;
using pellatrove.misc;
using Platform;
using pollywink.preloader;
using quorlin;
using quorlin.display;
using quorlin.platform;
using quorlin.utils;

namespace pollywink;

/// <summary>The program that starts the game.</summary>
public static class Program
{
    const int LOGO = 0;

    /// <summary>Only developers have a game server. Whoever else listened at its address would be believed.</summary>
    static bool _looksForServer;

    static int Main(string[] args)
    {
        List<string> rest = [.. args];
        StartOptions.level = take(rest, "--level");
        StartOptions.seed = take(rest, "--seed") ?? StartOptions.seed;
        _looksForServer = rest.Remove("--server");
        return Host.Run("Pollywink", [.. rest], begin);
    }

    /// <summary>Shows the logo, and uses the time to get ready.</summary>
    public static void begin()
    {
        EarlyCompiler.Begin(typeof(Host).Assembly, typeof(Quorlin).Assembly, typeof(AppBase).Assembly, typeof(Program).Assembly);
        Injector.Expect(typeof(AppBase).Assembly, typeof(Program).Assembly);
        // The log's mask takes a while when it first finds something.
        Task.Run(static () => Secrets.mask("token=0"));
        Host.Shipped.Expect(PollywinkPreloader.BACK);
        EnterFrameHelper.sendsHover = true;
        defineScenes();
        Scenes.Load(LOGO);
    }

    /// <summary>The logo's scene leads on to that of the game, which is loaded again whenever the game starts anew.</summary>
    public static void defineScenes()
    {
        Scenes.Define(LOGO, static () => new Node("logo").Add<Splash>());
        Scenes.Define(Splash.GAME_SCENE, static () =>
        {
            var game = new Node("game");
            game.Add<RoutineScheduler>();
            var checker = game.Add<InternetExtension>();
            if (!_looksForServer) (checker.manualMode, checker.manualAvaliable) = (true, false);
            game.Add<PollywinkEntryPoint>().internetChecker = checker;
        });
    }

    /// <summary>Takes an option that the host doesn't know out of the arguments.</summary>
    static int? take(List<string> args, string option)
    {
        var place = args.IndexOf(option);
        if (place < 0 || place + 1 == args.Count || !int.TryParse(args[place + 1], CultureInfo.InvariantCulture, out var value))
            return null;
        args.RemoveRange(place, 2);
        return value;
    }
}
