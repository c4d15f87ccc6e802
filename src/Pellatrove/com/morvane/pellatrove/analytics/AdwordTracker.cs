using com.morvane.pellatrove.analytics.extensions;
using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports to the advertiser that the game was started.</summary>
public class AdwordTracker : Tracker
{
    public virtual void init(ValueMap flashVars) => Analytics.safely(static () =>
    {
        AdwordExtension.init();
        AdwordExtension.trackLaunch();
    });
}
