using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>A chest of the seasonal event, which waits at a level.</summary>
public class RewardEvent(ValueMap? data) : BillingAction(data)
{
    public virtual int level { get; private set; }
    public virtual int stage { get; private set; }

    /// <summary>The player has reached the chest, and hasn't taken what is in it.</summary>
    public virtual bool canClaimReward { get; private set; }

    /// <summary>The player is opening it.</summary>
    public virtual bool isChest { get; set; }

    public override void parse(ValueMap? data)
    {
        base.parse(data);
        if (data == null) return;
        level = data.integer("level");
        stage = data.integer("stage");
        canClaimReward = data.flag("canClaimReward");
    }

    public virtual void rewardClaimed() => canClaimReward = false;
}
