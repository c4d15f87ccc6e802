using pellatrove.net.apiconnector;

namespace pellatrove.loader.nativeLoaders;

/// <summary>Loads over the network what is asked for, but promises nothing: whoever looks for a resource goes on to another place.</summary>
public class NativeNetworkLoader(string name) : NativeNetworkLoaderImpl(name)
{
    public override bool hasLib(string libId) => false;
}

/// <summary>Loads over the network. Whoever talks to a server has one of his own.</summary>
public class NativeNetworkLoaderImpl(string name) : NativeLoaderBase(name)
{
    /// <summary>Always: only the request itself can tell.</summary>
    public override bool hasLib(string libId) => true;

    /// <summary>Also ends the request, if it is still on its way.</summary>
    public override void removeItem(ILoadingItem item)
    {
        base.removeItem(item);
        (item as NetworkLoadingItem)?.dispose();
    }

    protected override ILoadingItem createLoadingItem(RequestData request) => new NetworkLoadingItem(request);
}
