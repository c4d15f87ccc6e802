using injection;
using pellatrove.domain.mails;
using pellatrove.domain.top;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.social;
using pellatrove.social.fb;
using vantex.events;
using Xunit;

namespace pellatrove.domain;

/// <summary>Presents, letters and rankings among friends.</summary>
public sealed class FriendsTests : PlayerTestBase
{
    readonly List<GiftEvent> _gifts = [];
    readonly List<List<FriendTopData>> _tops = [];

    public FriendsTests()
    {
        repository.setSocialUser(new SocialUser("me", "A", "B", "photo"));
        foreach (var (id, inGame) in new[] { ("1", true), ("2", true), ("3", false), ("4", false) })
            UserRepository.registerUser(new SocialUser(id, "F" + id, "") { inGame = inGame }, overwrite: true);
        GiftHelper.getInstance().addListetenerRequestToFriend(keep, keep);
    }

    public override void Dispose()
    {
        UserRepository.unregisterAllUsers();
        base.Dispose();
    }

    [Theory]
    [InlineData(SocialEvent.FRIEND_REQUEST_FAIL, false, GiftEvent.REQUEST_TO_FRIEND_FAIL, "a,true")]
    [InlineData(SocialEvent.FRIEND_REQUEST_CANCEL, false, GiftEvent.REQUEST_TO_FRIEND_FAIL, "a,false")]
    [InlineData(SocialEvent.FRIEND_REQUEST_SUCCESS, false, GiftEvent.REQUEST_TO_FRIEND_SUCCESS, "a")]
    [InlineData(SocialEvent.FRIEND_REQUEST_SUCCESS, true, GiftEvent.REQUEST_TO_FRIEND_SUCCESS, "a,1+2")]
    public void A_request_ends_in_one_event_with_the_callers_data(string outcome, bool needData, string type, string expected)
    {
        ApiConnector.getInstance().updateMode(ApiConnector.ONLINE);
        GiftHelper.getInstance().requestToFriend("1,2", "text", ["a"], needData);
        SocialApi.getInstance().dispatchEvent(new SocialEvent(outcome, ["1", "2"]));
        SocialApi.getInstance().dispatchEvent(new SocialEvent(outcome));

        var gift = Assert.Single(_gifts);
        Assert.Equal((type, expected), (gift.type, string.Join(',', ((List<object?>)gift.data!).Select(text))));

        static string text(object? value) => value is List<object?> users ? string.Join('+', users) : TextForm.of(value);
    }

    [Fact]
    public void Offline_a_request_fails_at_once()
    {
        ApiConnector.getInstance().updateMode(ApiConnector.OFFLINE);
        GiftHelper.getInstance().requestToFriend("1", "text");
        Assert.Equal((GiftEvent.REQUEST_TO_FRIEND_FAIL, null), (Assert.Single(_gifts).type, _gifts[0].data));
    }

    [Fact]
    public void Letters_that_were_read_stay_read()
    {
        var mails = MailManager.getInstance();
        mails.checkMailCallback(data("""{"response":[{"mailId":1},{"mailId":2,"friendId":"123-rem45-rem6","mailType":"Gift"}]}"""));
        mails.markAllAsRed();
        mails.checkMailCallback(data("""{"response":[{"mailId":2,"friendId":"1","mailType":"Request","giftType":"locationKey"},{"mailId":3}]}"""));

        Assert.Equal([(2, true), (3, false)], mails.list.ConvertAll(static mail => (mail.mailId, mail.isRed)));
        Assert.Equal("mail_Request_locationKey", mails.list[0].description);
        mails.list[0].parse(data("""{"friendId":"123-rem45-rem6"}"""));
        Assert.Equal("123-rem6", mails.list[0].friendId);

        mails.checkMailCallback(data("""{"error":{"code":490}}"""));
        mails.checkMailCallback(data("""{"response":{}}"""));
        Assert.Equal(2, mails.list.Count);
    }

    [Fact]
    public void A_life_that_does_not_come_leaves_room_for_others()
    {
        var mail = new MailData();
        mail.parse(data("""{"mailId":1,"giftType":"Life"}"""));
        MailManager.getInstance().takeMail(mail);
        Assert.Equal(1, MailManager.getInstance().livesTakeProcessNum);
        MailManager.getInstance().takeMailCallback(mail, data("""{"error":{"code":1}}"""));
        Assert.Equal(0, MailManager.getInstance().livesTakeProcessNum);
    }

