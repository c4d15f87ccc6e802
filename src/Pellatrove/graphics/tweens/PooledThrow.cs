using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.game;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>A throw of a pooled effect, which goes back to its pool when it arrives.</summary>
public abstract class PooledThrow : ITweenFireball
{
    /// <summary>Seconds a pixel.</summary>
    protected const float PACE = 0.003f;

    static readonly HashSet<PooledThrow> _flying = [];

    protected EffectAnimation? _gfx;
    protected float _duration;
    protected Action? _explosionCallback;
    TweenLite? _flight;

    public virtual float duration => _duration;
    public virtual DisplayObject? gfx => _gfx;

    public abstract void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null);

    /// <summary>Ends all throws without their callbacks, because their level is left.</summary>
    public static void endAll()
    {
        foreach (var flying in _flying.ToArray())
        {
            flying._flight?.kill();
            flying._explosionCallback = null;
            flying.clear();
        }
    }

    /// <summary>The effect has arrived.</summary>
    public virtual void clear()
    {
        _flying.Remove(this);
        _gfx?.clean();
        _gfx = null;
        _explosionCallback?.Invoke();
    }

    protected EffectAnimation take(DisplayObject target, Point place, Action? explosionCallback)
    {
        _explosionCallback = explosionCallback;
        _gfx = (EffectAnimation)target;
        // An animation shorter than its flight would go back to the pool, and the flight would pull at its next user.
        _gfx.loop = true;
        (_gfx.x, _gfx.y) = (place.x, place.y);
        return _gfx;
    }

    /// <summary>Plays the flight, which ends with <see cref="clear"/>.</summary>
    protected void fly(object moved, float seconds, TweenLiteVars motion)
    {
        _flying.Add(this);
        _flight = TweenLite.to(moved, seconds, motion.ease(Linear.easeNone).onComplete(clear));
    }

    /// <summary>Lets the effect play where it is, and then arrive.</summary>
    protected void stay(float seconds)
    {
        _flying.Add(this);
        _flight = TweenLite.delayedCall0(seconds, clear);
    }

    /// <summary>The effect flies ahead of its tail, and grows.</summary>
    protected void shoot(EffectAnimation shot, Point pointFrom, Point pointTo)
    {
        _duration = Point.distance(pointFrom, pointTo) * PACE;
        shot.scaleX = shot.scaleY = 0.2f;
        shot.rotation = Utils.getAngle(pointFrom, pointTo);
        fly(shot, _duration, new TweenLiteVars()
            .prop("x", pointTo.x).prop("y", pointTo.y).prop("scaleX", 1.2f).prop("scaleY", 1));
    }
}
