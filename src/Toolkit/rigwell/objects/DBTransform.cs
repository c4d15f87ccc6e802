using rigwell.utils;
using vantex.geom;

namespace rigwell.objects;

/// <summary>Where something lies, how it is turned and how large it is, each on its own so that it can be blended.</summary>
/// <remarks>Skews are in radians; equal ones are a rotation.</remarks>
public class DBTransform
{
    public float x;
    public float y;
    public float skewX;
    public float skewY;
    public float scaleX = 1;
    public float scaleY = 1;

    /// <summary>Writing it turns both axes.</summary>
    public virtual float rotation
    {
        get => skewX;
        set => skewX = skewY = value;
    }

    public virtual void copy(DBTransform other)
    {
        (x, y) = (other.x, other.y);
        (skewX, skewY) = (other.skewX, other.skewY);
        (scaleX, scaleY) = (other.scaleX, other.scaleY);
    }

    /// <summary>Positions and skews add up, scales multiply.</summary>
    public virtual void add(DBTransform other)
    {
        x += other.x;
        y += other.y;
        skewX += other.skewX;
        skewY += other.skewY;
        scaleX *= other.scaleX;
        scaleY *= other.scaleY;
    }

    /// <summary>Undoes <see cref="add"/>.</summary>
    public virtual void minus(DBTransform other)
    {
        x -= other.x;
        y -= other.y;
        skewX -= other.skewX;
        skewY -= other.skewY;
        scaleX /= other.scaleX;
        scaleY /= other.scaleY;
    }

    /// <summary>The transform as the parent sees it.</summary>
    /// <param name="createNew">Leaves this transform as it is.</param>
    public virtual DBTransform divParent(DBTransform parent, bool createNew = false)
    {
        var result = createNew ? new DBTransform() : this;
        // Not a shared one: skeletons are read on several threads.
        var m = new Matrix();
        TransformUtil.transformToMatrix(parent, m);
        var (dx, dy) = (x - m.tx, y - m.ty);
        var determinant = m.a * m.d - m.c * m.b;
        result.x = (dx * m.d - dy * m.c) / determinant;
        result.y = (dy * m.a - dx * m.b) / determinant;
        result.scaleX = scaleX / parent.scaleX;
        result.scaleY = scaleY / parent.scaleY;
        result.skewX = skewX - parent.skewX;
        result.skewY = skewY - parent.skewY;
        return result;
    }

    /// <summary>Brings both skews above -pi and up to pi.</summary>
    public virtual void normalizeRotation()
    {
        skewX = TransformUtil.normalizeRotation(skewX);
        skewY = TransformUtil.normalizeRotation(skewY);
    }

    public virtual string toString() =>
        FormattableString.Invariant($"x:{x} y:{y} skewX:{skewX} skewY:{skewY} scaleX:{scaleX} scaleY:{scaleY}");

    public override string ToString() => toString();
}
