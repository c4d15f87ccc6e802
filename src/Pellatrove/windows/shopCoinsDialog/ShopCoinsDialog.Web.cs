using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.misc.sort;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogItems;
using quorlin.display;
using quorlin.events;
using BusEvent = vantex.events.Event;
using StageDisplayState = vantex.display.StageDisplayState;

namespace pellatrove.windows.shopCoinsDialog;

/// <remarks>This part is for the game within a network's page: coins that the network gives away, and packs that are paid for by phone.</remarks>
public partial class ShopCoinsDialog
{
    [Element("PopupCanvas.ButtonFreeCoins")] protected UIButton? _buttonFreeCoins;
    [Element("PopupCanvas.ButtonMobilePay")] protected UIButton? _buttonMobilePay;
    [Element("PopupCanvas.MobilePayActive")] protected DisplayObjectContainer? _mobilePayActive;
    [Element("PopupCanvas.MobilePayActive.CountryDropdown")] protected DisplayObjectContainer? _countryDropdown;
    [Element("PopupCanvas.MobilePayActive.CountryDropdown.CountryContainer")] protected UIGridScrollController? _payWithMobileScroll;
    [Element("PopupCanvas.MobilePayActive.ButtonChooseCountry")] protected UIButton? _buttonChooseCountry;
    [Element("PopupCanvas.MobilePayActive.ButtonBack")] protected UIButton? _buttonBack;

    protected bool _canPayWithMobile;

    /// <summary>Packs by country; none before the player has asked for them.</summary>
    protected Dictionary<string, List<BillingItem>>? _mobileItems;
    protected string? _lastCountryKey;

    /// <summary>The packs that are paid for by phone are showing.</summary>
    protected bool _isMobileCoins;
    protected bool _isCountryListOpen;

    public virtual void initializeSocialButtons()
    {
        _buttonBack!.addEventListener(Event.TRIGGERED, onBackToShopClick);
        _buttonMobilePay!.addEventListener(Event.TRIGGERED, onPayWithMobileClick);
        _buttonFreeCoins?.addEventListener(Event.TRIGGERED, onFreeCoinsClick);
        _buttonChooseCountry!.addEventListener(Event.TRIGGERED, onCountriesDropdownClick);
        _buttonBack.label = T.domainText(TRANSLATION_DOMAIN, "btnBack");
        _buttonMobilePay.label = T.domainText(TRANSLATION_DOMAIN, "mobilePay");
        _payWithMobileScroll!.ignoreWheelToggleEnableEvents = true;
        _payWithMobileScroll.hasClipRect = true;
        _payWithMobileScroll.removeContent();
    }

    public virtual void onFreeCoinsClick(Event @event)
    {
        // The network's window would stay behind the full screen.
        if (_repository.isFullScreen) _repository.dispatchEvent(new BusEvent(StageDisplayState.NORMAL.ToString()));
        CategoryInterface.buttonClickDialog("freeCoins");
        SocialApi.getInstance().showFreeCoinsBox();
    }

    // Paying by phone

    public virtual void onPayWithMobileClick(Event @event)
    {
        CategoryInterface.buttonClickState("payWithMobile");
        if (!_canPayWithMobile) return;

        if (_mobileItems == null)
        {
            ApiConnector.getInstance().call(
                Methods.makeMobileShopData(SocialApi.getInstance().network, ApplicationConfig.getInstance().testAB, profileType: user.shopProfileType),
                onMobileItemsLoaded);
            return;
        }
        showMobileState(true);
        if (_lastCountryKey != null) onCountryClick(_lastCountryKey);
    }

    public virtual void onMobileItemsLoaded(ValueMap data)
    {
        if (_closed || data.response() is not { } response) return;

        _mobileItems = [];
        foreach (var entry in response.items("items")?.OfType<ValueMap>() ?? [])
        {
            var item = BillingItemHelper.createFromData(entry);
            item.getReward(Reward.TH_COINS)?.modifyCount(item.count);
            var country = TextForm.of(entry["country"]);
            if (!_mobileItems.TryGetValue(country, out var packs)) _mobileItems[country] = packs = [];
            packs.Add(item);
        }
        var countries = _mobileItems.Keys.ToList();
        ArrayUtils.sortArray(countries, new StringSorter());
        updateCountryTiles(countries, onCountryClick);
        showMobileState(true);
        if (countries is [var first, ..]) onCountryClick(first);
    }

    public virtual BillingItem? getMobileBillingItemById(string name) =>
        _mobileItems?.Values.SelectMany(static packs => packs).FirstOrDefault(item => item.nameItem == name);

    public virtual void updateCountryTiles(List<string> items, Action<string> callback)
    {
        _payWithMobileScroll!.removeContent();
        foreach (var country in items)
        {
            var tile = new CountryItem();
            tile.setContent(country, country, callback);
            _payWithMobileScroll.addItem(tile);
        }
        _payWithMobileScroll.repositionItems();
        _payWithMobileScroll.setPosition(0, 0, false);
    }

    public virtual void onCountryClick(string countryKey)
    {
        _buttonChooseCountry!.label = countryKey;
        _lastCountryKey = countryKey;
        showCountryList(false);
        setItemsView(_mobileItems![countryKey]);
    }

    public virtual void onCountriesDropdownClick(Event @event)
    {
        CategoryInterface.buttonClickState("countryClick");
        showCountryList(!_isCountryListOpen);
    }

    public virtual void onBackToShopClick(Event @event)
    {
        CategoryInterface.buttonClickState("backToShop");
        showMobileState(false);
        showCountryList(false);
        setItemsView(_shopDBItems);
    }

    public virtual void showCountryList(bool isShow)
    {
        _countryDropdown!.scaleY = isShow ? 1 : 0;
        _isCountryListOpen = isShow;
    }

    public virtual void showMobileState(bool showMobile)
    {
        _isMobileCoins = showMobile;
        _buttonMobilePay!.visible = !showMobile;
        _mobilePayActive!.visible = showMobile;
    }

    void showSocialButtons()
    {
        _canPayWithMobile = !_repository.isMobile && _repository.socialUser is { canPayWithMobile: true };
        _buttonMobilePay?.visible = _canPayWithMobile;
        _buttonFreeCoins?.visible = !_repository.isMobile && user.allowFreeCoins;
    }
}
