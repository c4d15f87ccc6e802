/*
 * Plays thirty days of ten levels with a connection in only one level, and checks after each day
 * that open web calls and saved files stay few and small. Each day runs through begin, play for
 * each level, the end of the session and a restart. Web calls end in answer, which replies with
 * whatever _answer holds at that moment and notes the call and its body. Settings and reports are
 * real files in one folder, so its size can be measured. A last day with a working service shows
 * that reports still arrive.
 */
using System.IO;
using System.Text;
using com.morvane.pellatrove.analytics.gameanalytics.domain;
using pellatrove;
using pellatrove.domain;
using pellatrove.misc;
using Platform;
using quorlin;
using quorlin.display;
using quorlin.platform;
using quorlin.utils;
using Xunit;

namespace com.morvane.pellatrove.analytics;

/// <summary>A player who is seldom connected, and services that don't work.</summary>
public sealed class BrokenServicesTests : PlayerTestBase
{
    const string URL = "http://reports";
    const int DAYS = 30, LEVELS = 10, SECONDS_OF_LEVEL = 60;

    readonly string _folder = Host.Folders.Saves;
    readonly FileReports _reports = new(Path.Combine(Host.Folders.Saves, "reports.txt"));
    readonly List<MemoryWebCall> _calls = [];
    readonly List<string> _taken = [];

    /// <summary>What the services answer; none when they are silent.</summary>
    string? _answer;

    public BrokenServicesTests()
    {
        Host.Settings = new FileSettings(Path.Combine(_folder, "settings.json"));
        Host.Reports = _reports;
        Host.Web = new MemoryWeb { Answer = answer };
        (GACore.API_URL, AmplitudeTracker.AMPLITUDE_API_URL) = (URL, URL + "/amplitude");
        // The scene is a recipe: loading it builds a node with a new scheduler and a connection
        // that is offline. It must be loaded before play, which uses InternetExtension.instance
        // without asking whether there is one.
        Scenes.Define(Splash.GAME_SCENE, static () =>
        {
            var game = new Node("game");
            game.Add<RoutineScheduler>();
            var connection = game.Add<InternetExtension>();
            (connection.manualMode, connection.manualAvaliable) = (true, false);
        });
        Scenes.Load(Splash.GAME_SCENE);
    }

    public override void Dispose()
    {
        SessionManager.endSession(false);
        (GACore.API_URL, AmplitudeTracker.AMPLITUDE_API_URL) = ("", "");
        GameAnalyticsTracker.enabled = false;
        Quorlin.current?.dispose();
        Trackers.initTrackers();
        base.Dispose();
    }

    [Fact]
    public void A_month_of_reports_needs_little_room_and_few_connections()
    {
        // Day after day the next answer is taken, and after six the first again. The one connected
        // level, the fifth of day 15, gets 15 % 6 = 3, the server_ts that is no number.
        string?[] answers = [null, "<html>Log in</html>", "", """{"server_ts":"soon"}""", "[NaN", """{"server_ts":1e300}"""];
        for (var day = 0; day < DAYS; day++)
        {
            _answer = answers[day % answers.Length];
            begin();
            for (var level = 1; level <= LEVELS; level++) play(level, isConnected: level == LEVELS / 2 && day == DAYS / 2);
            SessionManager.endSession(false);

            // On silent days no call is ever done, so the count stays low only if the clients
            // start few or dispose of those they give up.
            Assert.InRange(_calls.Count(static call => !call.Done && !call.Disposed), 0, 3);
            // In bytes. The replays alone come to 5,000 characters a level, or 1,500,000 in the
            // month, so the limit can't be kept by storing everything. The lower bound shows that
            // something was written at all.
            Assert.InRange(new DirectoryInfo(_folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(static file => file.Length), 1, 300_000);
            NativeAppHelper.restartGame();
        }
        _answer = """{"server_ts":1800000000}""";
        begin();
        // Cleared after begin, so that only bodies sent during the connected level count.
        _taken.Clear();
        play(7, isConnected: true);
        Assert.Contains(_taken, static body => body.StartsWith("api_key=") && body.Contains("LevelEnd"));
        Assert.Contains(_taken, static body => body.Contains("Levels:Start"));
    }

    /// <summary>
    /// Starts the game as on a new day. The configuration comes before the trackers, because
    /// AMPLITUDE.init is given it, and initTrackers comes before that init, which needs the new
    /// tracker.
    /// </summary>
    void begin()
    {
        Host.Step(1);
        _ = new Quorlin(new Sprite());
        ApplicationConfig.getInstance().init(data(
            """{"version":"1.4","userId":"7","analyticsGameKey":"gk","analyticsSecretKey":"sk","analyticsAmplitude":"key"}"""));
        connect();
        repository.setGameConfig(data(CONFIG));
        repository.isMobile = true;
        player("""{"lives":{"lives":5},"levels":[{"level":1}],"locations":[{"location":1,"opened":true}]}""");
        Trackers.initTrackers();
        Trackers.AMPLITUDE.init(ApplicationConfig.getInstance().config!);
        SessionManager.startSession();
        GameAnalyticsTracker.configure();
    }

    void play(int level, bool isConnected)
    {
        InternetExtension.instance!.manualAvaliable = isConnected;
        var replay = new string(';', 1000);
        Trackers.AMPLITUDE.trackAmplitude("LevelStart", new ValueMap { ["Level"] = level, ["Lives"] = "5" });
        for (var i = 0; i < 25; i++) Analytics.trackDesign("Levels:Start", i, "Group0:Level_001");
        Analytics.trackError(replay, "critical");
        for (var i = 0; i < SECONDS_OF_LEVEL; i++)
        {
            // The clock and the host move together by a second, so that code that reads the time
            // and code that counts steps see the same minute.
            clock.now = clock.now.AddSeconds(1);
            Host.Step(1);
        }
        Trackers.AMPLITUDE.trackAmplitude("LevelEnd", new ValueMap { ["Level"] = level, ["Replay_1"] = replay, ["Replay_2"] = replay });
        SessionManager.sendReplayForSessionEnd(replay + replay);
    }

    MemoryWebCall answer(string url, byte[]? body)
    {
        _taken.Add(Encoding.UTF8.GetString(body ?? []));
        // A silent service is a call that never becomes done. A later change of _answer doesn't
        // touch calls already handed out.
        var call = _answer == null ? new MemoryWebCall { Done = false } : new MemoryWebCall { Text = _answer };
        _calls.Add(call);
        return call;
    }
}
