using Platform;
using vantex.geom;

namespace quorlin.display;

/// <remarks>This part is about bounds, hits and points in other objects' spaces.</remarks>
public abstract partial class DisplayObject
{
    /// <summary>Where the object lies in its parent.</summary>
    public Rectangle bounds => getBounds(mParent);

    /// <param name="targetSpace">None for the object's own space.</param>
    /// <param name="resultRect">Filled and returned; a new one when none is given.</param>
    public abstract Rectangle getBounds(DisplayObject? targetSpace, Rectangle? resultRect = null);

    /// <summary>False when it has shrunk to nothing: all places are then the same to it.</summary>
    public virtual bool hasArea => mSceneNode.HasArea;

    /// <summary>The object at a point of its own space, or none.</summary>
    /// <param name="forTouch">Whether what is invisible or not touchable is left out.</param>
    public virtual DisplayObject? hitTest(Point localPoint, bool forTouch = false)
    {
        if (forTouch && (!mVisible || !touchable))
            return null;
        return getBounds(this, sMeasured).containsPoint(localPoint) ? this : null;
    }

    public virtual DisplayObject? getObjectUnderPoint(Point globalPoint) =>
        getBounds(stage, sMeasured).containsPoint(globalPoint) ? this : null;

    /// <param name="resultPoint">Filled and returned; may be the given point.</param>
    public virtual Point globalToLocal(Point globalPoint, Point? resultPoint = null) =>
        fill(resultPoint, mSceneNode.ToLocal(new Vec2(globalPoint.x, -globalPoint.y)));

    /// <inheritdoc cref="globalToLocal"/>
    public Point localToGlobal(Point localPoint, Point? resultPoint = null) =>
        fill(resultPoint, mSceneNode.ToWorld(new Vec2(localPoint.x, -localPoint.y)));

    protected static Rectangle meshBoundsToRectabgle(TriMesh mesh, Rectangle? resultRect = null) => fill(resultRect, mesh.Extent);

    /// <param name="targetSpace">None for the stage.</param>
    protected static Rectangle rendererBoundsToTargetRectabgle(Painter renderer, DisplayObject? targetSpace, Rectangle? resultRect = null)
    {
        var extent = renderer.Mesh?.Extent ?? default;
        var target = targetSpace?.mSceneNode;
        Vec2 min = new(float.MaxValue, float.MaxValue), max = new(float.MinValue, float.MinValue);
        for (var corner = 0; corner < 4; corner++)
        {
            var point = renderer.Node.ToWorld(new Vec2(corner % 2 == 0 ? extent.Min.X : extent.Max.X, corner < 2 ? extent.Min.Y : extent.Max.Y));
            if (target != null)
                point = target.ToLocal(point);
            min = new Vec2(MathF.Min(min.X, point.X), MathF.Min(min.Y, point.Y));
            max = new Vec2(MathF.Max(max.X, point.X), MathF.Max(max.Y, point.Y));
        }
        return fill(resultRect, new Box(min, max));
    }

    static Rectangle fill(Rectangle? result, Box box)
    {
        result ??= new Rectangle(0, 0, 0, 0);
        result.setTo(box.Min.X, -box.Max.Y, box.Size.X, box.Size.Y);
        return result;
    }

    static Point fill(Point? result, Vec2 place) => result?.setTo(place.X, -place.Y) ?? new Point(place.X, -place.Y);
}
