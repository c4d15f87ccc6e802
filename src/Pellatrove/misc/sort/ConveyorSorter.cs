using pellatrove.game.core.controllers.conveyor;

namespace pellatrove.misc.sort;

/// <summary>Conveyors by their number in the level.</summary>
public class ConveyorSorter : Sorter<Conveyor>
{
    protected override int compare(Conveyor a, Conveyor b) => a.data.id.CompareTo(b.data.id);
}
