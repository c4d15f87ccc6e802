using corvant.data;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>Carries an effect straight to its place. Nobody is told of its arrival.</summary>
public class TweenClimb : PooledThrow
{
    /// <inheritdoc cref="TweenFireball.DURATION"/>
    public const float DURATION = PACE;

    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback = null, object? tweenData = null)
    {
        var climber = take(target, pointFrom, null);
        _duration = Point.distance(pointFrom, pointTo) * DURATION;
        fly(climber, _duration, new TweenLiteVars().prop("x", pointTo.x).prop("y", pointTo.y));
    }
}
