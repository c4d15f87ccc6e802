using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.game;
using pellatrove.graphics.effects;
using pellatrove.quorlin.animation;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>Moves a clip that belongs to no pool: it is gone when it has arrived.</summary>
public abstract class ClipThrow : ITweenFireball
{
    protected RigwellAnimationClip? _gfx;
    protected Action? _callback;

    public virtual float duration { get; protected set; }
    public virtual DisplayObject? gfx => _gfx;

    public abstract void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null);

    protected RigwellAnimationClip take(DisplayObject target, Point place, Action? explosionCallback)
    {
        (_gfx, _callback) = ((RigwellAnimationClip)target, explosionCallback);
        (_gfx.x, _gfx.y) = (place.x, place.y);
        return _gfx;
    }

    protected static TweenLiteVars to(Point place) => new TweenLiteVars().prop("x", place.x).prop("y", place.y).ease(Linear.easeNone);

    public virtual void clear()
    {
        _gfx?.removeFromParent(dispose: true);
        _gfx = null;
        _callback?.Invoke();
    }
}

/// <summary>Carries a clip along while it plays once.</summary>
public class TweenExcalibur : ClipThrow
{
    /// <summary>Otherwise the clip stays where it has arrived.</summary>
    public bool clearOnComlete = true;

    /// <param name="tweenData">The way in which it speeds up and slows down.</param>
    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null)
    {
        var clip = take(target, pointFrom, explosionCallback);
        duration = clip.totalTime;
        var motion = to(pointTo);
        if (tweenData != null) motion.ease(tweenData);
        TweenLite.to(clip, duration, motion.onComplete(clear));
    }

    public override void clear()
    {
        if (clearOnComlete) base.clear();
        else _callback?.Invoke();
    }
}

/// <summary>A lollipop comes, stays until it has done its work, and goes back.</summary>
public class TweenLollipop : ClipThrow
{
    const float FAINT = 0.1f;

    Point _pointFrom = new(0, 0);

    /// <summary>It looks to the other side.</summary>
    public virtual bool flip { get; set; }

    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null)
    {
        var clip = take(target, _pointFrom = pointFrom, explosionCallback);
        duration = EffectLollipop.DELAY_OPEN + EffectLollipop.DELAY_EXPLODE + EffectLollipop.TIME_EXPLODE + EffectLollipop.DELAY_BACK;
        (clip.alpha, clip.scaleX) = (FAINT, flip ? -1 : 1);
        TweenLite.to(clip, EffectLollipop.DELAY_OPEN, to(pointTo).prop("alpha", 1).onComplete(opened));
    }

    public virtual void opened() =>
        Delayed.call0(EffectLollipop.DELAY_EXPLODE + EffectLollipop.TIME_EXPLODE + EffectLollipop.PAUSE_BACK, close);

    public virtual void close() =>
        TweenLite.to(_gfx!, EffectLollipop.DELAY_BACK, to(_pointFrom).prop("alpha", FAINT).onComplete(clear));
}
