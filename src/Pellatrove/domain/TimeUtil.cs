using System;

namespace pellatrove.domain;

/// <summary>The time of the server.</summary>
[NotBuiltYet]
public class TimeUtil
{
    /// <summary>Milliseconds since 1970.</summary>
    public virtual double serverTimeMs => (DateTime.UtcNow - DateTime.UnixEpoch).TotalMilliseconds;
}
