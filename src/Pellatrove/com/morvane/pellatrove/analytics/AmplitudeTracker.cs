using System.Collections.Generic;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports what players do, by name.</summary>
[NotBuiltYet]
public class AmplitudeTracker
{
    public virtual void trackAmplitude(string eventName, Dictionary<string, object?>? properties = null)
    {
    }
}
