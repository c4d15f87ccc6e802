using pellatrove.game;
using vantex.geom;

namespace pellatrove.graphics.wrapperAnimators;

/// <summary>Lets a stone swirl about the middle of the board while it is shuffled.</summary>
public class ShuffleAnimator : BezierAnimator
{
    /// <summary>In pixels of the board.</summary>
    public const float SHUFFLE_RADIUS = 50;

    /// <summary>The first part of the way, on which the stone shrinks.</summary>
    const float SHRINKING = 0.3f;

    /// <summary>How far a point may lie beside the circle.</summary>
    const float STRAY = 10;

    protected readonly float _scale;
    bool _isTurning;

    /// <param name="scale">What the stone shrinks to.</param>
    public ShuffleAnimator(StoneWrapper wrapper, Point centerPoint, Point startPoint, float scale) : base(wrapper)
    {
        _scale = scale;
        initFromPoints(calculateBezierPoints(centerPoint, startPoint));
    }

    public override float progress
    {
        set
        {
            if (value < SHRINKING) _object.scaleX = _object.scaleY = 1 - value / SHRINKING * (1 - _scale);
            base.progress = value;
        }
    }

    /// <summary>It turns with its way, beginning upright.</summary>
    protected override void turn(float direction)
    {
        if (!_isTurning) (_isTurning, _startRotation) = (true, -direction);
        base.turn(direction);
    }

    /// <summary>Up to two rounds, in uneven steps. Chance in them is only seen: it leaves the board's own numbers alone.</summary>
    public virtual List<Point> calculateBezierPoints(Point centerPoint, Point startPoint)
    {
        var start = Utils.getAngle(centerPoint, startPoint);
        List<Point> points = [startPoint];
        for (var angle = start; angle < 4 * MathF.PI - start || points.Count < 3; angle += MathF.PI / 3 * Utils.randRange(1, 2))
        {
            var (sin, cos) = MathF.SinCos(angle);
            points.Add(new Point(
                centerPoint.x + SHUFFLE_RADIUS * cos + Utils.randRange(-STRAY, STRAY),
                centerPoint.y + SHUFFLE_RADIUS * sin + Utils.randRange(-STRAY, STRAY)));
        }
        return points;
    }
}
