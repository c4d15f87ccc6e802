/*
 * Holds an array of frames that initChacheList replaces with an unfilled one; recording is left to
 * overrides of addFrame.
 */
namespace rigwell.cache;

/// <summary>Recorded frames of one thing.</summary>
public class TimelineCache
{
    public string name;
    public FrameCache[] frameCacheList = [];

    public virtual void initChacheList(int length) => frameCacheList = new FrameCache[length];

    public virtual void addFrame(int index) { }
}
