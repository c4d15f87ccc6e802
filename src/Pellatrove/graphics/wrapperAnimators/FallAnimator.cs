using pellatrove.game;
using pellatrove.game.pathFinders;
using pellatrove.graphics.layers;

namespace pellatrove.graphics.wrapperAnimators;

/// <summary>The fall of one stone along its path: faster with every cell, with a little bounce at the end.</summary>
public class FallAnimator : IWrapperAnimator
{
    const float CELL = CellsLayer.CELL_SIZE;

    /// <summary>What a bounce keeps of the first speed.</summary>
    const float BOUNCE_SPEED = 0.25f;

    /// <summary>In pixels.</summary>
    const float BOUNCE = 8;

    /// <summary>How much flatter a stone gets when it lands, at the most, and how much of that it gets wider.</summary>
    const float SOFTNESS = 0.2f;
    const float WIDENING = 0.75f;

    /// <summary>From the middle of a stone to its foot, in pixels.</summary>
    const float FOOT = 28;

    const string IN = "in";
    const string OUT = "out";

    protected readonly StoneWrapper _wrapper;
    protected readonly float _speed;
    protected readonly float _gravity;
    protected readonly List<PathItem> _points;

    protected float _progress;
    protected float _totalTime;
    protected PathItem? _curPoint;
    protected bool _animateTeleport;

    /// <summary>Where the stone begins to bounce, and the way that it came there; none when it slid.</summary>
    PathItem? _landing;
    int _fallX, _fallY;

    /// <param name="speed">In pixels a second.</param>
    /// <param name="gravity">What the speed gains in a second.</param>
    /// <param name="points">The way of the stone, at least its goal.</param>
    public FallAnimator(StoneWrapper wrapper, float speed, float gravity, List<PathItem> points)
    {
        _wrapper = wrapper;
        _speed = speed;
        _gravity = gravity;
        _points = [start(points[^1].visible), .. points];
        addBounce();
        calcTotalTime();
    }

    public virtual float progress
    {
        get => _progress;
        set
        {
            _progress = value;
            processPoint(value);
        }
    }

    /// <summary>Seconds that the whole way takes.</summary>
    public virtual float totalTime => _totalTime;

    public virtual StoneWrapper getWrapper() => _wrapper;

    /// <summary>The fall begins wherever the picture is now.</summary>
    PathItem start(bool visible) =>
        new(_wrapper.stone!.posX, _wrapper.stone.posY, visible) { x = _wrapper.x, y = _wrapper.y };

    /// <summary>The stone jumps back a little to where it came from, unless it came diagonally.</summary>
    void addBounce()
    {
        var (before, last) = (_points[^2], _points[^1]);
        if (before.x != last.x && before.y != last.y) return;

        (_landing, _fallX, _fallY) = (last, Math.Sign(last.x - before.x), Math.Sign(last.y - before.y));
        last.resetSpeed = true;
        last.ease = OUT;
        _points.Add(new PathItem(last.posX, last.posY, _points[0].visible)
        {
            x = last.x - BOUNCE * _fallX,
            y = last.y - BOUNCE * _fallY,
            resetSpeed = true,
            ease = IN,
        });
        _points.Add(last);
    }

    public virtual void calcTotalTime()
    {
        var speed = _speed;
        _totalTime = 0;
        for (var i = 0; i < _points.Count - 1; i++)
        {
            var (from, to) = (_points[i], _points[i + 1]);
            from.timeStart = _totalTime;
            from.duration = 0;
            if (to.teleport) continue;

            if (from.resetSpeed) speed = _speed * BOUNCE_SPEED;
            from.duration = (isPause(from, to) ? CELL : length(from, to)) / speed;
            _totalTime += from.duration;
            speed = Math.Min(speed + _gravity * CELL / speed, (float)Constants.MAX_SPEED);
        }
    }

    public virtual void processPoint(float progress)
    {
        var time = _totalTime * progress;
        var leg = _points.Count - 2;
        while (leg > 0 && _points[leg].timeStart > time) leg--;

        var (from, to) = (_points[leg], _points[leg + 1]);
        // Rounded times must not leave the stone beside its cell.
        var part = from.duration == 0 || progress >= 1 ? 1 : ease(from.ease, (time - from.timeStart) / from.duration);
        if (from != _curPoint) enter(from);
        if (_animateTeleport) _wrapper.teleportEffect = part;
        _wrapper.x = from.x + part * (to.x - from.x);
        _wrapper.y = from.y + part * (to.y - from.y);
        if (!isPause(from, to)) _wrapper.setVisibleEx(from.visible || to.visible);
        if (_landing?.timeStart < time) squeeze(_wrapper, _fallX, _fallY, (time - _landing.timeStart) / (_totalTime - _landing.timeStart));
    }

    /// <summary>Lets a stone get flat and then long, and come to rest, with its foot on the ground.</summary>
    /// <param name="fallX">With the other one, the way on which it came.</param>
    /// <param name="part">Of the time that it takes to land.</param>
    public static void squeeze(StoneWrapper wrapper, int fallX, int fallY, float part)
    {
        var flat = SOFTNESS * MathF.Sin(2 * MathF.PI * part) * (1 - part);
        var (along, across) = (1 - flat, 1 + WIDENING * flat);
        (wrapper.scaleX, wrapper.scaleY) = fallY != 0 ? (across, along) : (along, across);
        wrapper.x += fallX * FOOT * flat;
        wrapper.y += fallY * FOOT * flat;
    }

    void enter(PathItem point)
    {
        if (_animateTeleport) _wrapper.completeTeleportEffect();
        _animateTeleport = point.teleport;
        if (_animateTeleport) _wrapper.createFakeTeleportView(point, clipped: true);
        _wrapper.updateMirrored();
        _curPoint = point;
    }

    static float ease(string? ease, float part) => ease switch
    {
        null => part,
        IN => part * part * part * part,
        _ => 1 - (part - 1) * (part - 1) * (part - 1) * (part - 1),
    };

    static float length(PathItem from, PathItem to) => float.Hypot(to.x - from.x, to.y - from.y);

    /// <summary>A leg without length is a wait for the time of one cell.</summary>
    static bool isPause(PathItem from, PathItem to) => length(from, to) < 0.0316f;
}
