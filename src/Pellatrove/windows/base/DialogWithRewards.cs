using injection;
using pellatrove.domain;
using pellatrove.graphics.layers;
using pellatrove.windows.dialogItems;
using quorlin.events;

namespace pellatrove.windows.@base;

/// <summary>A dialog in which the player gets something. It flies to him, and then the dialog ends.</summary>
public abstract class DialogWithRewards : DialogWindowWithBilling
{
    [Injected] protected RewardEffectsLayer _rewardsLayer;

    /// <summary>What he gets, in the order in which it flies.</summary>
    protected List<ItemCount> _items = [];

    protected override bool needsStore => false;

    /// <summary>Ends the dialog: the player has everything.</summary>
    protected virtual void finish() => close();

    protected void flyItems() => fly(RewardRow.flightsOf(_items));

    protected void fly(List<RewardAnimationData> rewards)
    {
        if (_closed) return;

        if (rewards.Count == 0)
        {
            finish();
            return;
        }
        _rewardsLayer.showRewards(rewards, completeShowRewards);
    }

    public virtual void completeShowRewards(Event @event) => finish();

    public override void dispose()
    {
        _rewardsLayer?.removeFromParent(dispose: true);
        base.dispose();
    }
}
