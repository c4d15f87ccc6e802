using Platform;

namespace quorlin.display;

/// <remarks>This part is about what is drawn, when and inside which mask.</remarks>
public abstract partial class DisplayObject
{
    public const byte DRAW_MODE_REGULAR = 0;

    /// <summary>Drawn only inside the mask <see cref="mMaskId"/>.</summary>
    public const byte DRAW_MODE_MASK = 1;

    /// <summary>Not seen: it is the shape of the mask <see cref="mMaskId"/>.</summary>
    public const byte DRAW_MODE_STENCIL = 2;

    public DisplayObject? mMask;

    /// <summary>0 for none.</summary>
    public byte mMaskId;

    public byte mDrawMode;

    /// <summary>The object minds its own clipping: its parent's doesn't reach it or what it holds.</summary>
    public bool mDrawRoot;

    public bool mRequiresRedraw;

    /// <summary>Where the object stands in the stage's redraw list.</summary>
    internal int redrawPlace;

    /// <summary>Another object whose shape this one is seen through.</summary>
    public DisplayObject? mask
    {
        get => mMask;
        set
        {
            if (value == mMask)
                return;
            mMask?.maskMode(0);
            value?.makeMask();
            mMask = value;
            mDrawRoot = true;
            updateClipping(value?.mMaskId ?? 0);
        }
    }

    /// <summary>Asks for a <see cref="redraw"/> before this frame is drawn.</summary>
    public void invalidate()
    {
        if (!mRequiresRedraw)
            Stage.globalStage?.queueRedraw(this);
    }

    /// <summary>Applies changes that were saved up.</summary>
    public virtual void redraw() => mRequiresRedraw = false;

    /// <summary>Does a redraw that was asked for now instead of at the frame's end.</summary>
    public void forceRedraw()
    {
        if (!mRequiresRedraw)
            return;
        cancelRedraw();
        redraw();
    }

    /// <summary>Draws only inside a mask from now on, or everywhere with 0.</summary>
    public virtual void updateClipping(byte maskId)
    {
        mMaskId = maskId;
        mDrawMode = maskId == 0 ? DRAW_MODE_REGULAR : DRAW_MODE_MASK;
        updateDrawMode();
    }

    /// <summary>Becomes the shape of a mask.</summary>
    public virtual void maskMode(byte maskId)
    {
        mMaskId = maskId;
        mDrawMode = DRAW_MODE_STENCIL;
        updateDrawMode();
    }

    /// <summary>Becomes the shape of a new mask.</summary>
    public virtual void makeMask()
    {
        if (mDrawMode == DRAW_MODE_STENCIL)
            return;
        mDrawRoot = true;
        maskMode(Stage.globalStage!.requestMask());
    }

    /// <summary>The draw mode, the mask or the blend mode has changed.</summary>
    public virtual void updateDrawMode() { }

    /// <summary>Hands all that this object draws to the frame's list, the lowest first.</summary>
    public virtual void draw(DrawList list)
    {
        mMask?.draw(list);
        list.AddTree(mSceneNode);
    }

    /// <summary>Is drawn as the parent is: inside the same mask, or as a part of the same shape.</summary>
    protected void takeClipping(DisplayObjectContainer? parent)
    {
        if (parent?.mDrawMode == DRAW_MODE_STENCIL)
            maskMode(parent.mMaskId);
        else
            updateClipping(parent?.mMaskId ?? 0);
    }

    void cancelRedraw()
    {
        if (mRequiresRedraw)
            Stage.globalStage?.cancelRedraw(this);
    }
}
