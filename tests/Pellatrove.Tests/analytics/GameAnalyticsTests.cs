/*
 * Runs the analytics client against the test server and reads what arrived in server.Reports. Each
 * test calls configure, which plays a start of the game, then tracks something and lets seconds
 * pass so that requests can go out and be answered. The clock is set to a fixed time, from which
 * the expected times follow. The address and the enabled flag are static, so Dispose resets them.
 */
using System.Text.Json.Nodes;
using com.morvane.pellatrove.analytics.gameanalytics.domain;
using GameServer;
using pellatrove;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.net;
using Platform;
using quorlin;
using quorlin.display;
using Xunit;

namespace com.morvane.pellatrove.analytics;

/// <summary>The client of the service that gets most reports, over a real connection.</summary>
public sealed class GameAnalyticsTests : ServerTestBase
{
    const string QUEUE = "GAME_ANALYTICS_SDKGAME_ANALYTICS_EVENTQUEUE", DEVICE = "GAME_ANALYTICS_SDKGAME_ANALYTICS_DEVICE_ID";
    /// <summary>
    /// A piece of JSON without braces: configure sets it into an object, and test cases can add
    /// fields after a comma.
    /// </summary>
    const string KEYS = $""" "analyticsGameKey":"{ReportServices.GameKey}","analyticsSecretKey":"{ReportServices.SecretKey}" """;

    readonly Quorlin _display;

    public GameAnalyticsTests()
    {
        _display = new Quorlin(new Sprite());
        Trackers.initTrackers();
        clock.now = DateTimeOffset.FromUnixTimeSeconds(1700000000);
        GACore.API_URL = server.Url;
    }

    public override void Dispose()
    {
        GACore.API_URL = "";
        GameAnalyticsTracker.enabled = false;
        _display.dispose();
        base.Dispose();
    }

    [Fact]
    public void A_start_reports_how_the_last_run_ended_and_takes_the_time_of_the_service()
    {
        // Leaves behind what an earlier run would have: a session of length 42 and a queue. The 7
        // among the events is no record and must not reach the service.
        configure(KEYS, static () =>
        {
            LocalData.getInstance().setString(LocalData.SESSION_ID, "old");
            LocalData.getInstance().setInt(LocalData.SESSION_LENGTH, 42);
            LocalData.getInstance().setFloat(LocalData.SESSION_TIME, 1699990000);
            // What had begun the old session must not be sent in the place of the new one.
            Host.Settings.SetText(QUEUE, """{"init":[{"session_id":"older","rnd":1}],"events":[7]}""");
        });
        seconds(1);
        var last = Assert.Single(server.Reports.Single(static report => report.Kind == "events").Records);
        Assert.Equal("session_end old 42 1699990000", read(last, "category", "session_id", "length", "client_ts"));
        var first = server.Reports.Single(static report => report.Kind == "init").Records[0];
        // The text begins with a space because this record has no category. Its time is the saved
        // 1699990000 and not the clock's 1700000000.
        Assert.Equal(" 1699990000 1.4_group0", read(first, "category", "client_ts", "build"));
        Assert.NotEqual("old", first.Text("session_id"));

        // Without the earlier reports, Single below finds only the one with the new event. By now
        // the client has had the service's answer, and the record must bear its time.
        server.Reports.Clear();
        Analytics.trackDesign("A", 1);
        seconds(7);
        // The service's clock is an hour ahead.
        Assert.InRange(server.Reports.Single().Records[0].Number("client_ts") - clock.now.ToUnixTimeSeconds(), 3598, 3601);
    }

    [Fact]
    public void A_slow_service_gets_records_again_until_a_request_with_them_has_ended()
    {
        configure(KEYS);
        seconds(1);
        server.Reports.Clear();
        // The first request with events meets the one mishap, the next the other, so A has to be
        // sent again.
        server.Upset("events", Mishap.Late);
        server.Upset("events", Mishap.Broken);
        Analytics.trackDesign("A", 1);
        seconds(8);
        Analytics.trackError("B", "Error");
        seconds(6);
        server.GoOn();
        seconds(60);
        // A comes alone at first and then together with the error, which joined the queue
        // meanwhile. An error has its severity as event_id, here Error.
        Assert.Equal(["A", "A Error"], server.Reports.Select(static report => string.Join(' ', report.Records.Select(static record => read(record, "event_id")))));
        var (before, after) = (server.Reports[0].Records[0], server.Reports[1].Records[0]);
        // A record sent again keeps the time at which it was made.
        Assert.Equal(read(before, "client_ts"), read(after, "client_ts"));
        Assert.Equal("error", server.Reports[1].Records[1].Text("severity"));
        // Once a request with them has ended well, the stored queue is empty, so nothing would be
        // sent a third time.
        Assert.Equal("""{"init":[], "events":[]}""", Host.Settings.GetText(QUEUE));
    }

    /// <summary>Each answer, or none, and the reports after it come as always.</summary>
    [Theory]
    [InlineData(Mishap.WebPage)]
    [InlineData(Mishap.Empty)]
    [InlineData(Mishap.Packed)]
    [InlineData(Mishap.Silence)]
    public void Whatever_the_service_answers_is_no_trouble(Mishap mishap)
    {
        configure(KEYS);
        seconds(1);
        for (var i = 0; i < 8; i++) server.Upset("events", mishap);
        for (var i = 0; i < 300; i++) Analytics.trackDesign("A", i);
        seconds(60);
        server.Recover();
        // Leaves time for what is still waiting to go out. After the clearing, Single would fail
        // if a record of A came along with B.
        seconds(60);
        server.Reports.Clear();
        Analytics.trackDesign("B", 1);
        seconds(8);
        Assert.Equal("B", read(server.Reports.Single().Records.Single(), "event_id"));
    }

    [Theory]
    [InlineData(KEYS, true, true)]
    [InlineData(KEYS + ""","admin":1,"mode":"qa" """, true, true)]
    [InlineData(KEYS + ""","admin":1""", true, false)]
    [InlineData(KEYS, false, false)]
    [InlineData(""" "analyticsGameKey":"gk","analyticsSecretKey":"" """, true, false)]
    public void Only_with_an_address_and_keys_is_anything_kept_or_sent(string parameters, bool hasAddress, bool isOn)
    {
        // Has to happen before configure, which decides whether the client is on.
        if (!hasAddress) GACore.API_URL = "";
        configure(parameters);
        Analytics.trackDesign("A", 1);
        seconds(8);
        Assert.Equal(isOn, GameAnalyticsTracker.enabled);
        Assert.Equal(isOn, Host.Settings.Has(DEVICE));
        // Two reports are the one of the start and the one with A. When the client is off, not
        // even a device id is stored.
        Assert.Equal(isOn ? 2 : 0, server.Reports.Count);
    }

    static void configure(string parameters, Action? prepare = null)
    {
        // Without the old singletons the game starts as if new. What prepare stores has to come
        // after this and before the client is configured, which reads it.
        SingletonManager.getInstance().destroyAllSingletons();
        ApplicationConfig.getInstance().init(data($$"""{"version":"1.4","userId":"7",{{parameters}}}"""));
        repository.isMobile = true;
        prepare?.Invoke();
        GameAnalyticsTracker.configure();
    }

    /// <summary>
    /// A missing key gives an empty text but keeps its space, so a field that isn't there shows in
    /// the comparison.
    /// </summary>
    static string read(JsonObject record, params string[] keys) => string.Join(' ', keys.Select(key => record[key]?.ToString()));
}
