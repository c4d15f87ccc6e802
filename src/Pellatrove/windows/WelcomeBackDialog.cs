using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Has a present for a player who was away, or who has come far: lives, a pack, or a pack that costs less.</summary>
/// <remarks>Every way out leads through <see cref="closeDialog"/> or <see cref="close"/>: others may wait for the end.</remarks>
public class WelcomeBackDialog : DialogWithRewards
{
    // What the offer is.
    public const int LIVES = 1, FREE = 2, SALE = 3;

    [Element("PopupCanvas.CornerRibbon")] protected DisplayObject _cornerRibbon;
    [Element("PopupCanvas.CornerRibbon.tfOffer")] protected TextField _tfOffer;
    [Element("PopupCanvas.WelcomeGiftBlock")] protected DisplayObject _giftBlock;
    [Element("PopupCanvas.WelcomeGiftBlock.WelcomeHeartBig")] protected DisplayObject _heartIcon;
    [Element("PopupCanvas.WelcomeGiftBlock.tfSaleDescr")] protected TextField? _tfGiftDescription;
    [Element("PopupCanvas.WelcomeGiftBlock.tfFree")] protected TextField _tfGiftFree;
    [Element("PopupCanvas.WelcomeGiftBlock.tfTimer")] protected TextField _tfGiftTimer;
    [Element("PopupCanvas.WelcomeGiftBlock.ButtonGet")] protected UIButton _buttonGet;
    [Element("PopupCanvas.WelcomeSaleBlock")] protected DisplayObject _saleBlock;
    [Element("PopupCanvas.WelcomeSaleBlock.tfSaleDescr")] protected TextField _tfSaleDescription;
    [Element("PopupCanvas.WelcomeSaleBlock.ContainerSaleItems")] protected DisplayObjectContainer _containerSaleItems;
    [Element("PopupCanvas.WelcomeSaleBlock.tfOldPrice")] protected TextField _tfOldPrice;
    [Element("PopupCanvas.WelcomeSaleBlock.LineCross")] protected DisplayObject _lineCross;
    [Element("PopupCanvas.WelcomeSaleBlock.ButtonBuy")] protected UIButton _buttonBuy;
    [Element("PopupCanvas.WelcomeSaleBlock.ButtonBuy.tfPrice")] protected TextField _tfNewPrice;
    [Element("PopupCanvas.WelcomeSaleBlock.ButtonGet")] protected UIButton _buttonSaleGet;

    /// <summary>0 until it is known.</summary>
    protected int _type;

    /// <summary>The server was asked for it.</summary>
    protected bool _alreadyGetGift;

    /// <summary>The player doesn't wait for what the server says.</summary>
    bool _isLeaving;

    public WelcomeBackDialog() => useLayout(getTemplateLandscapeName());

    protected WelcomeBackWindowParams given => (WelcomeBackWindowParams)_params!;
    protected BillingAction _action => given.action;

    /// <summary>None when the shop doesn't know it.</summary>
    protected BillingItem? _item => _action.itemInfo;

    /// <summary>Presents need no store.</summary>
    protected override bool needsStore => _item != null && checkType(_item) == SALE;

