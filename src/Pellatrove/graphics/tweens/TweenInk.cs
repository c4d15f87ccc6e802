using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>A shot that reports to whoever made it, not to whoever starts it.</summary>
public class TweenInk(Action<object?> callback, object? @params) : PooledThrow
{
    /// <inheritdoc cref="TweenFireball.DURATION"/>
    public const float DURATION = PACE;

    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback = null, object? tweenData = null) =>
        shoot(take(target, pointFrom, () => callback(@params)), pointFrom, pointTo);
}
