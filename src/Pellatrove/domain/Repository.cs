using corvant;
using injection;
using pellatrove.ad;
using pellatrove.domain.singleton;
using pellatrove.graphics;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.social;
using pellatrove.social.fb;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.ui;
using pellatrove.windows.dialogManager;
using quorlin;
using quorlin.display;
using vantex.events;

namespace pellatrove.domain;

/// <summary>The one place through which everybody reaches the player's data and the long-lived services.</summary>
/// <remarks>It is a bus of its own, on which the news of the player's data go round.</remarks>
public partial class Repository : EventDispatcher, ISingleton
{
    const float SLOWEST = 0.001f;

    static Repository? _instance;

    [Injected] protected IInjector _injector;
    [Injected] protected StateManager _stateManager;
    [Injected] protected DialogManager _dialogManager;
    [Injected] protected LocationFactory _locationFactory;
    [Injected] protected SoundManager _soundManager = new();
    [Injected] protected IEventDispatcher _eventDispatcher = new EventDispatcher();
    [Injected] protected BillingItemManager _billingItemManager = new();
    [Injected] protected IRewardsIconHelper _rewardIconHelper;

    FacebookConnectManager? _fbConnectManager;

    /// <summary>The boosters chosen before the level.</summary>
    public Dictionary<string, bool> selectedStartBoosters = [];

    /// <summary>Levels begun since the game was started.</summary>
    public int sesionAttempt;

    /// <summary>Levels are only opened to see whether they can be.</summary>
    public bool testMode;

    public Repository() => SingletonManager.getInstance().addSingleton(this);

    public static Repository getInstance()
    {
        if (_instance != null) return _instance;
        // What it makes asks for it.
        _instance = new Repository();
        _instance.init();
        return _instance;
    }

    public virtual IInjector injector => _injector;
    public virtual StateManager stateManager => _stateManager;
    public virtual DialogManager dialogManager { get => _dialogManager; set => _dialogManager = value; }
    public virtual LocationFactory locationFactory => _locationFactory;
    public virtual SoundManager soundManager { get => _soundManager; set => _soundManager = value; }

    /// <summary>The bus of the whole application.</summary>
    public virtual IEventDispatcher eventDispatcher => _eventDispatcher;
    public virtual BillingItemManager billingItemManager => _billingItemManager;
    public virtual IRewardsIconHelper rewardIconHelper => _rewardIconHelper;

    public virtual TimeUtil timeUtil { get; private set; }
    public virtual GameQuality quality { get; private set; }
    public virtual GameResizer resizer { get; private set; }

    /// <summary>How the last level ended.</summary>
    public virtual LevelResultDO levelResult { get; private set; }
    public virtual StoneFriendManager stoneFriendManager { get; private set; }
    public virtual VideoAdManager adManager { get; private set; }
    public virtual FacebookConnectManager fbConnectManager => _fbConnectManager ??= new FacebookConnectManager();

    /// <summary>Whether the player is tied to the social network.</summary>
    public virtual string fbStatus { get; set; }

    public virtual Stage? stage { get; private set; }
    public virtual SocialUser? socialUser { get; private set; }

    /// <summary>The size of the window, in its pixels.</summary>
    public virtual int stageWidth { get; set; }
    public virtual int stageHeight { get; set; }
    public virtual bool isPortrait { get; set; }

    /// <summary>How the window's width and height compare to those for which the game is drawn.</summary>
    public virtual double scalePanels { get; set; } = 1;
    public virtual double scaleDialog { get; set; } = 1;

    public virtual bool is4x3 =>
        (float)((double)int.Min(stageWidth, stageHeight) / int.Max(stageWidth, stageHeight)) >= 0.74;

    public virtual bool isFullScreen => NativeAppHelper.isFullscreen();
    public virtual int frameRate => 60;
    public virtual int textureMaxSize { get; set; }

    /// <summary>The game keeps its levels and the player's progress on the device.</summary>
    public virtual bool isMobile { get; set; }

    /// <summary>The first screen has been shown.</summary>
    public virtual bool gameStarted { get; set; }

    /// <summary>The screen on which the player is.</summary>
    public virtual string? currentStateName
    {
        get;
        set
        {
            field = value;
            com.morvane.pellatrove.analytics.SessionManager.sendGameStateForSessionEnd(value);
        }
    }

    /// <summary>The location that is shown or played.</summary>
    public virtual LocationData? location { get; set; }

    /// <summary>The <see cref="LevelName"/> of the level that the player has chosen.</summary>
    public virtual string? selectedLevel { get; set; }

    /// <summary>The number of the level being played, and the player's stars in it.</summary>
    public virtual int currentLevel { get; set; }
    public virtual int currentLevelStar { get; set; }

    /// <summary>The developers see which moves the analyser likes.</summary>
    public virtual bool showMarkForCell { get; set; }

    // How often the player has seen these dialogs, and had a life for a film, since the game was started.
    public virtual int prefailOpeningCount { get; set; }
    public virtual int buyLivesOpeningCount { get; set; }
    public virtual int buyLivesByVideo { get; set; }

    public virtual void init()
    {
        timeUtil = new TimeUtil();
        quality = new GameQuality();
        resizer = new GameResizer();
        levelResult = new LevelResultDO();
        stoneFriendManager = new StoneFriendManager();
        adManager = new VideoAdManager();
        fbStatus = "disconnected";
    }

    public virtual void destroy()
    {
        adManager?.destroy();
        _fbConnectManager?.destroy();
        _instance = null;
    }

    public virtual void setStage(Stage stage) => this.stage = stage;

    public virtual void setSocialUser(SocialUser value) => socialUser = value;

    /// <summary>Tells the social network that the player is back in the game.</summary>
    public virtual void socialAcivateApp() => SocialApi.getInstance().onAcivateApp();

    /// <summary>Lets everything run faster or slower, for developers.</summary>
    public virtual void setGameSpeed(double speed)
    {
        var scale = float.Max(SLOWEST, (float)speed);
        if (scale == Quorlin.globalTimeScale) return;
        TweenLite.globalTimeScale(scale);
        Quorlin.globalTimeScale = scale;
        dispatchEvent(new GameEvent(GameEvent.SPEED_CHANGED, scale));
    }
}
