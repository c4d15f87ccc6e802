using pellatrove.loader;
using pellatrove.loader.nativeLoaders;
using pellatrove.loader.resourceDecoders;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.apiconnector;
using pellatrove.net.methods;
using Platform;
using quorlin.utils;
using Xunit;

namespace Pollywink.Tests;

/// <summary>What comes with the program suffices to start it without any server.</summary>
public sealed class ShippedFilesTests : IDisposable, IResourceDecoder
{
    readonly List<string> _loaded = [], _failed = [];

    public ShippedFilesTests()
    {
        CleanUp.start();
        new Node("services").Add<RoutineScheduler>();
    }

    public void Dispose()
    {
        CoreResourceLoader.killAllLoaders();
        CleanUp.forgetAll();
    }

    [Fact]
    public void EverythingInTheCatalogueCanBeLoaded()
    {
        var catalogue = JsonExtension.jsonToDictionary(Host.Shipped.Text("Embed/embed_resources"))!;
        var loader = new CoreResourceLoader("all");
        foreach (var path in catalogue.Keys)
            loader.addLib(path, path, this, ResourceLoadParams.FORCE_EMBED);
        loader.start();

        Patience.Until(loader.isFinished, static () => Host.Step());

        Assert.Empty(_failed);
        Assert.Equal(catalogue.Keys.Order(), _loaded.Order());
    }

    /// <summary>Each frame shows a step of the progress. With five frames a second, all 24 steps of a pack would take that long.</summary>
    [Fact]
    public void ASlowComputerWaitsNoLongerForTheProgress()
    {
        var (pack, steps) = (new EmbedLoadingItem(new RequestData("locale/en.zip")), 0);
        pack.addEventListener(NativeLoaderBase.PROGRESS, _ => steps++);
        pack.load();
        Patience.Until(() => pack.isLoaded, static () => Host.Step(0.2f));
        Assert.InRange(steps, 1, 3);
    }

    [Fact]
    public void CallsAreAnsweredInTheirOrderOneAFrame()
    {
        LocalDataProcessor.enabled = true;
        Assert.All(["config.flashVars", "config.game", "user.template"], static name => Assert.NotNull(LocalDataProcessor.getSavedResponse(name)));

        var answers = new List<(int, string)>();
        foreach (var method in new[] { new MethodMobileLogin(), Methods.makeGameConfig(), Methods.makeUserGet(), Methods.makeSyncTime(0) })
            ApiConnector.getInstance().call(method, answer => answers.Add((Clock.Frame, ((ValueMap)answer["response"]!).Keys.First())));
        ApiConnector.getInstance().configure("", "http://game/m3api/", supportTurbo: true);
        for (var frame = 0; frame < 6; frame++)
        {
            Host.Step();
            ApiConnector.getInstance().advanceTime(Clock.Step);
        }

        var first = answers[0].Item1;
        Assert.Equal([(first, "apiHost"), (first + 1, "restoreDelaySec"), (first + 2, "currency"), (first + 3, "clientTime")], answers);
    }

    void IResourceDecoder.decode(object? item, string libId) => (item == null ? _failed : _loaded).Add(libId);

    void IResourceDecoder.failed(string libId) => _failed.Add(libId);
}
