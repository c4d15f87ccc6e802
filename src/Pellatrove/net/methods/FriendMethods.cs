using pellatrove.domain;
using pellatrove.misc;
using pellatrove.net.apiconnector;

namespace pellatrove.net.methods;

/// <summary>A question about several friends.</summary>
public abstract class FriendsMethod(string method, string? network, List<string> friends, int maxTries = 1)
    : PlainMethod(method, new MethodParams { network = network, friends = string.Join(',', friends) }, maxTries)
{
    /// <summary>The answer when nothing can be found out.</summary>
    protected ValueMap nobody() => makeResponse(new ValueMap { ["friends"] = new List<object?>() });
}

/// <summary>Asks how far the friends have come.</summary>
public class MethodFriendsTop(string? network, List<string> friends) : FriendsMethod("friends.top", network, friends, MULTI_TRIES)
{
    public override ValueMap? emulateServerResponse()
    {
        if (isOnline() && _params!.friends != "") return null;
        skipRequest();
        return nobody();
    }
}

/// <summary>Asks which friends can be invited.</summary>
public class MethodFriendsForInvite(string? network, List<string> friends)
    : FriendsMethod("friends.getForInvite", network, friends);

/// <summary>Asks which friends can be asked for a life.</summary>
public class MethodFriendsForLifeRequest(string? network, List<string> friends)
    : FriendsMethod("friends.getForLifeRequest", network, friends);

/// <summary>Asks which friends can help to open a location.</summary>
public class MethodFriendsForLocationOpening(string? network, List<string> friends)
    : FriendsMethod("friends.getForLocationOpening", network, friends);

/// <summary>Asks how well the friends have played a level.</summary>
public class MethodLevelTop : FriendsMethod
{
    public MethodLevelTop(string? network, int levelNumber, List<string> friends)
        : base("level.top", network, friends, MULTI_TRIES) => _params!.lv = levelNumber;

    public override ValueMap? emulateServerResponse() => isOnline() ? null : nobody();
}

/// <summary>Asks who are the best of all players. Offline nobody knows.</summary>
public class MethodLeaderboardTop() : Method("leaderboard.top", maxTries: MULTI_TRIES)
{
    public override ValueMap? emulateServerResponse() => isOnline() ? null : makeResponse(null);
}

/// <summary>A call about one friend.</summary>
public abstract class FriendMethod(string method, string? network, string friend, int maxTries = 1)
    : PlainMethod(method, new MethodParams { network = network, friend = friend }, maxTries);

/// <summary>Asks for a friend's locations.</summary>
public class MethodFriendsLocation(string? network, string friend)
    : FriendMethod("friends.location", network, friend, MULTI_TRIES);

/// <summary>Takes the coins that lie in a friend's location.</summary>
public class MethodFriendsCollectCoins(string? network, string friend) : FriendMethod("friends.collectCoins", network, friend);

/// <summary>Takes the reward for having invited a friend.</summary>
public class MethodBonusFriendInvite : PlainMethod
{
    public MethodBonusFriendInvite(string booster, string? network, string friend, int count) : base("friends.createInvite")
    {
        var time = Repository.getInstance().timeUtil.serverTimeMs;
        setParams(new MethodParams
        {
            booster = booster,
            count = count,
            network = network,
            friend = friend,
            time = time,
            sig = SignatureUtil.make(booster, time, network, friend),
        });
    }
}
