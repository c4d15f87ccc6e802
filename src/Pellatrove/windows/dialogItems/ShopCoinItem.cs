using System.Globalization;
using corvant;
using corvant.data;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.quorlin.images;
using pellatrove.windows.shopCoinsDialog;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.dialogItems;

/// <summary>A pack of coins with its price.</summary>
public class ShopCoinItem : ShopButtonItem
{
    const float PULSE_SECONDS = 0.7f, PULSE_SCALE = 0.9f;

    [Element("ButtonBuy.tfPrice")] protected TextField _tfPrice;

    // Only coins.
    [Element("SingleCoinsBlock")] protected DisplayObject _singleCoinsBlock;
    [Element("SingleCoinsBlock.CoinsContainer")] protected DisplayObjectContainer _coinsContainer;
    [Element("SingleCoinsBlock.tfPackPrice")] protected TextField _tfCountCoins;
    [Element("Discount")] protected DisplayObject _discount;
    [Element("Discount.tfDiscount")] protected TextField _tfDiscount;

    // A time of endless lives, too.
    [Element("LifeCoinsBlock")] protected DisplayObject _lifeCoinsBlock;
    [Element("LifeCoinsBlock.CoinsContainer")] protected DisplayObjectContainer _lifeCoinsContainer;
    [Element("LifeCoinsBlock.tfPackPrice")] protected TextField _tfCountLifeCoins;
    [Element("LifeCoinsBlock.ShopBlockLifes.tfLifesTimer")] protected TextField _tfLifesTimer;

    // In a sale, for players who have never paid: more coins for the money.
    [Element("FreeCoinsBlock")] protected DisplayObject _freeCoinsBlock;
    [Element("FreeCoinsBlock.CoinsContainer")] protected DisplayObjectContainer _freeCoinsContainer;
    [Element("FreeCoinsBlock.tfPackPrice")] protected TextField _tfCountFreeCoins;
    [Element("FreeCoinsBlock.FreeCoinsSticker")] protected DisplayObject _freeCoinsSticker;
    [Element("FreeCoinsBlock.FreeCoinsSticker.tfFree")] protected TextField _tfFree;
    [Element("FreeCoinsBlock.FreeCoinsSticker.tfCoinsCount")] protected TextField _tfAdditionalFreeCoinsCount;

    // The same within a network's page: less money for the coins.
    [Element("SalePromo")] protected DisplayObject _salePromoBlock;
    [Element("SalePromo.CoinsContainer")] protected DisplayObjectContainer _saleCoinsContainer;
    [Element("SalePromo.tfPackPrice")] protected TextField _tfCountSaleCoins;
    [Element("SalePromo.BubbleSale")] protected DisplayObject _bubbleSale;
    [Element("SalePromo.BubbleSale.tfSalePercent")] protected TextField _tfSalePercent;
    [Element("SalePromo.BubbleSale.tfSale")] protected TextField _tfSale;
    [Element("OldPriceBlock")] protected DisplayObject _oldPriceBlock;
    [Element("OldPriceBlock.tfOldPrice")] protected TextField _tfOldPrice;

    protected Image? _icon;

    /// <summary>The place of the picture.</summary>
    protected DisplayObjectContainer _currentCoinContainer;

    protected TweenLite? _saleTween;

    public virtual BillingItem? billingItem { get; protected set; }
    public virtual string? nameItem => billingItem?.nameItem;