    [Fact]
    public void Friends_are_ranked_and_strangers_left_out()
    {
        var top = GameTopHelper.getInstance();
        var ready = 0;
        top.addEventListener(Event.COMPLETE, _ => ready++);
        top.friendsTop();
        top.friendsTop();
        top.completeLoad(data("""
            {"response":{"friends":[{"socialId":"me","maxLevel":9,"avgScore":70},{"socialId":"9","maxLevel":8},{"socialId":"2","maxLevel":7,"totalStars":5}],
             "userInfo":{"socialId":"me","position":4},"positionChanges":-2}}
            """));

        Assert.Equal(["A B:1", "F2 :2"], top.friendsLeaderboardCache!.ConvertAll(static entry => $"{entry.name}:{entry.position}"));
        Assert.Equal(["2"], top.friendsTopCache!.ConvertAll(static friend => friend.userId));
        Assert.Equal((4, "A B", -2, 1), (top.userInfo!.position, top.userInfo.name, top.positionChanges, ready));
        Assert.Equal(["2"], SocialApi.getInstance().getAppFriends());

        top.friendsTop();
        Assert.Equal(2, ready);
    }

    [Theory]
    [InlineData("""{"error":{"code":1}}""")]
    [InlineData("""{"response":{"friends":[]}}""")]
    public void Friends_still_play_when_the_connection_is_lost(string answer)
    {
        GameTopHelper.getInstance().friendsTop();
        GameTopHelper.getInstance().completeLoad(data(answer));
        Assert.Equal(["1", "2"], SocialApi.getInstance().getAppFriends());
    }

    [Theory]
    [InlineData(5, 50, "1:90:1 2:70:2 me:50:3 3:0:0 4:0:0")]
    [InlineData(5, 70, "1:90:1 me:70:2 2:70:3 3:0:0 4:0:0")]
    [InlineData(2, 50, "1:90:1 me:50:3")]
    [InlineData(2, 0, "1:90:1 2:70:2")]
    [InlineData(1, 0, "2:70:1 1:90:2")]
    [InlineData(5, -1, "")]
    public void The_player_always_sees_the_own_place(int maxCount, int scores, string expected)
    {
        player(scores < 0 ? "{}" : $$$"""{"levels":[{"level":7,"scores":{{{scores}}}}]}""");
        var top = levelTop();
        top.makeTopForLevel(7, maxCount);

        var friends = maxCount == 1
            ? """[{"socialId":"2","scores":70},{"socialId":"1","scores":90}]"""
            : """[{"socialId":"1","scores":90},{"socialId":"2","scores":70}]""";
        top.onTopReceivedCallback(top.getFriendsTop(), data($$$"""{"response":{"friends":{{{friends}}}}}"""));
        Assert.Equal(expected, string.Join(' ', _tops[^1].ConvertAll(static entry => $"{entry.socialId}:{entry.scores}:{entry.place}")));
    }

    /// <summary>The player may have gone on to the next level, or have asked twice.</summary>
    [Theory]
    [InlineData(7)]
    [InlineData(8)]
    public void A_late_answer_does_not_mix_two_rankings(int next)
    {
        player("""{"levels":[{"level":7},{"level":8}]}""");
        var top = levelTop();
        top.makeTopForLevel(7, 5);
        var first = top.getFriendsTop();
        top.makeTopForLevel(next, 5);
        top.onTopReceivedCallback(first, data("""{"response":{"friends":[{"socialId":"1","scores":90}]}}"""));
        Assert.Empty(_tops);
        top.onTopReceivedCallback(top.getFriendsTop(), data("""{"response":{"friends":[{"socialId":"1","scores":80}]}}"""));
        Assert.Equal(80, Assert.Single(top.getFriendsTop()).scores);
        Assert.Single(_tops);
    }

    [Fact]
    public void Own_texts_can_be_forgotten()
    {
        SocialTexts.defaultTexts["a"] = "b";
        SocialTexts.initialiseDefaultTexts();
        Assert.Empty(SocialTexts.defaultTexts);
    }

    LevelTopHelper levelTop()
    {
        repository.eventDispatcher.addEventListener(
            GameEvent.CURRENT_TOP_UPDATED, @event => _tops.Add((List<FriendTopData>)((GameEvent)@event).data!));
        var injector = new Injector();
        injector.MapValue(typeof(IEventDispatcher), repository.eventDispatcher);
        return injector.instantiateUnmapped<LevelTopHelper>();
    }

    void keep(Event @event) => _gifts.Add((GiftEvent)@event);
}
