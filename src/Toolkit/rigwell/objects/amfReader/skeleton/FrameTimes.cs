/*
 * Turns the thousandths of frames that the readers stored into milliseconds, then derives what
 * depends on them. Each animation goes through a fixed order: durations, positions, saved globals,
 * last frame duration, hidden bones, and at last the step from global to parent space, which needs
 * the positions and globals. Everything is changed in place, so an armature may pass through once
 * only: a second pass would divide its durations again.
 */
using System.IO;
using rigwell.utils;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Works out the times of an armature's animations once the frame rate of its file is known.</summary>
public static class FrameTimes
{
    public static void applyFrameRate(ArmatureData armature, int frameRate, bool isGlobal)
    {
        if (isGlobal)
        {
            // Saved because DBDataUtil reads the armature's view of a bone from global, while
            // transform may be rewritten.
            foreach (var bone in armature.boneDataList)
                bone.global.copy(bone.transform);
        }
        foreach (var animation in armature.animationDataList)
            applyFrameRate(armature, animation, isGlobal, frameRate);
    }

    static void applyFrameRate(ArmatureData armature, AnimationData animation, bool isGlobal, int frameRate)
    {
        animation.frameRate = frameRate;
        // Whoever plays it divides by this.
        animation.duration = Math.Max(1, toMilliseconds(animation.duration, frameRate));
        // An animation is itself a timeline with frames of its own, so it joins the list.
        foreach (var timeline in animation.timelineList.Concat<Timeline>(animation.slotTimelineList).Append(animation))
        {
            timeline.duration = animation.duration;
            foreach (var frame in timeline.frameList)
                frame.duration = toMilliseconds(frame.duration, frameRate);
            setPositions(timeline);
        }
        if (isGlobal)
            keepGlobals(animation);
        calcLastFrameDuration(animation);
        DBDataUtil.addHideTimeline(animation, armature);
        DBDataUtil.transformAnimationData(animation, armature, isGlobal);
    }

    /// <summary>
    /// Rounds to the nearest: at 24 frames a second one frame is 1000 / 24 = 41.67, so 42.
    /// </summary>
    static int toMilliseconds(int thousandths, int frameRate) => (int)Math.Floor((double)thousandths / frameRate + 0.5);

    static void setPositions(Timeline timeline)
    {
        // Frames start where the rounded one before ends, without gaps: 0, 42, 84. The sum is a
        // long so that it can't wrap before the check.
        var position = 0L;
        foreach (var frame in timeline.frameList)
        {
            frame.position = position <= int.MaxValue ? (int)position : throw new InvalidDataException("A timeline is too long");
            position += frame.duration;
        }
    }

    static void keepGlobals(AnimationData animation)
    {
        // Slot timelines stay out, as their frames have no transform and would fail the cast.
        foreach (var timeline in animation.timelineList.Append<Timeline>(animation))
        {
            foreach (TransformFrame frame in timeline.frameList)
                frame.global.copy(frame.transform);
        }
    }

    static void calcLastFrameDuration(AnimationData animation)
    {
        var timelines = animation.timelineList.Concat<Timeline>(animation.slotTimelineList).Append(animation);
        // Empty timelines have no last frame to index; the animation's own duration keeps Min from
        // facing an empty sequence.
        animation.lastFrameDuration = timelines.Where(timeline => timeline.frameList.Length > 0)
            .Select(timeline => timeline.frameList[^1].duration).Append(animation.duration).Min();
        if (animation.autoTween && animation.slotTimelineList.Any(hidesDisplay))
            giveEasingToFrames(animation);
    }

    static bool hidesDisplay(SlotTimeline timeline) => timeline.frameList.Any(frame => frame is SlotFrame { displayIndex: < 0 });

    /// <summary>Nothing may move towards or from a frame that shows nothing: the animation's easing can't hold for all.</summary>
    static void giveEasingToFrames(AnimationData animation)
    {
        // Both lists are paired by index, and the last frame's successor is the first, as in a
        // loop.
        foreach (var (bone, slot) in animation.timelineList.Zip(animation.slotTimelineList))
        {
            var frames = slot.frameList;
            for (var i = 0; i < frames.Length; i++)
            {
                giveEasing((TransformFrame)bone.frameList[i], (SlotFrame)frames[i], (SlotFrame)frames[(i + 1) % frames.Length],
                    animation.tweenEasing);
            }
        }
        animation.autoTween = false;
    }

    static void giveEasing(TransformFrame bone, SlotFrame slot, SlotFrame next, float easing)
    {
        // A hidden neighbour wins over any easing. Next comes the animation's easing, and a frame
        // keeps its own only if that is NaN. 10 becomes 0, which getTimelineTransform treats
        // alike.
        if (slot.displayIndex < 0 || next.displayIndex < 0)
            bone.tweenEasing = slot.tweenEasing = float.NaN;
        else if (!float.IsNaN(easing))
            bone.tweenEasing = slot.tweenEasing = easing == 10 ? 0 : easing;
        else if (bone.tweenEasing == 10)
            bone.tweenEasing = 0;
    }
}
