using pellatrove.misc.sort;

namespace vantex.events;

/// <summary>Orders registrations as they are called: higher priority first, then in the order of adding.</summary>
public class ListenerSorter : ISorter
{
    public int compare(object? pA, object? pB)
    {
        if (pA is not Listener a || pB is not Listener b)
            return (pA != null).CompareTo(pB != null);
        if (a.mListner == null != (b.mListner == null))
            return a.mListner == null ? -1 : 1;
        return a.mPriority != b.mPriority ? b.mPriority.CompareTo(a.mPriority) : a.mID.CompareTo(b.mID);
    }
}
