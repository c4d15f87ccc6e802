using System.Diagnostics.CodeAnalysis;
using dorrel.console;
using pellatrove.domain;
using pellatrove.loader.nativeLoaders;
using pellatrove.misc;
using pellatrove.net.apiconnector;
using vantex.events;

namespace pellatrove.loader;

// The way of one resource: where it is taken from, how it is decoded and kept, and what follows when that fails.
public partial class CoreResourceLoader
{
    public virtual void addLibWithParams(string url, ResourceLoadParams @params)
    {
        var isOnline = InternetExtension.isConnectionAvaliable;
        if (!isOnline && @params.flag is ResourceLoadParams.FORCE_NETWORK or ResourceLoadParams.NETWORK_CHECK_VERSION)
            @params.flag = ResourceLoadParams.AUTO;
        if (chooseSource(url, @params.flag, isOnline) is not { } source)
        {
            Cc.warnch(CHANNEL, "Never suposed to be here");
            return;
        }

        _isBatchOpen = true;
        var item = source.addLoadItem(new RequestData(addressOf(url, @params)) { localUrl = url, libData = @params });
        foreach (var decoder in @params.decoders ?? [])
            item.requestData.libData!.addDecoder(decoder);
        item.maxTries = @params.retries;
        if (item.isLoaded)
        {
            onItemComplete(item);
            return;
        }
        item.addEventListener(Event.COMPLETE, loadingItem_completeHandler);
        item.addEventListener(ErrorEvent.ERROR, loadingItem_errorHandler, priority: int.MaxValue);
    }

    protected virtual void loadingItem_completeHandler(Event @event)
    {
        var item = forget(@event);
        onItemComplete(item);
    }

    protected virtual void loadingItem_errorHandler(Event @event) => onItemFailed(forget(@event), @event);

    /// <summary>Only what could be decoded is kept on the device, or one bad download would spoil every later start.</summary>
    protected virtual void onItemComplete(ILoadingItem item)
    {
        var request = item.requestData;
        if (request.libData is not { } @params) return;

        // Decoding the table of versions changes them.
        var version = _versionFactory.getFileVersion(request.localUrl!);
        var bytes = item.rawContent;
        if (!decode(item, @params, out var fault))
        {
            Cc.errorch(CHANNEL, $"{request.localUrl} can't be decoded: {fault}");
            onItemFailed(item, new ErrorEvent(ErrorEvent.ERROR, text: $"{request.localUrl}: {fault.Message}"));
            return;
        }
        if (bytes != null && !@params.dontSaveToLocal && Repository.getInstance().isMobile)
        {
            Cc.logch(CHANNEL, $"Save {request.localUrl} to local storage");
            _nativeLocalLoader.saveLib(request.localUrl!, bytes, version);
        }
        if (@params.autoRemoveItemFromLoader) removeItem(item);
    }

    NativeLoaderBase? chooseSource(string url, string flag, bool isOnline)
    {
        var expected = _versionFactory.getFileVersion(url);
        var (cached, shipped) = (_nativeLocalLoader.getLibVersion(url), _nativeEmbedLoader.getLibVersion(url));
        var (isCached, isShipped) = (_nativeLocalLoader.hasLib(url), _nativeEmbedLoader.hasLib(url));
        switch (flag)
        {
            case ResourceLoadParams.AUTO when isCached && cached == expected: return _nativeLocalLoader;
            case ResourceLoadParams.AUTO when isShipped && shipped == expected: return _nativeEmbedLoader;
            case ResourceLoadParams.AUTO when isCached && !isOnline: return _nativeLocalLoader;
            case ResourceLoadParams.AUTO when isShipped: return _nativeEmbedLoader;
            case ResourceLoadParams.AUTO or ResourceLoadParams.FORCE_NETWORK: return _nativeNetworkLoader;

            case ResourceLoadParams.NETWORK_CHECK_VERSION when isShipped && shipped == expected:
                Cc.logch(CHANNEL, $"Lib version {url} match saved ({expected}), load from embed storage");
                return _nativeEmbedLoader;
            case ResourceLoadParams.NETWORK_CHECK_VERSION when isCached && cached == expected:
                Cc.logch(CHANNEL, $"Lib version {url} match saved ({expected}), load from local storage");
                return _nativeLocalLoader;
            case ResourceLoadParams.NETWORK_CHECK_VERSION:
                Cc.logch(CHANNEL, $"Lib version {url} doesn't match saved ({cached}) or embed ({shipped}) != {expected}, load from network");
                return _nativeNetworkLoader;

            case ResourceLoadParams.FORCE_LOCAL:
                if (!isCached) Cc.warnch(CHANNEL, $"Local loader doesn't have {url} lib, but you are trying to loat it with FORCE_LOCAL flag");
                return _nativeLocalLoader;
            case ResourceLoadParams.FORCE_EMBED:
                if (!isShipped) Cc.warnch(CHANNEL, $"Embed loader doesn't have {url} lib, but you are trying to loat it with FORCE_EMBED flag");
                return _nativeEmbedLoader;
            default: return null;
        }
    }