    public override string getTemplateName() => "ShopItem.json";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        foreach (var block in new[] { _singleCoinsBlock, _lifeCoinsBlock, _freeCoinsBlock, _salePromoBlock, _oldPriceBlock, _discount })
            block.visible = false;
        addButtonClick();
    }

    /// <param name="index">1 for the smallest pack.</param>
    /// <param name="standartPriceItem">Shows what a coin costs without a discount.</param>
    public virtual void setContent(BillingItem item, int index, BillingItem? standartPriceItem)
    {
        billingItem = item;
        var isSale = Repository.getInstance().user.isNotPayed() && item.oldPrice > item.price;
        if (!isSale) showPack(item, Utils.getDiscount(item, standartPriceItem));
        else if (Repository.getInstance().isMobile) showFreeCoins(item);
        else showSale(item);

        _tfPrice.text = item.priceText;
        _tfPackName.text = T.domainText(ShopCoinsDialog.TRANSLATION_DOMAIN, "packName" + textOf(index));
        updateIcon(index);
    }

    public virtual void updateIcon(int index)
    {
        _icon?.removeFromParent(dispose: true);
        _icon = null;
        if (Repository.getInstance().rewardIconHelper.getCoinIcon(index) is { } name && _atlases!.getTexture(name) is { } texture)
            _icon = _currentCoinContainer.addIcon(texture);
    }

    public override void onButtonClick(Event @event) => _callback?.Invoke(nameItem!);

    // The stickers of a sale

    public virtual void setSaleVisible(bool isVisible) => showPulsing(_salePromoBlock, _bubbleSale, isVisible);
    public virtual void setMobileSaleVisible(bool isVisible) => showPulsing(_freeCoinsBlock, _freeCoinsSticker, isVisible);

    public virtual void playSaleAnimation(DisplayObject target) => pulse(target, PULSE_SCALE, scaleDownAnimation);
    public virtual void scaleDownAnimation(DisplayObject target) => pulse(target, 1, playSaleAnimation);

    public override void onDesrtoying()
    {
        stopPulse();
        base.onDesrtoying();
    }

    void showPack(BillingItem item, int discount)
    {
        _discount.visible = discount > 0;
        _tfDiscount.text = discountText(discount);
        (_lifeCoinsBlock.visible, _singleCoinsBlock.visible) = (item.hasUnlimitedLife, !item.hasUnlimitedLife);
        _currentCoinContainer = item.hasUnlimitedLife ? _lifeCoinsContainer : _coinsContainer;
        (item.hasUnlimitedLife ? _tfCountLifeCoins : _tfCountCoins).text = textOf(item.count);
        if (item.getReward(Reward.TH_UNLIM_LIFE) is { } lives)
            _tfLifesTimer.text = TimeUtil.secondToString(lives.count, isShortMinutes: true, isShortHours: true);
    }

    void showFreeCoins(BillingItem item)
    {
        setMobileSaleVisible(true);
        _currentCoinContainer = _freeCoinsContainer;
        _tfFree.text = T.domainText("common", "free");
        _tfAdditionalFreeCoinsCount.text = "+" + textOf(item.extraCount);
        _tfCountFreeCoins.text = textOf(item.count);
    }

    void showSale(BillingItem item)
    {
        setSaleVisible(true);
        _currentCoinContainer = _saleCoinsContainer;
        _tfSalePercent.text = discountText((int)MathF.Round((1 - item.price / item.oldPrice) * 100));
        _tfSale.text = T.domainText(ShopCoinsDialog.TRANSLATION_DOMAIN, "SaleText");
        _tfCountSaleCoins.text = textOf(item.count);
        _oldPriceBlock.visible = true;
        _tfOldPrice.text = item.oldPriceText;
    }

    void showPulsing(DisplayObject block, DisplayObject sticker, bool isVisible)
    {
        block.visible = isVisible;
        if (!isVisible) stopPulse();
        else if (_saleTween == null) playSaleAnimation(sticker);
    }

    void pulse(DisplayObject target, float scale, Action<DisplayObject> next) =>
        _saleTween = TweenLite.to(target, PULSE_SECONDS, new TweenLiteVars().scale(scale).onComplete(() => next(target)));

    void stopPulse()
    {
        _saleTween?.kill();
        _saleTween = null;
    }

    static string discountText(int percent) => T.domainText(ShopCoinsDialog.TRANSLATION_DOMAIN, "discount", [percent]);

    static string textOf(int number) => number.ToString(CultureInfo.InvariantCulture);
}
