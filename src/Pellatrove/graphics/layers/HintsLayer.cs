using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.selector;
using pellatrove.game.states;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.sound;
using quorlin.display;
using vantex.events;

namespace pellatrove.graphics.layers;

/// <summary>Shows a possible move to a player who hesitates: its stones stir where they stand.</summary>
public class HintsLayer : BaseLayer
{
    /// <summary>Seconds without a move until the first hint.</summary>
    public const int DELAY_SEC = 5;

    /// <summary>Moves at a time.</summary>
    public const int MAX_SHOWED = 1;

    /// <summary>Seconds of half a swing.</summary>
    public const float DURATION = 0.2f;

    /// <summary>Seconds of rest before the stones stir again.</summary>
    const float PAUSE = 1;

    /// <summary>Seconds from one move to the next.</summary>
    const float BETWEEN_MOVES = 0.9f;

    /// <summary>In pixels.</summary>
    const float SWING = 13;
    const float GROWTH = 1.1f;

    const float RUNE_PAUSE = 1.2f;
    const float IDLE_SOUND_DELAY = 6;

    /// <summary>After so many moves travelling stones complain at once.</summary>
    const int STUCK_MOVES = 3;

    [Injected] protected HintsManager _hintsManager;
    [Injected] protected GameField _field;
    [Injected] protected FieldFlow _flow;
    [Injected] protected IStoneLayer _stoneLayer;
    [Injected] protected MotionController _motionController;
    [Injected] protected IEffectsLayer _effectsLayer;

    /// <summary>The moves of the last hint, even when it has ended.</summary>
    protected readonly List<Combination> _showed = [];

    /// <summary>Their stones.</summary>
    protected readonly HashSet<GameStone> _showedStones = [];

    protected readonly Dictionary<StoneWrapper, TimelineLite> _timelines = [];
    protected bool _lock;

    public HintsLayer() : base(LayersSortOrder.LAYER_FIELD_HINT) => touchable = false;

    [AfterInjection]
    public virtual void populate() { }

    public override void dispose()
    {
        if (mDisposed) return;

        stopTimer();
        base.dispose();
    }

    // When

    /// <param name="delay">Seconds until the hint.</param>
    public virtual void startTimer(float delay)
    {
        removeAnaliseListener();
        if (_lock) return;

        Delayed.killCallsTo(showRuneAnimation);
        Delayed.killCallsTo(showHint);
        Delayed.call0(delay, showHint);
        playIdleSond();
    }

    public virtual void stopTimer()
    {
        Delayed.killCallsTo(delayedIdle);
        clear();
    }

    /// <summary>No hints before <see cref="unlock"/>.</summary>
    public virtual void @lock() => _lock = true;

    public virtual void unlock(float delay)
    {
        _lock = false;
        startTimer(delay);
    }

    /// <summary>Shows the best move, or waits until it is found.</summary>
    public virtual void showHint()
    {
        if (_flow.currentState != PlayState.NAME) return;

        if (_hintsManager.getBestCombination() is not { } move)
        {
            _hintsManager.addEventListener(GameEvent.COMBINATION_ANALIZE_COMPLETE, completeFindCombinations);
            return;
        }
        clear();
        _showed.Clear();
        _showedStones.Clear();
        _showed.Add(move);
        while (_showed.Count < MAX_SHOWED && _hintsManager.getCombinationNext() is { } next) _showed.Add(next);
        _showed.ForEach(setShowedStones);
        addAnimations();
        showRuneAnimation();
    }

    public virtual void completeFindCombinations(Event @event)
    {
        removeAnaliseListener();
        showHint();
    }

    public virtual void removeAnaliseListener() =>
        _hintsManager.removeEventListener(GameEvent.COMBINATION_ANALIZE_COMPLETE, completeFindCombinations);

    // Which

    public virtual void setShowedStones(Combination combination)
    {
        _showedStones.Add(combination.stone);
        _showedStones.UnionWith(combination.stones);
    }

    /// <summary>Whether the last hint was about this stone.</summary>
    public virtual bool isShowed(GameStone stone) => _showedStones.Contains(stone);

