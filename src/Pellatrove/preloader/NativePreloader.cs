using corvant;
using corvant.data;
using dorrel.console;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.social;
using Platform;
using quorlin;
using quorlin.platform;
using Sprite = quorlin.display.Sprite;

namespace pellatrove.preloader;

/// <summary>The side of the entry component that the host calls: it starts the game, and tells it of size, keys and pauses.</summary>
public partial class NativePreloader : Script
{
    /// <summary>The stage of the game bus; none between a restart and the next start.</summary>
    public static vantex.display.Stage? flashStage;

    /// <summary>The scene sets it.</summary>
    public InternetExtension internetChecker;

    protected float _lastScreenWidth, _lastScreenHeight;
    protected bool _gamePaused, _started, _enableKeys, _wasFullScreen;
    protected float mCurrentWidth, mCurrentHeight;

    public override int Turn => Turns.Entry;

    /// <summary>Moves the preloader's bar, in percent.</summary>
    public double fakeProgress { get => 0; set => updateProgress(value); }

    public virtual void initialize() { }

    /// <summary>The colour behind everything, as 0xRRGGBB.</summary>
    public virtual int getStageColor() => 0;

    public virtual byte[]? getErrorWindowFile() => null;

    /// <summary>The display list is there.</summary>
    public virtual void quorlinReady() { }

    public virtual void updateProgress(double progress) { }

    /// <summary>Makes the application.</summary>
    public virtual void createMain() { }

    public virtual string getDefaultUserName() => "Admin";

    /// <summary>Seconds.</summary>
    public virtual double getTimeFromStartup() => 0;

    /// <summary>The window has another size.</summary>
    public virtual void resize() { }

    public virtual double getWidth() => mCurrentWidth;
    public virtual double getHeight() => mCurrentHeight;
    public virtual float getPreloaderLoadedPrecents() => 0;

    /// <summary>The start seemed to hang, and was reported.</summary>
    public virtual bool getStack() => false;

    public virtual void onExit() { }

    /// <summary>The player puts the game aside, or takes it up again.</summary>
    public virtual void onApplicationPause(bool pauseStatus) { }

    /// <summary>The language of the logo.</summary>
    public string getLang() => "en";

    public object? getFlashvarsNetwork() => null;

    /// <summary>Here nobody counts how far starts come.</summary>
    public void sendLoadTrackEvent(string name) { }

    /// <summary>The game has stopped, and has no dialog to say so.</summary>
    /// <param name="reason">A new start doesn't mend a damaged or locked file. The player must know which it is.</param>
    public void showNativeError(string reason = "")
    {
        // What called this may still fail on its way back, which belongs to the same error.
        if (ask(ErrorT.ERROR, reason))
            Delayed.call0(0, NativeAppHelper.restartGame);
        else
            NativeAppHelper.quitGame();
    }

    /// <param name="onOk">The player has looked after the connection.</param>
    public void showNativeConnect(Action? onOk)
    {
        if (ask(ErrorT.CONNECT))
            onOk?.Invoke();
        else
            NativeAppHelper.quitGame();
    }

    public void configureStage()
    {
        Surface.TargetRate = 60;
        var colour = getStageColor();
        Eye.Back = new Rgba((colour >> 16 & 255) / 255f, (colour >> 8 & 255) / 255f, (colour & 255) / 255f);
    }

    /// <summary>Fits the camera and the display list to the window: a pixel is a unit, and (0, 0) the top left corner.</summary>
    public void resizeApp()
    {
        (mCurrentWidth, mCurrentHeight) = (Surface.Width, Surface.Height);
        Eye.HalfHeight = Surface.Height / 2;
        Eye.Place = new Vec3(mCurrentWidth * 0.5f, -mCurrentHeight * 0.5f, Eye.Place.Z);
        var stage = Quorlin.current!.stage;
        (stage.stageWidth, stage.stageHeight) = (Surface.Width, Surface.Height);
        Repository.getInstance().resizer.resize(mCurrentWidth, mCurrentHeight);
        resize();
    }

    static bool ask(IReadOnlyDictionary<string, (string title, string message, string button)> texts, string reason = "")
    {
        var (title, message, button) = texts.GetValueOrDefault(NativeAppHelper.getDeviceLang(), texts["en"]);
        return Host.Alert.Ask(title, $"{message}\n\n{reason}".TrimEnd(), button);
    }

    protected void startPreloder()
    {
        _started = true;
        FileLogExtension.instance.init();
        Cc.log("Data path ", PlatformUtil.internalPersistentDataPath);
        Cc.log("Build version ", VersionExtension.buildVersion);
        LocalDataHelper.fixAndroidSaveData();
        flashStage = new vantex.display.Stage();
        loadVarsFromEmbedFlashVars();
        initialize();
    }

    /// <summary>Begins to look for the server; the application follows as soon as it is known whether there is one.</summary>
    protected void initQuorlin()
    {
        _ = new Quorlin(new Sprite());
        resizeApp();
        quorlinReady();
        var repository = Repository.getInstance();
        repository.isMobile = true;
        repository.setSocialUser(new SocialUser(SocialUser.NOBODY, getDefaultUserName(), "", ""));
        TweenLite.to(
            this, InternetExtension.REQUEST_TIMEOUT, new TweenLiteVars().prop(nameof(fakeProgress), getPreloaderLoadedPrecents()));
        internetChecker.StartCheck(createMainInternal);
    }

    void createMainInternal()
    {
        TweenLite.killTweensOf(this);
        createMain();
        _enableKeys = true;
    }
}
