using Platform;
using quorlin.events;
using vantex.geom;

namespace quorlin.display;

/// <remarks>This part finds out whom a touch is for.</remarks>
public partial class Stage
{
    /// <summary>The touched point on the stage.</summary>
    public static readonly Point globalTouch = new(0, 0);

    /// <summary>Set while a touch that found no button looks for one close by: buttons then count as larger than they are.</summary>
    public bool inflateClickRect;

    readonly TouchEvent mTouchEvent = new(TouchEvent.TOUCH);
    readonly TouchEvent mEmptyTouchEvent = new(TouchEvent.TOUCH);
    readonly Touch[] touchHelperArry = new Touch[1];
    DisplayObject? mLockedTarget;
    DisplayObject? _hovered;

    public override DisplayObject? hitTest(Point localPoint, bool forTouch = false)
    {
        var hit = base.hitTest(localPoint, forTouch);
        if (!forTouch || hit is { useHandCursor: true })
            return hit;
        inflateClickRect = true;
        try
        {
            return base.hitTest(localPoint, true);
        }
        finally
        {
            inflateClickRect = false;
        }
    }

    /// <summary>The object at a point of the stage that the pointer is over.</summary>
    public DisplayObject? findTouched(float x, float y) => hitTest(globalTouch.setTo(x, y), true);

    /// <summary>Sends a touch to the object that it is for, or to the stage.</summary>
    public void onMouseEvent(Touch touch)
    {
        mEmptyTouchEvent.clear();
        var left = isElementActive(_hovered) ? _hovered : null;
        var hit = chooseTarget(touch.phase, findTouched(touch.globalX, touch.globalY));
        if (left != null && left != hit && !left.disposed)
            left.dispatchEvent(mEmptyTouchEvent);

        touch.target = hit;
        if (touch.phase == TouchPhase.HOVER) Pointer.IsHand = hit is { useHandCursor: true };
        _hovered = touch.phase == TouchPhase.HOVER ? hit : null;
        touchHelperArry[0] = touch;
        mTouchEvent.clear();
        mTouchEvent.touches = touchHelperArry;
        (hit ?? this).dispatchEvent(mTouchEvent);
    }

    /// <summary>Whether the object can be seen or touched at all.</summary>
    public static bool isElementActive(DisplayObject? @object) => @object is { disposed: false } && @object.sceneNode.ShownInTree;

    /// <summary>A drag stays with the object it began on. Let go elsewhere, it ends for that object without a touch.</summary>
    DisplayObject? chooseTarget(string phase, DisplayObject? hit)
    {
        switch (phase)
        {
            case TouchPhase.BEGAN:
                mLockedTarget = hit;
                return hit;
            case TouchPhase.MOVED when isElementActive(mLockedTarget):
                return mLockedTarget;
            case TouchPhase.ENDED when mLockedTarget != hit && isElementActive(mLockedTarget):
                var locked = mLockedTarget!;
                mLockedTarget = null;
                locked.dispatchEvent(mEmptyTouchEvent);
                return null;
            default:
                return hit;
        }
    }
}
