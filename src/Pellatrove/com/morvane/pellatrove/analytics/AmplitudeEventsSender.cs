using pellatrove.domain.billingItem;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports what the player has reached.</summary>
[NotBuiltYet]
public static class AmplitudeEventsSender
{
    /// <summary>The player has opened a chest of an event.</summary>
    public static void eventComplete(BillingItem item) { }
}
