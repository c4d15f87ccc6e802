using com.morvane.pellatrove.analytics;
using corvant;
using corvant.data;
using injection;
using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.game;
using pellatrove.game.events;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.tutorial;
using pollywink.ui.tree;
using quorlin.display;
using quorlin.events;

namespace pollywink.state;

/// <summary>The first that new players see: the thief drives the family from the tree, and the first cat asks them for help.</summary>
public class TutorialTreeState : TreeState
{
    public new const string STATE_NAME = TUTORIAL_TREE;

    const string TEXTS = "tutorialStep0", FIRST_CAT = "01", MIDDLE_CAT = "05";
    const int LAST_LOCATION = 7;

    /// <summary>Seconds in which the tree moves to the cats and back.</summary>
    const float MOVING = 1.3f;

    /// <summary>Seconds in which it moves from one cat to the next.</summary>
    const float LOOKING = 0.3f;

    const int GREETING_MS = 5000;
    const float BEFORE_CAT = 0.5f, BEFORE_LEVEL = 6;

    protected float? curPos;
    protected EvilCat? evilCat;
    protected ITutorialView? _tutorialView;

    /// <summary>How the greeting ended.</summary>
    protected string? nextTutorEventType;

    bool _isLevelOpened;
    float? _seenX;

    public override string stateName => STATE_NAME;

    /// <summary>The height of the tree that is held in the middle of the view. The player can't scroll it.</summary>
    /// <remarks>Whoever sets it anew moves the view to where it belongs now.</remarks>
    public virtual float scrollTo
    {
        get => curPos ?? scrollController.currentPosition.y + scrollController.currentPosition.height / 2;
        set
        {
            curPos = value;
            scrollController.setScrollTo(viewX, value, false);
        }
    }

    public virtual bool friendsVisible { set => treeCats!.friendsVisible = value; }

    protected override float viewX => _seenX ?? getCat(FIRST_CAT)?.x ?? base.viewX;

    /// <summary>A narrow window doesn't show the whole tree: it looks where the thief aims.</summary>
    public float seenX
    {
        get => viewX;
        set
        {
            _seenX = value;
            scrollTo = scrollTo;
        }
    }

    protected virtual ITutorialView tutorialView => _tutorialView ??= _injector.Get<ITutorialView>();

    public override void createAndAddMenuUI() { }

    public override void start()
    {
        treeCats!.tutorialMode = true;
        base.start();
        firstStep();
    }

    public virtual TreeLocationTileContainer? getCat(string id) => treeCats!.getCat(id);

    public virtual void openAllCats()
    {
        treeCats!.addAllForTutorial();
        treeCats.hideArrow();
    }

    public virtual void hideCat(string id) => getCat(id)?.setStateCloseAndVanish(_ => onCatHideCompleted(id));

    public virtual void onCatHideCompleted(string id) => treeCats?.showStranger(id, true);

    public virtual void moveTree(Action onComplete, bool isStart)
    {
        var cat = getCat(isStart ? MIDDLE_CAT : FIRST_CAT);
        if (!isStart) look(FIRST_CAT);
        var y = (int)(cat?.y ?? treeCats!.getHighestCatsY()) + (isStart ? 80 : 0);
        TweenLite.to(this, MOVING, new TweenLiteVars().prop(nameof(scrollTo), (float)y).onComplete(onComplete));
    }

    public virtual void updateAvatars() => treeCats!.update(true);

    /// <summary>From the left to the right.</summary>
    public virtual Dictionary<string, DisplayObject> listObjectsForCats()
    {
        var cats = LocationManager.getAllLocationData().Keys.Where(static location => location is >= 1 and <= LAST_LOCATION)
            .Select(static location => TreeUI.nameOf(location)).Select(getCat).OfType<TreeLocationTileContainer>();
        return cats.OrderBy(static cat => cat.x).ToDictionary(static cat => cat.name, static cat => (DisplayObject)cat);
    }

    public override void resize()
    {
        if (_scrollController == null) return;

        base.resize();
        scrollTo = scrollTo;
        scrollController.deactivate();
    }

    public virtual void makeTutorialNext()
    {
        var tutorial = Repository.getInstance().user.tutorial;
        tutorial.parse(new ValueMap { ["step"] = (double)(tutorial.step + 1) });
    }

