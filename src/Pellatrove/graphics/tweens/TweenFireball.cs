using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>A straight shot, such as that from a bonus to a stone.</summary>
public class TweenFireball : PooledThrow
{
    /// <summary>Seconds a pixel.</summary>
    public const float DURATION = PACE;

    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null) =>
        shoot(take(target, pointFrom, explosionCallback), pointFrom, pointTo);
}
