using corvant;
using corvant.data;
using corvant.easing;
using dorrel.console;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.pathFinders;
using pellatrove.game.selector;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.sound;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <remarks>This part moves stones: in falls, shuffles, and with the window.</remarks>
public partial class StoneLayer
{
    /// <summary>Seconds in which stones gather in a shuffle, and in which they return.</summary>
    public const double SHUFFLE_NORMAL_TIME = 1.3;
    public const double SHUFFLE_REVERSE_TIME = 0.5;

    const float SHUFFLE_SCALE = 0.8f;
    const double SHUFFLE_DELAY = 0.2;
    const float AFTER_SHUFFLE = 0.1f;

    /// <summary>Stones of the present fall that have not landed yet.</summary>
    protected int _stonesToFall;

    protected Action? _stonesFallCompleteCallback;

    /// <summary>Stones that were lifted for a motion of the window.</summary>
    protected List<GameStone>? _startMoveStones;

    protected readonly List<FallAnimator> _activeAnimators = [];
    protected readonly List<IWrapperAnimator> _shuffleAnimators = [];

    // Falls

    public virtual void fallStones(List<GameStone> fallenStones, Action onComplete)
    {
        _stonesToFall = fallenStones.Count;
        _stonesFallCompleteCallback = onComplete;
        foreach (var stone in fallenStones) fallStone(stone);
    }

    /// <summary>One stone has landed.</summary>
    public virtual void onFall()
    {
        if (--_stonesToFall != 0) return;
        Repository.getInstance().soundManager.playSound(Sounds.STONE_FALL);
        _stonesFallCompleteCallback?.Invoke();
    }

    /// <summary>Lets one stone of the fall go its way. A new one comes into being at the beginning of it.</summary>
    public virtual void fallStone(GameStone stone)
    {
        var wrapper = getStoneWrapper(stone) ?? createAbove(stone);
        var path = getMovingPath(stone);
        if (wrapper?.stone == null || path.Count == 0)
        {
            var what = wrapper == null ? "wrapper - null" : wrapper.stone == null ? "wrapper.stone - null" : "path.length - 0";
            reportFall(stone, what);
            Delayed.call0(0, onFall);
            return;
        }
        wrapperToMiddle(wrapper);
        var animator = new FallAnimator(wrapper, (float)Constants.STONE_SPEED, (float)Constants.GRAVITY, path);
        _activeAnimators.Add(animator);
        TweenLite.to(animator, animator.totalTime, new TweenLiteVars()
            .prop(nameof(animator.progress), 1)
            .ease(Linear.easeNone)
            .onCompleteWParams(completeAnimator, animator));
    }

    StoneWrapper? createAbove(GameStone stone)
    {
        var wrapper = addStone(stone);
        if (wrapper == null || stone.movePath is not [var first, ..]) return wrapper;

        (wrapper.x, wrapper.y) = CellsLayer.center(first.posX, first.posY);
        wrapper.setVisibleEx(first.visible);
        if (stone.movePath.Count > 1) stone.movePath.RemoveAt(0);
        return wrapper;
    }

    /// <summary>A stone that can't fall counts as landed, or the level would wait for it forever.</summary>
    static void reportFall(GameStone stone, string what) => Cc.error(FormattableString.Invariant(
        $"FallStones {what}, type= {stone.stoneType.name}, effect={stone.effect.name}, x={stone.posX}, y={stone.posY}"));

    /// <summary>Takes the way that a stone is to be seen to go, in pixels of the board.</summary>
    public static List<PathItem> getMovingPath(GameStone stone)
    {
        var path = stone.movePath;
        stone.movePath = [];
        foreach (var item in path) (item.x, item.y) = CellsLayer.center(item.posX, item.posY);
        return path;
    }

    public virtual void completeAnimator(FallAnimator animator)
    {
        var wrapper = animator.getWrapper();
        wrapperToDefault(wrapper);
        _activeAnimators.Remove(animator);
        onFall();
        if (wrapper.stone?.stoneType.rune == true) _ed.dispatchEvent(new GameEvent(GameEvent.RUNE_FALL_COMPLETE, wrapper));
    }

    // Shuffles

