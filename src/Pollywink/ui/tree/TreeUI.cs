using System.Globalization;
using com.morvane.pellatrove.analytics;
using corvant;
using corvant.data;
using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.game.events;
using pellatrove.location;
using pellatrove.social;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.hint;
using pollywink.loader;
using pollywink.location;
using pollywink.state;
using quorlin.display;
using quorlin.events;
using BusEvent = vantex.events.Event;

namespace pollywink.ui.tree;

/// <summary>The tree on which the family lives: a place for the cat of each location, and friends beside them.</summary>
public class TreeUI : UIOrientation
{
    /// <summary>Ways to put cats on the tree.</summary>
    public const string ADD = "add", ADD_AND_PLAY = "add_and_play", ADD_AND_PLAY_LAST_OPENED = "add_and_play_last_opened";

    /// <summary>What the names of the places begin with.</summary>
    public const string LOCK = "lock";

    const string LAYOUT = "TreeUI.json";
    const string LOCK_COMMON = "lockCommon", LOCK_BONUS = "lockBonus";

    /// <summary>Who sits at a place as long as the cat isn't there.</summary>
    const string STRANGER = "hidden";

    /// <summary>Seconds in which such a one appears.</summary>
    const float STRANGER_APPEARS = 0.3f;

    /// <summary>Where the thief sits when the story is over.</summary>
    const string GUEST = "guest";

    /// <summary>Nobody sits lower. In a wide window, a view of more ground would have the menu before the names of the highest cats.</summary>
    const float GROUND = 720;

    /// <summary>From a place to the seat.</summary>
    const float SEAT_X = -6, SEAT_Y = -12;

    const int FIRST_BONUS_LOCATION = 100;

    /// <summary>The tree has room for so many.</summary>
    const int LAST_TUTORIAL_LOCATION = 7;

    [Injected] protected LocationFactory _locationFactory;
    [Injected] protected SoundManager _soundManager;
    [Injected] protected StateManager _stateManager;

    protected readonly TreeState _treeState;
    protected readonly List<UserLocation> _userLocations;
    protected readonly HashSet<string> _catNames = [];

    /// <summary>What is said at the places, by the number of the location.</summary>
    protected readonly Dictionary<int, HintEX> _hints = [];

    protected readonly Dictionary<string, TreeLocationTileContainer> _alreadyOnTree = [];
    protected readonly List<TreeLocationTileContainer> _scrollableItems = [];
    protected readonly TreeFriendsController _friends = new();
    protected TemplateData? _template;
    protected double _lastTapTimestamp = -1;
    protected TreeLocationTileContainer? _curArrowPortrait;
    protected bool _evilCatWillShow;
    protected EvilCat? _evilCat;

    public TreeUI(TreeState treeState)
    {
        _treeState = treeState;
        _userLocations = [.. _repository.user.locations];
        name = "TreeCats";
        setAtlases(AtlasManager.getInstance().getAtlases(PollywinkCoreLoader.TREECATS_ATLAS_QUORLIN));
    }

    /// <summary>All cats are at home, as they were when the story begins.</summary>
    public bool tutorialMode { get; set; }

    /// <summary>The cat that waited for the player comes forward.</summary>
    public bool tutorialAppearFirstCat { get; set; }

    /// <summary>Called when the cats have come.</summary>
    public Action? completeCallback { get; set; }

    public virtual IReadOnlyList<TreeLocationTileContainer> scrollableItems => _scrollableItems;

    /// <summary>The touch that ends now has moved the tree.</summary>
    public virtual bool wasScrolled => _treeState.scrollController.moved;

    public virtual bool friendsVisible { set => _friends.visible = value; }

    /// <summary>A location's number as places have it.</summary>
    public static string nameOf(int location) => location.ToString("00", CultureInfo.InvariantCulture);

    public override TemplateData? getTemplateSocialLandscape() =>
        _template ??= UITemplateManager.getInstance().getTemplateData(PollywinkCoreLoader.TREECATS_UI_QUORLIN, LAYOUT);

