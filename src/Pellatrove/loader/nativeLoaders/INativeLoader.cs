using pellatrove.net.apiconnector;
using vantex.events;

namespace pellatrove.loader.nativeLoaders;

/// <summary>A place from which resources come: the network, the device or the program itself.</summary>
public interface INativeLoader : IEventDispatcher
{
    ILoadingItem addLoadItem(RequestData request);

    /// <summary>Everything it holds has ended, well or not.</summary>
    bool isAllFinished();

    bool isLoading();
    void removeAll();
    void clear();

    /// <param name="withConnections">How many load at once; -1 for all.</param>
    void start(int withConnections);

    bool hasLib(string libId);

    /// <summary>Empty when it isn't known.</summary>
    string getLibVersion(string libId);

    /// <summary>From 0 to 1.</summary>
    double getProgress();
}
