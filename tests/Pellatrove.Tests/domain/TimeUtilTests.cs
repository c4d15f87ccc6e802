using Xunit;

namespace pellatrove.domain;

public sealed class TimeUtilTests : PlayerTestBase
{
    [Fact]
    public void The_servers_time_only_goes_forward_and_is_kept_for_the_next_start()
    {
        var time = new TimeUtil();
        var now = TimeUtil.localTime;
        time.setDiffWithServerTimeMs(new() { ["clientTime"] = now, ["serverTime"] = now + 3600_000 });
        time.updateWithServerTimeMs(now + 1000);
        Assert.Equal(now + 3600_000, time.serverTimeMs);
        time.updateWithServerTimeMs(now + 3600_500);
        Assert.Equal(now + 3600_500, time.serverTimeMs);

        var offline = new TimeUtil();
        offline.setDiffWithServerTimeMs(new() { ["local"] = true, ["serverTime"] = now });
        Assert.Equal(3600_000, offline.diffWithServerTimeMs);
    }

    [Theory]
    [InlineData(90061, "1days : 1hours", "25:01:01", "25:01:01", "25 hour_genitive_plural")]
    [InlineData(3600, "1hours : 0minutes", "01:00:00", "01:00:00", "1 hour")]
    [InlineData(3599, "59minutes : 59seconds", "00:59:59", "59:59", "59 minute_genitive_plural")]
    [InlineData(59, "59seconds", "00:00:59", "00:59", "0 minute_genitive_plural")]
    [InlineData(0, "0seconds", "00:00:00", "00:00", "0 minute_genitive_plural")]
    public void Countdowns_are_written_in_many_ways(int seconds, string dynamic, string full, string compact, string words)
    {
        Assert.Equal(dynamic, keys(TimeUtil.formatDynamicDate(seconds, null)));
        Assert.Equal((full, full), (TimeUtil.formatHMS(seconds), TimeUtil.formatDynamicDateNumbers(seconds)));
        Assert.Equal(compact, TimeUtil.formatHMS(seconds, compact: true));
        Assert.Equal(words, keys(TimeUtil.secondToString(seconds)));
    }

    [Fact]
    public void One_few_and_many_have_their_own_words()
    {
        foreach (var (variant, amounts) in new[] { (0, new[] { 1, 21, 101 }), (1, [2, 22, 34]), (2, [0, 5, 11, 12, 14, 111]) })
            Assert.All(amounts, amount => Assert.Equal(TimeUtil.DAYS[variant], TimeUtil.choosePluralKey(amount, TimeUtil.DAYS)));
        Assert.Equal("1.5 minutes", keys(TimeUtil.secondToStringShort(90)));
    }

    /// <summary>Without a language the texts are their keys.</summary>
    static string keys(string text) => text.Replace("timeUnit_", "");
}
