/*
 * Drives the event tracker and looks at what it leaves in three places: the queue saved in
 * Host.Settings, the list in Host.Reports and, in one test, a local HttpListener. The constructor
 * sets up a connection that is offline, then a player, then the trackers, so events wait until a
 * test sets manualAvaliable. Calling begin again plays a restart, because the saved queue outlives
 * the trackers. The trackers and the address are static, so Dispose puts them back for the next
 * test.
 */
using System.IO;
using System.Net;
using System.Threading.Tasks;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using Platform;
using quorlin.utils;
using Xunit;

namespace com.morvane.pellatrove.analytics;

public sealed class AmplitudeTrackerTests : PlayerTestBase
{
    const string QUEUE = AmplitudeTracker.AMPLITUDE_COOKIE_ID + AmplitudeTracker.AMPLITUDE_COOKIE_EVENTS;

    static readonly ValueMap LAUNCH = new() { ["analyticsAmplitude"] = "key" };

    readonly InternetExtension _connection;

    public AmplitudeTrackerTests()
    {
        var node = new Node("services");
        node.Add<RoutineScheduler>();
        _connection = node.Add<InternetExtension>();
        (_connection.manualMode, _connection.manualAvaliable) = (true, false);
        player("""{"levels":[{"level":1}],"locations":[{"location":1,"opened":true}]}""");
        begin();
    }

    /// <summary>
    /// Parses the saved text anew at each use, so a test sees what was stored and not what the
    /// tracker still holds in memory.
    /// </summary>
    static List<ValueMap> queue => [.. JsonExtension.jsonToArray(Host.Settings.GetText(QUEUE))!.Cast<ValueMap>()];

    public override void Dispose()
    {
        AmplitudeTracker.AMPLITUDE_API_URL = "";
        Trackers.initTrackers();
        base.Dispose();
    }

    /// <summary>Over a real connection, as a developer would have it.</summary>
    [Fact]
    public async Task What_has_waited_goes_out_at_once_when_there_is_a_connection_and_an_address()
    {
        using var server = new HttpListener();
        var url = $"http://127.0.0.1:{FreePort()}/amplitude/";
        server.Prefixes.Add(url);
        server.Start();
        Host.Web = new HttpWeb();
        // One more than the request will hold: level 1 gives way, and levels 2 to 101 are sent.
        for (var level = 1; level <= 101; level++) Trackers.AMPLITUDE.trackAmplitude("LevelEnd", new ValueMap { ["Level"] = level });
        Trackers.AMPLITUDE.trackAmplitude("Comix");
        _connection.manualAvaliable = true;
        // Nobody has given an address yet.
        Trackers.AMPLITUDE.sendOldEvents();
        Host.Step();

        AmplitudeTracker.AMPLITUDE_API_URL = url;
        var asked = server.GetContextAsync();
        AmplitudeEventsSender.getInstance().gameChangeEvent("OTHER");
        // The host has to be stepped while the listener waits, since the game's routines only move
        // on in Host.Step.
        Patience.Until(() => asked.IsCompleted, static () => Host.Step(0.02f), frames: 0);

        // The server has the request but hasn't answered, so the records must still be stored:
        // without an answer they would otherwise be lost.
        Assert.NotEmpty(queue);
        var form = answer(await asked);
        // The game may end before it hears the answer.
        Patience.Until(() => queue.Count == 0, static () => Host.Step(0.02f), frames: 0);
        Assert.Equal(["api_key", "event"], form.Keys);
        Assert.Equal("key", form["api_key"]);
        var sent = JsonExtension.jsonToArray(form["event"])!.Cast<ValueMap>().Select(static record => record.part("event_properties")!).ToList();
        Assert.Equal(Enumerable.Range(2, 100), sent.Select(static properties => properties.integer("Level")));
        Assert.All(sent, static properties => Assert.Equal(true, properties["offline"]));
        Assert.Empty(queue);
        Assert.Equal(["GameChange"], reports("Amplitude").Where(static what => what != "user"));
        // 101 levels, Comix and GameChange make 103. Firebase is told of events while offline too,
        // also of Comix, which is missing from the request above.
        Assert.Equal(103, reports("Firebase").Count());
    }

