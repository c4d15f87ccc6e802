using System;
using System.Globalization;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.quorlin.images;
using pellatrove.ui;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.shopCoinsDialog;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.dialogItems;

/// <summary>A pack of coins with its price.</summary>
public class ShopCoinItem : UIScrollableItem, IShopItem
{
    [Element("ButtonBuy")] protected UIButton _buttonBuy;
    [Element("ButtonBuy.tfPrice")] protected TextField _tfPrice;
    [Element("tfPackName")] protected TextField _tfPackName;
    [Element("SingleCoinsBlock.CoinsContainer")] protected DisplayObjectContainer _coinsContainer;
    [Element("SingleCoinsBlock.tfPackPrice")] protected TextField _tfCountCoins;
    [Element("Discount")] protected DisplayObject _discount;
    [Element("Discount.tfDiscount")] protected TextField _tfDiscount;

    /// <summary>The whole tile.</summary>
    [Element("TouchButton")] protected UIButton _touchButton;

    protected Image? _icon;
    protected Action<string>? _callback;

    public ShopCoinItem()
    {
        setAtlases(AtlasManager.dialogAtlases);
        buildOrUpdateUI(UITemplateManager.dialogTemplate(getTemplateName()));
        setTileSize(width, height);
    }

    public virtual BillingItem? billingItem { get; protected set; }
    public virtual string? nameItem => billingItem?.nameItem;

    public override float getGridPaddingX() => 2;
    public override float getGridPaddingY() => 2;
    public virtual string getTemplateName() => "ShopItem.json";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _buttonBuy.addEventListener(Event.TRIGGERED, onButtonClick);
        _touchButton.addEventListener(Event.TRIGGERED, onButtonClick);
    }

    /// <param name="callback">Gets the name of the pack that the player wants.</param>
    public virtual void setCallback(Action<string> callback) => _callback = callback;

    /// <param name="index">1 for the smallest pack.</param>
    /// <param name="standartPriceItem">Shows what a coin costs without a discount.</param>
    public virtual void setContent(BillingItem item, int index, BillingItem? standartPriceItem)
    {
        billingItem = item;
        var discount = Utils.getDiscount(item, standartPriceItem);
        _discount.visible = discount > 0;
        _tfDiscount.text = T.domainText(ShopCoinsDialog.TRANSLATION_DOMAIN, "discount", [discount]);
        _tfCountCoins.text = item.count.ToString(CultureInfo.InvariantCulture);
        _tfPrice.text = item.priceText;
        _tfPackName.text = T.domainText(ShopCoinsDialog.TRANSLATION_DOMAIN, "packName" + index.ToString(CultureInfo.InvariantCulture));
        updateIcon(index);
    }

    public virtual void updateIcon(int index)
    {
        _icon?.removeFromParent(dispose: true);
        _icon = null;
        if (Repository.getInstance().rewardIconHelper.getCoinIcon(index) is { } name && _atlases!.getTexture(name) is { } texture)
            _icon = _coinsContainer.addIcon(texture);
    }

    public virtual void onButtonClick(Event @event) => _callback?.Invoke(nameItem!);
}
