using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.assets;
using pellatrove.game;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.data;
using pellatrove.game.events;
using pellatrove.game.hero;
using pellatrove.game.selector.cells;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics.layers;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.quorlin.animation;
using pellatrove.sound;
using pellatrove.tutorial;
using pellatrove.ui.field.interfaces;
using vantex.geom;
using Event = vantex.events.Event;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.graphics;

/// <summary>
/// Shows the thief of the story, who is every level's boss and opponent: he appears at the edge of the board when he has
/// something to do there.
/// </summary>
public class BossView : IBossView
{
    const string TOAST = "ToastAtBoard", THINKS = "thinks", AIMS = "aims", READY = "ready", THROWS = "throws", HURT = "hurt", BEATEN = "beaten";
    const string BALL = "EvilFireBall", BURN = "evil_effect";

    /// <summary>What he does in the states of a boss.</summary>
    static readonly Dictionary<StateDescription, string> SCENES = new()
    {
        [HeroState.PREPARE_SPAWN_BLOCKER] = AIMS,
        [HeroState.SPAWN_BLOCKER] = THROWS,
        [HeroState.ABORT_SPAWN_BLOCKER] = BEATEN,
        [HeroState.CHANGE_STAGE_12] = HURT,
        [HeroState.CHANGE_STAGE_23] = HURT,
    };

    static readonly Dictionary<Direction, string> PAWS = new()
    {
        [Direction.TOP] = HelpersHand.SWIPE_UP_BOSS, [Direction.BOTTOM] = HelpersHand.SWIPE_DOWN_BOSS,
        [Direction.LEFT] = HelpersHand.SWIPE_LEFT_BOSS, [Direction.RIGHT] = HelpersHand.SWIPE_RIGHT_BOSS,
    };

    // Seconds: until the first ball leaves, from one to the next, and of each one's way.
    const float SWING = 0.45f, STAGGER = 0.15f, FLIGHT = 0.6f;

    /// <summary>Seconds in which he grows when he comes.</summary>
    const float COMING = 0.1f;

    /// <summary>From the start of the sound to its blow.</summary>
    const float SOUND_PEAK = 0.29f;

    /// <summary>Where he stands beside the middle of his cell, and holds the ball.</summary>
    const float FOOT_X = 2, FOOT_Y = 34, HAND_X = -38, HAND_Y = -70;

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected FieldTable _table;
    [Injected] protected BossFightController _bossFight;
    [Injected] protected BossAIController _bossAI;
    [Injected] protected IFieldView _board;
    [Injected] protected CellsLayer _cells;
    [Injected] protected EffectsLayer _effects;
    [Injected] protected SwipeAutoAnimation _swipe;
    [Injected] protected SoundManager _soundManager;
    [Injected] protected IGameFieldUI _ui;

    protected HelpersHand? _paw;
    protected RigwellAnimationClip? _toast;

    /// <summary>He has taken aim, and stays until he throws or gives up.</summary>
    protected bool _isReady;

    protected Action _onThought = static () => { };

    [AfterInjection]
    public virtual void initialize()
    {
        if (!_bossFight.isBossLevel && !_bossAI.isBossLevel) return;

        _ed.addEventListener(HeroEvent.PLAY, onPlay);
        _ed.addEventListener(GameEvent.CHANGE_STATE, onWon);
        _ed.addEventListener(GameEvent.BOSS_DAMAGE, onDamage);
    }

    [BeforeTeardown]
    public virtual void destroy() => _paw?.stop();

    /// <summary>In a fight nothing flies to the goals, so their panel follows what is seen.</summary>
    void onDamage(Event @event) => _ui.requirements.updateCounters();

    // The thief

    void onPlay(Event @event)
    {
        if (((HeroEvent)@event).stateDescription is { } state && SCENES.TryGetValue(state, out var scene)) play(scene);
    }

    void onWon(Event @event) => play(BEATEN);

    void play(string scene)
    {
        if (_toast == null)
        {
            _toast = AssetManager.common?.createRigwellAnimationClip(TOAST);
            if (_toast == null) return;

            TweenLite.from(_toast, COMING, new TweenLiteVars().scale(0));
        }
        var place = foot();
        (_toast.x, _toast.y, _toast.touchable) = (place.x, place.y, false);
        _effects.overStoneEffects.addChild(_toast);
        if (scene is AIMS or THROWS or BEATEN) _isReady = scene == AIMS;
        _toast.gotoAndPlay(scene, 1, goOn);
    }

    void goOn()
    {
        if (_isReady)
        {
            // A hit has driven him away, and he comes back.
            play(_toast!.getCurrentState() == HURT ? AIMS : READY);
            return;
        }
        _toast?.removeFromParent(true);
        _toast = null;
    }

    /// <summary>At the right side of what is seen, as low as there is room beside the stones; else at the end of the lowest row.</summary>
    Point foot()
    {
        var cells = _table.selectCells(CellSelector.ALL_REAL_CELLS, SelectType.ACTIVE_FIELD);
        var (seen, corner) = (_table.activeArea, cells.MaxBy(static cell => (cell.posY, cell.posX))!);
        var (x, y) = (seen.boundsX - 1, seen.boundsY - 1);
        while (y > seen.posY && !(isFree(y) && isFree(y - 1))) y--;
        var middle = y > seen.posY ? _cells.getPoint(x, y) : _cells.getPoint(corner.posX, corner.posY);
        return new Point(middle.x + FOOT_X, middle.y + FOOT_Y);

        bool isFree(int row) => !cells.Exists(cell => cell.posX == x && cell.posY == row);
    }

