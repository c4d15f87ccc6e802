using System.Text;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.loader.nativeLoaders;
using pellatrove.loader.resourceDecoders;
using pellatrove.misc;
using Platform;
using quorlin.utils;
using vantex.events;

namespace pellatrove.loader;

/// <summary>A loader with resources of all three places, and a decoder that writes down what it gets.</summary>
sealed class LoadingFixture : IDisposable, IResourceDecoder
{
    readonly MemoryShippedFiles _shipped = new();
    readonly Dictionary<string, string> _catalogue = [], _versions = [];

    public LoadingFixture(bool isOnline = true)
    {
        Host.Start(HostMode.Headless);
        var node = new Node("services");
        node.Add<RoutineScheduler>();
        connection = node.Add<InternetExtension>();
        (connection.manualMode, connection.manualAvaliable) = (true, isOnline);
        Repository.getInstance().isMobile = true;
        ApplicationConfig.getInstance().init(new ValueMap { ["resources"] = "http://game/", ["version"] = "app" });
        _shipped.Add("Embed/embed_resources.json", "{}");
        Host.Shipped = _shipped;
        loader = new CoreResourceLoader("test");
        loader.addEventListener(CoreResourceLoader.COMPLETE, onComplete);
        loader.start();
    }

    public CoreResourceLoader loader { get; }
    public InternetExtension connection { get; }
    public MemoryWeb web => (MemoryWeb)Host.Web;

    /// <summary>What was decoded, failed and completed, in its order.</summary>
    public List<string> news { get; } = [];

    /// <summary>Makes the decoder refuse what doesn't pass.</summary>
    public Predicate<string> accepts { get; set; } = static _ => true;

    public void ship(string path, string version, string content) => ship(path, version, Encoding.UTF8.GetBytes(content));

    public void ship(string path, string version, byte[] content)
    {
        var place = $"shipped/{_catalogue.Count}";
        _shipped.Add(place + ".bytes", content);
        publish(path, version, $$"""{"type":"file","resource_path":"{{place}}"}""");
    }

    public void shipLibrary(string path) => publish(path, "1", """{"type":"library","resource_path":"shipped/","files":{}}""");

    /// <summary>Puts a file onto the device, as an earlier run of the game has left it.</summary>
    public static void keep(string path, string version, string content) =>
        LocalResourceManager.saveOrUpdateFile(path, Encoding.UTF8.GetBytes(content), version);

    /// <summary>Runs frames until everything is loaded.</summary>
    /// <returns>How many it took.</returns>
    public int finish()
    {
        var (before, took) = (news.Count, 0);
        Patience.Until(() => news.Count > before && news[^1] == "complete", () =>
        {
            Host.Step();
            took++;
        }, frames: 100);
        return took;
    }

    public void decode(object? item, string libId)
    {
        var text = item switch { byte[] bytes => Encoding.UTF8.GetString(bytes), string other => other, _ => item!.GetType().Name };
        if (!accepts(text)) throw new FormatException(text);
        news.Add(text);
    }

    public void failed(string libId) => news.Add("failed");

    public void Dispose()
    {
        CoreResourceLoader.killAllLoaders();
        SingletonManager.getInstance().destroyAllSingletons();
        Host.Reset();
    }

    void publish(string path, string version, string entry)
    {
        (_catalogue[path], _versions[path]) = (entry, $"\"{version}\"");
        _shipped.Add("Embed/embed_resources.json", json(_catalogue));
        _shipped.Add("Embed/static_files.json", json(_versions));
    }

    static string json(Dictionary<string, string> map) => $"{{{string.Join(',', map.Select(static pair => $"\"{pair.Key}\":{pair.Value}"))}}}";

    void onComplete(Event @event) => news.Add("complete");
}
