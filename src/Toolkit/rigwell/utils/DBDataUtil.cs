/*
 * Converts bones and their frames from the armature's space into that of their parents. For each
 * frame, setFrameTransform rebuilds where the parent stands at that moment by walking down its
 * moved ancestors, and divides it out. What remains is stored as an offset from the bone's resting
 * transform, with angles counted on from the frame before. Frame positions and global copies must
 * be set beforehand, as FrameTimes does, and parents must come before their children in the bone
 * list.
 */
using rigwell.objects;
using vantex.geom;

namespace rigwell.utils;

/// <summary>Brings what a skeleton file says of bones into the space of their parents.</summary>
/// <remarks>"Global" transforms are seen from the armature. Files have either those or the parents' view.</remarks>
public static class DBDataUtil
{
    /// <summary>
    /// Reads only global and writes only transform, so the order of bones doesn't matter. Bones
    /// without a known parent keep the transform they have.
    /// </summary>
    public static void transformArmatureData(ArmatureData armature)
    {
        for (var i = armature.boneDataList.Length - 1; i >= 0; i--)
        {
            var bone = armature.boneDataList[i];
            if (armature.getBoneData(bone.parent) is not { } parent)
                continue;
            bone.transform.copy(bone.global);
            bone.transform.divParent(parent.global);
        }
    }

    /// <summary>Notes which bones the animation leaves out, and so hides.</summary>
    public static void addHideTimeline(AnimationData animation, ArmatureData armature, bool addHideSlot = false)
    {
        for (var i = armature.boneDataList.Length - 1; i >= 0; i--)
        {
            var name = armature.boneDataList[i].name;
            if (animation.getTimeline(name) == null)
                animation.hideTimelineNameMap.Add(name);
        }
        // The flag stands in the loop condition, so without it no slot is noted.
        for (var i = armature.slotDataList.Length - 1; addHideSlot && i >= 0; i--)
        {
            var name = armature.slotDataList[i].name;
            if (animation.getSlotTimeline(name) == null)
                animation.hideSlotTimelineNameMap.Add(name);
        }
    }

    /// <summary>Turns global frames into offsets from the pose in which each bone rests.</summary>
    public static void transformAnimationData(AnimationData animation, ArmatureData armature, bool isGlobalData)
    {
        if (!isGlobalData)
            return;
        // Parents first: a child's frames are worked out from its ancestors' frames, which must
        // already be offsets.
        foreach (var bone in armature.boneDataList)
        {
            if (animation.getTimeline(bone.name) is not { } timeline)
                continue;
            transformTimeline(animation, armature, bone, timeline);
            timeline.transformed = true;
            // A bone's timeline and its slot's bear the same name, as TimelineReader gives it to
            // both.
            if (animation.getSlotTimeline(bone.name) is { } slotTimeline)
                slotTimeline.transformed = true;
        }
    }

    /// <summary>Gives a global frame the transform that its bone's parent sees at that moment.</summary>
    public static void setFrameTransform(AnimationData animation, ArmatureData armature, BoneData bone, TransformFrame frame)
    {
        frame.transform.copy(frame.global);
        var ancestors = getMovedAncestors(animation, armature, bone);
        // With no moved parent the frame keeps its global transform.
        if (ancestors.Count == 0)
            return;

        DBTransform current = new(), parent = new();
        Matrix currentMatrix = new(), parentMatrix = new();
        var (_, topTimeline) = ancestors.Pop();
        // The highest moved ancestor starts the chain, and its global frames already include
        // whatever lies above it.
        getTimelineTransform(topTimeline, frame.position, current, isGlobal: true);
        parent.copy(current);
        TransformUtil.transformToMatrix(parent, parentMatrix);
        foreach (var (ancestor, timeline) in ancestors)
        {
            // Lower ancestors are read as offsets, so their origin and resting transform are added
            // back to get their place in the parent.
            getTimelineTransform(timeline, frame.position, current, isGlobal: false);
            current.add(timeline.originTransform);
            current.add(ancestor.transform);
            TransformUtil.transformToMatrix(current, currentMatrix);
            currentMatrix.concat(parentMatrix);
            // A matrix gives scales as lengths without a sign, so the sign comes from the two
            // factors: -1 and 1 give a mirrored axis, -1 and -1 a plain one.
            TransformUtil.matrixToTransform(currentMatrix, parent,
                current.scaleX * parent.scaleX >= 0, current.scaleY * parent.scaleY >= 0);
            TransformUtil.transformToMatrix(parent, parentMatrix);
        }
        frame.transform.divParent(parent);
    }

