using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.wrapperAnimators;

/// <summary>Moves an object along a smooth curve through some points.</summary>
public class BezierAnimator : IWrapperAnimator
{
    // One set for all animators: they are of use only while a curve is computed.
    protected static readonly List<float> HELPER_ARRAY_X = [];
    protected static readonly List<float> HELPER_ARRAY_Y = [];
    protected static readonly List<float> HELPER_ARRAY_PX1 = [];
    protected static readonly List<float> HELPER_ARRAY_PX2 = [];
    protected static readonly List<float> HELPER_ARRAY_PY1 = [];
    protected static readonly List<float> HELPER_ARRAY_PY2 = [];
    protected static readonly List<float> HELPER_ARRAY_A = [];
    protected static readonly List<float> HELPER_ARRAY_B = [];
    protected static readonly List<float> HELPER_ARRAY_C = [];
    protected static readonly List<float> HELPER_ARRAY_R = [];

    protected readonly DisplayObject _object;
    protected List<Point> _bezierPoints;

    /// <summary>For each segment its start, its two control points and its end.</summary>
    protected readonly List<Point[]> _controlPoints = [];

    /// <summary>For each point the share of the way that lies before it.</summary>
    protected readonly List<float> _durations = [];

    protected float _totalLength;
    protected float _progress;
    protected bool _alignRotation;
    protected float _startRotation;

    /// <summary>Where the object was placed last.</summary>
    protected readonly Point _lastPoint = new(0, 0);

    /// <param name="bezierPoints">Without them, <see cref="initFromPoints"/> must follow.</param>
    public BezierAnimator(DisplayObject @object, List<Point>? bezierPoints = null)
    {
        _object = @object;
        if (bezierPoints != null) initFromPoints(bezierPoints);
    }

    public virtual float progress
    {
        get => _progress;
        set
        {
            _progress = value;
            var (lastX, lastY) = (_lastPoint.x, _lastPoint.y);
            var point = getSuperPoint(value);
            (_object.x, _object.y) = (point.x, point.y);
            if (_alignRotation && (lastX, lastY) != (point.x, point.y)) turn(MathF.Atan2(lastY - point.y, lastX - point.x));
        }
    }

    /// <param name="direction">That from which the object came, in radians.</param>
    protected virtual void turn(float direction) => _object.rotation = _startRotation + direction;

    // The object's own, so that one tween can change them together with the progress.

    public virtual float alpha { get => _object.alpha; set => _object.alpha = value; }
    public virtual float scaleY { get => _object.scaleY; set => _object.scaleY = value; }
    public virtual float scaleX { get => _object.scaleX; set => _object.scaleX = value; }

    /// <summary>A rough length of the way, from which a duration can be derived.</summary>
    public virtual float totalLength => _totalLength;

    public virtual DisplayObject displayObject => _object;

    /// <param name="points">At least two.</param>
    public virtual void initFromPoints(List<Point> points)
    {
        _bezierPoints = points;
        _lastPoint.copyFrom(points[0]);
        updateSplines();
    }

    /// <summary>Lets the object turn with the curve. It points back to where it came from.</summary>
    /// <param name="startRotation">Added to its rotation, in radians.</param>
    public virtual void alignRotation(bool flag, float startRotation = 0) =>
        (_alignRotation, _startRotation) = (flag, startRotation);

    /// <summary>The middle point that lets a flight from start to end go in a bow.</summary>
    /// <param name="share">How far it lies from the start, as a share of the distance.</param>
    public static Point bend(Point start, Point end, float share)
    {
        var angle = MathF.Atan2(start.x - end.x, start.y - end.y) + MathF.PI / 4;
        var reach = Point.distance(start, end) * share;
        return new Point(start.x + reach * MathF.Cos(angle), start.y - reach * MathF.Sin(angle));
    }

    public virtual Point cubicBezierPoint(float t, Point p0, Point p1, Point p2, Point p3)
    {
        var rest = 1 - t;
        var (a, b, c, d) = (rest * rest * rest, 3 * rest * rest * t, 3 * rest * t * t, t * t * t);
        return _lastPoint.setTo(a * p0.x + b * p1.x + c * p2.x + d * p3.x, a * p0.y + b * p1.y + c * p2.y + d * p3.y);
    }