    /// <summary>Whether the stone stirs because a hint points at it.</summary>
    public virtual bool hasHintAnimation(GameStone stone) =>
        _stoneLayer.getStoneWrapper(stone) is { } wrapper && _timelines.ContainsKey(wrapper);

    // How

    /// <summary>Games with chains show them in their own way.</summary>
    public virtual void showSwipe(Combination combination, int maxShowed, bool tutorial) { }

    /// <summary>One move after the other.</summary>
    public virtual void addAnimations()
    {
        for (var i = 0; i < _showed.Count; i++) show(_showed[i], i * BETWEEN_MOVES);
    }

    /// <param name="time">Seconds until it is shown.</param>
    public virtual void show(Combination combination, float time) => Delayed.call1(time, showRegular, combination);

    /// <summary>The stone to be moved swings towards its new place, and the others grow.</summary>
    public virtual void showRegular(Combination? combination)
    {
        if (combination == null) return;

        if (combination.direction is { } direction) addHint(combination.stone, direction);
        else addHintScale(combination.stone);
        combination.stones.ForEach(addHintScale);
    }

    public virtual void addHint(GameStone stone, Direction direction) => stir(
        stone, new TweenMaxVars().repeat(3).yoyo(true).prop("x", direction.x * SWING).prop("y", direction.y * SWING),
        () => addHint(stone, direction));

    public virtual void addHintScale(GameStone stone) =>
        stir(stone, new TweenMaxVars().repeat(3).yoyo(true).scale(GROWTH), () => addHintScale(stone));

    void stir(GameStone stone, TweenLiteVars motion, Action again)
    {
        if (_stoneLayer.getStoneWrapper(stone) is not { view: { } view } wrapper) return;

        if (_timelines.TryGetValue(wrapper, out var former)) former.kill();
        view.onPlayHint();
        var timeline = new TimelineLite();
        timeline.append(TweenLite.to(view, DURATION, motion.ease(Linear.easeNone)));
        timeline.append(TweenLite.delayedCall0(PAUSE, again));
        timeline.play();
        _timelines[wrapper] = timeline;
    }

    /// <summary>Ends the hint, and the wait for the next one.</summary>
    public virtual void clear()
    {
        foreach (var (wrapper, timeline) in _timelines)
        {
            timeline.kill();
            if (wrapper.view is not { } view) continue;

            view.x = view.y = 0;
            view.scaleX = view.scaleY = 1;
        }
        _timelines.Clear();
        removeAnaliseListener();
        Delayed.killCallsTo(showRuneAnimation);
        Delayed.killCallsTo(showHint);
        Delayed.killCallsTo1(showRegular);
    }

    // Runes

    /// <summary>Points every rune that has a way out towards it, again and again while the hint stands.</summary>
    public virtual void showRuneAnimation()
    {
        foreach (var rune in _field.selectStones(StoneSelector.RUNE, SelectType.ACTIVE_FIELD))
            if (haveExitPath(rune))
                _effectsLayer.showConcreteEffect(ConcreteEffect.RUNE_ARROW, rune.posX, rune.posY, 1,
                    _field.getCell(rune.posX, rune.posY)!.fallDirection);
        Delayed.call0(RUNE_PAUSE, showRuneAnimation);
    }

    public virtual bool haveExitPath(GameStone stone)
    {
        if (_field.getCell(stone.posX, stone.posY) is not { } cell) return false;

        var fall = cell.fallDirection;
        return cell.teleportInId > 0 || _field.getCell(stone.posX + fall.x, stone.posY + fall.y) is { isNull: false };
    }

    // Travelling stones

    public virtual void playIdleSond()
    {
        Delayed.killCallsTo(delayedIdle);
        if (_motionController.cycleWithoutMove == STUCK_MOVES)
        {
            delayedIdle();
            _motionController.resetCycleWithoutMove();
        }
        else
        {
            Delayed.call0(IDLE_SOUND_DELAY, delayedIdle);
        }
    }

    public virtual void delayedIdle()
    {
        if (_field.selectStones(new MOTION_STONE(), SelectType.ACTIVE_FIELD).Count > 0)
            Repository.getInstance().soundManager.playSound(Sounds.MOTION_IDLE[Random.Shared.Next(Sounds.MOTION_IDLE.Length)]);
    }
}
