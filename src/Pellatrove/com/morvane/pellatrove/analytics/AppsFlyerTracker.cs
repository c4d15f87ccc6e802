using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports through which advertisement players came.</summary>
[NotBuiltYet]
public class AppsFlyerTracker : Tracker
{
    public virtual void init(ValueMap flashVars)
    {
    }
}
