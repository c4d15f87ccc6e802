using Platform;
using quorlin.utils;
using vantex.geom;

namespace quorlin.display;

/// <summary>A plain container, which may show only what lies in a rectangle.</summary>
public class Sprite : DisplayObjectContainer
{
    protected Rectangle? mClipRect;

    /// <summary>Gives the clipping its shape. It isn't one of the children.</summary>
    protected Quad? mClipMask;

    /// <summary>In the sprite's own space; kept as a copy. None shows everything.</summary>
    public Rectangle? clipRect
    {
        get => mClipRect;
        set
        {
            if (value != null)
            {
                mClipRect = value.clone();
                setClipping(mClipRect);
            }
            else if (mClipRect != null)
            {
                mClipRect = null;
                releaseMask();
                mDrawRoot = false;
                takeClipping(mParent);
            }
        }
    }

    public override int engineLayer
    {
        set
        {
            base.engineLayer = value;
            if (mClipMask != null)
                mClipMask.engineLayer = value;
        }
    }

    /// <summary>Gives back the mask that the sprite made for itself.</summary>
    public void releaseMask()
    {
        if (!mDrawRoot || mMaskId == 0 || mMask != null)
            return;
        Stage.globalStage?.releaseMask(mMaskId);
        mMaskId = 0;
        mClipMask?.dispose();
        mClipMask = null;
    }

    public override void dispose()
    {
        releaseMask();
        base.dispose();
    }

    public override void UpdateDrawIndex()
    {
        base.UpdateDrawIndex();
        if (mClipMask != null)
            mClipMask.drawIndex = mDrawIndex - 1;
    }

    public override DisplayObject? hitTest(Point localPoint, bool forTouch = false) =>
        mClipRect != null && !mClipRect.containsPoint(localPoint) ? null : base.hitTest(localPoint, forTouch);

    public override void draw(DrawList list)
    {
        if (!mSceneNode.Shown)
            return;
        mClipMask?.draw(list);
        base.draw(list);
        if (mClipMask != null)
            restoreOuterClip(list);
    }

    /// <summary>This sprite's clip lies over the one around it, which what follows still needs.</summary>
    void restoreOuterClip(DrawList list)
    {
        for (var outer = mParent; outer != null; outer = outer.mParent)
        {
            if (outer is not Sprite { mClipMask: { } clip })
                continue;
            clip.draw(list);
            return;
        }
    }

    void setClipping(Rectangle area)
    {
        mClipMask ??= makeClipMask();
        mClipMask.x = area.x;
        mClipMask.y = area.y;
        mClipMask.setSizeQuad(area.width, area.height);
    }

    Quad makeClipMask()
    {
        var id = Stage.globalStage!.requestMask();
        var quad = new Quad(0, 0, Color.BLACK) { name = "clipRect", engineLayer = mLayer, drawIndex = mDrawIndex - 1 };
        quad.mSceneNode.Attach(mSceneNode);
        quad.maskMode(id);
        mDrawRoot = true;
        updateClipping(id);
        return quad;
    }
}
