using System;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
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
        if (data.response() is { } response) takeOver(response);
        else Cc.errorch(CHANNEL, "end level data error");
        showComleteLoadData();
    }

    public virtual void initFriendsTopPanel()
    {
        _topPanel = getFriendsTopPanel();
        _injector.injectInto(_topPanel);
        setTopList(_topPanel);
        if (bestScore() > 0 || SocialApi.getInstance().haveFriends) _topPanel.initFriends(_level);
        _containerTopList.addChild(_topPanel);
    }

    /// <summary>Each game may have its own.</summary>
    public virtual FriendsTopPanel getFriendsTopPanel() => new();

    /// <summary>Whether the friend hasn't been told of such a thing today.</summary>
    public virtual bool checkDate(string socialId)
    {
        var told = LocalData.getInstance().getFloat($"{LocalData.DATA_OF_LAST_POSTING}_{socialId}");
        return !TimeUtil.isDaysEqual(DateTimeOffset.FromUnixTimeMilliseconds((long)told).LocalDateTime, DateTime.Now);
    }

    void takeOver(ValueMap response)
    {
        // Before the profile knows it.
        var firstQuest = !_user.quest.available && response.ContainsKey("quest");
        _user.updateData(response);
        var (location, bonusLocation) = (response.part("rewardLocation"), response.part("rewardBonusLocation"));
        foreach (var opened in new[] { location, bonusLocation })
        {
            if (opened == null) continue;
            _user.addLocation(opened.part("location"));
            _user.addLevel(opened.part("level"));
        }
        UserLevel? openedLevel = null;
        foreach (var key in new[] { "openedBonusLv", "openedLv" })
            if (response.part(key) is { } level) openedLevel = _user.addLevel(level);

        var result = _repository.levelResult;
        (result.previousStar, result.endedLevel) = (_previousStarLevel, _user.updateLevel(response.part("ended")));
        (result.openedLevel, result.rewardCoinsText) = (openedLevel, response.text("rewardCoinsText"));
        (result.result, result.coinsSale, result.firstQuest) = (LevelResultDO.WIN_RESULT, response.flag("coinsSale"), firstQuest);
        (result.locationOpened, result.bonusLocationOpened) = (location != null, bonusLocation != null);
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
