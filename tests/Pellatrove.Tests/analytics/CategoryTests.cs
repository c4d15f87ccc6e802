/*
 * Checks the names and labels under which steps of the game are reported. Recorder takes the place
 * of the static GAME_ANALYTICS tracker and joins events into one string as "event@area ", so a
 * comparison covers their order, number and area at once. Dispose makes the trackers anew, or the
 * recorder would stay for the next test.
 */
using pellatrove;
using pellatrove.domain;
using pellatrove.misc;
using Xunit;

namespace com.morvane.pellatrove.analytics;

public sealed class CategoryTests : PlayerTestBase
{
    readonly Recorder _recorder = new();

    public CategoryTests()
    {
        player("""{"levels":[{"level":1}],"locations":[{"location":1,"opened":true}]}""");
        ApplicationConfig.getInstance().init(new ValueMap { ["testAB"] = 2 });
        Trackers.GAME_ANALYTICS = _recorder;
    }

    public override void Dispose()
    {
        Trackers.initTrackers();
        base.Dispose();
    }

    /// <summary>
    /// The nearest step is taken, and a half goes up: 2500 / 5000 = 0.5 gives 1 step, and 123456 /
    /// 5000 = 24.7 gives 25 steps, so 0125.
    /// </summary>
    [Theory]
    [InlineData(2499, "0000")]
    [InlineData(2500, "0005")]
    [InlineData(12345, "0010")]
    [InlineData(123456, "0125")]
    public void Times_are_told_in_steps_of_five_seconds(double milliseconds, string label) =>
        Assert.Equal(label, Analytics.loadLabel(milliseconds));

    [Fact]
    public void Shops_report_their_end_only_after_a_booster_was_wanted()
    {
        // Nothing has been wanted yet, so this leaves no event. After Billing the first failure is
        // told and uses up the wish; the second is silent again.
        CategoryPayments.sendBuyBoosterEvent(CategoryPayments.BUY_GOODS_FAIL, false);
        CategoryPayments.sendBuyBoosterEvent(CategoryPayments.BUY_BOOSTER_BILLING, true);
        CategoryPayments.sendBuyBoosterEvent(CategoryPayments.BUY_GOODS_FAIL, false);
        CategoryPayments.sendBuyBoosterEvent(CategoryPayments.BUY_GOODS_FAIL, false);

        Assert.Equal("Purchases:Boost:Billing@ Purchases:Goods:Fail@ ", _recorder.events);
    }

    [Fact]
    public void Steps_of_lessons_and_purchases_say_where_they_are()
    {
        CategoryTutorial.sendEvent(5, 3, "hello");
        CategoryTutorial.sendMapEvent("keys", 3, null);
        CategoryInterface.treeCatClick(opened: true, exist: false, 4);
        CategoryInterface.buttonClickState("btnPlay", CategoryPayments.getDesignBuyArea());

        // Numbers are padded, a missing name is written as null, and Group2:Level_001 comes from
        // testAB 2 and the player's level 1.
        Assert.Equal("Tutorial:Level05_03_hello@ Tutorial:Mapkeys_03_null@ Interface:Tree:CatNotReady@Location_004 "
            + "Interface:UNKNOWN_STATE:btnPlay@Group2:Level_001 ", _recorder.events);
    }

    sealed class Recorder : GameAnalyticsTracker
    {
        public string events = "";

        public override void trackDesign(string @event, double value, string? area, double x, double y) => events += $"{@event}@{area} ";
    }
}
