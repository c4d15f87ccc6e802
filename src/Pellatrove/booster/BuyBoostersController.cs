using System;
using pellatrove.billing;
using pellatrove.domain.billingItem;
using pellatrove.domain.singleton;
using pellatrove.state;
using vantex.events;

namespace pellatrove.booster;

/// <summary>Sells boosters and moves, in a level and on the map.</summary>
[NotBuiltYet]
public class BuyBoostersController : EventDispatcher, ISingleton
{
    static BuyBoostersController? _instance;

    public BuyBoostersController() => SingletonManager.getInstance().addSingleton(this);

    public static BuyBoostersController getInstance() => _instance ??= new BuyBoostersController();

    public virtual void destroy() => _instance = null;

    /// <param name="gameState">Where the player is; a level goes on afterwards.</param>
    public virtual void buyBooster(
        BillingItem item, GameState? gameState, Action? successBuy, BillingApi billingApi, bool isVideo = false) =>
        billingApi.buy(item, successBuy, isVideo: isVideo);
}
