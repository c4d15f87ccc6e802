using System.Globalization;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.misc.sort;
using pellatrove.social;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.data;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace pellatrove.windows.shopCoinsDialog;

/// <summary>Sells coins for money.</summary>
public partial class ShopCoinsDialog : DialogWindowWithBilling
{
    public const string TRANSLATION_DOMAIN = "shopCoinsDialog";

    /// <summary>The most packs at a time.</summary>
    public const int TILES_COUNT = 5;

    public const int TILES_ON_ROW_LANDSCAPE = 3;
    public const int TILES_ON_ROW_PORTRAIT = 2;

    [Injected] protected IInjector _injector;

    [Element("PopupCanvas.ItemsContainer")] protected UIGridScrollController _scrollController;
    [Element("PopupCanvas.PanelAddCoins.tfCoinsCount")] protected TextField _tfCoinsCount;

    protected readonly TemplateData _templateMobileLandscape, _templateMobilePortrait;

    /// <summary>Gets the pack that the player has wanted last.</summary>
    protected Action<BillingItem?>? _onClose;
    protected BillingItem? _currentBillingItem;

    protected List<BillingItem> _shopDBItems = [];

    /// <summary>What stands behind the packs.</summary>
    protected IShopItem? _additionalItem;

    /// <summary>That stays as it is, whatever happens to the player.</summary>
    protected bool _freezed;

    public ShopCoinsDialog()
    {
        _templateMobileLandscape = layout(getTemplateLandscapeName());
        _templateMobilePortrait = layout(getTemplatePortraitName());
        useLayout(getTemplateSocialName());
    }

    /// <summary>Whether the offer stands before the packs.</summary>
    public virtual bool actionFirst => false;

    User user => _repository.user;

    public virtual string getTemplateSocialName() => "PopupCoinsShop_social_landscape.json";
    public virtual string getTemplateLandscapeName() => "PopupCoinsShop_landscape.json";
    public virtual string getTemplatePortraitName() => "PopupCoinsShop_portrait.json";

    public override TemplateData getTemplateMobileLandscape() => _templateMobileLandscape;
    public override TemplateData getTemplateMobilePortrait() => _templateMobilePortrait;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "ShopCoinsDialog";
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _buttonFreeCoins?.label = T.domainText(TRANSLATION_DOMAIN, "freeCoins");
    }

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        setItemsPosition();
    }

    public override void initialize()
    {
        _onClose = (_params as ShopCoinsWindowParams)?.onClose;
        if (!_repository.isMobile)
        {
            initializeSocialButtons();
            showMobileState(false);
            showCountryList(false);
        }
        _repository.addEventListener(UserEvent.UPDATED, onUserUpdated);
        onUserUpdated(null);
        setContent();
        _billingApi.checkForNotFinishedPurchaes();
    }

    // The player

    public virtual void onUserUpdated(BusEvent? @event)
    {
        _tfCoinsCount.text = user.currency.coins.ToString(CultureInfo.InvariantCulture);
        if (!_freezed) checkAction();
    }

    public virtual void freeze() => _freezed = true;

    public virtual void unfreeze()
    {
        _freezed = false;
        onUserUpdated(null);
    }

    // Packs

    public virtual void setContent()
    {
        _shopDBItems = _repository.billingItemManager.getShopCoins(
            SocialApi.getInstance().network, ApplicationConfig.getInstance().testAB, ExchangeRate.DEFAULT_CURRENCY, user.shopProfileGroup);
        showSocialButtons();
        setItemsView(_shopDBItems);
    }

    /// <summary>Who pays much sees the largest packs, and these first.</summary>
    public virtual void setItemsView(List<BillingItem> items)
    {
        ArrayUtils.sortArray(items, new CountSorter(ascending: !user.isWhale()));
        setPriceList(items);
    }

    public virtual void setPriceList(List<BillingItem> priceList)
    {
        clearItems();
        // The smallest pack, or the next one for those who have never paid: so the packs that they may begin with look fair.
        var standard = user.isWhale() ? priceList.Count - 1 : user.isNotPayed() ? 1 : 0;
        for (var i = 0; i < Math.Min(priceList.Count, TILES_COUNT); i++)
        {
            var tile = createCoinsItem(
                priceList[i], user.isWhale() ? priceList.Count - i : i + 1, standard < priceList.Count ? priceList[standard] : null);
            tile.setCallback(onBtnBuyClick);
            _scrollController.addItem(tile);
        }
        checkAction();
        setItemsPosition();
    }

    public virtual ShopCoinItem createCoinsItem(BillingItem item, int index, BillingItem? standartPriceItem)
    {
        var tile = new ShopCoinItem();
        tile.setContent(item, index, standartPriceItem);
        return tile;
    }

    public virtual void setItemsPosition()
    {
        _scrollController.setMaxPerRow(isPortrait ? TILES_ON_ROW_PORTRAIT : TILES_ON_ROW_LANDSCAPE);
        _scrollController.setPosition(0, 0, false);
    }

    public virtual void clearItems()
    {
        _scrollController.removeContent();
        _additionalItem = null;
    }

    // The offer that runs

    /// <summary>Puts the offer behind the packs, or whatever fills its place.</summary>
    public virtual void checkAction()
    {
        if (_isMobileCoins) return;

        if (_additionalItem != null) _scrollController.removeItem(_additionalItem, dispose: true);
        _additionalItem = user.billingAction is { available: true } ? createActionItem()
            : _repository.socialUser is { isEligiblePromo: true } ? createNewPlayerPromoItem()
            : createBlankItem();
        _injector.injectInto(_additionalItem);
        _additionalItem.setCallback(onActionClick);
        _scrollController.addItem(_additionalItem, toStart: actionFirst);
        setItemsPosition();
    }

    public virtual IShopItem createActionItem() => new ShopActionItem();
    public virtual IShopItem createNewPlayerPromoItem() => createActionItem();
    public virtual IShopItem createBlankItem() => new ShopBlankItem();

    public virtual void onActionClick(string dialogName) => _dialogManager!.createWindow(dialogName, top: true);

    // Buying

    public virtual void onBtnBuyClick(string billingItemName)
    {
        CategoryInterface.buttonClickDialog("buyLot_" + billingItemName, Analytics.areaLastLv());
        CategoryBooster.buyBoosterSetPlaceShopCoinsDialog();
        CategoryBooster.setBoosterNameForBuy(billingItemName);
        CategoryPayments.ITEM_TYPE = CategoryPayments.TYPE_COINS;
        _currentBillingItem = _repository.billingItemManager.getItemById(billingItemName) ?? getMobileBillingItemById(billingItemName);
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

    public override void onCloseClick(Event? @event)
    {
        if (_closed) return;

        CategoryInterface.buttonClickDialog("closeClick");
        if (user.canOpenChangeWindow()) _dialogManager!.createWindow(DialogList.GAME_CHANGE_DIALOG);
        close();
        _onClose?.Invoke(_currentBillingItem);
    }

    public override void dispose()
    {
        _repository.removeEventListener(UserEvent.UPDATED, onUserUpdated);
        base.dispose();
    }
}
