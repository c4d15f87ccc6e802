using pellatrove.domain;

namespace pellatrove.misc.sort;

/// <summary>Steps of difficulty by ascending r.</summary>
public class EaseDataRSorter : Sorter<EaseData>
{
    protected override int compare(EaseData a, EaseData b) => a.r.CompareTo(b.r);
}
