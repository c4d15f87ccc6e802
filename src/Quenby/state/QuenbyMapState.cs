/*
 * Runs the map screen and the show that follows a level. initLocation makes the bonus panels and
 * two star layers from the level result, and createShow puts this game's steps among those of the
 * base class. A step that takes a callback has to call it, or the show stands still.
 * _areStarsShown divides the visit in two: before it is set, the map may be held at the level just
 * won, afterwards the base class places it. The way on leads through openGrannyState,
 * checkoutToLocation or openNextMap, which ask for another state.
 */
using dorrel.console;
using pellatrove;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.location;
using pellatrove.quorlin.location;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using quenby.quorlin.location;
using quenby.ui.map;
using quenby.ui.menu;
using quenby.windows.mapMenuDialog;
using vantex.events;

namespace quenby.state;

/// <summary>This game's map. New stars fly to the bonus locations that they open, and letter boxes wait for them.</summary>
public partial class QuenbyMapState : MapState
{
    public new const string STATE_NAME = MAP_STATE;

    const string TRANSITION = "transition";

    /// <summary>Seconds until the fireworks begin.</summary>
    const float BEFORE_FIREWORKS = 1;

    /// <summary>
    /// Both layers are made in initLocation from the same level result, so nothing may ask them
    /// about stars earlier.
    /// </summary>
    protected StarsToLevelLayer _starsToLevelLayer;
    protected StarsFromLevelToBonusLayer _starsFromLevelLayer;

    /// <summary>By the numbers of the locations to which the bonus locations belong.</summary>
    protected Dictionary<int, UIBonusLocationMapPanel> _bonusPanels = [];

    /// <summary>
    /// Set by scheduleComingSoon early in the show and cleared by checkComingSoon, so that one
    /// scheduling opens one dialog.
    /// </summary>
    protected bool _comingSoonScheduled;
    bool _areStarsShown;

    /// <summary>None on maps without letter boxes.</summary>
    LocationMailBox? firstMailBox => _location?.locationMc.getFirstMailBox();

    // The screen's life

    public override bool getAnimation(GameState? oldState) => false;

    public override LocationContainer createLocationContainer() => new QuenbyLocationContainer();

    public override void initUI()
    {
        _menu = new QuenbyMapMenu();
        base.initUI();
    }

    public override void initLocation()
    {
        base.initLocation();
        initBonusLocationPanels();
        _starsToLevelLayer = new StarsToLevelLayer(_levelResult, _menu!, _location);
        _starsFromLevelLayer = new StarsFromLevelToBonusLayer(_levelResult, _location);
        // The dictionary must be filled by now, because the layer prepares the panels it is given
        // for the stars to come.
        if (_starsFromLevelLayer.isNeedShowStars()) _starsFromLevelLayer.prepareBonusLocationUI(_bonusPanels);
    }

    public virtual void initBonusLocationPanels()
    {
        _bonusPanels = [];
        foreach (var part in _locationsData)
            if (part.numBonusLocation > 0) createBonusPanelForLocation(part);
    }

    public virtual void createBonusPanelForLocation(LocationData locationData)
    {
        // Where the map has no place for a panel, none is made, so a location with a bonus may be
        // missing from _bonusPanels.
        if (_location.locationMc.getContainerForBonusUI(locationData.location) is not { } place) return;

        var panel = _bonusPanels[locationData.location] = new UIBonusLocationMapPanel(locationData);
        place.addChild(panel);
    }

    public override void start()
    {
        // Listening starts before base.start, so that a dialog opened in there already changes the
        // menu's visibility.
        _ed.addEventListener(DialogEvent.OPEN_DIALOG, onDialogEvent);
        _ed.addEventListener(DialogEvent.CLOSE_DIALOG, onDialogEvent);
        base.start();
    }

    public override void stop()
    {
        _ed.removeEventListener(DialogEvent.OPEN_DIALOG, onDialogEvent);
        _ed.removeEventListener(DialogEvent.CLOSE_DIALOG, onDialogEvent);
        // Fireworks that are still waiting would otherwise go off after the screen has been left.
        Delayed.killCallsTo1(delayedFireworkPlay);
        firstMailBox?.cancelTutorial();
        base.stop();
    }

    public override void resize()
    {
        base.resize();
        firstMailBox?.aftreScreenResized(scrollMapToLevel);
    }

    /// <summary>Only the menu's own dialog leaves the menu in view.</summary>
    public virtual void onDialogEvent(Event @event) => _menu?.visible = _dialogManager.currentWindow() is null or QuenbyMapMenuDialog;

    /// <summary>The player first sees the level to which his new stars fly. The next one may be at another location.</summary>
    public override void setMapPosition()
    {
        // Once the stars have been shown, or when none are to fly to the level, the base class
        // chooses the place.
        if (_areStarsShown || !_starsToLevelLayer.isNeedShowStars()) base.setMapPosition();
        else scrollMapToLevel(_levelResult.endedLevel!.level);
    }

    // What the last level has brought

