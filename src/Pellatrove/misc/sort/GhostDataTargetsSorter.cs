/*
 * Compares targets by id alone, so id 2 goes before id 5.
 */
using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>Targets of ghosts by number.</summary>
public class GhostDataTargetsSorter : Sorter<GhostTargetConfig>
{
    protected override int compare(GhostTargetConfig a, GhostTargetConfig b) => a.id.CompareTo(b.id);
}
