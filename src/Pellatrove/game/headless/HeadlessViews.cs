using System;
using System.Collections.Generic;
using corvant;
using injection;
using pellatrove.game.events;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.sound;
using pellatrove.ui.field.interfaces;
using vantex.events;

namespace pellatrove.game.headless;

/// <summary>
/// Stands in for all views of a level that nobody sees: whatever they would show is over in the next frame. Views of one
/// mechanic have a part of this class beside them, which implements their interface; nothing else is needed.
/// </summary>
public partial class HeadlessViews
    : IFieldView, IStoneLayer, IEffectsLayer, IScoreLayer, IHintViews, ISwapAnimator, IExploderView, ISwipeView,
        IStartBoostersView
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

    public void oneDummySwap(GameStone stone, GameStone placeStone)
    {
    }

    public void blockedSwap(GameStone stone, Direction direction)
    {
    }

    // The board

    public void shuffleStones(Action callback) => later(callback);

    public void moveToCamera(Action callback) => later(callback);

    public void fadeGlowIn(float seconds, Action callback) => later(callback);

    public void fadeGlowOut(float seconds)
    {
    }

    public void showGlow()
    {
    }

    public void hideGlow()
    {
    }

    public void unselectStones()
    {
    }

    public void updateMask()
    {
    }

    public void updateCell(GameCell cell)
    {
    }

    public void updateStone(GameStone stone)
    {
    }

    public void updateShowed(GameStone? swipeStone, List<GameStone> list, List<GameStone> stones, bool tutorial = false)
    {
    }

    public StoneWrapper? getStoneWrapper(GameStone? stone) => null;

    public void wrapperToTop(StoneWrapper wrapper)
    {
    }

    public void wrapperToDefault(StoneWrapper wrapper)
    {
    }

    // Effects, scores and hints

    public float showConcreteEffect(
        ConcreteEffect concreteEffect, int pX, int pY, int level = 1, Direction? direction = null) => 0;

    public TweenLite showStarFromPanel(GameStone stone, double speed, Action? callback) =>
        TweenLite.delayedCall0(FLIGHT, callback ?? (() => { }));

    public void showScore(GameStone stone, int score)
    {
    }

    public void showComplement(int score)
    {
    }

    public bool showWellPlayedComplement() => false;

    public void startTimers(float delay)
    {
    }

    public void stopTimers()
    {
    }

    public void lockHints()
    {
    }

    public void unlockHints(float delay, bool friendHelp)
    {
    }

    public void showRegular(Combination move)
    {
    }
}
