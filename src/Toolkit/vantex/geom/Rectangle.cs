namespace vantex.geom;

/// <summary>
/// An upright rectangle in single precision. Its left and top edges belong to it, its right and bottom edges do not.
/// Width and height may be negative, and an empty rectangle still counts with its position.
/// </summary>
public class Rectangle(float inX, float inY, float inWidth, float inHeight)
{
    public float height = inHeight;
    public float width = inWidth;
    public float x = inX;
    public float y = inY;

    public virtual string toString() => FormattableString.Invariant($"Rectangle({x},{y} {width}x{height})");

    public virtual void setTo(float inX, float inY, float inWidth, float inHeight)
    {
        x = inX;
        y = inY;
        width = inWidth;
        height = inHeight;
    }

    public virtual Rectangle clone() => new(x, y, width, height);

    public virtual void copyFrom(Rectangle rect) => setTo(rect.x, rect.y, rect.width, rect.height);

    public virtual bool contains(float inX, float inY) => inX >= x && inY >= y && inX < right && inY < bottom;

    public virtual bool containsPoint(Point point) => contains(point.x, point.y);

    /// <summary>False also for a rectangle that reaches this one's right or bottom edge.</summary>
    public virtual bool containsRect(Rectangle rect) => contains(rect.x, rect.y) && contains(rect.right, rect.bottom);

    /// <summary>Exact, without tolerance.</summary>
    public virtual bool equals(Rectangle toCompare) =>
        x == toCompare.x && y == toCompare.y && width == toCompare.width && height == toCompare.height;

    /// <summary>Grows this rectangle until it covers r.</summary>
    public virtual void extendBounds(Rectangle r)
    {
        if (r.x < x) left = r.x;
        if (r.y < y) top = r.y;
        if (r.right > right) right = r.right;
        if (r.bottom > bottom) bottom = r.bottom;
    }

    public virtual void inflate(float dx, float dy)
    {
        x -= dx;
        width = dx + dx + width;
        y -= dy;
        height = dy + dy + height;
    }

    public virtual void inflatePoint(Point point) => inflate(point.x, point.y);

    /// <summary>What both cover, or (0, 0, 0, 0).</summary>
    public virtual Rectangle intersection(Rectangle toIntersect)
    {
        if (!intersects(toIntersect)) return new Rectangle(0, 0, 0, 0);

        var newLeft = MathF.Max(x, toIntersect.x);
        var newTop = MathF.Max(y, toIntersect.y);
        return new Rectangle(newLeft, newTop,
            MathF.Min(right, toIntersect.right) - newLeft, MathF.Min(bottom, toIntersect.bottom) - newTop);
    }

    public virtual bool intersects(Rectangle toIntersect) =>
        MathF.Min(right, toIntersect.right) > MathF.Max(x, toIntersect.x)
        && MathF.Min(bottom, toIntersect.bottom) > MathF.Max(y, toIntersect.y);

    public virtual bool isEmpty() => width <= 0 || height <= 0;

    public virtual void offset(float dx, float dy)
    {
        x += dx;
        y += dy;
    }

    public virtual void offsetPoint(Point point) => offset(point.x, point.y);

    public virtual void setEmpty() => setTo(0, 0, 0, 0);

    /// <summary>The upright box around this rectangle's four corners under m.</summary>
    public virtual Rectangle transform(Matrix m)
    {
        float x1 = m.a * x, x2 = m.a * right, x3 = m.c * y, x4 = m.c * bottom;
        float y1 = m.b * x, y2 = m.b * right, y3 = m.d * y, y4 = m.d * bottom;

        // Each coordinate is a sum of two independent parts, so the extremes are the sums of the parts' extremes.
        var minX = MathF.Min(x1, x2) + MathF.Min(x3, x4);
        var minY = MathF.Min(y1, y2) + MathF.Min(y3, y4);
        var maxX = MathF.Max(x1, x2) + MathF.Max(x3, x4);
        var maxY = MathF.Max(y1, y2) + MathF.Max(y3, y4);
        return new Rectangle(m.tx + minX, m.ty + minY, maxX - minX, maxY - minY);
    }

    /// <summary>The smallest rectangle over both, their positions included even when they are empty.</summary>
    public virtual Rectangle union(Rectangle toUnion)
    {
        var newLeft = MathF.Min(x, toUnion.x);
        var newTop = MathF.Min(y, toUnion.y);
        return new Rectangle(newLeft, newTop,
            MathF.Max(right, toUnion.right) - newLeft, MathF.Max(bottom, toUnion.bottom) - newTop);
    }

    /// <summary>Setting it moves this edge only.</summary>
    public virtual float bottom
    {
        get => y + height;
        set => height = value - y;
    }

    /// <summary>Setting it leaves the top left corner where it is.</summary>
    public virtual Point bottomRight
    {
        get => new(right, bottom);
        set => (right, bottom) = (value.x, value.y);
    }

    /// <summary>Setting it moves this edge only.</summary>
    public virtual float left
    {
        get => x;
        set
        {
            width -= value - x;
            x = value;
        }
    }

    /// <summary>Setting it moves this edge only.</summary>
    public virtual float right
    {
        get => x + width;
        set => width = value - x;
    }

    public virtual Point size
    {
        get => new(width, height);
        set => (width, height) = (value.x, value.y);
    }

    /// <summary>Setting it moves this edge only.</summary>
    public virtual float top
    {
        get => y;
        set
        {
            height -= value - y;
            y = value;
        }
    }

    /// <summary>Setting it moves the whole rectangle.</summary>
    public virtual Point topLeft
    {
        get => new(x, y);
        set => (x, y) = (value.x, value.y);
    }

    public override string ToString() => toString();
}
