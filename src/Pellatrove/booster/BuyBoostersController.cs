using System;
using System.Collections.Generic;
using pellatrove.billing;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.domain.singleton;
using pellatrove.state;
using vantex.events;

namespace pellatrove.booster;

/// <summary>Sells boosters and moves, in a level and on the map. Reports are still to come.</summary>
[NotBuiltYet]
public class BuyBoostersController : EventDispatcher, ISingleton
{
    static BuyBoostersController? _instance;

    /// <summary>For each reward, the attempt at a level in which it was last bought.</summary>
    public Dictionary<string, int> buyedBoosters = [];

    public BuyBoostersController() => SingletonManager.getInstance().addSingleton(this);

    public static BuyBoostersController getInstance() => _instance ??= new BuyBoostersController();

    public virtual void destroy() => _instance = null;

    /// <param name="gameState">Where the player is; a level goes on afterwards.</param>
    public virtual void buyBooster(
        BillingItem item, GameState? gameState, Action? successBuy, BillingApi billingApi, bool isVideo = false)
    {
        billingApi.buy(item, succeed, fail, isVideo: isVideo);

        void succeed()
        {
            foreach (var reward in item.rewards) buyedBoosters[reward.name!] = Repository.getInstance().sesionAttempt;
            successBuy?.Invoke();
            (gameState as LevelState)?.resume();
        }

        void fail()
        {
            (gameState as LevelState)?.resume();
            Repository.getInstance().dispatchEvent(new UIEvent(UIEvent.UNFREEZE_PANELS));
        }
    }
}
