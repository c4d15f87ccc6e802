using dorrel.console;
using pellatrove.loader.nativeLoaders;
using pellatrove.loader.resourceDecoders;
using pellatrove.windows;
using vantex.errors;
using vantex.events;

namespace pellatrove.loader;

/// <summary>A queue of resources to load, each from the best of three places: the network, the device or the program.</summary>
/// <remarks>It sends "complete" each time when all that was queued has been decoded.</remarks>
public partial class CoreResourceLoader : EventDispatcher
{
    public const string COMPLETE = "complete";
    public const string PROGRESS = "progress";
    public const string ERROR = "error";

    /// <summary>How many resources load at once from each place.</summary>
    public const int MAX_CONNECTIONS = 5;

    const string CHANNEL = "CoreResourceLoader";

    protected static readonly Dictionary<string, CoreResourceLoader> _loaders = [];

    protected readonly NativeEmbedLoader _nativeEmbedLoader;
    protected readonly NativeLocalLoader _nativeLocalLoader;
    protected readonly NativeNetworkLoaderImpl _nativeNetworkLoader;
    protected readonly string _domainName;
    protected readonly VersionsFactory _versionFactory = ApplicationConfig.getInstance().versionsFactory;

    /// <summary>What could not be fetched from anywhere; the player decides whether to try again.</summary>
    protected List<ILoadingItem> _errorItems = [];

    /// <summary>Something was queued since the last "complete".</summary>
    bool _isBatchOpen;

    /// <param name="domainName">No other loader may have it.</param>
    public CoreResourceLoader(string domainName)
    {
        if (_loaders.ContainsKey(domainName)) throw new Error($"Loader with name {domainName} already exits");

        _domainName = domainName;
        _nativeEmbedLoader = new NativeEmbedLoader(domainName);
        _nativeLocalLoader = new NativeLocalLoader(domainName);
        _nativeNetworkLoader = new NativeNetworkLoaderImpl(domainName);
        addListeners();
        _loaders[domainName] = this;
    }

    /// <summary>What the device keeps of earlier downloads.</summary>
    public virtual INativeLoader localLoader => _nativeLocalLoader;

    /// <summary>What came with the program.</summary>
    public virtual INativeLoader embedLoader => _nativeEmbedLoader;

    IEnumerable<NativeLoaderBase> sources => [_nativeEmbedLoader, _nativeLocalLoader, _nativeNetworkLoader];

    public static CoreResourceLoader? getLoader(string domainName) => _loaders.GetValueOrDefault(domainName);

    public static void killAllLoaders()
    {
        foreach (var loader in _loaders.Values.ToList())
            loader.destroy();
        _loaders.Clear();
    }

    public virtual void addListeners()
    {
        foreach (var source in sources)
        {
            source.addEventListener(COMPLETE, onAllComplete);
            source.addEventListener(PROGRESS, onProgress);
        }
    }

    public virtual void removeListeners()
    {
        foreach (var source in sources)
        {
            source.removeEventListener(COMPLETE, onAllComplete);
            source.removeEventListener(PROGRESS, onProgress);
        }
    }

    /// <param name="url">The path of the resource.</param>
    /// <param name="libId">The name under which the decoder registers what it makes.</param>
    /// <param name="flag">One of <see cref="ResourceLoadParams"/>; none for the usual choice.</param>
    public virtual void addLib(string url, string libId, IResourceDecoder decoder, string? flag = null) =>
        addLibWithParams(url, with(decoder, new ResourceLoadParams { libId = libId, flag = flag ?? ResourceLoadParams.AUTO }));

    /// <summary>A picture that nobody misses when it can't be had, and that isn't kept on the device.</summary>
    public virtual void addPhoto(string url, string libId, IResourceDecoder decoder, bool autoRemoveFromLoader = true) =>
        addLibWithParams(url, with(decoder, new ResourceLoadParams
        {
            type = NetworkLoadingType.IMAGE,
            libId = libId,
            skipUrlConstruct = isAddress(url),
            useContext = true,
            dontSaveToLocal = true,
            autoRemoveItemFromLoader = autoRemoveFromLoader,
            ignoreErrors = true,
            retries = 1,
        }));

    /// <summary>A picture that nobody misses when it can't be had.</summary>
    public virtual void addImage(string url, string libId, IResourceDecoder decoder) =>
        addLibWithParams(url, with(decoder, new ResourceLoadParams
        {
            libId = libId,
            skipUrlConstruct = isAddress(url),
            useContext = true,
            ignoreErrors = true,
            autoRemoveItemFromLoader = true,
        }));

    /// <summary>From now on, what is queued begins to load at once.</summary>
    public virtual void start()
    {
        _nativeNetworkLoader.start(MAX_CONNECTIONS);
        _nativeEmbedLoader.start(MAX_CONNECTIONS);
        _nativeLocalLoader.start(MAX_CONNECTIONS);
    }

    /// <summary>Also ends what is still on its way; those who wait for it learn that it won't come.</summary>
    public virtual void removeAll()
    {
        var unfinished = sources.SelectMany(static source => source.unfinished).ToList();
        clear();
        foreach (var request in unfinished.Select(static item => item.requestData.libData!))
            foreach (var decoder in request.decoders ?? [])
                decoder.failed(request.libId!);
    }

    public virtual void removeItem(ILoadingItem item)
    {
        foreach (var source in sources)
            source.removeItem(item);
    }

    public virtual void destroy()
    {
        if (!_loaders.ContainsKey(_domainName)) return;

        removeListeners();
        clear();
        _loaders.Remove(_domainName);
    }

    /// <summary>From 0 to 1, over the places that are at work.</summary>
    public virtual double getProgress() =>
        sources.Where(static source => source.isLoading()).Select(static source => source.getProgress()).DefaultIfEmpty(1).Average();

    public virtual bool isFinished() => sources.All(static source => source.isAllFinished());

    void clear()
    {
        foreach (var source in sources)
            source.removeAll();
    }

    protected virtual void onProgress(Event @event) => dispatchEvent(@event);

    protected virtual void onAllComplete(Event @event)
    {
        if (!_isBatchOpen || !isFinished()) return;

        _isBatchOpen = false;
        Cc.logch(CHANNEL, "All complete");
        if (_errorItems.Count == 0)
            dispatchEvent(@event);
        else
            ConnectDialog.show(onRetry, onCancel);
    }

    protected virtual void onRetry()
    {
        Cc.logch(CHANNEL, $"Retry of loading {_errorItems.Count} items");
        var items = _errorItems;
        _errorItems = [];
        foreach (var item in items)
            addLibWithParams(item.requestData.localUrl!, item.requestData.libData!);
    }

    protected virtual void onCancel()
    {
        Cc.logch(CHANNEL, "Cancel loading");
        _errorItems = [];
        dispatchEvent(new Event(Event.CANCEL));
    }

    static ResourceLoadParams with(IResourceDecoder decoder, ResourceLoadParams @params)
    {
        @params.addDecoder(decoder);
        return @params;
    }

    static bool isAddress(string url) => url.Contains("http:") || url.Contains("https:");
}
