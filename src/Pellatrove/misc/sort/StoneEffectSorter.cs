/*
 * Leaves the order of two effects wholly to TextForm.compare on their names.
 */
using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>Effects by name.</summary>
public class StoneEffectSorter : Sorter<StoneEffect>
{
    protected override int compare(StoneEffect a, StoneEffect b) => TextForm.compare(a.name, b.name);
}
