/*
 * Loads the ranking of all players, keeps it, and loads it again when the server's next count is
 * due. A call to leaderboard ends in complete() at once if there is a cache, or else starts a load
 * through update. completeLoad turns the answer into entries, reads the player's own place and
 * schedules the next update; resetCache and destroy cancel that scheduled call.
 */
using pellatrove.domain.answers;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;

namespace pellatrove.domain.top;

/// <summary>The best of all players, and the player's place among them. Looks again when the server has counted anew.</summary>
public class LeaderboardTopHelper : TopHelperBase
{
    static LeaderboardTopHelper? _instance;

    /// <summary>The player has seen what this ranking brings.</summary>
    public bool rewardShown;

    public static LeaderboardTopHelper getInstance() => _instance ??= new LeaderboardTopHelper();

    public virtual List<LeaderboardUser>? leaderboardCache { get; private set; }

    public override void destroy()
    {
        Delayed.killCallsTo(update);
        _instance = null;
    }

    public override void resetCache()
    {
        leaderboardCache = null;
        Delayed.killCallsTo(update);
        base.resetCache();
    }

    public virtual void leaderboard()
    {
        // While _process is set no second request goes out; the running one ends in complete() as
        // well.
        if (leaderboardCache != null) complete();
        else if (!_process) update();
    }

    public virtual void update() => load(Methods.makeLeaderboardTop());

    public virtual SocialUser? getSocialUser(string? socialId) =>
        SocialApi.getInstance().getAppFriendsInfo().Find(friend => friend.userId == socialId);

    public override void completeLoad(ValueMap answer)
    {
        _process = false;
        if (answer.response() is { } response)
        {
            rewardShown = false;
            leaderboardCache = [.. response.parts("leaderboard").Select(entry)];
            readOwnPlace(response);
            lookAgain(response.number("nextUpdate"));
        }
        // Runs without a response too: the earlier cache then stays as it was, and no further look
        // is scheduled.
        complete();
    }

    LeaderboardUser entry(ValueMap data)
    {
        var friend = getSocialUser(data.text("socialId"));
        // An empty photoUrl counts as missing, and a friend's photo from the network takes its
        // place; a stranger is then left without one.
        return place(data, nameOf(data, friend), data.text("photoUrl") is { Length: > 0 } photo ? photo : friend?.photo);
    }

    /// <summary>The server knows the names of strangers too.</summary>
    protected override string? nameOf(ValueMap data, SocialUser? profile) =>
        data.text("user") is { Length: > 0 } name ? name : base.nameOf(data, profile);

    /// <param name="time">In seconds of the server's time.</param>
    void lookAgain(double time)
    {
        // The server's clock is in milliseconds: nextUpdate 1000 at 940000 ms gives a delay of 60
        // seconds. A time that has already passed schedules nothing, so an old value can't set off
        // one request after another.
        var delay = time - (Repository.getInstance().timeUtil.serverTimeMs / 1000);
        if (delay > 0) Delayed.call0((float)delay, update);
    }
}
