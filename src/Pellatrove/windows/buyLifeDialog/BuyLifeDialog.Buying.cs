using com.morvane.pellatrove.analytics;
using pellatrove.domain;
using quorlin.display;
using quorlin.events;

namespace pellatrove.windows.buyLifeDialog;

/// <remarks>This part buys lives, and flies them to the player.</remarks>
public partial class BuyLifeDialog
{
    /// <summary>Seconds in which a heart flies to the others.</summary>
    public const float LIFE_ANIMATION_TIME = 1;

    /// <summary>Where the next flight starts.</summary>
    protected DisplayObject? _currentHeart;

    protected LifeEffect? _lifeEffect;

    /// <summary>A reward of this dialog is on its way.</summary>
    protected bool _rewardsLayerActive;

    public virtual void onBuyClick(Event @event)
    {
        buyLives();
        _currentHeart = _heartBuyLives;
        _billingApi.buy(_item!, buyButton_successHandler, buyButton_failHandler);
        CategoryInterface.buttonClickDialog("btnBuy" + getVideoLotName());
    }

    public virtual void onBuyUnlimitedClick(Event @event)
    {
        buyLives();
        _currentHeart = _heartBuyUnlimitedLives;
        _billingApi.buy(_unlimitedLivesBillingItem!, buyUnlimitedButton_successHandler, buyButton_failHandler);
        CategoryInterface.buttonClickDialog("btnBuyUnlimited" + getVideoLotName());
    }

    /// <summary>The player may try again.</summary>
    public virtual void buyButton_failHandler() { }

    // Lives

    public virtual void buyButton_successHandler()
    {
        if (_lifeEffect != null || _closed) return;

        _rewardsLayer.showRewards([], completeIfEmpty: false);
        _rewardsLayerActive = true;
        _lifeEffect = new LifeEffect();
        var lives = _rewardsLayer.lifesPanel.countTf;
        _lifeEffect.configure(_currentHeart!, lives, 0, 0, lives.width / 2, lives.height / 2);
        _lifeEffect.animate(LIFE_ANIMATION_TIME, lifeAnimation_completeHandler);
    }

    public virtual void lifeAnimation_completeHandler()
    {
        destroyLifeEffect();
        callSuccses();
    }

    public virtual void destroyLifeEffect()
    {
        _lifeEffect?.destroy();
        _lifeEffect = null;
        if (!_rewardsLayerActive) return;

        _rewardsLayerActive = false;
        _rewardsLayer.complete();
    }

    // A time without losing any

    public virtual void buyUnlimitedButton_successHandler()
    {
        if (_rewardsLayerActive || _closed) return;

        _rewardsLayerActive = true;
        _rewardsLayer.showRewards(
            [new RewardAnimationData(Reward.TH_UNLIM_LIFE, _currentHeart!, 1)], unlimitedlifeAnimation_completeHandler);
    }

    public virtual void unlimitedlifeAnimation_completeHandler(Event @event)
    {
        _rewardsLayerActive = false;
        showUnlimited(isRunning: true);
        callSuccses();
    }

    public virtual void callSuccses()
    {
        if (_onSuccess is not { } callback || !canPlay) return;

        _onSuccess = null;
        callback();
    }

    void showUnlimited(bool isRunning) => _buyUnlimitedLifeTile?.setContent(
        _unlimitedLivesBillingItem!.priceText, _unlimitedLivesBillingItem.rewards.First().count, isRunning);

    static void buyLives()
    {
        CategoryPayments.ITEM_TYPE = CategoryPayments.TYPE_LIFE;
        CategoryBooster.isLife = true;
    }
}