    /// <summary>Where a timeline has its bone at a time. The result stays as it is when no frame holds then.</summary>
    public static void getTimelineTransform(TransformTimeline timeline, int position, DBTransform result, bool isGlobal)
    {
        var frames = timeline.frameList;
        for (var i = frames.Length - 1; i >= 0; i--)
        {
            var frame = (TransformFrame)frames[i];
            // A frame holds from its start up to, but not including, its end: one at 42 lasting 42
            // covers 42 to 83. A frame of no length never holds, which also keeps the division
            // below from meeting zero.
            if (position < frame.position || position >= frame.position + frame.duration)
                continue;
            var from = isGlobal ? frame.global : frame.transform;
            // The last frame has no successor to blend with, and at its very start a frame applies
            // unblended.
            if (i == frames.Length - 1 || position == frame.position)
            {
                result.copy(from);
                return;
            }
            var next = (TransformFrame)frames[i + 1];
            // Halfway through that frame, at 63, this is 21 / 42 = 0.5.
            var progress = (float)(position - frame.position) / frame.duration;
            if (frame.tweenEasing is not (0 or 10))
                progress = MathUtil.getEaseValue(progress, frame.tweenEasing);
            blend(from, isGlobal ? next.global : next.transform, progress, result);
            return;
        }
    }

    static void transformTimeline(AnimationData animation, ArmatureData armature, BoneData bone, TransformTimeline timeline)
    {
        TransformFrame? previous = null;
        foreach (TransformFrame frame in timeline.frameList)
        {
            setFrameTransform(animation, armature, bone, frame);
            // Must come before turn, which compares with a previous frame that is already an
            // offset.
            frame.transform.minus(bone.transform);
            if (previous != null)
                turn(previous, frame.transform);
            previous = frame;
        }
    }

    /// <summary>Counts a frame's angles on from the frame before, by the full turns that it asks for.</summary>
    static void turn(TransformFrame previous, DBTransform transform)
    {
        // The earlier frame decides, since the turning happens on the way from it to this one.
        var (from, turns) = (previous.transform, previous.tweenRotate);
        var difference = transform.skewX - from.skewX;
        if (turns == 0)
        {
            // Takes the shorter way: from 3 to -3 the difference of -6 becomes 0.283, so the angle
            // is stored as 3.283.
            transform.skewX = from.skewX + TransformUtil.formatRadian(difference);
            transform.skewY = from.skewY + TransformUtil.formatRadian(transform.skewY - from.skewY);
            return;
        }
        // The first turn only ensures the direction. With turns at 1, going from 1 to 2 adds
        // nothing, while going from 1 to 0.5 adds a full turn and gives 6.783. Negative turns
        // mirror this.
        var added = turns > 0
            ? (difference < 0 ? 1 : 0) + turns - 1
            : (difference > 0 ? -1 : 0) + turns + 1;
        transform.skewX += TransformUtil.DOUBLE_PI * added;
        // skewX alone sets the number of turns; using it for both keeps the axes from drifting
        // apart.
        transform.skewY += TransformUtil.DOUBLE_PI * added;
    }

    /// <summary>The bones above one that the animation moves, up to the first that it doesn't; the highest comes first.</summary>
    static Stack<(BoneData bone, TransformTimeline timeline)> getMovedAncestors(
        AnimationData animation, ArmatureData armature, BoneData bone)
    {
        Stack<(BoneData, TransformTimeline)> moved = new();
        // Climbs from the direct parent, so the highest ancestor is pushed last and popped first.
        for (var parent = armature.getBoneData(bone.parent); parent != null; parent = armature.getBoneData(parent.parent))
        {
            if (animation.getTimeline(parent.name) is not { } timeline)
                break;
            moved.Push((parent, timeline));
        }
        return moved;
    }

    static void blend(DBTransform from, DBTransform to, float progress, DBTransform result)
    {
        result.x = from.x + (to.x - from.x) * progress;
        result.y = from.y + (to.y - from.y) * progress;
        result.scaleX = from.scaleX + (to.scaleX - from.scaleX) * progress;
        result.scaleY = from.scaleY + (to.scaleY - from.scaleY) * progress;
        // Angles counted on past pi are wrapped back: halfway from 3 to 3.4 is 3.2, which becomes
        // -3.083.
        result.skewX = TransformUtil.formatRadian(from.skewX + (to.skewX - from.skewX) * progress);
        result.skewY = TransformUtil.formatRadian(from.skewY + (to.skewY - from.skewY) * progress);
    }
}
