using System;
using System.Linq;
using corvant;
using GameServer;
using injection;
using pellatrove.domain.answers;
using pellatrove.domain.singleton;
using pellatrove.loader;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.net.methods;
using Platform;
using quorlin.utils;
using vantex.events;
using Xunit;

namespace pellatrove.net;

/// <summary>A game with a server on this computer. It can be started, killed and cut off.</summary>
public abstract class ServerTestBase : OfflineTestBase
{
    protected const float FRAME = 0.05f;

    readonly PatientWeb _web;
    readonly InternetExtension _connection;

    protected ServerTestBase()
    {
        store.clearLocalUser();
        server = new Server(
            new ServerData { Key = KEY, Settings = SETTINGS, NewPlayer = NEW_PLAYER, Sales = TestStore.SalesFile, File = static path => path == "static_files.json" ? "{}"u8.ToArray() : null },
            clock: () => clock.now);
        Host.Web = _web = new PatientWeb(server);
        ship("config.flashVars", $$$"""{"response":{"mobile":true,"token":"","apiHost":"{{{server.Url}}}/m3api/","resources":"{{{server.Url}}}/static/"}}""");
        shipped.Add("Embed/embed_resources.json", """{"static_files.json":{"type":"file","resource_path":"Embed/static_files"}}""");
        shipped.Add("Embed/static_files.json", "{}");
        var node = new Node("services");
        node.Add<RoutineScheduler>();
        _connection = node.Add<InternetExtension>();
        InternetExtension.PING_URL = server.Url + "/m3api//ping";
        var isChecked = false;
        _connection.StartCheck(() => isChecked = true);
        until(() => isChecked);
    }

    protected Server server { get; }
    protected static ApiConnector connector => ApiConnector.getInstance();

    /// <summary>What the server knows of the player.</summary>
    protected Player known => server.Players.Values.Single();

    protected string log => string.Join('\n', ((MemoryLog)Host.Log).Entries.Select(static entry => entry.Message));

    /// <summary>What has come to the server, and is forgotten then.</summary>
    protected string received()
    {
        var requests = string.Join(" | ", server.Requests);
        server.Requests.Clear();
        return requests;
    }

    public override void Dispose()
    {
        var log = this.log;
        InternetExtension.PING_URL = "";
        base.Dispose();
        server.Dispose();
        Assert.Empty(server.Faults);
        Assert.DoesNotContain(KEY, log);
        // The server's tokens are t1, t2 and so on.
        Assert.DoesNotMatch("""token\\*"?[=:]\\*"?t\d""", log);
    }

    /// <summary>Starts the game as the program does. Whatever ran before is gone, as if it had been killed.</summary>
    protected void boot()
    {
        begin();
        until(() => repository.gameStarted);
    }

    protected GameInitScenario begin()
    {
        RoutineScheduler.instance!.StopAllRoutines();
        TweenLite.killAll();
        SingletonManager.getInstance().destroyAllSingletons();
        _web.wait();
        var config = ApplicationConfig.getInstance();
        config.init(LocalDataProcessor.getSavedResponse("config.flashVars")!.part("response")!);
        repository.isMobile = true;
        connector.configure(config.token, config.apiHost, supportTurbo: true);
        connector.setup();
        var injector = new Injector();
        injector.MapValue(typeof(CoreLoader), new CoreLoader());
        var scenario = injector.instantiateUnmapped<GameInitScenarioMobile>();
        scenario.addEventListener(Event.COMPLETE, static _ => repository.gameStarted = true);
        scenario.initApi();
        return scenario;
    }

    protected void seconds(double time)
    {
        for (; time > FRAME / 2; time -= FRAME) frame();
    }

    protected void until(Func<bool> condition)
    {
        for (var left = 60 / FRAME; !condition(); left--)
        {
            if (left < 0) throw new TimeoutException(string.Join('\n', ((MemoryLog)Host.Log).Entries.TakeLast(40).Select(static entry => entry.Message)));
            frame();
        }
    }

    /// <summary>Calls, and waits for the answer, whoever gives it.</summary>
    protected ValueMap answerTo(Method method)
    {
        ValueMap? answer = null;
        connector.call(method, given => answer = given);
        until(() => answer != null);
        return answer!;
    }

    /// <summary>As the dialogs after a level do it.</summary>
    protected ValueMap playOnline(int level, bool won, int stars = 1, int scores = 100)
    {
        answerTo(new MethodLevelBegin(level, 0, addLevel: false, sendLevel: false));
        return end(level, won, stars, scores);
    }

    protected ValueMap end(int level, bool won, int stars = 1, int scores = 100)
    {
        var result = answerTo(Methods.makeLevelEnd(level, scores, stars, won, 0)).part("response")!;
        repository.user.updateData(result);
        return result;
    }

    void frame()
    {
        clock.now = clock.now.AddSeconds(FRAME);
        Host.Step(FRAME);
        _web.wait();
    }
}
