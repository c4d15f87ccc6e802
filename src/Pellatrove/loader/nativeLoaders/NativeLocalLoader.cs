/*
 * Serves resources out of LocalResourceManager, which answers for presence and version and takes
 * new downloads through saveLib, while NativeLoaderBase queues the LocalLoadingItem made for a
 * request.
 */
using pellatrove.net.apiconnector;

namespace pellatrove.loader.nativeLoaders;

/// <summary>Loads what the device keeps of earlier downloads.</summary>
public class NativeLocalLoader(string name) : NativeLoaderBase(name)
{
    public override bool hasLib(string libId) => LocalResourceManager.hasFile(libId);

    public override string getLibVersion(string libId) => LocalResourceManager.getVersion(libId);

    public virtual void saveLib(string libId, byte[] content, string version) =>
        LocalResourceManager.saveOrUpdateFile(libId, content, version);

    protected override ILoadingItem createLoadingItem(RequestData request) => new LocalLoadingItem(request);
}
