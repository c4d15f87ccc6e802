using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.ad.providers;

/// <summary>Only tells its network that the game exists, and on a desktop there is nobody to tell. It has no films.</summary>
public class AmazonAdsProvider(string type) : IVideoAdProvider
{
    protected readonly string _type = type;
    protected int _order;

    public virtual void initialize(ValueMap @params)
    {
        _order = @params.integer("order");
        if (@params.text("key") is { Length: > 0 }) Cc.logch("AmazonAds", "Amazon ads class not found");
    }

    public virtual void checkAdAvaliability() { }
    public virtual bool isAdAvaliable() => false;
    public virtual int getOrder() => _order;
    public virtual void showVideoAdv(string? userId, string billingItemName, Action<string, bool>? callback) { }
    public virtual void destroy() { }
}
