using pellatrove.game;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>A flash that reaches from one point to the other at once.</summary>
public class TweenFlash : PooledThrow
{
    /// <summary>The length of the picture, in pixels.</summary>
    public const int GRAPHIC_WIDTH = 280;

    const float DARKNESS = 0.3f;
    const float REST = 0.1f;

    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null)
    {
        var flash = take(target, pointFrom, explosionCallback);
        _duration = flash.totalTime + REST;
        flash.scaleX = Point.distance(pointFrom, pointTo) / GRAPHIC_WIDTH;
        flash.rotation = Utils.getAngle(pointFrom, pointTo);
        flash.visible = false;
        Delayed.call0(DARKNESS, show);
        stay(_duration);
    }

    public virtual void show()
    {
        if (_gfx != null) _gfx.visible = true;
    }
}
