using corvant;
using injection;
using pellatrove.domain;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.core.controllers.swapblock;
using pellatrove.game.events;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.sound;
using pellatrove.ui.field.interfaces;
using vantex.events;
using BoardPlatform = pellatrove.game.core.controllers.platform.Platform;

namespace pellatrove.game.headless;

/// <summary>
/// Stands in for all views of a level that nobody sees: whatever they would show is over in the next frame. What nobody waits
/// for does nothing, as the interfaces say themselves.
/// </summary>
public class HeadlessViews
    : IFieldView, IStoneLayer, IEffectsLayer, IScoreLayer, IHintViews, ISwapAnimator, IExploderView, ISwipeView,
        IStartBoostersView, IGhostsView, IInkView, IMotionView, IClimbView, IPlatformsView, IConveyorsView, ISwapblocksView, IBossView
{
    /// <summary>The flight of a star, in seconds.</summary>
    const float FLIGHT = 0.5f;

    [Injected] IEventDispatcher _ed;

    /// <summary>Maps all views of a level to this one, and its sounds to silence.</summary>
    public void mapTo(IInjector injector)
    {
        foreach (var view in typeof(HeadlessViews).GetInterfaces()) injector.MapValue(view, this);
        injector.MapValue<IGameFieldUI>(new HeadlessFieldUI());
        injector.MapOne<SoundManager>();
        injector.injectInto(this);
    }

    [AfterInjection]
    void listen() => _ed.addEventListener(ExploderEvent.EXPLOSION_VIEW, onExplosion);

    /// <summary>Answers in the next frame, unless the level has been left by then.</summary>
    void later(Action callback) => Delayed.call1(0, answer, callback);

    void answer(Action callback) => callback();

    // Explosions and falls

    void onExplosion(Event @event) => startAnimationExplosions(((ExploderEvent)@event).explosions);

    public void startAnimationExplosions(List<Explosion> explosions)
    {
        tellBoss(explosions);
        later(answerExplosion);
    }

    void answerExplosion() => _ed.dispatchEvent(new GameEvent(GameEvent.EXPLOSION_VIEW_COMPLETE));

    public void drop(List<Combination> combinations, Action explode) => later(explode);

    public void fallStones(List<GameStone> fallenStones, Action onComplete)
    {
        foreach (var stone in fallenStones) stone.movePath.Clear();
        later(onComplete);
    }

    // Swaps

    public void swap(GameStone one, GameStone two, Action callback, float duration = 0) => later(callback);

    public void merge(GameStone one, GameStone two, Action callback) => later(callback);

    public void dummySwap(GameStone one, GameStone two, Action onSwapBack, Action onComplete)
    {
        later(onSwapBack);
        later(onComplete);
    }

    // The board

    public void shuffleStones(Action callback) => later(callback);

    public void moveToCamera(Action callback) => later(callback);

    public void fadeGlowIn(float seconds, Action callback) => later(callback);

    public StoneWrapper? getStoneWrapper(GameStone? stone) => null;

    // Effects, scores and hints

    public float showConcreteEffect(
        ConcreteEffect concreteEffect, int pX, int pY, int level = 1, Direction? direction = null) => 0;

    public TweenLite showStarFromPanel(GameStone stone, double speed, Action? callback) =>
        TweenLite.delayedCall0(FLIGHT, callback ?? (() => { }));

    public bool showWellPlayedComplement() => false;

    // What the board does by itself

    public void vanish(IReadOnlyList<GameStone> ghosts, Action onVanished) => later(onVanished);

    public void spill(InkwellSpawnData data, Action onComplete) => later(onComplete);

    public void soakUp(List<GameCell> cells, Action onComplete) => later(onComplete);

    public void travel(List<GameStone> stones, Action onArrived) => later(onArrived);

    public void climb(List<GameStone> stones, Action onArrived) => later(onArrived);

    public void move(List<BoardPlatform> platforms, Action onComplete) => later(onComplete);

    public void move(List<Conveyor> conveyors, Action onComplete) => later(onComplete);

    public void move(List<Swapblock> swapblocks, Action onComplete) => later(onComplete);

    // A boss or an opponent, who count explosions as they are seen

    void tellBoss(List<Explosion> explosions)
    {
        if (!_ed.hasEventListener(GameEvent.BOSS_DAMAGE)) return;

        foreach (var explosion in explosions)
        {
            _ed.dispatchEvent(new GameEvent(GameEvent.BOSS_DAMAGE, explosion));
            tellBoss(explosion.explosions);
        }
    }

    public void throwAt(List<GameStone> stones, Action<GameStone> land, Action onComplete)
    {
        stones.ForEach(land);
        later(onComplete);
    }

    public void think(BossAIHintManager hints, Action onThought)
    {
        hints.startAnalyzeCombinations();
        hints.unitTestAnalyzeCombinations();
        later(onThought);
    }

    public void drawChain(Combination chain, bool hurry, Action onComplete) => later(onComplete);
}
