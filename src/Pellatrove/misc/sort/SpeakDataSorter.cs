/*
 * Compares scenes by location alone, so two at the same location give 0.
 */
using pellatrove.domain.speak;

namespace pellatrove.misc.sort;

/// <summary>Speech scenes by location.</summary>
public class SpeakDataSorter : Sorter<SpeakData>
{
    protected override int compare(SpeakData a, SpeakData b) => a.location.CompareTo(b.location);
}
