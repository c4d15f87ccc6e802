using rigwell.core;
using rigwell.objects;

namespace rigwell.cache;

/// <summary>The record of one animation.</summary>
public class AnimationCache
{
    public string name;

    /// <summary>How many frames are recorded.</summary>
    public int frameNum;

    public readonly List<SlotTimelineCache> slotTimelineCacheList = [];
    public readonly Dictionary<string, SlotTimelineCache> slotTimelineCacheDic = [];

    /// <summary>An empty record for the slots of all bones that the animation moves.</summary>
    public static AnimationCache initWithAnimationData(AnimationData animationData, ArmatureData armatureData)
    {
        var cache = new AnimationCache { name = animationData.name };
        foreach (var timeline in animationData.timelineList)
        {
            foreach (var slot in armatureData.slotDataList)
            {
                if (slot.parent == timeline.name)
                    cache.addSlot(slot.name);
            }
        }
        return cache;
    }

    /// <summary>A slot that the armature lacks stays without a record, and isn't seen.</summary>
    public virtual void initSlotTimelineCacheDic(ICacheableArmature armature)
    {
        var slots = armature.getSlotDic();
        foreach (var cache in slotTimelineCacheList)
            cache.cacheGenerator = slots.GetValueOrDefault(cache.name);
    }

    public virtual void initSlotTimelines(int totalFrames)
    {
        frameNum = 0;
        foreach (var cache in slotTimelineCacheList)
            cache.initChacheList(totalFrames);
    }

    /// <summary>Records what the slots show at present.</summary>
    public virtual void addFrame()
    {
        foreach (var cache in slotTimelineCacheList)
            cache.addFrame(frameNum);
        frameNum++;
    }

    /// <summary>Which frame to show.</summary>
    /// <param name="progress">From 0 to 1.</param>
    public virtual int update(float progress) => (int)((frameNum - 1) * (double)progress);

    void addSlot(string slotName)
    {
        var cache = new SlotTimelineCache { name = slotName };
        if (slotTimelineCacheDic.TryAdd(slotName, cache))
            slotTimelineCacheList.Add(cache);
    }
}
