using dorrel.console;
using pellatrove.game;
using pellatrove.net.apiconnector;
using vantex.events;

namespace pellatrove.loader.nativeLoaders;

/// <summary>Loads requests from one place, a few at a time.</summary>
public abstract class NativeLoaderBase(string name) : EventDispatcher, INativeLoader
{
    public const string PROGRESS = "progress";

    const string CHANNEL = "CoreResourceLoader";

    protected readonly string _name = name;

    /// <summary>Also those that have ended, until their owner removes them.</summary>
    protected readonly List<ILoadingItem> _items = [];

    protected readonly List<ILoadingItem> _activeConnections = [];
    protected readonly Event _progressEvent = new(PROGRESS);

    protected bool _isFinished;
    protected bool _started;
    protected int _maxConnections;

    public IEnumerable<ILoadingItem> unfinished => _items.Where(static item => !item.isLoaded);

    /// <summary>What the caller listens for on the item comes before this loader's own "complete".</summary>
    /// <returns>A new item, or the one that already loads this resource.</returns>
    public virtual ILoadingItem addLoadItem(RequestData request)
    {
        var item = findOrCreateLoadingItem(request);
        _isFinished = false;
        if (item.isLoaded)
        {
            Delayed.call1<Event?>(0.01f, onItemComplete, null);
        }
        else
        {
            item.addEventListener(Event.COMPLETE, onItemComplete, priority: int.MinValue);
            item.addEventListener(ErrorEvent.ERROR, onItemError);
            item.addEventListener(PROGRESS, onItemProgress);
        }
        loadNext();
        return item;
    }

    public abstract bool hasLib(string libId);

    public virtual string getLibVersion(string libId) => "";

    public virtual bool isAllFinished() => _items.All(static item => item.isLoaded);

    public virtual bool isLoading() => !isAllFinished();

    /// <summary>The mean of all items, 1 without any.</summary>
    public virtual double getProgress() => _items.Count == 0 ? 1 : _items.Average(static item => item.percentLoaded);

    /// <summary>Only the first call begins to load; a later one changes the limit.</summary>
    public virtual void start(int withConnections)
    {
        _maxConnections = withConnections == -1 ? int.MaxValue : withConnections;
        if (_started) return;

        _started = true;
        loadNext();
    }

    /// <summary>Starts the items of this id, whatever the limit.</summary>
    public virtual void loadNow(string id)
    {
        foreach (var item in _items.Where(item => item.id == id).ToList())
            loadItem(item);
    }

    public virtual void removeItem(ILoadingItem item)
    {
        if (!_items.Remove(item)) return;

        _activeConnections.Remove(item);
        item.removeEventListener(Event.COMPLETE, onItemComplete);
        item.removeEventListener(ErrorEvent.ERROR, onItemError);
        item.removeEventListener(PROGRESS, onItemProgress);
        loadNext();
        if (isAllFinished()) onAllFinished();
    }

    public virtual void removeAll()
    {
        Delayed.killCallsTo1(onItemComplete);
        while (_items.Count > 0)
        {
            (_items[0] as LoadingItem)?.abandon();
            removeItem(_items[0]);
        }
    }

    public virtual void clear() => removeAll();

    protected abstract ILoadingItem createLoadingItem(RequestData request);

    /// <summary>Equal requests for a resource share one item; requests to servers never do.</summary>
    protected virtual ILoadingItem findOrCreateLoadingItem(RequestData request)
    {
        if (request.libData != null && _items.Find(held => held.requestData.url == request.url) is { } known)
        {
            if (known is not LoadingItem { isSpent: true })
            {
                Cc.logch(CHANNEL, "Already has item " + request.url);
                return known;
            }
            _items.Remove(known);
        }
        var item = createLoadingItem(request);
        _items.Add(item);
        return item;
    }

    protected virtual void loadItem(ILoadingItem item)
    {
        _activeConnections.Add(item);
        item.load();
    }

    protected virtual void loadNext()
    {
        var count = _items.Count;
        for (var i = 0; i < count && i < _items.Count && _activeConnections.Count < _maxConnections; i++)
            if (_items[i] is { isLoaded: false, isLoading: false } idle)
                loadItem(idle);
    }

    /// <param name="event">None for an item that had been loaded before it was asked for again.</param>
    protected virtual void onItemComplete(Event? @event) => onItemEnded(@event);

    protected virtual void onItemError(Event @event) => onItemEnded(@event);

    protected virtual void onItemProgress(Event @event) => dispatchEvent(_progressEvent);

    protected virtual void onAllFinished()
    {
        if (_isFinished) return;

        _isFinished = true;
        dispatchEvent(new Event(Event.COMPLETE));
    }

    void onItemEnded(Event? @event)
    {
        if (@event?.target is ILoadingItem item) _activeConnections.Remove(item);
        loadNext();
        dispatchEvent(_progressEvent);
        if (isAllFinished()) onAllFinished();
    }
}
