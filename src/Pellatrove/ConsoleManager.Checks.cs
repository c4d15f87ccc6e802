using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.stoneGenerators;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.preloader;
using pellatrove.state;
using pellatrove.test;
using pellatrove.ui;
using quorlin;
using vantex.errors;
using Event = quorlin.events.Event;

namespace pellatrove;

// How the program takes other screens, errors and old versions.
public partial class ConsoleManager
{
    const float RESIZE_INTERVAL = 0.8f, ERROR_DELAY = 0.5f;

    /// <summary>The screens that the test hasn't shown yet.</summary>
    static Dictionary<string, GameScreenConfig>? _devices;

    void addChecks()
    {
        addCommands(["perfomanceTest", "pt"], _ => _stateManager.manualStateRequest(PerfomanceTestState.STATE_NAME));
        addCommands(["testPlayLevels"], args => _injector.instantiateUnmapped<OpenLevelsTest>().test(args, false));
        addCommands(["testPlayLocations"], args => _injector.instantiateUnmapped<OpenLevelsTest>().test(args, true));
        addCommands(["resizeDevices"], resizeDevices);
        addCommands(["resize"], resizeGame);
        addCommands(["resizeStartTest"], resizeStartTest);
        addCommands(["resizeStopTest"], resizeStopTest);
        addCommands(["error"], static _ => makeError());
        addCommands(["errorj"], static _ => Quorlin.current!.juggler.add(new AnimableError()));
        addCommands(["errore"], static _ => _repository.stage!.addEventListener(Event.ENTER_FRAME, onEnterFrameError));
        addCommands(["errord"], static _ => Delayed.call0(ERROR_DELAY, makeError));
        addCommands(["showNativeError", "sne"], static _ => BasePreloader.getInstance()?.showNativeError());
        addCommands(["softUpdFlash"], suFlash);
        addCommands(["softUpdStatic"], suStatic);
        addCommands(["restartDelay"], setRestartDelay);
        addCommands(["setSpeed"], setSpeed);
        addCommands(["notif"], setNotification);
        addCommands(["currentSimplification"], currentSimplification);
        addCommands(["showSpawnPlace"], showSpawnPlaceCallback);
        addCommands(["resetContext"], static _ => NativeAppHelper.resetContext(reCreate: true));

        // Testers' lists still have them.
        addCommands(["sendAnalytics", "test1502"], static _ => Cc.log("This command has nothing to do any more"));
    }

    // Screens

    public static void resizeDevices(string args)
    {
        Cc.log("Devices ----------------------");
        foreach (var (name, screen) in _repository.resizer.getDevices()) Cc.log($"{name}: {screen.width} x {screen.height}");
        Cc.log("------------------------------");
    }

    /// <param name="args">A device or a size, the scale, and whether it is a mobile device.</param>
    public static void resizeGame(string args) => _repository.resizer.resizeCommand(
        words(args)[0],
        word(args, 1) is { } scale ? ValueForm.toNumber(scale) : 1,
        word(args, 2) is { } mobile ? mobile == "true" : _repository.isMobile);

    /// <param name="args">The second word is the time for each, in seconds.</param>
    public static void resizeStartTest(string args) =>
        testResizeCallback(word(args, 1) is { } given && ValueForm.toNumber(given) is > 0 and var seconds ? (float)seconds : RESIZE_INTERVAL);

    public static void resizeStopTest(string args) => Delayed.killCallsTo1(testResizeCallback);

    /// <summary>Shows the next screen, and all of them again and again.</summary>
    public static void testResizeCallback(float interval)
    {
        Delayed.call1(interval, testResizeCallback, interval);
        if (_devices is not { Count: > 0 }) _devices = new(_repository.resizer.getDevices());
        foreach (var (name, screen) in _devices)
        {
            // "auto" has no size of its own.
            var scale = screen.width > 0 ? Math.Min(BasePreloader.SWF_WIDTH / screen.width, BasePreloader.SWF_HEIGHT / screen.height) : 1;
            _repository.resizer.resizeCommand(name, scale, _repository.isMobile);
            _devices.Remove(name);
            Cc.log("Resize test Scale:", scale, name, screen.width, screen.height);
            return;
        }
    }

    // Errors

    public static void makeError() => throw new Error("A developer wanted this error");

    public static void onEnterFrameError(Event @event) => makeError();

    // Versions, time and levels

    public virtual void suFlash(string args)
    {
        Method.__debug_versionMakeOld = !Method.__debug_versionMakeOld;
        Cc.log("Method.__versionMakeOld is now = " + TextForm.of(Method.__debug_versionMakeOld));
    }

    public virtual void suStatic(string args)
    {
        Method.__debug_staticVersionMakeOld = !Method.__debug_staticVersionMakeOld;
        Cc.log("Method.__staticVersionMakeOld is now = " + TextForm.of(Method.__debug_staticVersionMakeOld));
    }

    /// <summary>Whoever is away for longer begins anew.</summary>
    public virtual void setRestartDelay(string args)
    {
        if (ValueForm.toNumber(args) is not (> 0 and var seconds))
        {
            Cc.log("delay " + args);
            return;
        }
        Cc.log("Set restart delay to: " + TextForm.of(seconds));
        BasePreloader.DELAY_BEFORE_RESTART_INACTIVE = seconds;
    }

    public virtual void setSpeed(string args)
    {
        if (ValueForm.toNumber(args) is var speed && double.IsNaN(speed))
        {
            Cc.warn("How fast? Such as: setSpeed 2");
            return;
        }
        speed = Math.Max(speed, 0.001);
        _repository.setGameSpeed(speed);
        Cc.log("setSpeed: " + TextForm.of(speed));
    }

    /// <param name="args">"lives" or "wemiss", and the seconds until then.</param>
    public virtual void setNotification(string args)
    {
        if (words(args)[0] is "lives" or "wemiss") NotificationsManager.getInstance().setFromConsole(words(args)[0], Math.Max(0, number(word(args, 1))));
        else Cc.warn("Which notice? Such as: notif lives 10");
    }

    /// <summary>How much easier the level is for a player who has often lost it.</summary>
    public virtual void currentSimplification(string args)
    {
        if (_stateManager.currentState is not LevelState { injector: { } injector, currentUserLevel: { } record } level)
        {
            Cc.log("You are not in level state");
            return;
        }
        if (injector.Get<GeneratorContainer>().ease is not { } ease)
        {
            Cc.log("Ease is null");
            return;
        }
        Cc.log($"loseStreak: {record.loseStreak}, allowBoosterSimplification: {TextForm.of(level.dataSources.balanceData.allowSimplification)}");
        Cc.log($"Color1: {ease.c1}, Color2: {ease.c2}, Replay: {ease.r}, indexByBooster: {record.indexByBoosters}");
    }

    /// <summary>Shows which cells an opponent likes.</summary>
    public virtual void showSpawnPlaceCallback(string args)
    {
        _repository.showMarkForCell = args is not ("0" or "false");
        Cc.log("showSpawnPlace: " + TextForm.of(_repository.showMarkForCell));
    }
}

/// <summary>Fails in every frame.</summary>
public class AnimableError : IAnimatable
{
    public virtual void advanceTime(float time) => ConsoleManager.makeError();
}
