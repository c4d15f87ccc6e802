/*
 * Passes film requests on to Host.VideoAds and turns the result into a yes or no for the callback.
 * initialize must come first, because the placement it reads is used both for the ready check and
 * for the show.
 */
using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.misc;
using Platform;

namespace pellatrove.ad.providers;

/// <summary>Shows the films of the device's own network.</summary>
public class EngineAdsProvider(string type) : IVideoAdProvider
{
    protected readonly string _type = type;
    protected string _placementId = "";
    protected int _order;
    protected Action<string, bool>? _callback;

    public virtual void initialize(ValueMap @params)
    {
        _placementId = @params.text("placementId") ?? "";
        _order = @params.integer("order");
        // Without a gameId the service isn't started here, yet the provider stays in the manager's
        // list.
        if (@params.text("gameId") is { Length: > 0 } gameId) Host.VideoAds.Start(gameId);
    }

    public virtual void checkAdAvaliability() { }
    public virtual bool isAdAvaliable() => Host.VideoAds.Ready(_placementId);
    public virtual int getOrder() => _order;

    public virtual void showVideoAdv(string? userId, string billingItemName, Action<string, bool>? callback)
    {
        Cc.logch(_type, "showVideoAdv");
        _callback = callback;
        Host.VideoAds.Show(_placementId, $"{userId},{billingItemName}", handleShowResult);
    }

    public virtual void handleShowResult(AdResult result)
    {
        Cc.logch(_type, "handleShowResult " + result);
        var callback = _callback;
        // Emptied first, so that a result reported twice reaches the callback once, and the
        // callback may ask for the next film.
        _callback = null;
        // Any result but Finished counts as not seen to the end.
        callback?.Invoke(_type, result == AdResult.Finished);
    }

    public virtual void destroy() { }
}
