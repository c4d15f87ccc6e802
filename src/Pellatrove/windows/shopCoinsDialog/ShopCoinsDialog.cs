using System;
using System.Collections.Generic;
using System.Globalization;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.billing;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.misc.sort;
using pellatrove.social;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace pellatrove.windows.shopCoinsDialog;

/// <summary>Sells coins for money.</summary>
public class ShopCoinsDialog : DialogWindowWithBilling
{
    public const string TRANSLATION_DOMAIN = "shopCoinsDialog";

    /// <summary>The most packs at a time.</summary>
    public const int TILES_COUNT = 5;

    /// <summary>The dialog is as wide in a high window as in a wide one.</summary>
    public const int TILES_ON_ROW = 2;

    [Injected] protected BillingApi _billingApi;

    [Element("PopupCanvas.ButtonClose")] protected UIButton _buttonClose;
    [Element("PopupCanvas.tfTitle")] protected TextField _tfTitle;
    [Element("PopupCanvas.ItemsContainer")] protected UIGridScrollController _scrollController;
    [Element("PopupCanvas.PanelAddCoins.tfCoinsCount")] protected TextField _tfCoinsCount;

    protected readonly TemplateData _templateMobileLandscape, _templateMobilePortrait;

    /// <summary>Gets the pack that the player has wanted last.</summary>
    protected Action<BillingItem?>? _onClose;
    protected BillingItem? _currentBillingItem;

    public ShopCoinsDialog()
    {
        _templateMobileLandscape = layout("PopupCoinsShop_landscape.json");
        _templateMobilePortrait = layout("PopupCoinsShop_portrait.json");
        onResize(null);
    }

    User user => _repository.user;

    public override TemplateData getTemplateSocialLandscape() => _templateMobileLandscape;
    public override TemplateData getTemplateMobilePortrait() => _templateMobilePortrait;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "ShopCoinsDialog";
        _buttonClose.addEventListener(Event.TRIGGERED, onCloseClick);
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
    }

    public override void initialize()
    {
        _onClose = (_params as ShopCoinsWindowParams)?.onClose;
        _repository.addEventListener(UserEvent.UPDATED, onUserUpdated);
        onUserUpdated(null);
        setContent();
        _billingApi.checkForNotFinishedPurchaes();
    }

    public virtual void onUserUpdated(BusEvent? @event) => _tfCoinsCount.text = user.currency.coins.ToString(CultureInfo.InvariantCulture);

    // Packs

    public virtual void setContent() => setItemsView(_repository.billingItemManager.getShopCoins(
        SocialApi.getInstance().network, ApplicationConfig.getInstance().testAB, ExchangeRate.DEFAULT_CURRENCY, user.shopProfileGroup));

    /// <summary>Who pays much sees the largest packs, and these first.</summary>
    public virtual void setItemsView(List<BillingItem> items)
    {
        ArrayUtils.sortArray(items, new CountSorter(ascending: !user.isWhale()));
        setPriceList(items);
    }

    public virtual void setPriceList(List<BillingItem> priceList)
    {
        _scrollController.removeContent();
        // The smallest pack, or the next one for those who have never paid: so the packs that they may begin with look fair.
        var standard = user.isWhale() ? priceList.Count - 1 : user.isNotPayed() ? 1 : 0;
        for (var i = 0; i < Math.Min(priceList.Count, TILES_COUNT); i++)
        {
            var tile = new ShopCoinItem();
            tile.setContent(priceList[i], user.isWhale() ? priceList.Count - i : i + 1, standard < priceList.Count ? priceList[standard] : null);
            tile.setCallback(onBtnBuyClick);
            _scrollController.addItem(tile);
        }
        checkAction();
        _scrollController.setMaxPerRow(TILES_ON_ROW);
        _scrollController.setPosition(0, 0, false);
    }

    /// <summary>After the packs stands the offer that runs. Its dialogs are still to come.</summary>
    [NotBuiltYet]
    public virtual void checkAction() => _scrollController.addItem(new ShopBlankItem());

    // Buying

    public virtual void onBtnBuyClick(string billingItemName)
    {
        CategoryInterface.buttonClickDialog("buyLot_" + billingItemName, Analytics.areaLastLv());
        CategoryBooster.buyBoosterSetPlaceShopCoinsDialog();
        CategoryBooster.setBoosterNameForBuy(billingItemName);
        CategoryPayments.ITEM_TYPE = CategoryPayments.TYPE_COINS;
        _currentBillingItem = _repository.billingItemManager.getItemById(billingItemName);
        if (_currentBillingItem != null) _billingApi.buy(_currentBillingItem, onSuccess, onFail, onCancel);
    }

    public virtual void onSuccess()
    {
        if (_currentBillingItem == null || _closed) return;

        _repository.removeEventListener(UserEvent.UPDATED, onUserUpdated);
        close();
        _onClose?.Invoke(_currentBillingItem);
        _dialogManager!.createWindow(DialogList.PURCHASE_SUCCESS_DIALOG, new PurchaseSuccessWindowParams(_currentBillingItem.rewards), top: true);
    }

    /// <summary>The player may try again.</summary>
    public virtual void onFail() { }

    public virtual void onCancel() => _dialogManager!.createWindow(DialogList.PURCHASE_FAILED_DIALOG, top: true);

    // Closing

    public virtual void onCloseClick(Event? @event)
    {
        if (_closed) return;

        CategoryInterface.buttonClickDialog("closeClick");
        if (user.canOpenChangeWindow()) _dialogManager!.createWindow(DialogList.GAME_CHANGE_DIALOG);
        close();
        _onClose?.Invoke(_currentBillingItem);
    }

    public override bool onEscapeButtonClicked()
    {
        onCloseClick(null);
        return true;
    }

    public override void dispose()
    {
        _repository.removeEventListener(UserEvent.UPDATED, onUserUpdated);
        base.dispose();
    }
}
