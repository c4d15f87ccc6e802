using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.loader;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.actionDialog;

/// <summary>Sells what the season offers. The more steps the offer has, the richer it looks.</summary>
public class ActionManyStatesDialog : DialogWithRewards
{
    const int STAGES = 3;

    [Element("PopupCanvas.ButtonBuy")] protected UIButton _buttonBuy;
    [Element("PopupCanvas.ButtonBuy.tfPrice")] protected TextField _tfNewPrice;
    [Element("PopupCanvas.tfSaleDescr")] protected TextField _tfSaleDescr;
    [Element("PopupCanvas.TimerSaleBlock")] protected DisplayObject _timerBlock;
    [Element("PopupCanvas.TimerSaleBlock.tfTimer")] protected TextField _tfTimer;
    [Element("PopupCanvas.TimerSaleBlock.tfSaleDescr")] protected TextField? _tfTimerBlockSaleDescr;
    [Element("PopupCanvas.tfOldPrice")] protected TextField _tfOldPrice;
    [Element("PopupCanvas.LineCross")] protected DisplayObject _lineCross;
    [Element("PopupCanvas.PopupSaleBadge")] protected DisplayObject _saleBadge;
    [Element("PopupCanvas.PopupSaleBadge.tfSalePercent")] protected TextField _tfSalePercent;
    [Element("PopupCanvas.PopupSaleBadge.tfSale")] protected TextField? _tfSale;
    [Element("PopupCanvas.ContainerSaleLifesCoins")] protected DisplayObjectContainer _containerLifeCoins;
    [Element("PopupCanvas.ContainerSaleItems")] protected DisplayObjectContainer _containerSaleItems;
    [Element("PopupCanvas.ContainerSaleStage_1")] protected DisplayObjectContainer _containerSaleStage_1;

    protected readonly BillingAction _action;
    protected ImageLoader? _imageLoaderStage1;
    protected bool _clickClose;

    public ActionManyStatesDialog()
    {
        _action = _repository.user.billingAction;
        useLayout(getTemplateLandscapeName());
    }

    /// <summary>The offer may have ended since somebody asked for the dialog.</summary>
    protected override bool needsStore => _action.itemInfo != null;

    public virtual string getTemplateLandscapeName() => "PopupSale.json";
    public virtual string getTranslationDomain() => $"action{_action.actionType}Dialog";
    public virtual string analyticsKey() => $"Action{_action.actionType}Dialog";
    public virtual string getImagesPath() => $"{CoreLoader.ACTIONS_IMAGES_URL}{_action.actionType}/";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _buttonBuy.addEventListener(Event.TRIGGERED, onBuyClick);
    }

    public override void initialize()
    {
        _analyticsKey = analyticsKey();
        if (_action.itemInfo is not { } item)
        {
            onCloseClick(null);
            return;
        }
        showStages(false);
        loadImages();
        _tfTitle.text = text("txtTitle");
        _tfSaleDescr.text = text("txtDescription");
        _tfTimerBlockSaleDescr?.text = text("txtDescription");
        _tfSale?.text = T.domainText("common", "action");
        showTimer(_action.expires > 0);
        setContent(item);
        setState(item);
    }

    // What is offered

    public virtual void setContent(BillingItem item)
    {
        setActionItems(item);
        _tfNewPrice.text = item.priceText ?? "";
        _tfOldPrice.text = item.oldPriceText ?? "";
        updateSaleFlag(item);
    }

    public virtual void updateSaleFlag(BillingItem item)
    {
        _tfOldPrice.visible = _lineCross.visible = _saleBadge.visible = item.oldPrice > 0;
        if (item.oldPrice <= 0) return;

        var discount = OfferParts.discountOf(item);
        _tfSalePercent.text = _tfSale == null ? discount + " " + T.domainText("common", "action") : discount;
    }

    public virtual void setActionItems(BillingItem item) =>
        _items = RewardRow.fill(_containerLifeCoins, _containerSaleItems, item.rewards, createSmallItem);

    public virtual ItemCount createSmallItem() => new ItemCountWithBack();

    public virtual void setState(BillingItem item) => showStages(true, item.stage);

    /// <param name="count">How many of them, from the first one on.</param>
    public virtual void showStages(bool isShow, int count = STAGES)
    {
        for (var stage = 1; stage <= count; stage++) getElement("PopupCanvas.ContainerSaleStage_" + TextForm.of(stage))?.visible = isShow;
    }

    public virtual void loadImages()
    {
        _imageLoaderStage1 = new ImageLoader(getImagesPath() + "ContainerSaleImage.png", 0, 0, onLoadImageStage1);
        _containerSaleStage_1.addChild(_imageLoaderStage1);
    }

    /// <summary>The picture takes the place of the present that stands there otherwise.</summary>
    public virtual void onLoadImageStage1()
    {
        foreach (var thing in _containerSaleStage_1.children) thing.visible = thing == _imageLoaderStage1;
        OfferParts.stand(_imageLoaderStage1!);
    }

    // The time that is left

    public override void completeTweenOpen()
    {
        base.completeTweenOpen();
        if (_action.expires <= 0 || _closed) return;

        updateTime(0);
        Ticker.getInstance().addListenerSec1(updateTime);
    }

    public virtual void updateTime(float param)
    {
        if (OfferParts.timeUntil(_action.expires) is { } left) _tfTimer.text = left;
        else setTimeEnded();
    }

    /// <summary>Who is looking at the offer may still take it.</summary>
    public virtual void setTimeEnded()
    {
        showTimer(false);
        stopTimer();
    }

    // Buying

    public virtual void onBuyClick(Event @event)
    {
        _buttonBuy.removeEventListener(Event.TRIGGERED, onBuyClick);
        CategoryInterface.buttonClickDialog("btnBuy");
        CategoryPayments.ITEM_TYPE = CategoryPayments.TYPE_ACTIONS;
        _rewardsLayer.updatePanels(null);
        freezePanels();
        _billingApi.buy(_action.itemInfo!, successBuy, failBuy, failBuy);
    }

    public virtual void successBuy()
    {
        stopTimer();
        if (_closed) return;

        _repository.user.updateUserIfNeed();
        flyItems();
    }

    public virtual void failBuy()
    {
        if (_closed) return;

        thawPanels();
        _buttonBuy.addEventListener(Event.TRIGGERED, onBuyClick);
        _dialogManager!.createWindow(DialogList.PURCHASE_FAILED_DIALOG, top: true);
    }

    // Closing

    public override void onCloseClick(Event? @event)
    {
        if (_clickClose) return;

        _clickClose = true;
        _repository.user.updateUserIfNeed();
        stopTimer();
        close();
    }

    public override void dispose()
    {
        stopTimer();
        base.dispose();
    }

    protected override void finish() => onCloseClick(null);

    void showTimer(bool isShown)
    {
        _timerBlock.visible = isShown;
        _tfSaleDescr.visible = !isShown || _tfTimerBlockSaleDescr == null;
    }

    void stopTimer() => Ticker.getInstance().removeListenerSec1(updateTime, true);

    string text(string id) => T.domainText(getTranslationDomain(), id);
}
