using rigwell.core;
using rigwell.events;
using rigwell.fast.animation;
using rigwell.objects;
using rigwell.utils;
using vantex.errors;
using vantex.geom;

namespace rigwell.fast;

/// <summary>A bone of an armature on screen. Other bones and slots hang on it and move with it.</summary>
public class FastBone : FastDBObject
{
    public readonly List<FastSlot> slotList = [];
    public readonly List<FastBone> boneList = [];

    /// <summary>What moves it in the present animation.</summary>
    protected internal FastBoneTimelineState? _timelineState;

    /// <summary>2 when it has to be computed, 1 when it has just been, and less the longer it rests.</summary>
    protected internal int _needUpdate = 2;

    /// <summary>By how much the present frame shifts what the slots show.</summary>
    protected internal readonly Point _tweenPivot = new(0, 0);

    /// <summary>Hides or shows what hangs on the bone itself, not on its children.</summary>
    public override bool visible
    {
        set
        {
            if (value == _visible)
                return;
            _visible = value;
            foreach (var slot in slotList)
                slot.updateVisibility();
        }
    }

    /// <summary>The first slot.</summary>
    public virtual FastSlot? slot => slotList.Count > 0 ? slotList[0] : null;

    /// <summary>What the first slot shows.</summary>
    public virtual object? display
    {
        get => slot?.display;
        set
        {
            if (slot != null)
                slot.display = value;
        }
    }

    /// <summary>The armature that the first slot shows.</summary>
    public virtual IArmature? childArmature => slot?.childArmature;

    public static FastBone initWithBoneData(BoneData boneData)
    {
        var bone = new FastBone
        {
            name = boneData.name,
            inheritRotation = boneData.inheritRotation,
            inheritScale = boneData.inheritScale,
        };
        bone._origin.copy(boneData.transform);
        return bone;
    }

    public virtual List<FastBone> getBones(bool returnCopy = false) => returnCopy ? [.. boneList] : boneList;

    public virtual List<FastSlot> getSlots(bool returnCopy = false) => returnCopy ? [.. slotList] : slotList;

    /// <summary>Hangs a slot on the bone. One that is new to the armature lies above all others.</summary>
    public virtual void addSlot(FastSlot slot)
    {
        if (slot == null)
            throw new ArgumentError();
        slot.parent?.removeSlot(slot);
        slotList.Add(slot);
        slot.setParent(this);
        if (slot.armature == null)
            armature?.addExtraSlot(slot);
    }

    public virtual void removeSlot(FastSlot slot)
    {
        if (slot == null || !slotList.Remove(slot))
            throw new ArgumentError();
        slot.setParent(null);
    }

    /// <summary>Has the bone and all that hangs on it computed in the next update.</summary>
    public virtual void invalidUpdate() => _needUpdate = 2;

    /// <summary>Follows its timeline and its parent. Does nothing while both rest.</summary>
    /// <param name="needUpdate">Whether to compute it in any case.</param>
    public virtual void update(bool needUpdate)
    {
        _needUpdate--;
        if (!needUpdate && _needUpdate <= 0 && _parent is not { _needUpdate: > 0 })
            return;
        _needUpdate = 1;
        blendingTimeline();
        updateGlobal();
    }

    public virtual void blendingTimeline()
    {
        if (_timelineState != null)
            _tweenPivot.copyFrom(_timelineState._pivot);
    }

    public override void updateGlobal()
    {
        calculateRelativeParentTransform();
        if (calculateParentTransform() is { } parent)
        {
            follow(parent.parentGlobalTransform, parent.parentGlobalTransformMatrix);
            parent.release();
        }
        TransformUtil.transformToMatrix(_global, _globalTransformMatrix);
    }

    /// <summary>Hides everything on the bone, as animations do that don't move it.</summary>
    public virtual void hideSlots()
    {
        foreach (var slot in slotList)
            slot.hideSlots();
    }

    /// <summary>Shows again what only animations without this bone hide: slots that have no timeline of their own.</summary>
    public virtual void showExtraSlots()
    {
        foreach (var slot in slotList)
        {
            if (slot.name != name)
                slot.showOrigin();
        }
    }

    public virtual void arriveAtFrame(Frame frame, IAnimationState animationState)
    {
        if (frame.@event != null && armature!.hasEventListener(FrameEvent.BONE_FRAME_EVENT))
        {
            armature.addEvent(new FrameEvent(FrameEvent.BONE_FRAME_EVENT)
            {
                bone = this,
                animationState = animationState,
                frameLabel = frame.@event,
            });
        }
    }

    protected override void calculateRelativeParentTransform()
    {
        _global.copy(_origin);
        if (_timelineState != null)
            _global.add(_timelineState._transform);
    }

    void follow(DBTransform parent, Matrix matrix)
    {
        var (x, y) = (_global.x, _global.y);
        _global.x = matrix.a * x + matrix.c * y + matrix.tx;
        _global.y = matrix.b * x + matrix.d * y + matrix.ty;
        if (inheritRotation)
        {
            _global.skewX += parent.skewX;
            _global.skewY += parent.skewY;
        }
        if (inheritScale)
        {
            _global.scaleX *= parent.scaleX;
            _global.scaleY *= parent.scaleY;
        }
    }
}
