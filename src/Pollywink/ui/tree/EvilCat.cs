using com.morvane.pellatrove.analytics;
using corvant;
using corvant.data;
using pellatrove;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using quorlin.display;
using quorlin.events;
using BusEvent = vantex.events.Event;

namespace pollywink.ui.tree;

/// <summary>A scene: the thief rises, throws a fireball at each of several things, and sinks away again.</summary>
/// <remarks>
/// Its owner hears when each fireball leaves and lands, and then "complete". Until then the player can't touch anything, and the
/// music is quiet.
/// </remarks>
public partial class EvilCat : UIOrientation
{
    public const string TEMPLATE_LANDSCAPE = "TutorialMessage_landscape.json";
    public const string TEMPLATE_PORTRAIT = "TutorialMessage_portrait.json";
    public const string DIRECTION_HORISONTAL = "horisontal";
    public const string DIRECTION_VERTICAL = "vertical";

    /// <summary>Seconds.</summary>
    public const float RAISING_BLACK_SECONDS = 1, RAISING_WHITE_SECONDS = 0.6f, RAISING_WHITE_DELAY = 0.3f;
    public const float HIDING_BLACK_DELAY = 2, HIDING_WHITE_DELAY = 2.6f;

    public const int WHITE_CAT_X = 45, BLACK_CAT_X = 100, RAISING_BLACK_DX = -437;

    /// <summary>So much of a cat that has risen stays below the window.</summary>
    public const int RAISING_BLACK_DY = 160, RAISING_WHITE_DY = 50;

    public const int BLACK_CAT_WIDTH = 360, BLACK_CAT_HEIGHT = 644, WHITE_CAT_WIDTH = 201, WHITE_CAT_HEIGHT = 326;

    /// <summary>What is left of the music.</summary>
    const float QUIET = 0.05f;

    protected readonly Action<Action, bool>? _moveFunction;
    protected readonly bool _directionTo, _useWhiteCat;
    protected readonly string _rasingDirection;
    protected readonly DisplayObjectContainer _container;
    protected readonly pellatrove.sound.SoundManager _soundManager = Repository.getInstance().soundManager;
    protected readonly TemplateData? _templateLandscape, _templatePortrait;

    protected EvilCatAnimationBlack? _blackCat;
    protected EvilCatAnimationWhite? _whiteCat;
    protected IReadOnlyDictionary<string, DisplayObject> _listObjects = new Dictionary<string, DisplayObject>();

    /// <summary>Closing movements that still run.</summary>
    protected int _endAnimsCounter;

    protected bool _isMoveCompleted, _raisingCompleted, _hideStarted, _addCats;

    /// <param name="moveFunction">Moves the owner's view before the scene (with true) and after it, then calls back.</param>
    /// <param name="directionTo">Whether the fireballs fly to the targets; otherwise they come from there.</param>
    /// <param name="useWhiteCat">Whether the heroine looks on.</param>
    /// <param name="container">Where the thief comes from the side. Without it he rises from below, over everything.</param>
    public EvilCat(Action<Action, bool>? moveFunction = null, bool directionTo = false, bool useWhiteCat = true,
        DisplayObjectContainer? container = null)
    {
        (_moveFunction, _directionTo, _useWhiteCat) = (moveFunction, directionTo, useWhiteCat);
        _rasingDirection = container == null ? DIRECTION_VERTICAL : DIRECTION_HORISONTAL;
        _container = container ?? new Sprite { name = "EvilCatContainer" };
        if (container == null)
        {
            autoScale = true;
            _templateLandscape = UITemplateManager.dialogTemplate(TEMPLATE_LANDSCAPE);
            _templatePortrait = UITemplateManager.dialogTemplate(TEMPLATE_PORTRAIT);
            onResize(null);
        }
        Repository.getInstance().dialogManager.setWaitScreenVisible(true, false, false);
        _soundManager.musicVolume(QUIET * _soundManager.musicVolumeSetting);
        if (moveFunction == null) moveStartCompleted();
        else moveFunction(moveStartCompleted, true);
    }

    bool isVertical => _rasingDirection == DIRECTION_VERTICAL;
    (float x, float y) blackStart => isVertical ? (blackX, canvasHeight + BLACK_CAT_HEIGHT) : (BLACK_CAT_X, 0);
    (float x, float y) blackEnd => isVertical ? (blackX, canvasHeight + RAISING_BLACK_DY) : (RAISING_BLACK_DX, 0);
    (float x, float y) whiteStart => (whiteX, canvasHeight + WHITE_CAT_HEIGHT);
    (float x, float y) whiteEnd => (whiteX, canvasHeight + RAISING_WHITE_DY);

    // In a narrow window both move outwards, so that the thief's face stays in sight.
    float whiteX => Math.Min(WHITE_CAT_X, (canvasWidth - WHITE_CAT_WIDTH - BLACK_CAT_WIDTH) / 2);
    float blackX => Math.Max(canvasWidth - BLACK_CAT_WIDTH - BLACK_CAT_X, whiteX + WHITE_CAT_WIDTH);

    public override TemplateData? getTemplateSocialLandscape() => _templateLandscape;
    public override TemplateData? getTemplateSocialPortrait() => _templatePortrait;

    /// <summary>Only the size of the layout counts, which is that of what is said during the scene.</summary>
    public override void buildOrUpdateUI(TemplateData template)
    {
        _currentTemplate = template;
        updateScreenSize();
    }

    /// <param name="map">The targets. News of each name its key.</param>
    public virtual void setListObjects(IReadOnlyDictionary<string, DisplayObject> map) => _listObjects = map;