    public virtual string getTemplateLandscapeName() => "PopupWelcomeBack.json";
    public virtual string getTranslationDomain() => "welcomeBackDialog";
    public virtual string analyticsKey() => "WelcomeBackDialog";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = analyticsKey();
        _buttonGet.addEventListener(Event.TRIGGERED, onGetLifeClick);
        _buttonSaleGet.addEventListener(Event.TRIGGERED, onGetGiftClick);
        _buttonBuy.addEventListener(Event.TRIGGERED, onBuyClick);
        _buttonGet.label = T.domainText("common", "get");
        _buttonSaleGet.label = _tfGiftFree.text = T.domainText("common", "free");
        _cornerRibbon.visible = _giftBlock.visible = _saleBlock.visible = false;
    }

    public override void initialize()
    {
        if (_item == null)
        {
            closeDialog();
            return;
        }
        _type = checkType(_item);
        setContent(_action.actionType!);
    }

    // What is offered

    public virtual int checkType(BillingItem item) =>
        item.getDbPrice() > 0 ? SALE : item.rewards.Count < 2 && item.hasUnlimitedLife ? LIVES : FREE;

    public virtual void setContent(string actionType)
    {
        _tfTitle.text = text("title_" + actionType);
        if (_type == LIVES) setLivesState(actionType, _item!.getReward(Reward.TH_UNLIM_LIFE)!.count);
        else setPackState(_type == FREE, actionType);
    }

    public virtual void setLivesState(string actionType, int seconds)
    {
        _giftBlock.visible = true;
        _tfGiftTimer.visible = seconds > 0;
        _tfGiftTimer.text = getHoursText(seconds);
        _tfGiftDescription?.text = text("txtLabelLife_" + actionType);
    }

    public virtual string getHoursText(int seconds)
    {
        var hours = TimeUtil.secToHours(seconds);
        return TextForm.of(hours) + " " + T.domainText("common", hours < 2 ? "hour" : "hours");
    }

    public virtual void setPackState(bool isFree, string actionType)
    {
        _saleBlock.visible = true;
        _buttonSaleGet.visible = isFree;
        _buttonBuy.visible = _cornerRibbon.visible = !isFree;
        _tfSaleDescription.text = text((isFree ? "txtDescription_" : "txtDescriptionSale_") + actionType);
        setActionItems(_item!);
        setOldPrice();
    }

    public virtual void setActionItems(BillingItem item) => _items = RewardRow.fill(_containerSaleItems, item.rewards);

    public virtual void setOldPrice()
    {
        var item = _item!;
        _tfNewPrice.text = item.priceText ?? "";
        _tfOldPrice.visible = _lineCross.visible = item.oldPrice > 0;
        _tfOldPrice.text = item.oldPriceText ?? "";
        if (item.oldPrice > 0) _tfOffer.text = OfferParts.discountOf(item);
        else _cornerRibbon.visible = false;
    }

    // Taking what costs nothing

    public virtual void getLife()
    {
        _buttonGet.removeEventListener(Event.TRIGGERED, onGetLifeClick);
        claim("getLife", onLifeResponse);
    }

    public virtual void getGift()
    {
        _buttonSaleGet.removeEventListener(Event.TRIGGERED, onGetGiftClick);
        claim("getGift", onGiftResponse);
    }

    public virtual void onLifeResponse(ValueMap answer)
    {
        if (take(answer)) showLifeRewards();
        else _buttonGet.addEventListener(Event.TRIGGERED, onCloseClick);
    }

    public virtual void onGiftResponse(ValueMap answer)
    {
        if (take(answer)) showRewards();
        else _buttonSaleGet.addEventListener(Event.TRIGGERED, onCloseClick);
    }

    void claim(string click, Action<ValueMap> onResponse)
    {
        CategoryInterface.buttonClickDialog(click);
        CategoryPayments.ITEM_TYPE = CategoryPayments.TYPE_ACTIONS;
        _alreadyGetGift = true;
        if (_action is FakeBillingAction) onResponse(new ValueMap { ["response"] = new ValueMap() });
        else ApiConnector.getInstance().call(Methods.useSpecialOffer(_item!.nameItem!), onResponse);
    }

    /// <returns>Whether the server has given it. If not, both buttons lead out, and the offer comes again.</returns>
    bool take(ValueMap answer)
    {
        if (answer.response() is not { } response)
        {
            if (_isLeaving) closeDialog();
            return false;
        }
        if (!_closed) freezePanels();
        _repository.user.updateData(response);
        return true;
    }

    // Buying

    public virtual void getSale()
    {
        CategoryInterface.buttonClickDialog("getSale");
        CategoryPayments.ITEM_TYPE = CategoryPayments.TYPE_ACTIONS;
        _buttonBuy.removeEventListener(Event.TRIGGERED, onBuyClick);
        if (_action is FakeBillingAction) showRewards();
        else _billingApi.buy(_item!, showRewards, failBuy, failBuy);
    }

    public virtual void failBuy()
    {
        if (_closed) return;

        _buttonBuy.addEventListener(Event.TRIGGERED, onBuyClick);
        _dialogManager!.createWindow(DialogList.PURCHASE_FAILED_DIALOG, top: true);
    }

    // What the player has got flies to him

    public virtual void showRewards()
    {
        _rewardsLayer?.disableManualCorrection(true);
        flyItems();
    }

    public virtual void showLifeRewards() => fly([new RewardAnimationData(Reward.TH_UNLIM_LIFE, _heartIcon, 1)]);

    protected override void finish() => closeDialog();

    // Closing

    /// <summary>Whoever closes the dialog takes what costs nothing.</summary>
    public override void onCloseClick(Event? @event)
    {
        _isLeaving = true;
        if (_type == SALE || _alreadyGetGift) closeDialog();
        else if (_type == LIVES) getLife();
        else getGift();
    }

    public virtual void closeDialog()
    {
        if (_closed) return;

        if (given.isLast) _repository.user.updateUserIfNeed();
        close();
    }

    public override void close()
    {
        var callback = _closed ? null : given.callback;
        base.close();
        callback?.Invoke();
    }

    void onGetLifeClick(Event @event) => getLife();
    void onGetGiftClick(Event @event) => getGift();
    void onBuyClick(Event @event) => getSale();

    string text(string id) => T.domainText(getTranslationDomain(), id);
}
