using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net.methods;
using Xunit;

namespace pellatrove.localProgress;

public sealed class OfflinePlayTests : OfflineTestBase
{
    [Fact]
    public void A_win_is_there_at_the_next_start()
    {
        play(1, won: true, stars: 2, scores: 1500);
        closeAndStart();

        var level = repository.user.findLevel(1)!;
        Assert.Equal((1500, 2, 1), (level.scores, level.star, level.completedCnt));
        Assert.Equal(2, repository.user.findLastLevel());
        Assert.True(store.sync.needSync);
        Assert.Equal([1, 2], store.loadFromLocalDataForSync()!.part("response")!.parts("levels").Select(static l => l.integer("level")));
    }

    [Fact]
    public void Lives_come_back_by_the_clock_that_the_first_lost_one_started()
    {
        winUpTo(11);
        clock.now = clock.now.AddDays(1);
        var begin = clock.now;

        Assert.Equal(4, play(12, won: false).part("lives")!.integer("lives"));
        Assert.Equal((4, 1800), tick());
        clock.now = begin.AddSeconds(1000);
        play(12, won: true);
        Assert.Equal((4, 800), tick());
        clock.now = begin.AddSeconds(1800);
        Assert.Equal(5, tick().lives);

        ask(new MethodLevelBegin(13, 0, addLevel: false, sendLevel: false));
        clock.now = begin.AddSeconds(1900);
        closeAndStart();
        Assert.Equal((4, 1800), tick());
        clock.now = begin.AddSeconds(2000);
        Assert.Equal((4, 1700), tick());
    }

    [Fact]
    public void A_level_that_is_left_costs_a_life_and_one_that_cant_begin_does_not()
    {
        winUpTo(11);
        Assert.Equal(["error"], ask(new MethodLevelBegin(12, 0, addLevel: false, sendLevel: true)).Keys);
        closeAndStart();
        Assert.Equal(5, repository.user.lives.lives);

        ask(new MethodLevelBegin(12, 0, addLevel: false, sendLevel: false));
        var left = ask(Methods.makeLevelClose(12)).part("response")!;
        Assert.Equal((4, 1), (left.part("lives")!.integer("lives"), left.part("ended")!.integer("loseStreak")));
    }

    [Fact]
    public void Only_what_the_server_doesnt_know_is_brought_to_it()
    {
        var nothing = new MethodUserSync(false);
        store.sync.makeSynced();
        Assert.Empty(nothing.emulateServerResponse()!.part("response")!);
        Assert.True(nothing.skipped);

        play(1, won: true);
        Assert.Equal(["error"], ask(new MethodUserSync(false)).Keys);
        net.ApiConnector.getInstance().updateMode("ONLINE");
        var sync = new MethodUserSync(false);
        Assert.Null(sync.emulateServerResponse());
        var sent = new ValueMap();
        sync.addParamsIntoDictionary(sent);
        Assert.Equal(2, sent.part("data")!.parts("levels").Count(static level => !level.ContainsKey("needSync")));
        Assert.Empty(sent.part("data")!.items("locations")!);
        sync.checkServerResponse(data("""{"response":{}}"""));
        Assert.False(store.sync.needSync);
    }

    [Fact]
    public void A_clock_that_is_set_back_locks_no_lives()
    {
        winUpTo(11);
        play(12, won: false);
        clock.now = clock.now.AddYears(-1);
        Assert.Equal((4, 1800), tick());
        clock.now = clock.now.AddSeconds(1800);
        Assert.Equal(5, tick().lives);
        closeAndStart();
        Assert.Equal(5, repository.user.lives.lives);
    }

    [Fact]
    public void Stars_open_the_bonus_location_and_its_end_pays_once()
    {
        for (var level = 1; level < 10; level++) Assert.Null(play(level, won: true, stars: 2)["rewardBonusLocation"]);
        var last = play(10, won: true, stars: 2);
        Assert.Equal((2, 11), opened(last, "rewardLocation"));
        Assert.Equal((1001, 10001), opened(last, "rewardBonusLocation"));

        play(10001, won: true);
        Assert.Equal(70, play(10002, won: true).part("currency")!.integer("coins"));
        Assert.True(repository.user.findLevel(10002)!.completedFirstTime);
        Assert.Equal(70, play(10002, won: true).part("currency")!.integer("coins"));
        Assert.False(repository.user.findLevel(10002)!.completedFirstTime);
    }

    [Fact]
    public void The_shop_sells_only_what_the_player_can_pay()
    {
        Assert.Equal(5, buy("b_wand_3").part("response")!.part("currency")!.integer("coins"));
        foreach (var item in new[] { "b_wand_3", "b_moon" })
            Assert.Equal(["error"], buy(item).Keys);
        start();
        Assert.Equal((5, 6), (repository.user.currency.coins, repository.user.boosters.wand));
    }

    /// <summary>The server has done the work, but its answer was lost on the way.</summary>
    [Fact]
    public void A_result_that_is_asked_for_twice_counts_once()
    {
        net.ApiConnector.getInstance().updateMode("ONLINE");
        var end = Methods.makeLevelEnd(1, 100, 1, completed: true, 0);
        Assert.Null(end.emulateServerResponse());
        Assert.Null(end.emulateServerResponse());
        net.ApiConnector.getInstance().updateMode("OFFLINE");
        Assert.Equal(1, end.emulateServerResponse()!.part("response")!.part("ended")!.integer("completed"));
    }

    [Fact]
    public void The_servers_changes_go_into_the_saved_player()
    {
        var diff = data("""
            {"locations":[{"location":2,"medal":1}],"levels":[{"level":1,"star":3}],"currency":{"coins":50},"billingAction":null,"counters":{}}
            """);
        Assert.Equal(7, store.sync.applyDiff(diff));
        store.sync.makeSynced();
        closeAndStart();

        Assert.Equal((3, 50), (repository.user.getLevelStar(1), repository.user.currency.coins));
        Assert.Equal(1, repository.user.findLocation(2)!.medal);
        Assert.Equal(5, repository.user.lives.lives);
    }

    [Fact]
    public void News_that_came_with_the_player_hold_only_once()
    {
        store.loadFromResponse(data("""
            {"response":{"currency":{"coins":20},"boosters":{"wand":3,"paw":1},"updates":{"currency":{"coins":50},"boosters":{"paw":2}}}}
            """), updateLocalData: true);
        Assert.Equal(50, store.user.getCurrency().integer("coins"));
        store.user.addCoins(-45);
        closeAndStart();
        var (coins, boosters) = (repository.user.currency.coins, repository.user.boosters);
        Assert.Equal((5, 3, 2), (coins, boosters.wand, boosters.paw));
    }

    static ValueMap buy(string item) => ask(Methods.makeBuyItem(item, "map_state", 0, 1, 1));

    static (int, int) opened(ValueMap result, string key) =>
        (result.part(key)!.part("location")!.integer("location"), result.part(key)!.part("level")!.integer("level"));

    static void winUpTo(int level)
    {
        for (var each = 1; each <= level; each++) play(each, won: true);
        closeAndStart();
    }

    /// <summary>The lives, and the seconds that the player sees.</summary>
    static (int lives, int seconds) tick()
    {
        var seconds = 0;
        void read(vantex.events.Event news) => seconds = ((UserEvent)news).timeToRestoreSec;
        repository.addEventListener(UserEvent.LIFE_TIME_CHANGED, read);
        LivesRestorer.onTimerTick(0);
        repository.removeEventListener(UserEvent.LIFE_TIME_CHANGED, read);
        return (repository.user.lives.lives, seconds);
    }
}
