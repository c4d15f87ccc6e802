using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.billing;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.graphics.layers;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.sound;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using BusEvent = vantex.events.Event;

namespace pellatrove.windows.buyLifeDialog;

/// <summary>Brings lives back: for coins, money or a film, or from friends. Time may do it while the dialog is open.</summary>
public partial class BuyLifeDialog : DialogWindowQuorlin
{
    public const string TRANSLATION_DOMAIN = "shopLife";
    public const string TEMPLATE_NAME_LANDSCAPE_3 = "PopupBuyLifes_landscape.json";
    public const string TEMPLATE_NAME_PORTRAIT_3 = "PopupBuyLifes_portrait.json";

    /// <summary>Without lives for money.</summary>
    public const string TEMPLATE_NAME_UNIVERSAL_2 = "PopupBuyLifesDouble.json";

    [Injected] protected BillingApi _billingApi;
    [Injected] protected SoundManager _soundManager;
    [Injected] protected RewardEffectsLayer _rewardsLayer;

    [Element("PopupCanvas")] protected DisplayObjectContainer _canvas;
    [Element("PopupCanvas.PopupBg")] protected DisplayObject _bg;
    [Element("PopupCanvas.WoodTexture")] protected DisplayObject? _woodTexture;
    [Element("PopupCanvas.BlockGetLives")] protected AskLifeTile _askLifeTile;
    [Element("PopupCanvas.BlockBuyLives")] protected BuyLifeTile _buyLifeTile;
    [Element("PopupCanvas.BlockBuyLives.ButtonBuy")] protected UIButton _buttonBuyLives;
    [Element("PopupCanvas.BlockBuyLives.FullLivesIcon")] protected DisplayObject _heartBuyLives;
    [Element("PopupCanvas.BlockUnlimLives")] protected BuyUnlimitedLifeTile? _buyUnlimitedLifeTile;
    [Element("PopupCanvas.BlockUnlimLives.ButtonBuy")] protected UIButton? _buttonBuyUnlimitedLives;
    [Element("PopupCanvas.BlockUnlimLives.UnlimLivesIcon")] protected DisplayObject? _heartBuyUnlimitedLives;

    protected readonly TemplateData _templateMobilePortrait;
    protected readonly BillingItem? _unlimitedLivesBillingItem;

    /// <summary>None where coins bring no lives.</summary>
    protected BillingItem? _item;

    /// <summary>Runs once, when there is a life to go on with.</summary>
    protected Action? _onSuccess;

    public BuyLifeDialog()
    {
        _unlimitedLivesBillingItem = _repository.billingItemManager.getUnlimitedLivesOffer(
            ApplicationConfig.getInstance().testAB, _repository.user.shopProfileGroup);
        var isForMoney = _unlimitedLivesBillingItem != null && SocialApi.getInstance().isBillingReady();
        _templateMobilePortrait = layout(isForMoney ? TEMPLATE_NAME_PORTRAIT_3 : TEMPLATE_NAME_UNIVERSAL_2);
        useLayout(isForMoney ? TEMPLATE_NAME_LANDSCAPE_3 : TEMPLATE_NAME_UNIVERSAL_2);
    }

    /// <summary>The profile may have been replaced since the dialog opened.</summary>
    protected User _user => _repository.user;

    bool canPlay => _user.lives is { lives: > 0 } or { hasUnlimitedLife: true };

    public override TemplateData getTemplateMobilePortrait() => _templateMobilePortrait;

    public override void initialize()
    {
        _onSuccess = (_params as BuyLifesWindowParams)?.onSuccess;
        _item = _repository.billingItemManager.getLifeResporeItem();
        _buyLifeTile.visible = _item != null;
        _videoLivesBillingItem = getVideoLot();
        showPanels(true);
        _repository.addEventListener(UserEvent.UPDATED, onUserUpdated);
        _repository.addEventListener(UserEvent.LIFE_TIME_CHANGED, liveTimeUpdateHandler);
        updateUI();
        showUnlimited(_user.lives.hasUnlimitedLife);
        _buttonBuyUnlimitedLives?.addEventListener(Event.TRIGGERED, onBuyUnlimitedClick);
        _buttonBuyLives.addEventListener(Event.TRIGGERED, onBuyClick);
        setVideoButtons();
        onCheckVideoAvailability();
    }

    /// <summary>Without friends to ask, buying has the middle for itself.</summary>
    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        measure();
        if (!_askLifeTile.visible) _buyLifeTile.x = 0;
    }

    // The player's lives

    public virtual void onUserUpdated(BusEvent @event) => updateUI();
    public virtual void liveTimeUpdateHandler(BusEvent @event) => updateUI();

    public virtual void updateUI()
    {
        updateAdvStatus();
        checkAdsVisible();
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, canPlay ? "txtTitle" : "txtTitleOutOfLives");
        _buyLifeTile.setContent(_user.lives.lives >= _user.lives.maxLives || _user.lives.hasUnlimitedLife, _item?.price ?? 0);
    }

    // Closing

    public override void onCloseClick(Event? @event)
    {
        CategoryInterface.buttonClickDialog("btnClose" + getVideoLotName());
        if (_user.canOpenChangeWindow()) _dialogManager!.createWindow(DialogList.GAME_CHANGE_DIALOG);
        close();
    }

    public override void updateVisibility(bool visible)
    {
        base.updateVisibility(visible);
        if (!_closed) showPanels(visible);
    }

    public override void close()
    {
        base.close();
        showPanels(false);
        destroyLifeEffect();
    }

    public override void dispose()
    {
        _repository.removeEventListener(UserEvent.UPDATED, onUserUpdated);
        _repository.removeEventListener(UserEvent.LIFE_TIME_CHANGED, liveTimeUpdateHandler);
        _rewardsLayer?.removeFromParent(dispose: true);
        base.dispose();
    }

    void showPanels(bool isShown) => _rewardsLayer.showCoinsAndLifes(isShown, isShown, isShown, hideAddButtons: isShown);
}