    public virtual void show()
    {
        _blackCat = create<EvilCatAnimationBlack>(EvilCatAnimationBlack.SKELETON);
        _blackCat.armature?.animation.gotoAndStop(EvilCatAnimationBlack.START, 0);
        _container.addChild(_blackCat);
        if (_useWhiteCat)
        {
            _whiteCat = create<EvilCatAnimationWhite>(EvilCatAnimationWhite.SKELETON);
            _whiteCat.armature?.animation.gotoAndStop(EvilCatAnimationWhite.IDLE, 0);
            _container.addChild(_whiteCat);
        }
        if (_isMoveCompleted) addCatsOnTheStage();
    }

    /// <summary>Ends the scene wherever it is. Does nothing when it has ended.</summary>
    public virtual void clear()
    {
        if (_destroyed) return;

        Repository.getInstance().dialogManager.setWaitScreenVisible(false);
        _soundManager.musicVolume(_soundManager.musicVolumeSetting);
        Delayed.killCallsTo(launch);
        foreach (var ball in _fireballs)
        {
            TweenLite.killTweensOf(ball);
            remove(ball.clip);
        }
        _fireballs.Clear();
        remove(_blackCat);
        remove(_whiteCat);
        if (isVertical) _container.removeFromParent(true);
        dispose();
    }

    public virtual void moveStartCompleted()
    {
        if (_destroyed) return;

        if (Repository.getInstance().currentStateName == GameState.TUTORIAL_TREE) CategoryTutorial.sendCatEvent(CategoryTutorial.CAT_ANIM_START);
        _isMoveCompleted = true;
        if (_blackCat != null) addCatsOnTheStage();
    }

    /// <summary>Begins the scene. Later it fits it into the window again.</summary>
    public virtual void addCatsOnTheStage()
    {
        if (_addCats)
        {
            fitCats();
            return;
        }
        _addCats = true;
        if (_container.parent == null) ApplicationLayers.getInstance().dialogLayerTop.addChild(_container);
        put(_blackCat, blackStart);
        put(_whiteCat, whiteStart);
        raiseCats();
        gotoStartState();
    }

    public virtual void raiseCats()
    {
        move(_blackCat, blackEnd, RAISING_BLACK_SECONDS, 0, blackCat_raisingCompleted);
        stretch(1.028f, RAISING_BLACK_SECONDS);
        move(_whiteCat, whiteEnd, RAISING_WHITE_SECONDS, RAISING_WHITE_DELAY);
        _soundManager.playSound(Sounds.EVIL_CAT);
    }

    public virtual void blackCat_raisingCompleted()
    {
        _raisingCompleted = true;
        stretch(1, 0.3f);
    }

    public virtual void gotoStartState()
    {
        _blackCat!.gotoAndPlay(EvilCatAnimationBlack.START, 1, startCreatingFireballs);
        _whiteCat?.gotoAndPlay(EvilCatAnimationWhite.IDLE, 0);
    }

    public virtual void allFireBallsAreCompleted()
    {
        _hideStarted = true;
        _soundManager.playSound(Sounds.EVIL_CAT_END);
        _endAnimsCounter = _whiteCat == null ? 2 : 3;
        _blackCat!.gotoAndPlay(EvilCatAnimationBlack.END, 1, blackCat_hiddenHandler);
        move(_blackCat, blackStart, RAISING_BLACK_SECONDS, HIDING_BLACK_DELAY, blackCat_hiddenHandler);
        stretch(1.034f, 1.5f, 0.5f);
        move(_whiteCat, whiteStart, RAISING_WHITE_SECONDS, HIDING_WHITE_DELAY, blackCat_hiddenHandler);
    }

    public virtual void blackCat_hiddenHandler()
    {
        if (--_endAnimsCounter != 0) return;

        if (_moveFunction == null) moveFinishComplete();
        else _moveFunction(moveFinishComplete, false);
    }

    public virtual void moveFinishComplete()
    {
        if (_destroyed) return;

        dispatchEventWith(Event.COMPLETE);
        clear();
    }

    public override void onResize(BusEvent? e)
    {
        if (isVertical)
        {
            base.onResize(e);
            _container.scaleX = _container.scaleY = (float)uiScale;
        }
        if (_addCats) fitCats();
    }

    /// <summary>What still moves stands at its end. The fireballs fly on from where they are.</summary>
    void fitCats()
    {
        TweenLite.killTweensOf(_blackCat);
        TweenLite.killTweensOf(_whiteCat);
        put(_blackCat, _hideStarted ? blackStart : blackEnd);
        put(_whiteCat, _hideStarted ? whiteStart : whiteEnd);
        if (!_hideStarted)
        {
            if (!_raisingCompleted) blackCat_raisingCompleted();
            updateFireballTweens();
        }
        else if (_endAnimsCounter > 0)
        {
            _endAnimsCounter = 1;
            blackCat_hiddenHandler();
        }
    }

    static T create<T>(string skeleton) where T : pellatrove.quorlin.animation.RigwellAnimationClip =>
        (T)AssetManager.common!.createRigwellAnimationClip(skeleton, typeof(T))!;

    static void put(DisplayObject? cat, (float x, float y) place)
    {
        if (cat != null) (cat.x, cat.y) = place;
    }

    static void move(DisplayObject? cat, (float x, float y) place, float seconds, float delay, Action? onComplete = null)
    {
        if (cat == null) return;

        var vars = new TweenLiteVars().prop("x", place.x).prop("y", place.y).delay(delay);
        TweenLite.to(cat, seconds, onComplete == null ? vars : vars.onComplete(onComplete));
    }

    void stretch(float scale, float seconds, float delay = 0) =>
        TweenLite.to(_blackCat!, seconds, new TweenLiteVars().prop("scaleY", scale).delay(delay));

    static void remove(DisplayObject? thing)
    {
        TweenLite.killTweensOf(thing);
        thing?.removeFromParent(true);
    }
}
