using com.morvane.pellatrove.analytics.extensions;
using pellatrove.domain.answers;
using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports through which advertisement players came, if the game was started with a key for that.</summary>
public class AppsFlyerTracker : Tracker
{
    const double DOLLARS = 0.01;

    protected bool _initialized;

    public virtual void init(ValueMap flashVars) => Analytics.safely(() =>
    {
        _initialized = !string.IsNullOrEmpty(flashVars.text("appsFlyerKey"));
        if (_initialized) AppsFlyerExtension.init();
    });

    /// <param name="priceFb">Cents.</param>
    public virtual void trackPurchase(string? goodId, int priceFb)
    {
        if (_initialized) AppsFlyerExtension.trackPurchase(goodId, TextForm.of(priceFb * DOLLARS));
    }
}
