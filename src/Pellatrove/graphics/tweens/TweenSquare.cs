using System;
using pellatrove.game;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>What squares and keys throw: no two fly quite the same way.</summary>
/// <param name="endScale">What the effect shrinks to on its way.</param>
public class TweenSquare(float endScale = 0.8f) : CurvedThrow
{
    const float STRAY = 30;

    public float startScale = 1;
    protected readonly float _endScale = endScale;

    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null)
    {
        var thrown = take(target, pointFrom, explosionCallback);
        thrown.scaleX = thrown.scaleY = startScale;
        flyInBow(thrown, pointFrom, pointTo, _endScale);
    }

    protected override Point middle(Point pointFrom, Point pointTo)
    {
        var point = base.middle(pointFrom, pointTo);
        point.offset(Utils.randRange(0, STRAY), -Utils.randRange(0, STRAY));
        return point;
    }
}