    public virtual void init()
    {
        onResize(null);
        for (var i = 0; i < numChildren; i++)
            if (getChildAt(i).name is { } child && child.Contains(LOCK)) _catNames.Add(child[LOCK.Length..]);
        addAvatars(selectCats(true), ADD);
        addLockHints();
        if (Journey.isOver) (getChildByName(GUEST) as Sprite)?.addChild(new TreeGuest(this));
        _friends.init(this);
        SocialApi.getInstance().addEventListener(SocialEvent.UPDATE_AVATARS, onUpdateAvatars);
        _treeState.updatePortraits();
    }

    public override void onLangChanged()
    {
        foreach (var (location, hint) in _hints) hint.text = hintOf(location);
    }

    public virtual void update(bool showed = false)
    {
        addAvatars(selectCats(showed, showed), ADD_AND_PLAY_LAST_OPENED);
        if (!_evilCatWillShow) completeCallback?.Invoke();
        _treeState.updatePortraits();
    }

    public virtual List<string> selectCats(bool showed, bool ignoreShowed = false) =>
        showed && !ignoreShowed ? [] : _userLocations.ConvertAll(static location => nameOf(location.location));

    public virtual void addAvatars(List<string> names, string method, bool tutorial = false)
    {
        var last = _repository.user.findLastOpenedLocation();
        foreach (var cat in names)
        {
            if (_alreadyOnTree.TryGetValue(cat, out var present))
            {
                if (!tutorialAppearFirstCat) continue;

                showStranger(cat, false);
                present.setStatePortraitAnimation();
            }
            else if (getChildByName(LOCK + cat) is Sprite place)
            {
                var container = addCat(cat, place, tutorial || tutorialMode);
                if (isPlayed(cat, method, last)) play(container, _repository.user.findLocation(number(cat)));
            }
        }
        updateArrow();
    }

    public virtual void addAllForTutorial()
    {
        addAvatars(
            [.. LocationManager.getAllLocationData().Keys.Where(static location => location <= LAST_TUTORIAL_LOCATION).Select(nameOf)],
            ADD, tutorial: true);
        _treeState.updatePortraits();
    }

    public virtual TreeLocationTileContainer? getCat(string name) => _alreadyOnTree.GetValueOrDefault(name);

    /// <summary>Where the view begins.</summary>
    public virtual float getHighestCatsY() =>
        Math.Min(middle?.y ?? _repository.stageHeight, GROUND - _treeState.scrollController.viewPort.height / 2);

    /// <inheritdoc cref="getHighestCatsY"/>
    public virtual float getHighestCatsX() => middle?.x ?? 0;

    /// <summary>The cat where the player goes on. When the story is over, it is the guest.</summary>
    DisplayObject? middle => _curArrowPortrait ?? (Journey.isOver ? getChildByName(GUEST) : null)
        ?? _scrollableItems.MinBy(static cat => cat.y) ?? getChildByName(LOCK + nameOf(1));

    public virtual void stopAllCats() { }
    public virtual void startAllCats() { }

    public virtual void hideArrow()
    {
        foreach (var cat in _scrollableItems) cat.arrowAnimate(false);
        _curArrowPortrait?.arrowAnimate(false);
    }

    /// <summary>The arrow points to where the player goes on.</summary>
    public virtual void updateArrow()
    {
        hideArrow();
        var last = _repository.user.findLastOpenedLocation();
        if (getCat(nameOf(last)) is not { } cat || !LocationManager.isLocationExist(last) || Journey.isOver) return;

        _curArrowPortrait = cat;
        cat.arrowAnimate(true);
    }

    /// <summary>A stranger takes the place of a cat that has gone.</summary>
    public virtual void showStranger(string cat, bool isShown)
    {
        if ((getChildByName(LOCK + cat) as DisplayObjectContainer)?.getChildByName(STRANGER) is not { } stranger) return;

        TweenLite.killTweensOf(stranger);
        (stranger.visible, stranger.alpha) = (isShown, 0);
        if (isShown) TweenLite.to(stranger, STRANGER_APPEARS, new TweenLiteVars().prop("alpha", 1));
    }

