using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports to the advertiser that the game was started, or something bought.</summary>
[NotBuiltYet]
public class AdwordTracker : Tracker
{
    public virtual void init(ValueMap flashVars)
    {
    }
}
