using com.morvane.pellatrove.analytics;
using corvant;
using dorrel.console;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.pools;
using pellatrove.net.methods;
using pellatrove.preloader;
using Platform;
using quorlin;
using quorlin.display;
using quorlin.platform;
using quorlin.textures;
using quorlin.utils;

namespace pellatrove.misc;

/// <summary>The way to the device: its facts, its errors, and the end and the new beginning of the program.</summary>
public static class NativeAppHelper
{
    const string CHANNEL = "App";
    const string INFO = "Info";

    /// <summary>Begins the game again in the same window.</summary>
    /// <remarks>It is the only way out of an error, so nothing that fails on the way may stop it.</remarks>
    public static void restartGame()
    {
        Cc.logch(CHANNEL, "Restart start");
        attempt(static () => Quorlin.current?.dispose());
        attempt(Trackers.AMPLITUDE.saveOffline);
        attempt(stopRoutines);
        attempt(resetPools);
        attempt(TweenLite.killAll);
        attempt(AssetManager.reset);
        attempt(NativeTextureWrapper.destroyAllTextures);
        attempt(SingletonManager.getInstance().destroyAllSingletons);
        attempt(forgetStatics);
        Cc.logch(CHANNEL, "Restart finish");
        Scenes.Load(Splash.GAME_SCENE);
    }

    public static void quitGame() => App.Quit();

    public static void shutdownApplication() => App.Quit();

    public static bool isFullscreen() => Host.FullScreen;

    public static bool isSupportOgg() => false;

    /// <summary>Testers may look at the log while they play.</summary>
    public static void configureConsole()
    {
        if (ApplicationConfig.getInstance().isAdmin) LogConsole.AllowGesture();
    }

    public static void addDeviceInfo()
    {
        info("DeviceModel ", DeviceFact.Model);
        info("DeviceName ", DeviceFact.Name);
        info("DeviceType ", DeviceFact.Type);
        info("ProcessorCount ", DeviceFact.Processors);
        info("SystemMemory ", DeviceFact.MemoryMegabytes);
        info("GDName ", DeviceFact.GraphicsName);
        info("GDVen ", DeviceFact.GraphicsVendor);
        info("GDVer ", DeviceFact.GraphicsVersion);
        info("GDMemory ", DeviceFact.GraphicsMemoryMegabytes);

        static void info(string label, DeviceFact fact) => Cc.infoch(INFO, label, Host.Device.Fact(fact));
    }

    /// <summary>Calling it again changes nothing.</summary>
    public static void configureUncaughtErrors()
    {
        App.Logged -= HandleException;
        App.Logged += HandleException;
    }

    /// <summary>Gets every message of the host. After an exception the game can't go on.</summary>
    public static void HandleException(string condition, string stackTrace, LogKind type)
    {
        FileLogExtension.instance.handleLog(condition, stackTrace, type);
        if (type != LogKind.Exception || condition.Contains("Stale touch detected")) return;

        var error = condition + "\n" + stackTrace;
        Cc.error(error);
        Repository.getInstance().errorGame(error, "uncaught_exception");
    }

    // Nothing to do on this device.
    public static void configureMouseWheel() { }
    public static void configureStateResizeHandler() { }
    public static void resetContext(bool reCreate) => Cc.warn("Not supported on mobile");

    public static string getDeviceId() => Host.Device.Id;
    public static string getPushToken() => "";
    public static string getDeviceLang() => Host.Device.Language;

    /// <summary>Whether the log of a run is kept that ended in an error.</summary>
    public static bool hasOldLog() => FileLogExtension.instance.hasOldLog();
    public static byte[]? getOldLog() => FileLogExtension.instance.getZippedOldLog();
    public static void deleteOldErrorLog() => FileLogExtension.instance.deleteOldErrorLog();

    /// <summary>Lets go of what nobody needs any more, and calls back a frame later.</summary>
    public static void unloadResources(Action? unloadedCallback)
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
        if (unloadedCallback != null) Delayed.call0(0, unloadedCallback);
    }

    /// <summary>Some texts hold characters that the keyboard can't mean; the game goes on.</summary>
    public static bool isSkipError(object? error) =>
        error is string text && text.Contains("Char.MaxValue or less than Char.MinValue");

    static void stopRoutines()
    {
        if (RoutineScheduler.instance is not { } scheduler) return;

        scheduler.StopAllRoutines();
        scheduler.Enabled = false;
    }

    static void resetPools()
    {
        ImagePool.instance?.reset();
        MeshDisplayPool.instance?.reset();
        ArmaturePool.reset();
        ScoreTextPool.reset();
        EffectsPool.reset();
    }

    /// <summary>What belongs to no object, and would carry something of the old game into the new one.</summary>
    static void forgetStatics()
    {
        CommandProcessor.clear();
        EmbedManager.reset();
        FullDiskManager.registerFullDiskErrorCallback(null);
        Methods.injector = null;
        NativePreloader.flashStage = null;
        (Analytics.currentState, Analytics.currentDialog) = (null, null);
        (CategoryPayments.stateManager, CategoryLevels.hintManagerCombination) = (null, null);
    }

    /// <summary>For the steps of an end, each of which matters by itself.</summary>
    /// <returns>Whether it went well.</returns>
    public static bool attempt(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception e)
        {
            Cc.errorch(CHANNEL, $"{step.Method.Name} failed: {e}");
            return false;
        }
    }
}