    // What he throws

    public virtual void throwAt(List<GameStone> stones, Action<GameStone> land, Action onComplete)
    {
        var flying = stones.ToHashSet();
        var showing = new Showing(this, "the throw of a boss", () =>
        {
            foreach (var stone in stones) hit(stone);
            if (!isLevelLeft) onComplete();
        });
        foreach (var (number, stone) in stones.Index())
        {
            var wait = SWING + number * STAGGER;
            showing.play(wait + FLIGHT, ended => Delayed.call0(wait, new Ball(this, stone, () =>
            {
                hit(stone);
                ended();
            }).launch));
        }
        showing.begun();

        void hit(GameStone stone)
        {
            if (flying.Remove(stone) && !isLevelLeft) land(stone);
        }
    }

    bool isLevelLeft => _effects.overStoneEffects.stage == null;

    RigwellAnimationClip? startBall(GameStone stone)
    {
        Delayed.call1(FLIGHT - SOUND_PEAK, playSound, Sounds.CAKE_THROW);
        if (AssetManager.common?.createRigwellAnimationClip(BALL) is not { } clip) return null;

        var (from, to) = (foot(), _cells.getPoint(stone.posX, stone.posY));
        from = new Point(from.x + HAND_X, from.y + HAND_Y);
        (clip.x, clip.y, clip.touchable) = (from.x, from.y, false);
        clip.gotoAndPlay(BURN, 0);
        _effects.overStoneEffects.addChild(clip);
        var way = new BezierAnimator(clip, [from, BezierAnimator.bend(from, to, 0.25f), to]);
        way.alignRotation(true);
        TweenLite.to(way, FLIGHT, new TweenLiteVars().prop(nameof(way.progress), 1).ease(Sine.easeIn));
        return clip;
    }

    void burst(GameStone stone)
    {
        var (effect, place) = (EffectsPool.getFromPool(StoneAssets.SUPER_GEM_EXPLOSION), _cells.getPoint(stone.posX, stone.posY));
        (effect.x, effect.y) = (place.x, place.y);
        _effects.stoneEffects.addChild(effect);
    }

    void playSound(string id) => _soundManager.playSound(id);

    public virtual void mark(List<GameStone> stones) => stones.ForEach(_effects.highlightSpawnTargetCell);

    // His move

    public virtual void think(BossAIHintManager hints, Action onThought)
    {
        play(THINKS);
        _onThought = onThought;
        hints.addEventListener(GameEvent.COMBINATION_ANALIZE_COMPLETE, onAnalyzed);
        hints.startAnalyzeCombinations();
    }

    void onAnalyzed(Event @event)
    {
        ((BossAIHintManager)@event.target!).removeEventListener(GameEvent.COMBINATION_ANALIZE_COMPLETE, onAnalyzed);
        _onThought();
    }

    HelpersHand paw => _paw ??= new HelpersHand(_effects.overStoneEffects);

    public virtual void showPaw(GameStone stone, Direction direction)
    {
        var place = _cells.getPoint(stone.posX, stone.posY);
        paw.setState(PAWS.GetValueOrDefault(direction, HelpersHand.TAP), _cells, place.x, place.y);
    }

    public virtual void drawChain(Combination chain, bool hurry, Action onComplete)
    {
        var showing = new Showing(this, "the chain of an opponent", () =>
        {
            if (isLevelLeft) return;

            _swipe.speedUp(false);
            _board.unselectStones();
            onComplete();
        });
        _swipe.helpersHand = paw;
        _swipe.speedUp(hurry);
        showing.play(SwipeAutoAnimation.DELAY_START + (chain.stones.Count + 1) * SwipeAutoAnimation.DELAY_SWIPE,
            ended => _swipe.startAnimation(chain, ended));
        showing.begun();
    }

    public virtual void takePawAway() => _paw?.stop();

    public virtual void flyPoint(FlyFromFieldYoComboPointCommandData point)
    {
        var panel = _ui.comboPoint;
        if ((point.userMarch ? panel.getProtagonistPoint() : panel.getAntagonistPoint()) is not { } target) return;

        _soundManager.playSound(Sounds.CAKE_THROW);
        var start = _cells.localToGlobal(_cells.getPoint((int)point.pointFrom.x, (int)point.pointFrom.y));
        _effects.createComboPointTween(
            start, target, point.userMarch ? panel.playProtagonistComboAnimation : panel.playAntagonistComboAnimation);
    }

    /// <summary>Arrives also when the level has been left: whoever waits for it is told.</summary>
    sealed class Ball(BossView view, GameStone stone, Action onArrived)
    {
        RigwellAnimationClip? _clip;

        public void launch()
        {
            Delayed.call0(FLIGHT, arrive);
            if (!view.isLevelLeft) _clip = view.startBall(stone);
        }

        void arrive()
        {
            _clip?.removeFromParent(true);
            if (!view.isLevelLeft) view.burst(stone);
            onArrived();
        }
    }
}
