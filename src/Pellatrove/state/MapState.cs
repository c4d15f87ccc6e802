using dorrel.console;
using injection;
using pellatrove.assets;
using pellatrove.billing;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.game.quests;
using pellatrove.loader;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.quorlin.location;
using pellatrove.social;
using pellatrove.sound;
using pellatrove.tutorial;
using pellatrove.tutorial.steps;
using pellatrove.ui.constructor;
using pellatrove.ui.map;
using pellatrove.ui.menu;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.blocker;
using quorlin.display;
using quorlin.events;
using vantex.errors;
using vantex.geom;
using BusEvent = vantex.events.Event;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.state;

/// <summary>The screen of the map, on which the player chooses a level, and sees what the last one has brought.</summary>
/// <remarks>The player can't touch the map before everything has been shown.</remarks>
public partial class MapState : GameState
{
    public const string STATE_NAME = MAP_STATE;

    const string SOUNDS = CoreLoader.SOUNDS_MAP_CORE;
    const string LOG = "lineActions", LOCK = "lock", UNLOCK = "unlock";

    [Injected] protected CoreLoader _coreLoader;
    [Injected] protected LocationFactory _locationFactory;
    [Injected] protected QuestManager _questManager;
    [Injected] protected DailyBonusHelper _dailyBonusManager;
    [Injected] protected LocationDownloader _locationDownloader;
    [Injected] protected LevelsManager _levelsManager;
    [Injected] protected BillingApi _billing;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected IInjector _injector;

    protected ILocation _location;

    /// <summary>The locations that are shown together.</summary>
    protected List<LocationData> _locationsData = [];

    /// <summary>Those whose files are kept for this screen.</summary>
    protected List<LocationData>? _locationsDataToUnlock;

    protected MapMenuQuorlin? _menu;
    protected RewardHighlighter? _rewardHighlighter;
    protected readonly Repository _repository = Repository.getInstance();

    // Above the picture, and moved with it.
    protected AvatarsLayer _avatarsLayer;
    protected MainCharacterLayer? _mainCharacterLayer;
    protected Sprite _bubbleContainer, _hintLayer;

    /// <summary>The result of the level that the player comes from.</summary>
    protected LevelResultDO _levelResult;

    /// <summary>The level that the player has chosen, 0 for none.</summary>
    protected int _level;

    protected readonly DisplayObjectContainer _quorlinContainer = ApplicationLayers.getInstance().mapLayer;
    protected readonly LocationContainer _locationsContainer;
    protected BlockerLayerBase? _quorlinClickBlocker;

    public MapState() => _locationsContainer = createLocationContainer();

    public override string stateName => STATE_NAME;
    public override DisplayObjectContainer container => _quorlinContainer;
    public override DisplayObjectContainer? uiContainer => _menu;
    public override UIOrientation? ui => _menu;
    public override Rectangle stateBounds => _locationsContainer.getLocationBounds();
    public virtual LocationContainer locationsContainer => _locationsContainer;
    public virtual ILocation locationView => _location;
    public virtual List<LocationData> locations => _locationsData;

    /// <summary>Where the player has to go on, or else the first of the locations shown.</summary>
    public virtual LocationData location =>
        _locationsData.FindLast(part => part.levelBegin <= _repository.user.findLastLevel()) ?? _locationsData[0];

    /// <summary>None when the player has never been there.</summary>
    public virtual UserLocation? userLocation => _repository.user.findLocation(location.location);

    /// <summary>The location in the middle of the window.</summary>
    public virtual LocationData? focusedLocation
    {
        get
        {
            var view = _locationsContainer.scrollController.currentPosition;
            return _location.getCenteredLocation(view.x + view.width * 0.5f, view.y + view.height * 0.5f);
        }
    }

    public virtual string userId => _repository.socialUser?.userId ?? throw new Error("The player has no profile");
    public virtual bool isBonus => LocationManager.isBonusLocation(_locationsData[0].location);

    public virtual UserLevel? findLevel(int level) => _repository.user.findLevel(level);

    public virtual LocationContainer createLocationContainer() => new();
    public virtual MainCharacterLayer? createMainCharacterLayer() => null;

    // Loading

    public override void initilizeLoad() => initLocationsData();

    public virtual void initLocationsData() =>
        _locationsData = _locationFactory.getLocationGroupForLocationId(_stateData!.location!.location);

    public override bool needLoad() => !_coreLoader.mapCoreReady || !_coreLoader.mapSoundReady
        || _locationsData.Exists(part => _coreLoader.needLoadLocationLevels(part.location))
        || _locationFactory.getLocationZipInfo(_locationsData) != null
        || _locationFactory.getBackTransitionsLocationsZipInfo(_locationsData) != null;

    public override CoreResourceLoader load()
    {
        if (!_coreLoader.mapSoundReady) _coreLoader.loadMapSound();
        foreach (var part in _locationsData) _coreLoader.loadLocationLevels(part.location);
        _coreLoader.loadMapDetails(_locationFactory.getLocationZipInfo(_locationsData));
        _coreLoader.loadMapDetails(_locationFactory.getBackTransitionsLocationsZipInfo(_locationsData));
        return _coreLoader.loader;
    }

    public override void lockStateAssets()
    {
        _locationFactory.lockLocationAssets(_locationsData);
        foreach (var part in _locationsData) AssetManager.lockAsset(_levelsManager.getLibForLocation(part.location));
        AssetManager.lockAsset(SOUNDS);
        if (_locationsDataToUnlock != null) unlockStateAssets();
        _locationsDataToUnlock = _locationsData;
    }

