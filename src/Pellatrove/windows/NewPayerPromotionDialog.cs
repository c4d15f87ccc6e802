using injection;
using pellatrove.billing;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace pellatrove.windows;

/// <summary>A low price for players who have never paid. Whoever declines is led on to what he wanted.</summary>
public class NewPayerPromotionDialog : DialogWithRewards
{
    [Element("PopupCanvas.ButtonPlay")] protected UIButton _buttonPlay;
    [Element("PopupCanvas.tfSaleDescr")] protected TextField _tfSaleDescr;
    [Element("PopupCanvas.tfSaleDescrSecond")] protected TextField _tfSaleDescrSecond;
    [Element("PopupCanvas.tfOldPrice")] protected TextField _tfOldPrice;
    [Element("PopupCanvas.CornerRibbon.tfOffer")] protected TextField _tfOffer;
    [Element("PopupCanvas.ContainerSaleItems")] protected DisplayObjectContainer _containerSaleItems;

    protected BillingItem? _item;

    /// <summary>What opens after this dialog, unless a callback does it.</summary>
    protected string? _nameOpenWindow;

    protected DialogWindowParams? _windowParams;
    protected Action? _onCancel, _onConfirm;
    protected bool _clickClose;

    readonly NewPlayerPromotionHelper _shop = NewPlayerPromotionHelper.getInstance();

    public NewPayerPromotionDialog() => useLayout(getTemplateLandscapeName());

    public virtual string getTemplateLandscapeName() => "PopupNewPlayerPromo.json";
    public virtual string getTranslationDomain() => "newPayerPromotionDialog";
    public virtual string analyticsKey() => "NewPayerPromotionDialog";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = analyticsKey();
        _buttonPlay.addEventListener(Event.TRIGGERED, onBuyClick);
        _tfTitle.text = text("title");
        _tfSaleDescr.text = text("label");
        _tfSaleDescrSecond.text = text("deal");
        _tfOffer.text = text("offer");
        _buttonPlay.label = text("btnBuy");
    }

    public override void initialize()
    {
        if (_params is NewPayerPromotionWindowParams given)
            (_nameOpenWindow, _windowParams, _onCancel, _onConfirm) = (given.openWindowName, given.windowParams, given.onCancel, given.onConfirm);
        _item = _repository.billingItemManager.getNewPayerPromotionOffer();
        if (_item is { isAvaliable: true }) setContent(_item);
        else cancelCloseWindow();
    }

    public virtual void setContent(BillingItem item)
    {
        setActionItems(item);
        _tfOldPrice.text = item.priceText ?? "";
    }

    public virtual void setActionItems(BillingItem item) => _items = RewardRow.fill(_containerSaleItems, item.rewards);

    // Buying

    public virtual void onBuyClick(Event @event)
    {
        _rewardsLayer.updatePanels(null);
        freezePanels();
        _shop.addEventListener(BillingApi.BILLING_SUCCESS, successBuy);
        _shop.addEventListener(BillingApi.BILLING_FAIL, failBuy);
        _shop.buyNewPlayerPromo(_item!);
    }

    public virtual void successBuy(BusEvent @event)
    {
        stopListening();
        (_nameOpenWindow, _windowParams) = (null, null);
        flyItems();
    }

    public virtual void failBuy(BusEvent @event)
    {
        stopListening();
        thawPanels();
    }

    // Closing

    public virtual void closeWindow()
    {
        _clickClose = true;
        stopListening();
        close();
    }

    /// <summary>The player doesn't want it.</summary>
    public virtual void cancelCloseWindow() => closeAndGoOn(_onCancel);

    public virtual void confirmCloseWindow() => closeAndGoOn(_onConfirm);

    public override void dispose()
    {
        stopListening();
        base.dispose();
    }

    protected override void finish() => confirmCloseWindow();

    void closeAndGoOn(Action? next)
    {
        if (_clickClose) return;

        closeWindow();
        if (next != null) next();
        else if (!string.IsNullOrEmpty(_nameOpenWindow)) _dialogManager!.createWindow(_nameOpenWindow, _windowParams, top: true);
    }

    public override void onCloseClick(Event? @event) => cancelCloseWindow();

    void stopListening()
    {
        _shop.removeEventListener(BillingApi.BILLING_SUCCESS, successBuy);
        _shop.removeEventListener(BillingApi.BILLING_FAIL, failBuy);
    }

    string text(string id) => T.domainText(getTranslationDomain(), id);
}
