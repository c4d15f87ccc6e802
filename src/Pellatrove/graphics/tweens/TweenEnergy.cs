using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>A spark of energy, which shrinks to half its size.</summary>
public class TweenEnergy : CurvedThrow
{
    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null) =>
        flyInBow(take(target, pointFrom, explosionCallback), pointFrom, pointTo, 0.5f);
}
