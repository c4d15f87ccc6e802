using pellatrove.domain.scenarios;

namespace pellatrove.misc.sort;

/// <summary>Story texts by level; within a level those shown at its end come last.</summary>
public class StorylineLevelSorter(bool ascending = true) : Sorter<StorylineItem>
{
    protected bool _ascending = ascending;

    protected override int compare(StorylineItem a, StorylineItem b)
    {
        if (a.level == b.level) return checkTrigger(a.trigger, b.trigger);
        return _ascending ? a.level.CompareTo(b.level) : b.level.CompareTo(a.level);
    }

    public virtual int checkTrigger(string? triggerA, string? triggerB)
    {
        if (triggerA == triggerB) return 0;
        return triggerA == "level_complete" ? 1 : -1;
    }
}
