using System.Collections.Generic;
using injection;
using pellatrove.domain.singleton;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.social;
using pellatrove.social.fb;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.ui;
using pellatrove.windows.dialogManager;
using quorlin.display;
using vantex.events;

namespace pellatrove.domain;

/// <summary>The one place through which everybody reaches the player's data and the long-lived services.</summary>
[NotBuiltYet]
public partial class Repository : EventDispatcher, ISingleton
{
    static Repository? _instance;

    [Injected] protected IEventDispatcher _eventDispatcher = new EventDispatcher();
    [Injected] protected SoundManager _soundManager = new();
    [Injected] protected StateManager _stateManager;
    [Injected] protected DialogManager _dialogManager;

    public Repository() => SingletonManager.getInstance().addSingleton(this);

    public static Repository getInstance() => _instance ??= new Repository();

    /// <summary>The bus of the whole application; the repository itself is another one.</summary>
    public IEventDispatcher eventDispatcher => _eventDispatcher;

    public StoneFriendManager stoneFriendManager { get; } = new();
    public SoundManager soundManager => _soundManager;
    public StateManager stateManager => _stateManager;
    public DialogManager dialogManager => _dialogManager;
    public TimeUtil timeUtil { get; } = new();
    public GameResizer resizer { get; } = new();
    public LevelResultDO levelResult { get; } = new();
    public Stage? stage { get; private set; }
    public SocialUser? socialUser { get; private set; }
    public FacebookConnectManager fbConnectManager => field ??= new FacebookConnectManager();

    /// <summary>None before the server has given it.</summary>
    public GameConfig? gameConfig { get; private set; }

    public User user { get; set; } = new();

    /// <summary>The first screen has been shown.</summary>
    public bool gameStarted { get; set; }

    /// <summary>The game keeps its levels and the player's progress on the device.</summary>
    public bool isMobile { get; set; }

    /// <summary>The size of the window, in its pixels.</summary>
    public int stageWidth { get; set; }
    public int stageHeight { get; set; }

    public bool isPortrait { get; set; }

    /// <summary>How the window's width and height compare to those for which the game is drawn.</summary>
    public double scalePanels { get; set; }
    public double scaleDialog { get; set; }

    /// <summary>The level that the player has chosen: "lvl" and its number.</summary>
    public string? selectedLevel { get; set; }

    /// <summary>The number of the level being played, and the player's stars in it.</summary>
    public int currentLevel { get; set; }
    public int currentLevelStar { get; set; }

    /// <summary>The screen on which the player is.</summary>
    public string? currentStateName { get; set; }

    /// <summary>Levels begun since the game was started.</summary>
    public int sesionAttempt;

    /// <summary>The boosters chosen before the level.</summary>
    public Dictionary<string, bool> selectedStartBoosters = [];

    public virtual void destroy() => _instance = null;

    /// <summary>The boosters that the player can't use yet.</summary>
    public virtual List<string> getLockBoosters() => [];

    /// <summary>The one of them that comes next.</summary>
    public virtual string? getNextUnLockBooster() => null;

    public virtual void setStage(Stage stage) => this.stage = stage;

    public virtual void setSocialUser(SocialUser value) => socialUser = value;

    /// <summary>Tells the social network that the player is back in the game.</summary>
    public virtual void socialAcivateApp() { }

    public virtual void syncTimeUtil(ValueMap response) { }

    public virtual void setGameConfig(ValueMap data)
    {
        var config = new GameConfig();
        config.parse(data);
        gameConfig = config;
    }

    public virtual void setUser(ValueMap data) { }
}