    /// <summary>Takes the picture away, too: it is made of what goes.</summary>
    public override void unlockStateAssets()
    {
        Cc.log("MapState :: unlockStateAssets");
        if (_locationsDataToUnlock == null) return;

        _location?.destroy();
        _locationsContainer.clear();
        foreach (var part in _locationsDataToUnlock) AssetManager.unlockAsset(_levelsManager.getLibForLocation(part.location));
        _locationFactory.unlockLocationAssets(_locationsDataToUnlock);
        _locationsDataToUnlock = null;
        if (_repository.isMobile && AssetManager.unlockAsset(SOUNDS)) _coreLoader.unloadMapSound();
    }

    // The screen's life

    public override void initialize()
    {
        lockClicks();
        foreach (var theme in (string[])[Sounds.AUTO_GAME_THEME, Sounds.AFTER_BUY_MOVES, Sounds.FIGHT_THEME, .. Sounds.GAME_PLAY_THEMES])
            _soundManager.stopMusic(theme, fade: true);
        SessionsCounter.appStarted();
        _quorlinContainer.addChild(_locationsContainer);
        _locationsContainer.addEventListener(TouchEvent.TOUCH, onMouseClickQuorlin);
        SocialApi.getInstance().addEventListener(SocialEvent.UPDATE_AVATARS, onUpdateAvatarsAfterSync);
        initLayers();
        initUI();
        _levelResult = _repository.levelResult;
        initLocation();
        _rewardHighlighter = new RewardHighlighter();
        _rewardHighlighter.setRewards(_location, this);
        updateAvatars();
        _mainCharacterLayer = createMainCharacterLayer();
        if (_mainCharacterLayer != null)
        {
            _locationsContainer.scrollContainer.addChild(_mainCharacterLayer);
            _mainCharacterLayer.initialize(this);
        }
        _locationDownloader.checkSilentDownload(_locationsData);
        if (_stateData!.showStarsHint) scrollAndShowStars(_stateData.location!, false);
        else setMapPosition();
        base.initialize();
    }

    /// <summary>Each game has made its menu before.</summary>
    public virtual void initUI() => _injector.MapValue(_menu!);

    public virtual void initLocation()
    {
        _location = _locationFactory.createLocation(_locationsData, _levelsManager);
        _location.setLocationMcTouchable(true, true);
        _locationsContainer.setLocation(_location.locationMc);
    }

    public override void start()
    {
        base.start();
        _locationsContainer.scrollController.activate();
        _billing.checkForNotFinishedPurchaes();
        if (_repository.user.chests.available) Ticker.getInstance().addListenerSec1(updateTime);
        _repository.addEventListener(UserEvent.UNLIMITED_LIVES_EXPIRED, showUnlimitedExpiredHandler);
    }

    /// <summary>When the season's event is over, its rewards vanish from the map.</summary>
    public virtual void updateTime(float seconds)
    {
        var chests = _repository.user.chests;
        if (chests.available) return;

        Ticker.getInstance().removeListenerSec1(updateTime, true);
        foreach (var reward in chests.data ?? []) _location.removeRewardEventLabel(reward.level);
    }

    public override bool hide()
    {
        base.hide();
        return true;
    }

    public override void showUI() => _menu?.visible = true;
    public override void hideUI() => _menu?.visible = false;

    public override void resize()
    {
        _locationsContainer.resize();
        setMapPosition();
        updateAvatarsPositions();
    }

    /// <remarks>The picture is already gone.</remarks>
    public override void stop()
    {
        base.stop();
        _show?.stop();
        _ed.removeEventListener(DialogEvent.CLOSE_DIALOG, onDialogClosed);
        removeStartDialogDelay();
        GameTopHelper.getInstance().removeEventListener(BusEvent.COMPLETE, updateFriendsTop);
        Ticker.getInstance().removeListenerSec1(updateTime, true);
        _locationsContainer.scrollController.deactivate();
        _locationsContainer.removeEventListener(TouchEvent.TOUCH, onMouseClickQuorlin);
        _locationsContainer.removeFromParent(true);
        _menu?.removeFromParent(true);
        unlockCliks();
        _repository.removeEventListener(UserEvent.UNLIMITED_LIVES_EXPIRED, showUnlimitedExpiredHandler);
        if (_openedLabelQuorlin != null) game.Delayed.killCallsTo(_openedLabelQuorlin.setStateUnlockedAnimation);
        SocialApi.getInstance().removeEventListener(SocialEvent.UPDATE_AVATARS, onUpdateAvatarsAfterSync);
        _ed.dispatchEvent(new TutorialEvent(TutorialEvent.MAP_STATE_STOP));
    }

    /// <summary>Keeps the player from touching the map and its menu.</summary>
    public virtual void lockClicks()
    {
        if (_quorlinClickBlocker != null) return;

        Cc.logch(LOCK, stateName);
        _quorlinClickBlocker = ApplicationLayers.getInstance().clickBlocker.createTransparentBlocker();
    }

    public virtual void unlockCliks()
    {
        if (_quorlinClickBlocker == null) return;

        Cc.logch(UNLOCK, stateName);
        _quorlinClickBlocker.destroy();
        _quorlinClickBlocker = null;
    }

    public override bool onEscapeButtonClicked()
    {
        if (_repository.isMobile && !TutorialMapDialogConstructor.tutorialStarted && _quorlinClickBlocker == null)
            dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, MAIN_MENU));
        return true;
    }

    void initLayers()
    {
        var layer = _locationsContainer.scrollContainer;
        _avatarsLayer = _injector.instantiateUnmapped<AvatarsLayer>();
        layer.addChild(_avatarsLayer);
        _avatarsLayer.setLocationsQuorlinContainer(_locationsContainer);
        _avatarsLayer.setAvatarType(isBonus);
        layer.addChild(_bubbleContainer = new Sprite());
        layer.addChild(_hintLayer = new Sprite { touchable = false });
    }
}
