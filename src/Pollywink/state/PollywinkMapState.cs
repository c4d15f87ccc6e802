using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.game;
using pellatrove.game.events;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.ui.map;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pollywink.location;
using pollywink.ui.menu;
using pollywink.ui.tree;
using pollywink.windows;
using quorlin.display;
using quorlin.events;
using vantex.geom;

namespace pollywink.state;

/// <summary>This game's map. On the first visit to a location the thief closes its chests.</summary>
public class PollywinkMapState : MapState
{
    public new const string STATE_NAME = MAP_STATE;

    /// <summary>Seconds of the way over a new location.</summary>
    const float TOUR = 3;

    /// <summary>The first location that leads to the next one, and not to the tree.</summary>
    const int FIRST_ON_THE_ROAD = 3;

    /// <summary>The device remembers that the player has been told.</summary>
    const string JOURNEY_OVER = "journey_over_told";

    /// <summary>How much the cats have told a newcomer. The device remembers it.</summary>
    const string HINTS = "map_hints_told";
    const int ALL_HINTS = 2;

    /// <summary>Seconds for reading what a cat says, until the next level opens by itself.</summary>
    const float READING = 8;

    /// <summary>Seconds from the last dialog to what it says.</summary>
    const float PAUSE = 0.5f;

    protected EvilCat? _evilCat;
    protected BubbleCatPanel? _hint;

    bool _isTouring;

    static int told => LocalData.getInstance().getInt(HINTS);

    /// <summary>The player has never seen the location.</summary>
    bool isNew => userLocation is { locationShowed: false };

    public override void playStartSound() => _soundManager.playJingle(Sounds.VOLSHEBNO_JINGLE);

    /// <summary>The tour over a new location begins at its upper left corner.</summary>
    public override void setMapPosition()
    {
        if (_isTouring) return;

        var last = _repository.user.findLastLevel();
        if (isNew && last == location.levelBegin && findLevel(last) is { attempts: 0 }) scrollMap(0, 0, false);
        else centeredMap(false);
    }

    public override void initUI()
    {
        _menu = new PollywinkMapMenuQuorlin();
        _menu.addEventListener(PollywinkMapMenuQuorlin.TREE_CLICKED, requestTreeState);
        base.initUI();
    }

    public virtual void requestTreeState(Event @event) => goToTree();

    public override void processLocationClick(DisplayObject target)
    {
        if (target.name == PollywinkLocationUI.CAT_CLICK) showStroryOnClick(location);
        else base.processLocationClick(target);
    }

    /// <summary>What waits for the player comes first: until then the chest that he has just won is closed.</summary>
    public override void startShowLocation()
    {
        if (_levelResult is { result: LevelResultDO.WIN_RESULT, endedLevel: { } ended })
        {
            _userLevel = ended;
            preHideRewardClipBeforeAnimatedShow();
        }
        base.startShowLocation();
    }

    /// <summary>The level's chest opens when its stars are there, and only once.</summary>
    public override void preHideRewardClipBeforeAnimatedShow()
    {
        if (!_userLevel!.completedFirstTime) return;

        base.preHideRewardClipBeforeAnimatedShow();
        _location.showReward(_rewardHighlighter!.findReverseState(getNewRewardItemName(_userLevel)), true, false);
    }

    public override void showRewardClip(string id, bool addAnimation, Action callback)
    {
        var opens = addAnimation && _userLevel!.completedFirstTime;
        _location.showReward(_rewardHighlighter!.findReverseState(id), false, opens);
        base.showRewardClip(id, opens, callback);
    }

    protected override MapShow createShow() => base.createShow()
        .before(nameof(timeLineActions), showNewLocation)
        .before(nameof(checkDailyBonus), updateEvilCat)
        .before(nameof(afterOpenChestCallBack), checkScenarioDialog, sayThatJourneyIsOver)
        .before(nameof(triggerScript), sayHint);

    // The first visit

    public virtual void showNewLocation(Action callback)
    {
        if (!isNew)
        {
            callback();
            return;
        }
        _dialogManager.setWaitScreenVisible(true, false, false);
        showEvilCatMapRewards();
        startAvatar(null);
        _isTouring = true;
        scrollMap(_location.center.x, _location.getHeight(), true, TOUR);

        // The map may fit into the window, so it can't be relied on to tell when it has arrived.
        Delayed.call1(TOUR, endTour, callback);
    }

    /// <summary>The chests are still open.</summary>
    public virtual void showEvilCatMapRewards()
    {
        _rewardHighlighter!.listNewItems().ForEach(item => _location.showReward(item, true, false));
        _rewardHighlighter.listOldItems().ForEach(item => _location.showReward(item, false, false));
    }

    public virtual void updateEvilCat(Action callback)
    {
        if (userLocation is not { locationShowed: false } here)
        {
            callback();
            return;
        }
        Cc.logch("lineActions", $"updateEvilCat loc: {here.location}");
        ApiConnector.getInstance().call(Methods.makeLocationCatShowed(here.location), onCatShowed);
        var chests = _rewardHighlighter!.listNewItems()
            .Select(item => (item, clip: _location.getRewardClip(item))).Where(static chest => chest.clip != null)
            .ToDictionary(static chest => chest.item, static chest => chest.clip!);
        if (chests.Count == 0)
        {
            callback();
            return;
        }
        _evilCat = new EvilCat(moveMap);
        _evilCat.setListObjects(chests);
        _evilCat.addEventListener(EvilCatEvent.EVIL_CAT_STAR_START, starStartHandler);
        _evilCat.addEventListener(Event.COMPLETE, _ =>
        {
            completeEvilCat();
            Delayed.call1(SCROLLING, endTour, callback);
        });
        _evilCat.show();
    }

