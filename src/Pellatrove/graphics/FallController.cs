using System;

namespace pellatrove.graphics;

/// <summary>Lets stones fall into the gaps, and new ones after them.</summary>
[NotBuiltYet]
public class FallController
{
    /// <summary>Seconds between the end of a fall and the search for new combinations.</summary>
    public const float DELAY_AFTER_FALL_STONES = 0.05f;

    public virtual void fallStones() => throw new NotImplementedException();
}
