using injection;
using pellatrove.locale;
using pellatrove.windows.shopCoinsDialog;
using quorlin.text;

namespace pellatrove.windows.dialogItems;

/// <summary>Fills the place that an offer would take.</summary>
public class ShopBlankItem : UIScrollableItem, IShopItem
{
    [Element("tfPackName")] protected TextField _tfPackName;

    public ShopBlankItem() => useLayout(getTemplateName());

    public override float getGridPaddingX() => 2;
    public override float getGridPaddingY() => 2;
    public virtual string getTemplateName() => "ShopItemBlank.json";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfPackName.text = T.domainText(ShopCoinsDialog.TRANSLATION_DOMAIN, "tile_lifeDescription");
    }

    /// <summary>Nobody is called.</summary>
    public virtual void setCallback(Action<string> callback) { }
}