    static string addressOf(string url, ResourceLoadParams @params) => @params.skipUrlConstruct ? url
        : url == CoreLoader.VERSIONS_PATH ? ApplicationConfig.getInstance().getFullPathVersionsJson(url)
        : ApplicationConfig.getInstance().getFullPath(url);

    ILoadingItem forget(Event @event)
    {
        var item = (ILoadingItem)@event.target!;
        item.removeEventListener(Event.COMPLETE, loadingItem_completeHandler);
        item.removeEventListener(ErrorEvent.ERROR, loadingItem_errorHandler);
        return item;
    }

    /// <summary>Decoders that have done their work don't do it again when the resource comes from another place.</summary>
    static bool decode(ILoadingItem item, ResourceLoadParams @params, [NotNullWhen(false)] out Exception? fault)
    {
        fault = null;
        var done = 0;
        var decoders = @params.decoders?.ToList() ?? [];
        try
        {
            for (; done < decoders.Count; done++)
                decoders[done].decode(item.content, @params.libId!);
            return true;
        }
        catch (Exception e)
        {
            fault = e;
            @params.decoders = decoders[done..];
            return false;
        }
    }

    /// <summary>First the next attempt is queued, then the item removed, or the queue would seem to be finished.</summary>
    void onItemFailed(ILoadingItem item, Event @event)
    {
        var (path, @params) = (item.requestData.localUrl!, item.requestData.libData!);
        foreach (var decoder in @params.decoders?.ToList() ?? [])
            decoder.failed(@params.libId!);

        switch (item)
        {
            case LocalLoadingItem:
                Cc.errorch(CHANNEL, $"{path} on this device is damaged. It is fetched anew");
                LocalResourceManager.removeFile(path);
                load(path, @params, _nativeEmbedLoader.hasLib(path) ? ResourceLoadParams.FORCE_EMBED : ResourceLoadParams.FORCE_NETWORK);
                break;
            case { } when @params.ignoreErrors:
                Cc.warnch(CHANNEL, $"Can't load network item {path} Item has ignoreErrors flag. Skipping");
                break;
            case NetworkLoadingItem:
                Cc.errorch(CHANNEL, $"Can't load item {path} from network");
                loadCopy(item, path, @params);
                break;
            default:
                Cc.errorch(CHANNEL, $"Critical ! Can't load embed item {path}. Game resources are damaged or missing");
                Repository.getInstance().errorGame(@event, null, null);
                return;
        }
        removeItem(item);
    }

    /// <summary>An older copy is better than none.</summary>
    void loadCopy(ILoadingItem item, string path, ResourceLoadParams @params)
    {
        if (_nativeLocalLoader.hasLib(path))
        {
            Cc.logch(CHANNEL, $"Item {path} exists at local storage, load item from one");
            load(path, @params, ResourceLoadParams.FORCE_LOCAL);
        }
        else if (_nativeEmbedLoader.hasLib(path))
        {
            Cc.logch(CHANNEL, $"Item {path} exists at embed resources, load item from ones");
            load(path, @params, ResourceLoadParams.FORCE_EMBED);
        }
        else
        {
            _errorItems.Add(item);
        }
    }

    void load(string path, ResourceLoadParams @params, string flag)
    {
        @params.flag = flag;
        addLibWithParams(path, @params);
    }
}
