using corvant;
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

namespace pellatrove.net;

/// <summary>A game with a server. It can be started and killed.</summary>
public abstract class OnlineTestBase : OfflineTestBase
{
    protected const float FRAME = 0.05f;

    protected static ApiConnector connector => ApiConnector.getInstance();

    protected string log => string.Join('\n', ((MemoryLog)Host.Log).Entries.Select(static entry => entry.Message));

    public override void Dispose()
    {
        InternetExtension.PING_URL = "";
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <param name="url">Where the server is.</param>
    protected void connectTo(IWeb web, string url)
    {
        store.clearLocalUser();
        Host.Web = web;
        ship("config.flashVars", $$$"""{"response":{"mobile":true,"token":"","apiHost":"{{{url}}}/m3api/","resources":"{{{url}}}/static/"}}""");
        shipped.Add("Embed/embed_resources.json", """{"static_files.json":{"type":"file","resource_path":"Embed/static_files"}}""");
        shipped.Add("Embed/static_files.json", "{}");
        var node = new Node("services");
        node.Add<RoutineScheduler>();
        InternetExtension.PING_URL = url + "/m3api//ping";
        node.Add<InternetExtension>();
        lookForServer();
    }

    protected void lookForServer()
    {
        var isChecked = false;
        InternetExtension.instance!.StartCheck(() => isChecked = true);
        until(() => isChecked);
    }

    /// <summary>Returns when the server has answered what it will.</summary>
    protected abstract void wait();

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
        wait();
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

    protected void until(Func<bool> condition) => Patience.Until(condition, frame, frames: (int)(60 / FRAME));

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
        wait();
    }
}
