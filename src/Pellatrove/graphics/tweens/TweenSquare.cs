using pellatrove.game;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>What squares and keys throw: no two fly quite the same way.</summary>
/// <param name="endScale">What the effect shrinks to on its way.</param>
public class TweenSquare(float endScale = 0.8f) : CurvedThrow
{
    const float STRAY = 30;

    /// <summary>Seconds between two sparks that stay behind.</summary>
    const float SPARK_GAP = 0.06f;

    public float startScale = 1;
    protected readonly float _endScale = endScale;

    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null)
    {
        var thrown = take(target, pointFrom, explosionCallback);
        thrown.scaleX = thrown.scaleY = startScale;
        flyInBow(thrown, pointFrom, pointTo, _endScale);
    }

    protected override void leave()
    {
        if (_gfx is not { parent: { } layer } thrown) return;

        var spark = EffectsPool.getFromPool(StoneAssets.FLIGHT_SPARK);
        (spark.x, spark.y, spark.rotation) = (thrown.x, thrown.y, Utils.randRange(0, MathF.Tau));
        layer.addChildAt(spark, layer.getChildIndex(thrown));
        Delayed.call0(SPARK_GAP, leave);
    }

    protected override Point middle(Point pointFrom, Point pointTo)
    {
        var point = base.middle(pointFrom, pointTo);
        point.offset(Utils.randRange(0, STRAY), -Utils.randRange(0, STRAY));
        return point;
    }
}
