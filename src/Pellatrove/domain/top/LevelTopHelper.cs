/*
 * Builds the list of friends' results for one level and sends it out as an event. makeTopForLevel
 * uses the kept results or asks the server, onTopReceivedCallback stores the answer, and
 * makeTopList adds the player's score, sorts, cuts and fills up with friends to invite. These
 * steps share _level, _maxCount and _currentAppFriends, so makeTopForLevel has to run first.
 * Separately, postWall writes to a beaten friend and onPosting handles the outcome.
 */
using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain.answers;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.misc.sort;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using vantex.events;

namespace pellatrove.domain.top;

/// <summary>Ranks the player among friends in a level, and tells a friend who was beaten.</summary>
public class LevelTopHelper
{
    /// <summary>So many friends who don't play fill the list up.</summary>
    public const int MAX_NOT_IN_GAME_INVITE = 6;

    [Injected] protected IEventDispatcher _ed;

    protected readonly ISocialApi _socialApi = SocialApi.getInstance();
    protected readonly Repository _repository = Repository.getInstance();
    protected int _level;
    protected int _maxCount;

    /// <summary>The results in <see cref="_level"/>, with the player's own.</summary>
    protected List<FriendTopData> _friendsTop = [];

    protected List<string> _currentAppFriends = [];

    /// <summary>The friend who is being told.</summary>
    protected SocialUser _currentFriendInfo;
    protected Action? _wallPostCallBack;

    /// <summary>Sends the list with <see cref="GameEvent.CURRENT_TOP_UPDATED"/>, at once or when the server has answered.</summary>
    public virtual void makeTopForLevel(int level, int maxCount)
    {
        _maxCount = maxCount;
        var known = _currentAppFriends;
        _currentAppFriends = _socialApi.getAppFriends();
        // The kept results serve again only for the same level and the same friends in the same
        // order. An empty list doesn't count as known, since its answer may still be on the way.
        if (_currentAppFriends.Count > 0 && level == _level && _friendsTop.Count > 0 && known.SequenceEqual(_currentAppFriends))
        {
            updateCurrentTop(makeTopList(_friendsTop));
            return;
        }
        _level = level;
        // A new list object marks each request. If the player goes from level 4 to level 5 before
        // the first answer comes, that answer still holds level 4's list, which is no longer
        // _friendsTop, and is dropped.
        var asked = _friendsTop = [];
        if (_currentAppFriends.Count > 0)
            ApiConnector.getInstance().call(
                Methods.makeLevelTop(_socialApi.network, level, _currentAppFriends), answer => onTopReceivedCallback(asked, answer));
        else
            updateCurrentTop(makeTopList([]));
    }

    public virtual void updateCurrentTop(List<FriendTopData> list) =>
        _ed.dispatchEvent(new GameEvent(GameEvent.CURRENT_TOP_UPDATED, list));

    /// <param name="asked">The list that the answer fills. Another one may have been asked for since.</param>
    public virtual void onTopReceivedCallback(List<FriendTopData> asked, ValueMap answer)
    {
        // Lists are compared by reference here, so two empty ones still differ.
        if (asked != _friendsTop) return;

        _friendsTop.AddRange((answer.response() ?? []).parts("friends").Select(static data => new FriendTopData(data)));
        updateCurrentTop(makeTopList(_friendsTop));
    }

    /// <summary>The best, the player in any case, and friends to invite if there is room.</summary>
    public virtual List<FriendTopData> makeTopList(List<FriendTopData> topFriends)
    {
        // A level without a record gives an empty list, without friends to invite either.
        if (_repository.user.findLevel(_level) is not { } record) return [];

        // A player with no score yet is not put into the list, and the friends are then not cut to
        // _maxCount.
        var result = record.scores == 0 ? all(topFriends) : best(topFriends, record.scores);
        // The check keeps the room from going below zero, as an uncut list can be longer than
        // _maxCount. With _maxCount 5 and 3 results, there is room for 2 invitations.
        if (result.Count <= _maxCount) result.AddRange(friendsToInvite(_maxCount - result.Count));
        return result;
    }

