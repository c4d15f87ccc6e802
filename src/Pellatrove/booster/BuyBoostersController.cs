using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.billing;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.domain.singleton;
using pellatrove.game.fuuu;
using pellatrove.state;
using vantex.events;

namespace pellatrove.booster;

/// <summary>Sells boosters and moves, in a level and on the map.</summary>
public class BuyBoostersController : EventDispatcher, ISingleton
{
    const string CHANNEL = "BuyBoostersController";

    static BuyBoostersController? _instance;

    /// <summary>For each reward, the attempt at a level in which it was last bought.</summary>
    public Dictionary<string, int> buyedBoosters = [];

    // The last purchase.
    protected GameState? _gameState;
    protected Action? _successBuy;
    protected BillingItem _booster;

    public BuyBoostersController() => SingletonManager.getInstance().addSingleton(this);

    public static BuyBoostersController getInstance() => _instance ??= new BuyBoostersController();

    public virtual void destroy() => _instance = null;

    /// <param name="gameState">Where the player is; a level goes on afterwards.</param>
    /// <param name="isVideo">The player pays with a film that he watches.</param>
    public virtual void buyBooster(
        BillingItem item, GameState? gameState, Action? successBuy, BillingApi billingApi, bool isVideo = false)
    {
        Cc.logch(CHANNEL, "buy booster:", item.nameItem);
        (_booster, _gameState, _successBuy) = (item, gameState, successBuy);
        prepareAnalytics(item.nameItem!);
        CategoryPayments.ITEM_TYPE = CategoryPayments.TYPE_BOOST;
        if (!item.isRealPayment && item.price > Repository.getInstance().user.currency.coins) report("Billing");
        billingApi.buy(item, billingSuccessEventHandler, billingEventFailHandler,
            successDialog: successDialogCallback, failDialog: failDialogCallback, isVideo: isVideo);
    }

    public virtual void prepareAnalytics(string nameItem)
    {
        if (_gameState == null) return;

        CategoryBooster.setBoosterNameForBuy(nameItem);
        CategoryBooster.area = _gameState switch
        {
            LevelState level => Analytics.areaLevel(level.getLevel()),
            MapState map => Analytics.areaLocation(map.location.location),
            _ => CategoryBooster.area,
        };
    }

    public virtual void billingSuccessEventHandler()
    {
        foreach (var reward in _booster.rewards) buyedBoosters[reward.name!] = Repository.getInstance().sesionAttempt;
        if ((_gameState as LevelState)?.injector is { } level)
            CategoryLevels.addBuyedBooster(_booster.nameItem!, level.Get<FuuuChecker>().isFuuu());
        sendBuyingToAmplitude();
        CategoryLevels.paymentUsed = true;
        _successBuy?.Invoke();
        resumeLevelState();
    }

    public virtual void sendBuyingToAmplitude() => (_gameState as LevelState)?.injector?.Get<AmplitudeLevelStatistic>()
        .boosterBuy(_booster.nameItem!, (int)_booster.price, CategoryLevels.progress);

    public virtual void billingEventFailHandler()
    {
        resumeLevelState();
        Repository.getInstance().dispatchEvent(new UIEvent(UIEvent.UNFREEZE_PANELS));
    }

    public virtual void failDialogCallback() => report("Fail");

    public virtual void successDialogCallback(BillingItem item)
    {
        sendBuyingToAmplitude();
        CategoryLevels.paymentUsed = true;
        report("Success");
    }

    public virtual void resumeLevelState() => (_gameState as LevelState)?.resume();

    static void report(string step) => CategoryPayments.sendBuyBoosterEvent("Purchases:Boost:" + step, isBoosterShop: true);
}
