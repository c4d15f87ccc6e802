using vantex.geom;

namespace quorlin.display;

/// <remarks>This part is about bounds and hits.</remarks>
public abstract partial class DisplayObjectContainer
{
    /// <summary>Holds the touched point for one child at a time, which may look at it again after it asked its own children.</summary>
    Point? _childPoint;

    /// <summary>The box around all children, invisible ones included.</summary>
    public override Rectangle getBounds(DisplayObject? targetSpace, Rectangle? resultRect = null)
    {
        targetSpace ??= this;
        resultRect ??= new Rectangle(0, 0, 0, 0);
        if (mChildren.Count == 0)
        {
            var place = targetSpace.mSceneNode.ToLocal(mSceneNode.ToWorld(default));
            resultRect.setTo(place.X, -place.Y, 0, 0);
            return resultRect;
        }
        float left = float.MaxValue, top = float.MaxValue, right = float.MinValue, bottom = float.MinValue;
        foreach (var child in mChildren)
        {
            child.getBounds(targetSpace, resultRect);
            left = MathF.Min(left, resultRect.x);
            top = MathF.Min(top, resultRect.y);
            right = MathF.Max(right, resultRect.right);
            bottom = MathF.Max(bottom, resultRect.bottom);
        }
        resultRect.setTo(left, top, right - left, bottom - top);
        return resultRect;
    }

    /// <summary>Moves the children, so that the given side or middle of their bounds comes to lie at (0, 0).</summary>
    public override void alignPivot(string? hAlign, string? vAlign)
    {
        var box = getBounds(this);
        var dx = hAlign switch
        {
            "left" => -box.x,
            "center" => -box.x - box.width / 2,
            "right" => -box.x - box.width,
            _ => 0,
        };
        var dy = vAlign switch
        {
            "top" => -box.y,
            "center" => -box.y - box.height / 2,
            "bottom" => -box.y - box.height,
            _ => 0,
        };
        foreach (var child in mChildren)
        {
            child.x += dx;
            child.y += dy;
        }
    }

    /// <summary>The highest child at the stage's current touch point. The given point isn't looked at.</summary>
    public override DisplayObject? hitTest(Point localPoint, bool forTouch = false)
    {
        if (forTouch && (!mVisible || !touchable))
            return null;
        _childPoint ??= new Point(0, 0);
        for (var i = mChildren.Count - 1; i >= 0; i--)
        {
            var child = mChildren[i];
            if (child.mDisposed || !child.hasArea || forTouch && !(child.mVisible && child.mSceneNode.Shown && child.touchable))
                continue;
            var hit = child.hitTest(child.globalToLocal(Stage.globalTouch, _childPoint), forTouch);
            if (hit != null)
                return forTouch && touchGroup ? this : hit;
        }
        return null;
    }

    public override DisplayObject? getObjectUnderPoint(Point globalPoint)
    {
        if (!mVisible)
            return null;
        for (var i = mChildren.Count - 1; i >= 0; i--)
        {
            var child = mChildren[i];
            if (child.mDisposed || !child.mVisible || !child.touchable)
                continue;
            var hit = child.getObjectUnderPoint(globalPoint);
            if (hit != null)
                return touchGroup ? this : hit;
        }
        return null;
    }
}