    protected override MapShow createShow()
    {
        var show = base.createShow();
        // The step that was first is kept as a fixed point. Both star steps go before it one after
        // the other, which gives: level stars, bonus stars, former first step.
        var first = show.First();
        return show.before(first, showStarsOnLevel).before(first, showStarsOnBonusPlace).before(
            nameof(afterOpenChestCallBack), checkNewRecipeDialog, checkComingSoon, checkLeaderboardReward, checkChestPresentDialog,
            openLocationCompleteDialogIfNeed, checkScenarioDialog);
    }

    public virtual void showStarsOnLevel(Action callback)
    {
        if (_levelResult.endedLevel is { } ended)
        {
            if (isEndOfRoad(ended)) scheduleComingSoon();
            // The empty callback lets this update run beside the stars. The show's own callback is
            // left to the branch below, which passes it on once whether stars fly or not.
            showLevelUpdateLocation(ended, static () => { });
        }
        if (_starsToLevelLayer.isNeedShowStars()) _starsToLevelLayer.playStarsAnimation(callback);
        else callback();
    }

    public virtual void showStarsOnBonusPlace(Action callback)
    {
        if (_starsFromLevelLayer.isNeedShowStars()) _starsFromLevelLayer.playStarsAnimation(goOn);
        else goOn();

        void goOn()
        {
            // setMapPosition has held the map at the won level for the flying stars; without them
            // there is nothing to move back from.
            if (_starsToLevelLayer.isNeedShowStars()) centeredMap(true);
            _areStarsShown = true;
            callback();
        }
    }

    /// <summary>It was shown at the very beginning.</summary>
    public override void showLevelUpdate(UserLevel? userLevel, Action callback) => callback();

    /// <summary>
    /// Three stars get the star jingle, one or two the ordinary one.
    /// </summary>
    public override void playShowStarsSound(int stars) => _soundManager.playJingle(stars > 2 ? Sounds.STAR_JINGLE : Sounds.WIN_JINGLE);

    // The way on

    public override void fireworkPlay(Action callback, bool bonusLocation) =>
        Delayed.call1(BEFORE_FIREWORKS, delayedFireworkPlay, (callback, bonusLocation));

    /// <summary>
    /// This is a named method and not a lambda, because stop must name the same call in order to
    /// cancel it.
    /// </summary>
    public virtual void delayedFireworkPlay((Action callback, bool bonusLocation) @params) =>
        base.fireworkPlay(@params.callback, @params.bonusLocation);

    public override void locationCompleteDialogCloseCallback()
    {
        // The transition is read from the location where the player goes on, not from the one just
        // completed. Without a transition, or with one that has no Grandma, the next map follows
        // directly.
        var transition = LocationManager.getLocationById(nextLocationId()).transition;
        Cc.logch(TRANSITION, transition?.name);
        if (transition is { showGranny: true }) openGrannyState();
        else openNextMap();
    }

    public override void completeFirstLocationCallback() => openGrannyState();

    /// <summary>
    /// Data are sent along even if they hold no speech. QuenbyGrannyState takes missing data for
    /// the opening comic, but data without a speech for an empty scene that ends at once.
    /// </summary>
    public virtual void openGrannyState() => dispatchEvent(new StateEvent(
        StateEvent.REQUEST_STATE, QuenbyGrannyState.STATE_NAME, new GameStateData
        {
            speakData = _repository.getSpeakData(
                _repository.user.findLastLevelOnLocation(location.location), location.location, ApplicationConfig.getInstance().testAB),
        }));

    public virtual void checkoutToLocation(int locationNumber) => _repository.stateManager.manualStateRequest(
        MAP_STATE, new GameStateData { location = LocationManager.getLocationById(locationNumber) });

    /// <summary>The location on which the player goes on: the last one that he has opened, if this version has it.</summary>
    public static int nextLocationId()
    {
        // If 12 was opened last and the locations end at 10, the loop steps down to 10. Nothing
        // opened yet counts as 1, and 1 is returned without asking whether it exists.
        var location = int.Max(1, Repository.getInstance().user.findLastOpenedLocation());
        while (location > 1 && !LocationManager.isLocationExist(location)) location--;
        return location;
    }

    /// <summary>Leads a newcomer to the first level, and everybody else to the map.</summary>
    public static void openNextMap()
    {
        var repository = Repository.getInstance();
        if (repository.user.findLastLevel() == 1)
        {
            // The level is chosen before its state is requested, since the data sent with the
            // request do not name it.
            repository.selectedLevel = LevelName.of(1);
            repository.stateManager.manualStateRequest(LEVEL_STATE, new GameStateData());
        }
        else
            repository.stateManager.manualStateRequest(
                MAP_STATE, new GameStateData { location = LocationManager.getLocationById(nextLocationId()) });
    }

    /// <summary>
    /// A replay of the last level does not count. If there is no last location, the comparison with
    /// null is false.
    /// </summary>
    static bool isEndOfRoad(UserLevel ended) =>
        ended.completedFirstTime && ended.level == LocationManager.getLastExistingLocation()?.levelEnd;
}
