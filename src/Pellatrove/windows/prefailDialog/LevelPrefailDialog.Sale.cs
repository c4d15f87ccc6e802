using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain.billingItem;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace pellatrove.windows.prefailDialog;

/// <remarks>This part shows the sale that runs, or a present for the first purchase, beside the moves.</remarks>
public partial class LevelPrefailDialog
{
    const float SALE_GAP = 5, SALE_WIDTH = 150, SALE_HEIGHT = 108;

    /// <summary>As many rewards as can be read side by side; more stand in two rows.</summary>
    const int SALE_ROW = 3;

    [Element("PopupCanvas.SaleBlock")] protected DisplayObjectContainer _saleBlock;
    [Element("PopupCanvas.SaleBlock.tfTitle")] protected TextField _tfTitleSale;
    [Element("PopupCanvas.SaleBlock.ContainerSaleItems")] protected DisplayObjectContainer _containerSaleItems;
    [Element("PopupCanvas.SaleBlock.SaleBuyBlock")] protected DisplayObjectContainer _containerSaleBuyBlock;
    [Element("PopupCanvas.SaleBlock.SaleBuyBlock.tfOldPrice")] protected TextField _tfOldPrice;
    [Element("PopupCanvas.SaleBlock.SaleBuyBlock.LineCross")] protected DisplayObject _lineCross;
    [Element("PopupCanvas.SaleBlock.SaleBuyBlock.ButtonBuy")] protected UIButton _buttonBuyAction;
    [Element("PopupCanvas.SaleBlock.SaleBuyBlock.ButtonBuy.tfPrice")] protected TextField _tfNewPriceAction;
    [Element("PopupCanvas.SaleBlock.ButtonFree")] protected UIButton _buttonFreeAction;

    /// <summary>The whole block acts like its button.</summary>
    [Element("PopupCanvas.SaleBlock.TouchButton")] protected UIButton _buttonTouch;

    protected bool _isActionShow = true;

    /// <summary>A purchase runs: the block stays as it is until its rewards have flown.</summary>
    protected bool _updateUserFromAction;

    protected List<ItemCount>? _actionRewards;

    BillingItem sale => _user.billingAction.itemInfo!;

    public virtual void userUpdateHandler(BusEvent @event)
    {
        if (!_updateUserFromAction) checkAction();
    }

    public virtual void checkAction() => _isActionShow = showActionBlock(_user.billingAction.available);

    public virtual bool showActionBlock(bool show)
    {
        _saleBlock.visible = show;
        removeSaleListeners();
        if (!show) return showNewPayerPromotion(true);

        showBillingActionButton(true);
        _tfNewPriceAction.text = sale.priceText;
        setupOldPrice(sale);
        setActionRewards(sale);
        _buttonBuyAction.addEventListener(Event.TRIGGERED, onBuyAction);
        _buttonTouch.addEventListener(Event.TRIGGERED, onBuyAction);
        return true;
    }

    public virtual bool showNewPayerPromotion(bool canShow)
    {
        var isEligible = canShow && _repository.socialUser is { isEligiblePromo: true };
        showBillingActionButton(false);
        if (isEligible)
        {
            setActionRewards(_repository.billingItemManager.getNewPayerPromotionOffer());
            _buttonFreeAction.addEventListener(Event.TRIGGERED, onFreeNewPayerPromotion);
            _buttonTouch.addEventListener(Event.TRIGGERED, onFreeNewPayerPromotion);
        }
        return _saleBlock.visible = isEligible;
    }

    /// <summary>The sale costs money, the present nothing.</summary>
    public virtual void showBillingActionButton(bool isShow) =>
        (_buttonFreeAction.visible, _containerSaleBuyBlock.visible) = (!isShow, isShow);

    public virtual void setupOldPrice(BillingItem itemInfo)
    {
        _tfOldPrice.visible = _lineCross.visible = itemInfo.oldPrice > 0;
        if (_tfOldPrice.visible) _tfOldPrice.text = itemInfo.oldPriceText;
    }

    public virtual void setActionRewards(BillingItem? action)
    {
        if (action == null) return;

        _containerSaleItems.removeChildren(dispose: true);
        _actionRewards = [];
        var rewards = action.rewards;
        var row = rewards.Count > SALE_ROW ? (rewards.Count + 1) / 2 : SALE_ROW;
        foreach (var reward in rewards)
        {
            var item = new ItemCountWithBack();
            item.setContent(reward.count, reward.name!);
            var (line, place) = Math.DivRem(_actionRewards.Count, row);
            (item.x, item.y) = (place * ((int)item.width + SALE_GAP), line * ((int)item.height + SALE_GAP));
            _containerSaleItems.addChild(item);
            _actionRewards.Add(item);
        }
        _containerSaleItems.alignPivot("center", "center");
        fit(_containerSaleItems, SALE_WIDTH, SALE_HEIGHT);
    }

    public virtual void onBuyAction(Event @event)
    {
        removeSaleListeners();
        _updateUserFromAction = true;
        CategoryInterface.buttonClickDialog("buyActionFromPrefail" + getVideoLotName(), _area);
        CategoryPayments.ITEM_TYPE = CategoryPayments.TYPE_ACTIONS;
        _rewardsLayer.updatePanels(null);
        freezePanels();
        _billingApi.buy(sale, successBuy, failBuy, failBuy);
    }

    public virtual void successBuy()
    {
        if (_actionRewards == null) return;

        _rewardsLayer.showRewards(RewardRow.flightsOf(_actionRewards), completeShowRewards);
        _actionRewards = null;
    }

    public virtual void completeShowRewards(Event @event)
    {
        _updateUserFromAction = false;
        checkAction();
    }

    public virtual void failBuy()
    {
        thawPanels();
        _buttonBuyAction.addEventListener(Event.TRIGGERED, onBuyAction);
        _buttonTouch.addEventListener(Event.TRIGGERED, onBuyAction);
        _dialogManager!.createWindow(DialogList.PURCHASE_FAILED_DIALOG, top: true);
        _updateUserFromAction = false;
    }

    public virtual void onFreeNewPayerPromotion(Event @event)
    {
        CategoryInterface.buttonClickDialog("buyNewPayerPromotionFromPrefail" + getVideoLotName(), _area);
        _dialogManager!.createWindow(DialogList.NEW_PAYER_PROMOTION_DIALOG, top: true);
    }

    public virtual void removeButtonListeners()
    {
        foreach (var item in _slots) item.removeButtonClick();
        removeSaleListeners();
    }

    void removeSaleListeners()
    {
        _buttonBuyAction.removeEventListener(Event.TRIGGERED, onBuyAction);
        _buttonFreeAction.removeEventListener(Event.TRIGGERED, onFreeNewPayerPromotion);
        _buttonTouch.removeEventListener(Event.TRIGGERED, onBuyAction);
        _buttonTouch.removeEventListener(Event.TRIGGERED, onFreeNewPayerPromotion);
    }
}
