using pellatrove.misc;

namespace pellatrove.ad;

/// <summary>A network that shows films.</summary>
public interface IVideoAdProvider
{
    /// <param name="params">The network's own settings.</param>
    void initialize(ValueMap @params);

    /// <summary>Has a film made ready.</summary>
    void checkAdAvaliability();

    bool isAdAvaliable();

    /// <summary>Networks with lower numbers are asked first.</summary>
    int getOrder();

    /// <param name="callback">Gets the network's name, and whether the player saw the film to the end.</param>
    void showVideoAdv(string? userId, string billingItemName, Action<string, bool>? callback);

    void destroy();
}
