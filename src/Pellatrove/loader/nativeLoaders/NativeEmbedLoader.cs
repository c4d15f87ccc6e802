/*
 * Answers for presence and version from EmbedResourceManager and makes an EmbedLoadingItem for a
 * new request; queueing, limits and events come from NativeLoaderBase.
 */
using pellatrove.net.apiconnector;

namespace pellatrove.loader.nativeLoaders;

/// <summary>Loads what came with the program.</summary>
public class NativeEmbedLoader(string name) : NativeLoaderBase(name)
{
    public override bool hasLib(string libId) => EmbedResourceManager.hasLib(libId);

    public override string getLibVersion(string libId) => EmbedResourceManager.getVersion(libId);

    protected override ILoadingItem createLoadingItem(RequestData request) => new EmbedLoadingItem(request);
}
