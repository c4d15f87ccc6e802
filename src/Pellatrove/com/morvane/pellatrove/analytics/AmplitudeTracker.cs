using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports what players do, by name.</summary>
[NotBuiltYet]
public class AmplitudeTracker : Tracker
{
    /// <param name="flashVars">The launch parameters, which hold the key of the service. So with all trackers.</param>
    public virtual void init(ValueMap flashVars)
    {
    }

    /// <summary>The server says who the player is.</summary>
    public virtual void updateUserIdFrovServerVars(ValueMap flashVars)
    {
    }

    public virtual void trackAmplitude(string eventName, ValueMap? properties = null)
    {
    }
}