    /// <summary>
    /// Takes the friends who already play out of allFriends itself, so that only those who can be
    /// invited remain.
    /// </summary>
    public virtual void filterSocialFriends(List<string> appFriends, List<SocialUser> allFriends)
    {
        foreach (var id in appFriends)
            if (allFriends.FindIndex(friend => friend.userId == id) is >= 0 and var index) allFriends.RemoveAt(index);
    }

    public virtual void inlinePlaces(List<FriendTopData> list)
    {
        for (var i = 0; i < list.Count; i++) list[i].place = i + 1;
    }

    /// <summary>
    /// Hands out the kept list itself: what a caller changes in it goes into the next top made from
    /// it.
    /// </summary>
    public virtual List<FriendTopData> getFriendsTop() => _friendsTop;

    /// <summary>Writes to a friend that the player has done better.</summary>
    /// <param name="wallPostCallBack">Runs also when the player has thought better of it.</param>
    public virtual void postWall(
        int levelForMessage, int myScore, int friendScore, SocialUser friendInfo, Action? wallPostCallBack)
    {
        (_currentFriendInfo, _wallPostCallBack) = (friendInfo, wallPostCallBack);
        // Only the size of the lead is told: 1500 against 1200 gives 300, in whichever order they
        // come.
        var message = SocialTexts.getText(SocialTexts.MY_RESULT_BETTER, [levelForMessage, Math.Abs(myScore - friendScore)]);
        Cc.log("postingSocial");
        var post = new PostingItem(message, _socialApi.bestResultAttachment());
        WallPost.send(post, RefsConstants.POST_BEAT_FRIEND, onPosting, friendInfo.userId);
    }

    public virtual void onPosting(Event @event)
    {
        if (@event.type == SocialEvent.WALL_POST_SUCCESS)
        {
            Analytics.trackDesign(CategoryViral.BEAT_FRIEND_WALL_POST_SUCCESS, 1, Analytics.areaLevel(_level));
            LocalData.getInstance().setFloat($"{LocalData.DATA_OF_LAST_POSTING}_{_currentFriendInfo.userId}", TimeUtil.getUTCTime());
        }
        // Runs after any outcome, while the tracking and the time of posting, kept for each
        // friend, need a success.
        _wallPostCallBack?.Invoke();
    }

    List<FriendTopData> all(List<FriendTopData> topFriends)
    {
        inlinePlaces(topFriends);
        return [.. topFriends];
    }

    /// <summary>
    /// Works on the given list itself, which is the kept one. The player's entry is therefore added
    /// once, and found by its id on later calls, where only its score is renewed.
    /// </summary>
    List<FriendTopData> best(List<FriendTopData> topFriends, int scores)
    {
        var id = _repository.socialUser?.userId ?? "";
        var own = topFriends.Find(entry => entry.socialId == id);
        if (own == null) topFriends.Add(own = new FriendTopData { socialId = id });
        own.scores = scores;
        ArrayUtils.sortArray(topFriends, new FriendPanelHelperSorter(id));
        inlinePlaces(topFriends);
        // Places are given before the cut, so the player keeps the real one. With _maxCount 5 and
        // the player in place 9, the result is the first four and then the player, still marked 9.
        return own.place <= _maxCount ? [.. topFriends.Take(_maxCount)] : [.. topFriends.Take(_maxCount - 1), own];
    }

    IEnumerable<FriendTopData> friendsToInvite(int room)
    {
        var friends = _socialApi.getAllFriendsInfo(-1);
        filterSocialFriends(_currentAppFriends, friends);
        // The smaller limit wins: room for 2 gives 2 friends, room for 10 gives 6.
        return friends.Take(int.Min(MAX_NOT_IN_GAME_INVITE, room))
            .Select(static friend => new FriendTopData { socialId = friend.userId, notInGame = true });
    }
}
