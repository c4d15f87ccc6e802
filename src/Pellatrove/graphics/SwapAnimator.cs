using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.game;
using pellatrove.graphics.layers;
using vantex.geom;

namespace pellatrove.graphics;

/// <summary>Moves the pictures of two stones that change places, or try to.</summary>
public class SwapAnimator : ISwapAnimator
{
    /// <summary>Seconds from one cell to the next.</summary>
    const float STEP = 0.3f;

    /// <summary>Seconds of each half of a bump, and how far it goes.</summary>
    const float BUMP_TIME = 0.15f;
    const float BUMP = 10;

    [Injected] protected IStoneLayer _stones;
    [Injected] protected CellsLayer _cells;

    public virtual void swap(GameStone one, GameStone two, Action callback, float duration = 0)
    {
        if (duration == 0) duration = STEP;
        exchange(one, place(two), two, place(one), duration);
        Delayed.call1(duration, finish, callback);
    }

    public virtual void merge(GameStone one, GameStone two, Action callback)
    {
        if (_stones.getStoneWrapper(one) is { } view) _stones.wrapperToTop(view);
        exchange(one, place(two), two, place(one), STEP);
        Delayed.call3(STEP, toCenter, one, two, callback);
    }

    public virtual void toCenter(GameStone one, GameStone two, Action callback)
    {
        var middle = Point.interpolate(place(one), place(two), 0.5f);
        moveStone(one, place(one), middle, STEP);
        moveStone(two, place(two), middle, STEP);
        Delayed.call1(STEP, finish, callback);
    }

    public virtual void dummySwap(GameStone one, GameStone two, Action onSwapBack, Action onComplete)
    {
        exchange(one, place(one), two, place(two), STEP);
        Delayed.call3(STEP, swapBack, one, two, onSwapBack);
        Delayed.call1(2 * STEP, finish, onComplete);
    }

    public virtual void swapBack(GameStone one, GameStone two, Action onSwapBack)
    {
        onSwapBack();
        exchange(one, place(two), two, place(one), STEP);
    }

    public virtual void oneDummySwap(GameStone stone, GameStone placeStone) => visit(stone, place(placeStone), STEP);

    public virtual void blockedSwap(GameStone stone, Direction direction)
    {
        var home = place(stone);
        visit(stone, new Point(home.x + BUMP * direction.x, home.y + BUMP * direction.y), BUMP_TIME);
    }

    /// <summary>
    /// Moves a stone somewhere and back. The player may go on meanwhile: a new motion of the stone takes the place of this one.
    /// </summary>
    void visit(GameStone stone, Point there, float duration) =>
        move(stone, place(stone), there, duration, new TweenMaxVars().repeat(1).yoyo(true));

    /// <summary>Puts a stone's picture in one place and moves it to another. A stone without a picture takes as long.</summary>
    public virtual TweenLite moveStone(
        GameStone stone, Point fromPoint, Point toPoint, float duration, Action? onCompleteAction = null)
    {
        var onComplete = onCompleteAction ?? (static () => { });
        return move(stone, fromPoint, toPoint, duration, new TweenLiteVars().onComplete(onComplete))
            ?? TweenLite.delayedCall0(duration, onComplete);
    }

    TweenLite? move(GameStone stone, Point from, Point to, float duration, TweenLiteVars motion)
    {
        if (_stones.getStoneWrapper(stone) is not { } view) return null;

        // An earlier motion would go on pulling at the picture.
        Delayed.killTweensOf(view);
        (view.x, view.y) = (from.x, from.y);
        return TweenLite.to(view, duration, motion.prop("x", to.x).prop("y", to.y).ease(Linear.easeNone));
    }

    /// <summary>Moves the stone that the player holds from the first place to the second, over the other one that comes back.</summary>
    void exchange(GameStone one, Point first, GameStone two, Point second, float duration)
    {
        if (_stones.getStoneWrapper(one) is { } held) held.parent?.setChildIndex(held, -1);
        moveStone(one, first, second, duration);
        moveStone(two, second, first, duration);
    }

    Point place(GameStone stone) => _cells.getPoint(stone.posX, stone.posY);

    /// <summary>By way of this object the call ends with the level, whoever waits for it.</summary>
    void finish(Action callback) => callback();
}
