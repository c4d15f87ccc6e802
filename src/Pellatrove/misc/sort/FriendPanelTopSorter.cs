using pellatrove.social;

namespace pellatrove.misc.sort;

/// <summary>Friends by level, the highest first.</summary>
public class FriendPanelTopSorter : Sorter<SocialUser>
{
    protected override int compare(SocialUser a, SocialUser b) => b.level.CompareTo(a.level);
}
