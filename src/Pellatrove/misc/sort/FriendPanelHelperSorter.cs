using pellatrove.domain.top;

namespace pellatrove.misc.sort;

/// <summary>Entries of a level's top by score, the highest first; the player stands before friends of the same score.</summary>
public class FriendPanelHelperSorter(string socialId) : Sorter<FriendTopData>
{
    protected string _socialId = socialId;

    protected override int compare(FriendTopData a, FriendTopData b)
    {
        if (a.scores != b.scores) return b.scores.CompareTo(a.scores);
        if (a.socialId == _socialId) return -1;
        return b.socialId == _socialId ? 1 : 0;
    }
}
