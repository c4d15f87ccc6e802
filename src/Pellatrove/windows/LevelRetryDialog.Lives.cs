using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.billing;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.graphics.layers;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.buyLifeDialog;
using quorlin.display;
using quorlin.events;
using BusEvent = vantex.events.Event;

namespace pellatrove.windows;

/// <remarks>This part shows the player's lives above the dialog, and offers films for some.</remarks>
public partial class LevelRetryDialog
{
    /// <summary>Seconds in which a life flies to the others.</summary>
    public const float LIFE_ANIMATION_TIME = 1;

    [Injected] protected BillingApi _billingApi;
    [Injected] protected RewardEffectsLayer _rewardsLayer;

    // Only one of them is seen: which, the offer decides.
    [Element("PopupCanvas.ButtonVideo")] protected UIButton? _buttonVideo;
    [Element("PopupCanvas.ButtonVideo.VideoLivesIcon")] protected DisplayObject? _heartVideoLives;
    [Element("PopupCanvas.ButtonVideoUnlim")] protected UIButton? _buttonVideoUnlim;
    [Element("PopupCanvas.ButtonVideoUnlim.UnlimLivesIcon")] protected DisplayObject? _heartVideoUnlimitedLives;

    protected bool _userCanSeeAdv;
    protected BillingItem? _videoLivesBillingItem;
    protected LifeEffect? _lifeEffect;

    /// <summary>A reward of this dialog is on its way.</summary>
    protected bool _rewardsLayerActive;

    /// <summary>Where the reward starts.</summary>
    protected DisplayObject? _currentHeart;

    public virtual void setVideoButtons()
    {
        foreach (var button in new[] { _buttonVideo, _buttonVideoUnlim })
        {
            button?.addEventListener(Event.TRIGGERED, onVideoClick);
            button?.label = T.domainText("common", "for_movie_adv");
        }
    }

    // The offer

    public virtual BillingItem? getVideoLot() => LivesVideoLots.current(ascending: false);

    public virtual void updateVideoAdsStatus() =>
        _userCanSeeAdv = _videoLivesBillingItem != null && _repository.adManager.isAvaliable && _user.canSeeVideoAdvForLife;

    public virtual void onCheckVideoAvailability()
    {
        _videoLivesBillingItem = getVideoLot();
        updateVideoAdsStatus();
        if (_userCanSeeAdv)
        {
            CategoryInterface.buttonGenerateDialog("generated_" + _videoLivesBillingItem!.nameItem);
            SessionManager.sendVideoAdsLivesGenerated();
            _repository.buyLivesOpeningCount++;
        }
        updateUI();
    }

    /// <summary>Goes behind the names of the buttons in reports.</summary>
    public virtual string getVideoLotName() => _userCanSeeAdv ? "___" + _videoLivesBillingItem!.nameItem : "";

    public virtual void onLifesUpdated(BusEvent @event)
    {
        updateVideoAdsStatus();
        updateUI();
    }

    public virtual void updateUI()
    {
        var isUnlimited = _videoLivesBillingItem is { hasUnlimitedLife: true };
        _buttonVideo?.visible = _userCanSeeAdv && !isUnlimited;
        _buttonVideoUnlim?.visible = _userCanSeeAdv && isUnlimited;
        if (_userCanSeeAdv)
        {
            _buttonAsk.visible = false;
            _buttonFBConnect?.visible = false;
        }
        else updateUIForMobileFacebook();
    }

    /// <summary>On a phone, only who is logged in has friends to ask.</summary>
    public virtual void updateUIForMobileFacebook()
    {
        var canConnect = ApplicationConfig.getInstance().isMobile && !SocialApi.getInstance().isLoginedIn;
        _buttonAsk.visible = !canConnect;
        _buttonFBConnect?.visible = canConnect;
        if (canConnect)
            _buttonFBConnect?.setLogInOutParameters(true, false).setConnectDialogCloseCallback(updateUIForMobileFacebook);
    }

    // The film

    public virtual void onVideoClick(Event @event) =>
        _billingApi.buy(_videoLivesBillingItem!, onSuccessVideo, onFailVideo, isVideo: true);

    public virtual void onSuccessVideo()
    {
        _repository.buyLivesOpeningCount = 0;
        SessionManager.sendVideoAdsLivesViewed();
        CategoryInterface.buttonClickDialog("eventRewardsReceived_" + _videoLivesBillingItem!.nameItem);
        if (_closed) return;

        var isUnlimited = _videoLivesBillingItem.hasUnlimitedLife;
        _currentHeart = isUnlimited ? _heartVideoUnlimitedLives : _heartVideoLives;
        if (isUnlimited) unlimitedLifeEffect();
        else lifeEffect();
    }

    public virtual void onFailVideo() { }

    public virtual void lifeEffect()
    {
        if (_lifeEffect != null || _currentHeart == null || _rewardsLayer.lifesPanel is not { } lives) return;

        _rewardsLayer.showRewards([], completeIfEmpty: false);
        _rewardsLayerActive = true;
        _lifeEffect = new LifeEffect();
        _lifeEffect.configure(_currentHeart, lives.countTf, 0, 0, lives.countTf.width / 2, lives.countTf.height / 2);
        _lifeEffect.animate(LIFE_ANIMATION_TIME, lifeAnimation_completeHandler);
    }

    public virtual void lifeAnimation_completeHandler()
    {
        if (_lifeEffect == null) return;

        _lifeEffect.destroy();
        _lifeEffect = null;
        if (!_rewardsLayerActive) return;

        _rewardsLayerActive = false;
        _rewardsLayer.complete();
    }

    public virtual void unlimitedLifeEffect()
    {
        if (_rewardsLayerActive || _currentHeart == null) return;

        _rewardsLayerActive = true;
        _rewardsLayer.showRewards(
            [new RewardAnimationData(Reward.TH_UNLIM_LIFE, _currentHeart, 1)], unlimitedlifeAnimation_completeHandler);
    }

    public virtual void unlimitedlifeAnimation_completeHandler(Event @event) => _rewardsLayerActive = false;

    void showLives(bool isShown) =>
        _rewardsLayer?.showCoinsAndLifes(isShown, isShowLifes: isShown, isShowCoins: false, hideAddButtons: isShown);

    void stopLives()
    {
        _repository.removeEventListener(UserEvent.UPDATED, onLifesUpdated);
        _repository.removeEventListener(UserEvent.LIFE_TIME_CHANGED, onLifesUpdated);
        lifeAnimation_completeHandler();
        _rewardsLayer?.removeFromParent(dispose: true);
    }
}
