using corvant.data;
using pellatrove.game;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>A gust that drifts slowly, grows and fades.</summary>
public class TweenBreath : PooledThrow
{
    /// <summary>Seconds a pixel.</summary>
    const float DRIFT = 0.007f;

    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback = null, object? tweenData = null)
    {
        var gust = take(target, pointFrom, explosionCallback);
        _duration = Point.distance(pointFrom, pointTo) * DRIFT;
        // Its picture flies to the right, and shall never lie on its back.
        var upright = pointTo.x < pointFrom.x ? -1 : 1;
        (gust.scaleX, gust.scaleY, gust.alpha) = (0.5f, 0.5f * upright, 1);
        gust.rotation = Utils.getAngle(pointFrom, pointTo);
        fly(gust, _duration, new TweenLiteVars()
            .prop("x", pointTo.x).prop("y", pointTo.y).prop("scaleX", 1).prop("scaleY", upright).prop("alpha", 0.6f));
    }
}
