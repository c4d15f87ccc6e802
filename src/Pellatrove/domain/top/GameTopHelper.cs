using pellatrove.domain.answers;
using pellatrove.game.data;
using pellatrove.misc;
using pellatrove.misc.sort;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using pellatrove.social.fb;

namespace pellatrove.domain.top;

/// <summary>Ranks the player among friends over all levels.</summary>
public class GameTopHelper : TopHelperBase
{
    static GameTopHelper? _instance;

    protected List<SocialUser>? _friendsTopCache;

    /// <summary>The friends who play, as the network named them.</summary>
    protected List<SocialUser> _list = [];

    public static GameTopHelper getInstance() => _instance ??= new GameTopHelper();

    /// <summary>A copy: the friends who play by their levels, the highest first.</summary>
    public virtual List<SocialUser>? friendsTopCache => _friendsTopCache == null ? null : [.. _friendsTopCache];

    /// <summary>The friends, and the player among them, by their scores.</summary>
    public virtual List<LeaderboardUser>? friendsLeaderboardCache { get; private set; }

    public override void destroy() => _instance = null;

    public override void resetCache()
    {
        _friendsTopCache = null;
        friendsLeaderboardCache = null;
        base.resetCache();
    }

    public virtual void friendsTop()
    {
        if (_friendsTopCache != null)
        {
            complete();
            return;
        }
        if (_process) return;
        var network = SocialApi.getInstance();
        _list = network.getAppFriendsInfo();
        load(Methods.makeFriendsTop(network.network, _list.ConvertAll(static friend => friend.userId!)));
    }

    public virtual SocialUser? getSocialUser(string? socialId) =>
        Repository.getInstance().socialUser is { } player && player.userId == socialId
            ? player
            : _list.Find(friend => friend.userId == socialId);

    public override void completeLoad(ValueMap answer)
    {
        _process = false;
        if (answer.response() is { } response)
        {
            readFriends(response);
            readOwnPlace(response);
        }
        forgetThoseWhoDoNotPlay();
        complete();
    }

    /// <summary>The server may know friends whom the network has forgotten; they have no place.</summary>
    void readFriends(ValueMap response)
    {
        friendsLeaderboardCache = [];
        foreach (var data in response.parts("friends"))
        {
            if (getSocialUser(data.text("socialId")) is not { } friend) continue;
            friend.level = data.integer("maxLevel");
            var entry = place(data, friend.getFullName(), friend.photo);
            friendsLeaderboardCache.Add(entry);
            entry.position = friendsLeaderboardCache.Count;
        }
    }

    void forgetThoseWhoDoNotPlay()
    {
        // A ranking of nobody comes without a connection, and says nothing about the friends.
        if (friendsLeaderboardCache is { Count: > 0 })
            UserRepository.setNotInGame(_list.FindAll(static friend => friend.level == 0).ConvertAll(static friend => friend.userId!));
        _list.RemoveAll(static friend => friend.level == 0);
        ArrayUtils.sortArray(_list, new FriendPanelTopSorter());
        _friendsTopCache = _list.Count == 0 ? null : [.. _list];
    }
}
