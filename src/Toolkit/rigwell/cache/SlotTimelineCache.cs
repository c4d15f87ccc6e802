/*
 * Takes a snapshot of one slot for each frame index. Before addFrame, initChacheList must have
 * made the array long enough, and cacheGenerator must be set for the slot to be seen.
 */
using rigwell.core;
using rigwell.utils;

namespace rigwell.cache;

/// <summary>Recorded frames of one slot.</summary>
public class SlotTimelineCache : TimelineCache
{
    /// <summary>The slot that is recorded.</summary>
    public ISlotCacheGenerator? cacheGenerator;

    public override void addFrame(int index)
    {
        if (cacheGenerator is not { } slot)
        {
            frameCacheList[index] = SlotFrameCache.emptyFrameCache;
            return;
        }
        var frame = new SlotFrameCache { displayIndex = slot.displayIndex };
        // The frame fills a transform and matrix of its own, because the slot's matrix changes its
        // values as the animation advances.
        frame.globalTransform.copy(slot.global);
        frame.globalTransformMatrix.copyFrom(slot.globalTransformMatrix);
        if (slot.colorChanged)
            frame.colorTransform = ColorTransformUtil.cloneColor(slot.colorTransform);
        frameCacheList[index] = frame;
    }
}
