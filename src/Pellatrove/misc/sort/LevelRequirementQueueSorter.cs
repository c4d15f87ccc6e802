using pellatrove.game.requirements;

namespace pellatrove.misc.sort;

/// <summary>Goals by their place in the queue.</summary>
public class LevelRequirementQueueSorter : Sorter<LevelRequirement>
{
    protected override int compare(LevelRequirement a, LevelRequirement b) => a.queue.CompareTo(b.queue);
}
