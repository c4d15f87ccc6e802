using pellatrove.tutorial.blockerData;

namespace pellatrove.misc.sort;

/// <summary>Holes of the tutorial from right to left, then from bottom to top.</summary>
public class BlockerDataSorter : Sorter<CircleBlockerData>
{
    protected override int compare(CircleBlockerData a, CircleBlockerData b) =>
        a.global.x != b.global.x ? b.global.x.CompareTo(a.global.x) : b.global.y.CompareTo(a.global.y);
}
