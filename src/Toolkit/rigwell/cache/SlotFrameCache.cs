using rigwell.objects;

namespace rigwell.cache;

/// <summary>Where a slot was in a recorded frame, and what it showed.</summary>
public class SlotFrameCache : FrameCache
{
    /// <summary>For slots that the animation doesn't show.</summary>
    public static readonly SlotFrameCache emptyFrameCache = new();

    /// <summary>None when the slot had its own colours.</summary>
    public ColorTransformLite? colorTransform;

    /// <summary>-1 for nothing.</summary>
    public int displayIndex = -1;

    public override void copy(FrameCache frameCache)
    {
        base.copy(frameCache);
        if (frameCache is SlotFrameCache frame)
            (colorTransform, displayIndex) = (frame.colorTransform, frame.displayIndex);
    }
}