    [Fact]
    public void Events_wait_over_a_restart_also_after_a_damaged_one()
    {
        // Text that can't be parsed, which the next start has to get over.
        Host.Settings.SetText(QUEUE, "[NaN");
        begin();
        var properties = new ValueMap { ["Goal"] = double.NaN };
        Trackers.AMPLITUDE.trackAmplitude("LevelEnd", properties);
        // Changed after the call to show that the values are taken when the event is tracked: the
        // record must hold 0, which NaN has become, and not 7.
        properties["Goal"] = 7;
        Trackers.AMPLITUDE.saveOffline();
        begin();
        Trackers.AMPLITUDE.trackAmplitude("LevelStart");
        // Nobody calls saveOffline for LevelStart, so it has to be stored by the passing of time.
        // The loop makes one step of a second more than the interval.
        for (var seconds = 0; seconds <= AmplitudeTracker.OFFLINE_FLUSH_INTERVAL; seconds++) Host.Step(1);

        Assert.Equal(["LevelEnd", "LevelStart"], queue.Select(static record => record.text("event_type")));
        Assert.Equal(0.0, queue[0].part("event_properties")!["Goal"]);
        Assert.Equal(Host.Device.Id, queue[0]["device_id"]);
        // The caller's map still has its one entry, so tracking must add nothing to it.
        Assert.Single(properties);
    }

    [Fact]
    public void Services_that_fail_stop_nobody()
    {
        // From here on the reports and the tracker throw when they are told something. An
        // exception that got through any of the calls below would fail the test.
        Host.Reports = new BrokenReports();
        Trackers.GAME_ANALYTICS = new BrokenTracker();
        Analytics.trackDesign("Levels:Start", 1);
        Analytics.trackError("It broke", "critical");
        Trackers.setUserProperty("Group", 2);
        Trackers.AMPLITUDE.trackAmplitude("LevelEnd");
        Trackers.AMPLITUDE.saveOffline();

        Assert.Equal("It broke", Analytics.lastError);
        Assert.Equal("LevelEnd", Assert.Single(queue)["event_type"]);
    }

    [Fact]
    public void Short_texts_of_25_properties_go_to_all_services()
    {
        var properties = new ValueMap { ["long"] = new string('x', 101), ["flag"] = true };
        for (var i = 0; i < 30; i++) properties[$"p{i}"] = i;
        Trackers.AMPLITUDE.trackAmplitude("Start Session", properties);

        var (_, what, details) = ((MemoryReports)Host.Reports).All.Last(static report => report.Service == "Firebase");
        var taken = JsonExtension.jsonToDictionary(details)!;
        // The text of 101 characters is left out, not shortened: flag and p0 to p23 make 25. Had
        // it been counted, p22 would be the last.
        Assert.Equal(("Start_Session", 25, "True", "p23"), (what, taken.Count, taken["flag"], taken.Keys.Last()));
    }

    static void begin()
    {
        Trackers.initTrackers();
        Trackers.AMPLITUDE.init(LAUNCH);
    }

    static IEnumerable<string> reports(string service) =>
        ((MemoryReports)Host.Reports).All.Where(report => report.Service == service).Select(static report => report.What);

    static int FreePort()
    {
        // Port 0 lets the system choose a free port, which is known only after Start. The probe
        // closes on return, so that the HttpListener can take the port.
        using var probe = new System.Net.Sockets.TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    static Dictionary<string, string> answer(HttpListenerContext context)
    {
        // The body is read before the response closes the exchange. Splitting at & and = comes
        // before decoding, so that such characters within a value don't break it.
        var body = new StreamReader(context.Request.InputStream).ReadToEnd();
        context.Response.Close("success"u8.ToArray(), willBlock: true);
        return body.Split('&').Select(static field => field.Split('=')).ToDictionary(static field => field[0], static field => WebUtility.UrlDecode(field[1]));
    }

    sealed class BrokenReports : IReports
    {
        public void Add(string service, string what, string details) => throw new InvalidOperationException(service);
    }

    sealed class BrokenTracker : GameAnalyticsTracker
    {
        public override void trackDesign(string @event, double value, string? area, double x, double y) => throw new InvalidOperationException(@event);
        public override void trackError(string? message, string severity, string? area, double x, double y) => throw new InvalidOperationException(message);
    }
}