    /// <summary>Whatever the player touches, the story begins with the first level.</summary>
    public override void openLocation(int number)
    {
        if (_isLevelOpened) return;

        _isLevelOpened = true;
        Delayed.killCallsTo(openFirstLocation);
        tutorialView.hideBlocker();
        tutorialView.hideDialog();
        dispatchEvent(new TutorialEvent(TutorialEvent.TREE_LOCATION_OPEN));
        makeTutorialNext();
        var game = Repository.getInstance();
        game.location = LocationManager.getLocationById(1);
        game.selectedLevel = "lvl01";
        dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, LEVEL_STATE));
    }

    public virtual string domainText(string id) => T.domainText(TEXTS, id);

    public virtual void stopAllCats() { }
    public virtual void startAllCats() { }

    public override void stop()
    {
        foreach (var step in new Delegate[] { openFirstLocation, showCat }) Delayed.killCallsTo(step);
        TweenLite.killTweensOf(this);
        evilCat?.clear();
        evilCat = null;
        base.stop();
    }

    // The lesson, step by step

    void firstStep()
    {
        isCatClickForbidden = true;
        friendsVisible = false;
        openAllCats();
        CategoryTutorial.sendCatEvent(CategoryTutorial.CAT_ANIM_INIT);
        evilCat = new EvilCat(moveTree, directionTo: true);
        evilCat.setListObjects(listObjectsForCats());
        evilCat.addEventListener(EvilCatEvent.EVIL_CAT_STAR_START, @event => look(((EvilCatEvent)@event).catId));
        evilCat.addEventListener(EvilCatEvent.EVIL_CAT_STAR_COMPLETE, onCatHit);
        evilCat.addEventListener(Event.COMPLETE, onEvilCatGone);
        evilCat.show();
    }

    void look(string cat) => TweenLite.to(this, LOOKING, new TweenLiteVars().prop(nameof(seenX), getCat(cat)!.x));

    void onCatHit(Event @event)
    {
        var cat = ((EvilCatEvent)@event).catId;
        CategoryTutorial.sendCatEvent(CategoryTutorial.CAT_ANIM_ITEMS, new ValueMap { ["catId"] = cat });
        hideCat(cat);
        _soundManager.playSound(Sounds.PICTURE_CLOSE);
    }

    void onEvilCatGone(Event @event)
    {
        CategoryTutorial.sendCatEvent(CategoryTutorial.CAT_ANIM_FINISH);
        evilCat!.clear();
        evilCat = null;
        greet();
    }

    void greet()
    {
        scrollController.deactivate();
        CategoryTutorial.sendEvent(0, 1, "hello");
        tutorialView.drawBlocker();
        say("textNum1", GREETING_MS, afterGreeting);
    }

    void afterGreeting()
    {
        nextTutorEventType = tutorialView.isLastTimeTimeOut() ? "auto" : "btnOk";
        tutorialView.hideDialog();
        tutorialView.hideBlocker();
        treeCats!.tutorialAppearFirstCat = true;
        updateAvatars();
        Delayed.call0(BEFORE_CAT, showCat);
    }

    void showCat()
    {
        isCatClickForbidden = false;
        var cat = getCat(FIRST_CAT)!;
        cat.show();
        // The cat still grows, so its size can't be measured.
        var width = TreeLocationTile.BOUNDS.width;
        tutorialView.drawCircleBlocker(cat, 0, -0.2 * width, 0.9 * width);
        say("textNum2", 0, null);
        CategoryTutorial.sendEvent(0, 2, "its_mommy", type: nextTutorEventType);
        nextTutorEventType = null;
        Delayed.call0(BEFORE_LEVEL, openFirstLocation);
    }

    void openFirstLocation() => openLocation(1);

    /// <summary>Beside the first cat, or below it in a high window.</summary>
    void say(string text, int timeoutMs, Action? onButton) => tutorialView.showDialog(
        domainText(text),
        new TutorialActionDialogData { show = true, timeoutMs = timeoutMs, cellX = 405, cellY = -40, portrait = true, cellPY = 250 },
        getCat(FIRST_CAT), onButton);
}
