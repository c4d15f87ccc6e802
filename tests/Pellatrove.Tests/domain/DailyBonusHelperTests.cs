/*
 * Checks when the helper greets the player with the daily bonus and how a gift is taken. The tests
 * call check() or getRewards() and then hand over the server's answer themselves by calling the
 * handler, so they decide what happens in between. OpenedDialogs takes the place of the dialog
 * manager and notes the names of windows instead of showing them.
 */
using injection;
using pellatrove.net;
using pellatrove.social;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using Xunit;

namespace pellatrove.domain;

public sealed class DailyBonusHelperTests : PlayerTestBase
{
    readonly OpenedDialogs _dialogs = new();
    readonly DailyBonusHelper _helper;

    public DailyBonusHelperTests()
    {
        var injector = new Injector();
        injector.MapValue(typeof(DialogManager), _dialogs);
        _helper = injector.instantiateUnmapped<DailyBonusHelper>();
    }

    /// <summary>
    /// A current of -1 or a first level not yet completed opens nothing. The number told is not
    /// that of the windows: in the first case it is 0 although the bonus window opens.
    /// </summary>
    [Theory]
    [InlineData(0, "[]", 2, 0, "DailyBonusTemplate")]
    [InlineData(0, "[]", 1, 0, "")]
    [InlineData(-1, "[]", 2, 0, "")]
    [InlineData(0, """[{"actionType":"ComebackOffer"},{"actionType":"Easter"}]""", 2, 2, "WelcomeBackTemplate DailyBonusTemplate")]
    public void The_day_begins_with_gifts_and_offers(int current, string offers, int level, int windows, string opened)
    {
        // Level 2 writes completed as 1, level 1 as 0. With three dollar signs only triple braces
        // are holes, so the braces of the JSON can stand as they are.
        player($$$"""{"specialOffer":{{{offers}}},"locations":[{"location":1}],"levels":[{"level":1,"completed":{{{level - 1}}}}]}""");
        // Tells a callback that never came from one that came with 0.
        var told = -1;
        _helper.check(count => told = count);
        _helper.dailyBonusInfoCallback(data(FormattableString.Invariant($$$"""{"response":{"current":{{{current}}},"bonuses":[{"item":"coins","count":5,"day":1}]}}""")));
        Assert.Equal((windows, opened), (told, string.Join(' ', _dialogs.opened)));

        // On the same day the callback comes at once with 0, hence 100, without another answer
        // from the server.
        _helper.check(count => told = count + 100);
        Assert.Equal(100, told);

        clock.now = clock.now.AddDays(1);
        // After midnight it must wait for an answer; being called here would mean that the old one
        // was used again.
        _helper.check(static _ => Assert.Fail("The server knows what the new day brings"));
    }

    [Fact]
    public void Nobody_is_greeted_in_a_level()
    {
        player("""{"locations":[{"location":1}],"levels":[{"level":1,"completed":1}]}""");
        var answer = data("""{"response":{"current":0}}""");
        _helper.check(static _ => Assert.Fail("The map is gone"));
        // The player enters a level between question and answer, so neither a window nor the
        // callback may come.
        repository.currentStateName = GameState.LEVEL_STATE;
        _helper.dailyBonusInfoCallback(answer);
        Assert.Empty(_dialogs.opened);

        repository.currentStateName = GameState.MAP_STATE;
        // The dropped answer hasn't used up the day: the same one opens the window on the map, and
        // a null callback is allowed.
        _helper.check(null);
        _helper.dailyBonusInfoCallback(answer);
        Assert.Equal(["DailyBonusTemplate"], _dialogs.opened);
    }

    [Theory]
    [InlineData(SocialEvent.FRIEND_REQUEST_SUCCESS)]
    [InlineData(SocialEvent.FRIEND_REQUEST_CANCEL)]
    public void The_gift_comes_whatever_the_friend_gets(string outcome)
    {
        ApiConnector.getInstance().updateMode(ApiConnector.ONLINE);
        var taken = 0;
        // Counts only the calls with true, so 1 means that the gift was taken once, neither lost
        // nor doubled.
        _helper.getRewards(isTaken => taken += isTaken ? 1 : 0, sendRequest: true, "7", "coins", 0, 5);
        Assert.True(_dialogs.isWaiting);
        // The friend's part ends first, and the wait screen goes only when both this and the
        // server's answer are through. Success and cancel lead to the same 5 coins.
        SocialApi.getInstance().dispatchEvent(new SocialEvent(outcome));
        _helper.dailyGetHandler(data("""{"response":{"currency":{"coins":5}}}"""));
        Assert.Equal((1, 5, false), (taken, repository.user.currency.coins, _dialogs.isWaiting));
    }
}
