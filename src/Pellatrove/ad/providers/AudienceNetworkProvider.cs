/*
 * Keeps a place in the list of networks without doing anything there: nothing here sets _isLoaded,
 * so VideoAdManager passes it by when it looks for a film.
 */
using pellatrove.misc;

namespace pellatrove.ad.providers;

/// <summary>Stands for a network that never has a film.</summary>
public class AudienceNetworkProvider(string type) : IVideoAdProvider
{
    protected readonly string _type = type;
    /// <summary>
    /// No setting is read into it, so it stays 0 unless a subclass changes it.
    /// </summary>
    protected int _order;
    protected bool _isLoaded;

    public virtual void initialize(ValueMap @params) { }
    public virtual void checkAdAvaliability() { }
    public virtual bool isAdAvaliable() => _isLoaded;
    public virtual int getOrder() => _order;
    public virtual void showVideoAdv(string? userId, string billingItemName, Action<string, bool>? callback) { }
    public virtual void destroyOldVideoAd() { }
    public virtual void destroy() { }
}
