using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.windows.dialogManager;
using pellatrove.windows.shopCoinsDialog;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.dialogItems;

/// <summary>Leads to the offer that runs.</summary>
public class ShopActionItem : ShopButtonItem
{
    [Element("ButtonBuy.tfLabel")] protected TextField _tfLabel;

    public override string getTemplateName() => "ShopItemSale.json";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfPackName.text = T.domainText(ShopCoinsDialog.TRANSLATION_DOMAIN, "actionText");
        _buttonBuy.label = T.domainText("common", "get");
        addButtonClick();
    }

    /// <summary>Nothing happens when the offer has ended while the shop was open.</summary>
    public override void onButtonClick(Event @event)
    {
        var repository = Repository.getInstance();
        var dialog = repository.user.billingAction is { available: true } offer ? offer.windowName
            : repository.socialUser is { isEligiblePromo: true } ? DialogList.NEW_PAYER_PROMOTION_DIALOG
            : null;
        if (dialog != null) _callback?.Invoke(dialog);
    }

    public override void onDesrtoying()
    {
        removeButtonClick();
        base.onDesrtoying();
    }
}
