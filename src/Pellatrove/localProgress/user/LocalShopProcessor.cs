using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;

namespace pellatrove.localProgress.user;

/// <summary>Sells for coins without the server.</summary>
public class LocalShopProcessor(LocalUserDataProcessor dataProcessor)
{
    const string CHANNEL = "LocalShopProcessor";

    /// <returns>Whether the player has it now.</returns>
    public virtual bool buy(string itemName)
    {
        if (Repository.getInstance().billingItemManager.getItemById(itemName) is not { } item)
        {
            Cc.errorch(CHANNEL, $"Billing item with name {itemName} doesn't exists");
            return false;
        }
        // What costs money is sold in the store.
        if (item.isRealPayment || dataProcessor.user.getCurrency().number(Reward.TH_COINS) < item.price) return false;

        // Paid first: the rewards are saved at once.
        dataProcessor.user.addCoins(-(int)item.price);
        dataProcessor.applyRewards(item.rewards);
        return true;
    }
}