    public virtual void updateSplines()
    {
        HELPER_ARRAY_X.Clear();
        HELPER_ARRAY_Y.Clear();
        foreach (var point in _bezierPoints)
        {
            HELPER_ARRAY_X.Add(point.x);
            HELPER_ARRAY_Y.Add(point.y);
        }
        computeControlPoints(HELPER_ARRAY_X, HELPER_ARRAY_PX1, HELPER_ARRAY_PX2);
        computeControlPoints(HELPER_ARRAY_Y, HELPER_ARRAY_PY1, HELPER_ARRAY_PY2);

        _controlPoints.Clear();
        for (var i = 0; i < _bezierPoints.Count - 1; i++)
            _controlPoints.Add([
                _bezierPoints[i],
                new Point(HELPER_ARRAY_PX1[i], HELPER_ARRAY_PY1[i]),
                new Point(HELPER_ARRAY_PX2[i], HELPER_ARRAY_PY2[i]),
                _bezierPoints[i + 1],
            ]);
        measure();
    }

    void measure()
    {
        _totalLength = 0;
        _durations.Clear();
        _durations.Add(0);
        foreach (var segment in _controlPoints)
        {
            _totalLength += roughLength(segment);
            _durations.Add(_totalLength);
        }
        for (var i = 1; i < _durations.Count; i++) _durations[i] /= _totalLength;
    }

    static float roughLength(Point[] segment)
    {
        var squares = 0f;
        for (var i = 0; i < 3; i++)
        {
            var (dx, dy) = (segment[i + 1].x - segment[i].x, segment[i + 1].y - segment[i].y);
            squares += dx * dx + dy * dy;
        }
        return MathF.Sqrt(squares);
    }

    /// <summary>
    /// Finds one coordinate of the control points such that neither direction nor curvature jumps at a point, and the ends are
    /// straight. The equations are tridiagonal.
    /// </summary>
    public virtual void computeControlPoints(List<float> K, List<float> p1, List<float> p2)
    {
        var last = K.Count - 2;
        fillEquations(K, last);
        var (a, b, c, r) = (HELPER_ARRAY_A, HELPER_ARRAY_B, HELPER_ARRAY_C, HELPER_ARRAY_R);
        for (var i = 1; i <= last; i++)
        {
            var m = a[i] / b[i - 1];
            b[i] -= m * c[i - 1];
            r[i] -= m * r[i - 1];
        }

        p1.Clear();
        p2.Clear();
        p1.AddRange(r);
        p1[last] = r[last] / b[last];
        for (var i = last - 1; i >= 0; i--) p1[i] = (r[i] - c[i] * p1[i + 1]) / b[i];
        for (var i = 0; i < last; i++) p2.Add(2 * K[i + 1] - p1[i + 1]);
        p2.Add((K[last + 1] + p1[last]) / 2);
    }

    static void fillEquations(List<float> K, int last)
    {
        HELPER_ARRAY_A.Clear();
        HELPER_ARRAY_B.Clear();
        HELPER_ARRAY_C.Clear();
        HELPER_ARRAY_R.Clear();
        for (var i = 0; i <= last; i++)
        {
            var (a, b, c, r) =
                last == 0 ? (0, 3, 0, 2 * K[0] + K[1])
                : i == last ? (2, 7, 0, 8 * K[i] + K[i + 1])
                : i == 0 ? (0, 2, 1, K[0] + 2 * K[1])
                : (1, 4, 1, 4 * K[i] + 2 * K[i + 1]);
            HELPER_ARRAY_A.Add(a);
            HELPER_ARRAY_B.Add(b);
            HELPER_ARRAY_C.Add(c);
            HELPER_ARRAY_R.Add(r);
        }
    }

    /// <summary>The place at which the object is after a share t of the way. Valid until it is asked again.</summary>
    public virtual Point getSuperPoint(float t)
    {
        var i = 0;
        while (i < _controlPoints.Count - 1 && !(t <= _durations[i + 1])) i++;

        var (before, after) = (_durations[i], _durations[i + 1]);
        var part = t <= after && after > before ? (t - before) / (after - before) : t;
        var segment = _controlPoints[i];
        return cubicBezierPoint(part, segment[0], segment[1], segment[2], segment[3]);
    }
}
