using injection;
using pellatrove.domain.mails;
using pellatrove.domain.top;
using pellatrove.net;
using pellatrove.social;
using pellatrove.social.fb;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using Platform;
using vantex.events;
using Xunit;

namespace pellatrove.domain;

/// <summary>Without a connection, whoever asks for something gets an end all the same.</summary>
public sealed class OfflineServicesTests : PlayerTestBase
{
    const int FRAMES = 30;

    readonly injection.Injector _injector = new();

    public OfflineServicesTests()
    {
        ApiConnector.getInstance().updateMode(ApiConnector.OFFLINE);
        player("""{"levels":[{"level":1,"scores":5}]}""");
        repository.setSocialUser(new SocialUser("me", "A", "B"));
        UserRepository.registerUser(new SocialUser("1", "F", "") { inGame = true }, overwrite: true);
        _injector.MapValue(typeof(IEventDispatcher), repository.eventDispatcher);
        _injector.MapValue(typeof(DialogManager), new TestDialogs());
    }

    public override void Dispose()
    {
        UserRepository.unregisterAllUsers();
        base.Dispose();
    }

    [Fact]
    public void Letters() => ends(MailManager.getInstance(), MailManager.MAIL_LOAD_COMPLETE, static () => MailManager.getInstance().checkMail());

    [Fact]
    public void Ranking_of_friends() => ends(GameTopHelper.getInstance(), Event.COMPLETE, GameTopHelper.getInstance().friendsTop);

    [Fact]
    public void Ranking_of_all() => ends(LeaderboardTopHelper.getInstance(), Event.COMPLETE, LeaderboardTopHelper.getInstance().leaderboard);

    [Fact]
    public void Ranking_in_a_level() =>
        ends(repository.eventDispatcher, "currentTopUpdated", () => _injector.instantiateUnmapped<LevelTopHelper>().makeTopForLevel(1, 5));

    [Fact]
    public void Presents() =>
        ends(repository.eventDispatcher, GiftEvent.SEND_GIFT_TO_FRIEND_COMPLETED, static () => GiftHelper.getInstance().sendGiftToFriend("1", "Life"));

    [Fact]
    public void Gift_of_the_day()
    {
        var bonus = _injector.instantiateUnmapped<DailyBonusHelper>();
        var ends = 0;
        bonus.check(windows => ends += windows + 1);
        bonus.getRewards(_ => ends++, sendRequest: true, "1", "coins", 0, 1);
        for (var frame = 0; frame < FRAMES && ends < 2; frame++) Host.Step();
        Assert.Equal(2, ends);
    }

    static void ends(IEventDispatcher service, string type, Action ask)
    {
        var hasEnded = false;
        service.addEventListener(type, _ => hasEnded = true);
        ask();
        for (var frame = 0; frame < FRAMES && !hasEnded; frame++) Host.Step();
        Assert.True(hasEnded);
    }
}
