using Platform;
using quorlin.events;
using vantex.errors;

namespace quorlin.display;

/// <summary>A display object that holds others. The first child lies lowest.</summary>
public abstract partial class DisplayObjectContainer : DisplayObject
{
    /// <summary>Drawing numbers left free behind a subtree that isn't renumbered with its layer.</summary>
    const int GAP = 32;

    /// <summary>Whether touches on anything in here are touches on the container itself.</summary>
    public bool touchGroup;

    protected readonly List<DisplayObject> mChildren = [];
    protected bool mFlashSortingEnabled = true;

    public int numChildren => mChildren.Count;

    /// <summary>From the lowest to the highest. Whoever adds or removes some on the way needs a copy.</summary>
    public IReadOnlyList<DisplayObject> children => mChildren;

    /// <summary>Switched off, children keep the drawing numbers that they got when they were added.</summary>
    public bool flashSortingEnabled
    {
        get => mFlashSortingEnabled;
        set => mFlashSortingEnabled = value;
    }

    public override int engineLayer
    {
        set
        {
            mLayer = value;
            foreach (var child in mChildren)
                child.engineLayer = value;
        }
    }

    /// <summary>Puts the child above all others. It leaves the parent that it had.</summary>
    public virtual DisplayObject addChild(DisplayObject child) => addChildAt(child, -1);

    /// <param name="index">0 for the lowest place, -1 for the highest.</param>
    public DisplayObject addChildAt(DisplayObject child, int index)
    {
        child.mParent?.mChildren.Remove(child);
        child.SetParent(this);
        if (index < 0)
        {
            mChildren.Add(child);
            child.mDrawIndex = mDrawIndex + mChildren.Count;
        }
        else
        {
            index = Math.Min(index, mChildren.Count);
            mChildren.Insert(index, child);
            child.mDrawIndex = mDrawIndex + index;
        }
        child.UpdateDrawIndex();
        invalidateZOrder();
        return child;
    }

    /// <summary>Gives none, and does nothing, for what isn't a child of this container.</summary>
    public virtual DisplayObject? removeChild(DisplayObject? child, bool dispose = false)
    {
        if (child?.mParent != this)
            return null;
        child.SetParent(null);
        mChildren.Remove(child);
        if (dispose)
            child.dispose();
        return child;
    }

    public DisplayObject? removeChildAt(int index, bool dispose = false) =>
        index < 0 || index >= mChildren.Count ? null : removeChild(mChildren[index], dispose);

    /// <param name="endIndex">The last one to go; below 0 for the last there is.</param>
    public void removeChildren(int beginIndex = 0, int endIndex = -1, bool dispose = false)
    {
        if (endIndex < 0 || endIndex >= mChildren.Count)
            endIndex = mChildren.Count - 1;
        for (var i = endIndex; i >= beginIndex; i--)
            removeChildAt(i, dispose);
    }

    /// <param name="index">Below 0 it counts from the end.</param>
    public DisplayObject getChildAt(int index)
    {
        if (index < 0)
            index += mChildren.Count;
        return index >= 0 && index < mChildren.Count ? mChildren[index] : throw new Error("Invalid child index");
    }

    /// <summary>-1 for what isn't a child.</summary>
    public int getChildIndex(DisplayObject child) => mChildren.IndexOf(child);

    public void setChildIndex(DisplayObject child, int index)
    {
        if (!mChildren.Remove(child))
            return;
        mChildren.Insert(index < 0 || index > mChildren.Count ? mChildren.Count : index, child);
        if (mFlashSortingEnabled)
            invalidateZOrder();
        else
            updateSortingOrder();
    }

    /// <summary>Looks among the direct children only.</summary>
    public DisplayObject? getChildByName(string name)
    {
        foreach (var child in mChildren)
        {
            if (child.name == name)
                return child;
        }
        return null;
    }

    /// <summary>Whether the object is this container or lies anywhere in it.</summary>
    public bool contains(DisplayObject? @object)
    {
        while (@object != null && @object != this)
            @object = @object.mParent;
        return @object != null;
    }

    /// <summary>Sends an event to this container and everything in it.</summary>
    public void broadcastEvent(Event @event)
    {
        if (@event.bubbles)
            throw new ArgumentError("Broadcast of bubbling events is prohibited", "broadcastEvent");
        List<DisplayObject> receivers = [];
        collect(receivers);
        foreach (var receiver in receivers)
            receiver.dispatchEvent(@event);
    }

    public override void dispose()
    {
        while (mChildren.Count > 0)
        {
            var last = mChildren[^1];
            mChildren.RemoveAt(mChildren.Count - 1);
            last.dispose();
        }
        base.dispose();
    }

    public override void parentChanged()
    {
        foreach (var child in mChildren)
            child.parentChanged();
    }

    public override void UpdateColor()
    {
        foreach (var child in mChildren)
            child.updateAlphaInternal(mRealAlpha);
    }

    public override void updateClipping(byte maskId)
    {
        base.updateClipping(maskId);
        foreach (var child in mChildren)
        {
            if (!child.mDrawRoot)
                child.updateClipping(maskId);
        }
    }

    public override void maskMode(byte maskId)
    {
        base.maskMode(maskId);
        foreach (var child in mChildren)
        {
            if (!child.mDrawRoot)
                child.maskMode(maskId);
        }
    }

    /// <summary>The order of children has changed.</summary>
    public virtual void invalidateZOrder()
    {
        if (mFlashSortingEnabled)
            mParent?.invalidateZOrder();
    }

    public override void UpdateDrawIndex() => updateSortingOrder();

    /// <summary>Numbers everything in here in drawing order, parents before their children.</summary>
    public virtual void updateSortingOrder()
    {
        Stage.CURRENT_Z = mDrawIndex;
        foreach (var child in mChildren)
            child.drawIndex = ++Stage.CURRENT_Z;
        if (!mFlashSortingEnabled)
            Stage.CURRENT_Z += GAP;
    }

    /// <remarks>The tree decides what covers what. Numbers can't: those given on insertion interleave neighbouring subtrees.</remarks>
    public override void draw(DrawList list)
    {
        if (!mSceneNode.Shown)
            return;
        mMask?.draw(list);
        list.AddOwn(mSceneNode);
        foreach (var child in mChildren)
        {
            if (!child.mDisposed)
                child.draw(list);
        }
    }

    void collect(List<DisplayObject> receivers)
    {
        receivers.Add(this);
        foreach (var child in mChildren)
        {
            if (child is DisplayObjectContainer container)
                container.collect(receivers);
            else
                receivers.Add(child);
        }
    }
}
