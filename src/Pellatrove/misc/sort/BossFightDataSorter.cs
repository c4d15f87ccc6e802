using pellatrove.game.core.controllers.bossFight;

namespace pellatrove.misc.sort;

/// <summary>Tasks of a boss fight by their place in the queue.</summary>
public class BossFightDataSorter : Sorter<BossFightData>
{
    protected override int compare(BossFightData a, BossFightData b) => a.queue.CompareTo(b.queue);
}
