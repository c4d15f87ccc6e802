using pellatrove.loader.nativeLoaders;
using vantex.events;

namespace pellatrove.loader;

/// <summary>A queue of resources to load.</summary>
[NotBuiltYet]
public class CoreResourceLoader(string domainName) : EventDispatcher
{
    public const string COMPLETE = "complete";

    public string domainName { get; } = domainName;

    /// <summary>What the device keeps of earlier downloads.</summary>
    public virtual INativeLoader localLoader { get; } = new EmptyLoader();

    /// <summary>What came with the program.</summary>
    public virtual INativeLoader embedLoader { get; } = new EmptyLoader();

    public virtual void addLibWithParams(string url, ResourceLoadParams @params) { }
    public virtual void start() { }
    public virtual void removeAll() { }

    class EmptyLoader : INativeLoader
    {
        public bool hasLib(string libId) => false;
    }
}
