using pellatrove.social;
using vantex.geom;

namespace pellatrove.ui.tree;

/// <summary>Where friends stand at a place of the tree, and who they are.</summary>
/// <param name="pComplete">Their position when the player has been there.</param>
/// <param name="pLock">Their position while the place is closed.</param>
public class TileLocationData(int location, Point pComplete, Point pLock)
{
    protected readonly int _location = location;
    protected readonly Point _pComplete = pComplete, _pLock = pLock;
    protected readonly List<SocialUser> _friends = [], _live = [];
    protected TreeFriendItem? _movie;

    public virtual Point pComplete => _pComplete;
    public virtual Point pLock => _pLock;
    public virtual List<SocialUser> friends => _friends;

    /// <summary>The picture that stands for all of them.</summary>
    public virtual TreeFriendItem? movie
    {
        get => _movie;
        set => _movie = value;
    }

    /// <summary>Those who can be sent a life.</summary>
    public virtual List<SocialUser> live => _live;

    public virtual int location => _location;

    public virtual void clearLists()
    {
        _friends.Clear();
        _live.Clear();
    }

    public virtual void addFriend(SocialUser friend) => _friends.Add(friend);
    public virtual void addLive(SocialUser friend) => _live.Add(friend);
}
