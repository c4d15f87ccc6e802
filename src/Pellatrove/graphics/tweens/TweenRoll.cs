/*
 * Moves a pooled ball in a straight line while separate tweens change its alpha; the flight's end
 * calls clear, which returns the ball.
 */
using corvant;
using corvant.data;
using corvant.easing;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>Rolls an effect straight on, until it fades.</summary>
/// <param name="delay">Seconds before it comes into sight.</param>
public class TweenRoll(float delay = 0) : PooledThrow
{
    /// <summary>Seconds a pixel.</summary>
    public const float DURATION = 0.18f / 64;

    public const float BALL_FADE_DURATION = 0.3f;

    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null)
    {
        var ball = take(target, pointFrom, explosionCallback);
        var seconds = Point.distance(pointFrom, pointTo) * DURATION;
        _duration = delay + seconds;
        if (delay > 0)
        {
            ball.alpha = 0;
            fade(ball, 1, delay);
        }
        // Timed to end with the flight: 640 pixels take 1.8 s, so after a delay of 0.5 the fade
        // runs from 2.0 to 2.3.
        fade(ball, 0, _duration - BALL_FADE_DURATION);
        fly(ball, seconds, new TweenLiteVars().prop("x", pointTo.x).prop("y", pointTo.y).delay(delay));
    }

    static void fade(EffectAnimation ball, float alpha, float wait) =>
        TweenLite.to(ball, BALL_FADE_DURATION, new TweenLiteVars().prop("alpha", alpha).delay(wait).ease(Linear.easeNone));

    public override void clear()
    {
        // The base class kills only the flight, in endAll; fades left running would change the
        // ball's alpha after its return. Must precede base.clear, which empties _gfx.
        if (_gfx != null) TweenLite.killTweensOf(_gfx);
        base.clear();
    }
}
