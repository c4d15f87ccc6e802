using pellatrove.domain.billingItem;
using vantex.events;

namespace pellatrove.booster;

/// <summary>The player wants to use a booster.</summary>
public class BoosterEvent(string eventType, string? boosterName) : Event(eventType)
{
    public const string BOOSTER = "booster";

    public virtual string? boosterName { get; } = boosterName;

    /// <summary>What was bought for this use; none when the player had the booster.</summary>
    public virtual BillingItem? associatedBillingItem { get; set; }
}
