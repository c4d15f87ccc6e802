using corvant.data;
using pellatrove.graphics.wrapperAnimators;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>A throw in a bow, after a moment of rest. Near goals get a wider bow.</summary>
public abstract class CurvedThrow : PooledThrow
{
    /// <summary>Seconds from the start to the arrival, the rest included.</summary>
    public const float DURATION = 1.7f;

    /// <summary>Seconds that the effect rests.</summary>
    public const float WAIT = 0.3f;

    const float BEND = 0.3f;
    const float SMALL_BEND = 30;
    const float LEAST_BEND = 70;

    /// <summary>The point that bends the way.</summary>
    protected virtual Point middle(Point pointFrom, Point pointTo) =>
        new(pointFrom.x + bend(pointTo.x - pointFrom.x), pointFrom.y - bend(pointTo.y - pointFrom.y));

    static float bend(float distance) => (distance * BEND) switch
    {
        0 => LEAST_BEND,
        > -SMALL_BEND and < SMALL_BEND and var small => small * 3,
        var wide => wide,
    };

    /// <param name="scale">What the effect shrinks to on its way.</param>
    /// <param name="duration">As <see cref="DURATION"/>, with a rest as <see cref="WAIT"/>.</param>
    protected void flyInBow(
        DisplayObject thrown, Point pointFrom, Point pointTo, float scale, float duration = DURATION, float wait = WAIT)
    {
        _duration = duration;
        var bow = new BezierAnimator(thrown, [pointFrom, middle(pointFrom, pointTo), pointTo]);
        fly(bow, duration - wait, new TweenLiteVars().prop("progress", 1).scale(scale).delay(wait).onStart(leave));
    }

    /// <summary>The effect has rested.</summary>
    protected virtual void leave()
    {
    }
}
