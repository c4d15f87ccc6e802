using System;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.ui;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using pellatrove.windows.shopCoinsDialog;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.dialogItems;

/// <summary>Leads to the offer that runs.</summary>
public class ShopActionItem : UIScrollableItem, IShopItem
{
    [Element("ButtonBuy")] protected UIButton _buttonBuy;
    [Element("ButtonBuy.tfLabel")] protected TextField _tfLabel;
    [Element("tfPackName")] protected TextField _tfPackName;

    /// <summary>The whole tile.</summary>
    [Element("TouchButton")] protected UIButton _touchButton;

    protected Action<string>? _callback;

    public ShopActionItem()
    {
        setAtlases(AtlasManager.dialogAtlases);
        buildOrUpdateUI(UITemplateManager.dialogTemplate(getTemplateName()));
        setTileSize(width, height);
    }

    public override float getGridPaddingX() => 2;
    public override float getGridPaddingY() => 2;
    public virtual string getTemplateName() => "ShopItemSale.json";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfPackName.text = T.domainText(ShopCoinsDialog.TRANSLATION_DOMAIN, "actionText");
        _buttonBuy.label = T.domainText("common", "get");
        addButtonClick();
    }

    /// <param name="callback">Gets the name of the offer's dialog.</param>
    public virtual void setCallback(Action<string> callback) => _callback = callback;

    /// <summary>Nothing happens when the offer has ended while the shop was open.</summary>
    public virtual void onButtonClick(Event @event)
    {
        var repository = Repository.getInstance();
        var dialog = repository.user.billingAction is { available: true } offer ? offer.windowName
            : repository.socialUser is { isEligiblePromo: true } ? DialogList.NEW_PAYER_PROMOTION_DIALOG
            : null;
        if (dialog != null) _callback?.Invoke(dialog);
    }

    public virtual void addButtonClick()
    {
        _buttonBuy.addEventListener(Event.TRIGGERED, onButtonClick);
        _touchButton.addEventListener(Event.TRIGGERED, onButtonClick);
    }

    public virtual void removeButtonClick()
    {
        _buttonBuy.removeEventListener(Event.TRIGGERED, onButtonClick);
        _touchButton.removeEventListener(Event.TRIGGERED, onButtonClick);
    }

    public override void onDesrtoying()
    {
        removeButtonClick();
        base.onDesrtoying();
    }
}
