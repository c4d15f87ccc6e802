namespace vantex.geom;

/// <summary>A place or a vector in the plane, in single precision.</summary>
public class Point(float inX, float inY)
{
    public float x = inX;
    public float y = inY;

    public virtual Point add(Point v) => new(x + v.x, y + v.y);

    public virtual Point clone() => new(x, y);

    public virtual Point setTo(float inX, float inY)
    {
        x = inX;
        y = inY;
        return this;
    }

    public virtual void copyFrom(Point sourcePoint) => setTo(sourcePoint.x, sourcePoint.y);

    /// <summary>Exact, without tolerance.</summary>
    public virtual bool equals(Point toCompare) => x == toCompare.x && y == toCompare.y;

    /// <summary>Gives this vector the length thickness; (0, 0) stays as it is.</summary>
    public virtual void normalize(float thickness)
    {
        if (x == 0 && y == 0) return;
        var factor = (float)(thickness / length);
        x *= factor;
        y *= factor;
    }

    public virtual void offset(float dx, float dy)
    {
        x += dx;
        y += dy;
    }

    public virtual Point subtract(Point v) => new(x - v.x, y - v.y);

    public virtual string toString() => FormattableString.Invariant($"(x={x}, y={y})");

    public virtual double length => Math.Sqrt(x * x + y * y);

    public static float distance(Point pt1, Point pt2)
    {
        var dx = pt1.x - pt2.x;
        var dy = pt1.y - pt2.y;
        return MathF.Sqrt(dx * dx + dy * dy);
    }

    /// <summary>A point between the two; f weighs the first: 1 gives pt1, 0 gives pt2.</summary>
    public static Point interpolate(Point pt1, Point pt2, float f) =>
        new(pt2.x + (pt1.x - pt2.x) * f, pt2.y + (pt1.y - pt2.y) * f);

    /// <param name="angle">In radians.</param>
    public static Point polar(float len, float angle)
    {
        var (sin, cos) = Math.SinCos(angle);
        return new Point((float)(len * cos), (float)(len * sin));
    }

    public override string ToString() => toString();
}
