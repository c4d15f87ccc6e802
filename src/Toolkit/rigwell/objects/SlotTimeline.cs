namespace rigwell.objects;

/// <summary>What the slot of one bone shows in an animation.</summary>
public class SlotTimeline : Timeline
{
    /// <summary>The bone's, which is the slot's as well.</summary>
    public string name = "";

    /// <inheritdoc cref="TransformTimeline.transformed"/>
    public bool transformed;

    public float offset;

    /// <summary>For each display of the slot, whether any frame shows it.</summary>
    public readonly List<bool> usedIndexes = [];

    public override void addFrame(Frame frame, int index)
    {
        base.addFrame(frame, index);
        if (frame is not SlotFrame { displayIndex: >= 0 and var shown })
            return;
        while (usedIndexes.Count <= shown)
            usedIndexes.Add(false);
        usedIndexes[shown] = true;
    }
}
