using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks who are the best of all players. Offline nobody knows.</summary>
public class MethodLeaderboardTop : Method
{
    public MethodLeaderboardTop() : base("leaderboard.top") => _maxTries = MULTI_TRIES;

    public override ValueMap? emulateServerResponse() => isOnline() ? null : makeResponse(null);
}