    public override void dispose()
    {
        _friends.destroy();
        _evilCat?.clear();
        SocialApi.getInstance().removeEventListener(SocialEvent.UPDATE_AVATARS, onUpdateAvatars);
        base.dispose();
    }

    protected virtual void playPortraitCallback(TreeLocationTile tile)
    {
        _friends.updateLocations();
        if (!_evilCatWillShow) return;

        _evilCat = new EvilCat();
        _evilCat.setListObjects(new Dictionary<string, DisplayObject> { ["1"] = tile });
        _evilCat.addEventListener(EvilCatEvent.EVIL_CAT_STAR_COMPLETE, onTargetHit);
        _evilCat.addEventListener(Event.COMPLETE, onEvilCatGone);
        _evilCat.show();
    }

    protected virtual void onLockedTileClicked(Event @event)
    {
        if (@event.currentTarget is not DisplayObject place) return;
        if (((TouchEvent)@event).getTouch(place, TouchPhase.ENDED) is not { } touch || touch.timestamp == _lastTapTimestamp) return;

        _lastTapTimestamp = touch.timestamp;
        if (place.getBounds(stage).contains(touch.globalX, touch.globalY)) CategoryInterface.treeLockCatClick(number(place.name[LOCK.Length..]));
    }

    static int number(string cat) => int.Parse(cat, CultureInfo.InvariantCulture);

    static bool availableShow(int location) => location != 1 || ApplicationConfig.getInstance().testAB != 3;

    TreeLocationTileContainer addCat(string cat, Sprite place, bool tutorial)
    {
        if (!_catNames.Contains(cat)) throw new vantex.errors.Error("Cat name not exist cat id = " + cat);

        var container = new TreeLocationTileContainer(new TreeLocationTileParams(cat, _stateManager, _treeState, tutorial))
        {
            name = cat,
            x = place.x + SEAT_X,
            y = place.y + SEAT_Y,
        };
        var bounds = TreeLocationTile.BOUNDS;
        container.setTileSize(bounds.width, bounds.height);
        (container.tileBounds.x, container.tileBounds.y) = (container.x + bounds.x, container.y + bounds.y);

        // Whoever sits close below another cat came later: no head covers the name above it.
        addChildAt(container, _scrollableItems is [.., var previous] ? getChildIndex(previous) : numChildren);
        showStranger(cat, false);
        _alreadyOnTree[cat] = container;
        _scrollableItems.Add(container);
        return container;
    }

    bool isPlayed(string cat, string method, int last)
    {
        var location = number(cat);
        return !tutorialMode && availableShow(location) && (method == ADD_AND_PLAY
            || (method == ADD_AND_PLAY_LAST_OPENED && location == last
                && _repository.user.findLocation(location) is { locationShowed: false }));
    }

    void play(TreeLocationTileContainer cat, UserLocation? record)
    {
        _evilCatWillShow |= record is not { opened: true };
        cat.setStatePortraitAnimation(playPortraitCallback);
        _soundManager.playJingle(Sounds.CAT_PICTURE_JINGLE);
    }

    void addLockHints()
    {
        foreach (var cat in _catNames)
        {
            var place = getChildByName(LOCK + cat)!;
            _hints[number(cat)] = new HintEX(place, hintOf(number(cat)), 0, -15);
            place.addEventListener(TouchEvent.TOUCH, onLockedTileClicked);
        }
    }

    static string hintOf(int number)
    {
        var location = LocationManager.getLocationById(number);
        var isBonus = location.location >= FIRST_BONUS_LOCATION;
        var id = isBonus ? LOCK_BONUS : LOCK_COMMON;
        var (first, last) = isBonus
            ? (1, location.levelEnd - location.levelBegin + 1)
            : (location.levelBegin, location.levelEnd);
        return first == 0 && last == 0 ? HintsTexts.caption(id) : HintsTexts.getHintText(id, [first, last]);
    }

    void onUpdateAvatars(BusEvent @event) => _friends.reloadFriends();

    void onTargetHit(Event @event) => _soundManager.playJingle(Sounds.LOSE_JINGLE);

    void onEvilCatGone(Event @event)
    {
        _evilCat?.clear();
        _evilCat = null;
        completeCallback?.Invoke();
    }
}