    public virtual void moveMap(Action onComplete, bool isStart) => onComplete();

    /// <summary>A chest is closed.</summary>
    public virtual void starStartHandler(Event @event)
    {
        var chest = ((EvilCatEvent)@event).catId;
        _location.showReward(chest, false, true);
        _location.showReward(_rewardHighlighter!.findReverseState(chest), true, true);
    }

    /// <summary>The tour has led away from the player's level.</summary>
    public virtual void completeEvilCat()
    {
        _evilCat = null;
        centeredMap(true);
    }

    // What a newcomer can't guess

    public override void addStartDialogDelay(int[] @params)
    {
        if (_hint?.parent == null)
        {
            base.addStartDialogDelay(@params);
            return;
        }
        _delayOpenParams = @params;
        Delayed.call1(READING, openByItself, @params);
    }

    /// <summary>The dialog would cut off what the cat says.</summary>
    public override void openGameStartDialog(int[] @params)
    {
        _hint?.close();
        base.openGameStartDialog(@params);
    }

    /// <summary>One thing on each of the first visits, from a cat that can be seen. Dialogs come first.</summary>
    public virtual void sayHint(Action callback)
    {
        if (told < ALL_HINTS && (_dialogManager.currentWindow() != null || _dialogManager.queueWindowsCount > 0))
        {
            Delayed.call1(PAUSE, sayHint, callback);
            return;
        }
        if (told < ALL_HINTS && isCatSeen) speak();
        callback();
    }

    /// <summary>What the cat says stays in the window.</summary>
    public override void resize()
    {
        base.resize();
        if (_hint?.parent != null) placeHint();
    }

    DisplayObject? cat => (_location.locationMc as PollywinkLocationUI)?.catClickArea;

    bool isCatSeen => cat?.getBounds(_quorlinContainer.stage) is { } place
        && new Rectangle(0, 0, _repository.stageWidth, _repository.stageHeight).contains(place.x + place.width / 2, place.y + place.height / 2);

    void speak()
    {
        LocalData.getInstance().setInt(HINTS, told + 1);
        _hint = new BubbleCatPanel();
        _bubbleContainer.addChild(_hint);
        placeHint();
        _hint.show();
    }

    /// <summary>The bubble is as large as the map, and measures the window in the same units.</summary>
    void placeHint()
    {
        var (place, onMap) = (cat!.getBounds(_quorlinContainer.stage), cat.getBounds(_bubbleContainer));
        var scale = place.height / onMap.height;
        _hint!.update(T.text("mapHints_" + TextForm.of(told)), onMap, new Point(place.x / scale, place.y / scale), _repository.stageHeight / scale);
    }

    // The end of a location

    /// <summary>Once, when the player comes back after the end of the story.</summary>
    public virtual void sayThatJourneyIsOver()
    {
        if (!Journey.isOver || hasResult || LocalData.getInstance().has(JOURNEY_OVER)) return;

        _windowCount++;
        _dialogManager.createWindow(DialogList.ALERT_DIALOG, new AlertDialogParams
        {
            title = T.text("journeyOverDialog_txtTitle"),
            message = T.text("journeyOverDialog_txtDescription"),
            textOk = T.text("common_btnOk"),
            onOk = remember,
            onCancel = remember,
        });

        static void remember() => LocalData.getInstance().setString(JOURNEY_OVER, "1");
    }

    /// <summary>The cat that is home now has written a letter.</summary>
    public override void fireworkPlay(Action callback, bool bonusLocation)
    {
        MailManager.getInstance().checkMail();
        openAndGoOn(DialogList.LOCATION_COMPLETE, new LocationCompleteParams(location.location, callback));
    }

    /// <summary>After the first locations the player sees on the tree who has come home.</summary>
    public override void locationCompleteDialogCloseCallback()
    {
        if (Journey.isOver)
        {
            openAndGoOn(SupperDialog.NAME, new DialogWindowParams(goToTree));
            return;
        }
        var next = _repository.user.findLastOpenedLocation();
        if (next >= FIRST_ON_THE_ROAD && LocationManager.isLocationExist(next))
            dispatchEvent(new StateEvent(
                StateEvent.REQUEST_STATE, MAP_STATE, new GameStateData { location = LocationManager.getLocationById(next) }));
        else goToTree();
    }

    public override void stop()
    {
        Delayed.killCallsTo1(endTour);
        Delayed.killCallsTo1(sayHint);
        _evilCat?.clear();
        base.stop();
    }

    void goToTree() => dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, TREE_STATE));

    void endTour(Action callback)
    {
        _isTouring = false;
        callback();
    }

    static void onCatShowed(ValueMap answer)
    {
        if (answer.response() is { } response) Repository.getInstance().user.updateData(response);
    }
}
