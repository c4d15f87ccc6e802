using System.Collections.Generic;
using pellatrove.loader.nativeLoaders;
using pellatrove.loader.resourceDecoders;
using pellatrove.net.apiconnector;
using vantex.events;

namespace pellatrove.loader;

/// <summary>A queue of resources to load, each from the best of three places: the network, the device or the program.</summary>
[NotBuiltYet]
public class CoreResourceLoader(string domainName) : EventDispatcher
{
    public const string COMPLETE = "complete";
    public const string PROGRESS = "progress";
    public const string ERROR = "error";
    public const int MAX_CONNECTIONS = 5;

    /// <summary>What the device keeps of earlier downloads.</summary>
    public virtual INativeLoader localLoader { get; } = new EmptyLoader(domainName);

    /// <summary>What came with the program.</summary>
    public virtual INativeLoader embedLoader { get; } = new EmptyLoader(domainName);

    public static CoreResourceLoader? getLoader(string domainName) => null;

    public static void killAllLoaders() { }

    public virtual void addLib(string url, string libId, IResourceDecoder decoder, string? flag = null) { }
    public virtual void addLibWithParams(string url, ResourceLoadParams @params) { }
    public virtual void addPhoto(string url, string libId, IResourceDecoder decoder, bool autoRemoveFromLoader = true) { }
    public virtual void addImage(string url, string libId, IResourceDecoder decoder) { }
    public virtual void start() { }
    public virtual void removeAll() { }
    public virtual void removeItem(ILoadingItem item) { }
    public virtual void destroy() { }
    public virtual double getProgress() => 1;
    public virtual bool isFinished() => true;

    class EmptyLoader(string name) : NativeLoaderBase(name)
    {
        public override bool hasLib(string libId) => false;
        protected override ILoadingItem createLoadingItem(RequestData request) => throw new KeyNotFoundException(request.url);
    }
}