    /// <summary>Lets stones whirl together, or, in reverse, return to their cells.</summary>
    /// <param name="fieldRect">The place to gather at.</param>
    public virtual void shuffleStones(List<GameStone> stones, bool reverse, Rectangle fieldRect, Action? callback)
    {
        var centre = new Point(
            fieldRect.x + (fieldRect.width + CellsLayer.CELL_SIZE) / 2, fieldRect.y + (fieldRect.height + CellsLayer.CELL_SIZE) / 2);
        var lastStart = 0d;
        foreach (var stone in stones)
        {
            if (getStoneWrapper(stone) is not { } wrapper) continue;

            _shuffleLayer.addChild(wrapper);
            var target = _grid.getPoint(stone.posX, stone.posY);
            if (reverse) bringHome(wrapper, target);
            else lastStart = Math.Max(lastStart, whirl(wrapper, centre, target));
        }
        if (callback == null) return;
        var time = (reverse ? SHUFFLE_REVERSE_TIME : SHUFFLE_NORMAL_TIME) + lastStart;
        Delayed.call1((float)time + AFTER_SHUFFLE, completeShuffle, callback);
    }

    protected virtual void completeShuffle(Action callback)
    {
        _shuffleAnimators.Clear();
        callback();
    }

    /// <returns>The seconds after which it begins.</returns>
    double whirl(StoneWrapper wrapper, Point centre, Point target)
    {
        var animator = new ShuffleAnimator(wrapper, centre, target, SHUFFLE_SCALE);
        animator.alignRotation(true);
        _shuffleAnimators.Add(animator);
        var delay = Random.Shared.NextDouble() * SHUFFLE_DELAY;
        TweenLite.to(animator, (float)SHUFFLE_NORMAL_TIME,
            new TweenLiteVars().prop(nameof(animator.progress), 1).delay(delay).ease(Power1.easeOut));
        return delay;
    }

    void bringHome(StoneWrapper wrapper, Point target) => TweenLite.to(wrapper, (float)SHUFFLE_REVERSE_TIME, new TweenLiteVars()
        .prop(nameof(wrapper.x), target.x)
        .prop(nameof(wrapper.y), target.y)
        .prop(nameof(wrapper.scaleX), 1)
        .prop(nameof(wrapper.scaleY), 1)
        .prop(nameof(wrapper.rotation), 0)
        .ease(Power1.easeOut)
        .onCompleteWParams(wrapperToDefault, wrapper));

    // Motions of the window

    /// <summary>Shows ghosts and stones that travel or climb among the others, as long as the window moves: below its edge.</summary>
    public virtual void startMoveField()
    {
        _startMoveStones = _fieldTable.selectStones(StoneSelector.MOTION_OR_CLIMB_STONE, SelectType.ALL_FIELD);
        _fieldTable.selectStones(new GHOST(0), SelectType.ALL_FIELD, null, _startMoveStones);
        foreach (var stone in _startMoveStones)
        {
            if (getStoneWrapper(stone) is not { } wrapper) continue;
            wrapper.setVisibleEx(true);
            wrapperToMiddle(wrapper);
        }
    }

    public virtual void endMoveField()
    {
        foreach (var stone in _startMoveStones ?? [])
            if (getStoneWrapper(stone) is { } wrapper) wrapperToDefault(wrapper);
        _startMoveStones = null;
    }

    /// <summary>A way around a centre, about twice, that is not quite round.</summary>
    public virtual List<Point> getRoundPath(Point center, Point point, int radius)
    {
        var start = Utils.getAngle(center, point);
        List<Point> path = [];
        for (var angle = start; angle < 4 * MathF.PI - start || path.Count < 2; angle += MathF.PI / 3 * Utils.randRange(1, 2))
        {
            var onCircle = Point.polar(radius, angle);
            path.Add(new Point(
                center.x + onCircle.x + Utils.randRange(-10, 10), center.y + onCircle.y + Utils.randRange(-10, 10)));
        }
        return path;
    }

    void stopMoving()
    {
        foreach (var animator in (IEnumerable<IWrapperAnimator>)[.. _activeAnimators, .. _shuffleAnimators])
            Delayed.killTweensOf(animator);
        _activeAnimators.Clear();
        _shuffleAnimators.Clear();
    }
}
