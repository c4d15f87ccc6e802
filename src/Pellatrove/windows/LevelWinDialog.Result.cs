using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using pellatrove.windows.dialogManager.dialogWindowParams;

namespace pellatrove.windows;

/// <remarks>This part tells the server, takes over what it answers, and looks for a friend who was overtaken.</remarks>
public partial class LevelWinDialog
{
    const string CHANNEL = "LevelWinDialog";

    public virtual void sendLevelComplete() => ApiConnector.getInstance().call(
        Methods.makeLevelEnd(_level, _finalScore, _star.value, completed: true, ApplicationConfig.getInstance().testAB), onLevelEndedWin);

    /// <summary>The player goes on also when the server can't be reached.</summary>
    public virtual void onLevelEndedWin(ValueMap data)
    {
        if (data.response() is { } response)
        {
            _repository.levelResult.previousStar = _previousStarLevel;
            _repository.levelResult.win(_user, response);
        }
        else Cc.errorch(CHANNEL, "end level data error");

        // Another screen may have begun meanwhile.
        if (!_closed) showComleteLoadData();
    }

    public virtual void initFriendsTopPanel() => showFriends(_topPanel = getFriendsTopPanel(), _level);

    /// <summary>Each game may have its own.</summary>
    public virtual FriendsTopPanel getFriendsTopPanel() => new();

    /// <summary>Whether the friend hasn't been told of such a thing today.</summary>
    public virtual bool checkDate(string socialId)
    {
        var told = LocalData.getInstance().getFloat($"{LocalData.DATA_OF_LAST_POSTING}_{socialId}");
        return !TimeUtil.isDaysEqual(DateTimeOffset.FromUnixTimeMilliseconds((long)told).LocalDateTime, DateTime.Now);
    }

    /// <summary>Only a new record counts, and only the best of the friends below it. Their results may have come while the player looked at his own.</summary>
    void lookForOvertaken()
    {
        var best = bestScore();
        FriendTopData? overtaken = null;
        foreach (var friend in _levelTopHelper.getFriendsTop())
            if (friend.socialId != _repository.socialUser?.userId && friend.scores < best
                && friend.scores > (overtaken?.scores ?? 0) && checkDate(friend.socialId ?? "")) overtaken = friend;
        if (overtaken == null || best != _finalScore || _lastBestScore >= overtaken.scores) return;

        if (SocialApi.getInstance().getFriendInfo(overtaken.socialId) is { } profile)
            _friendDialogData = new BestResultWindowParams(_state, profile, overtaken.scores, best);
    }
}
