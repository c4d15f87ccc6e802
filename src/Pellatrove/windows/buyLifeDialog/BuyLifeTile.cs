using injection;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogItems;
using quorlin.display;
using quorlin.text;

namespace pellatrove.windows.buyLifeDialog;

/// <summary>Coins bring all lives back.</summary>
public class BuyLifeTile : UIElement
{
    /// <summary>Says that no life is missing.</summary>
    [Element("tfText")] protected TextField _tfFull;

    [Element("tfCoinsCount")] protected TextField _tfCoinsCount;
    [Element("CoinIcon")] protected DisplayObject _coinIcon;
    [Element("ButtonBuy")] protected UIButton _buttonBuy;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfFull.text = T.domainText(BuyLifeDialog.TRANSLATION_DOMAIN, "txtFull");
        _buttonBuy.label = T.domainText("common", "buy");
    }

    public virtual void setContent(bool full, float priceCoins)
    {
        _tfFull.visible = full;
        _coinIcon.visible = _tfCoinsCount.visible = _buttonBuy.enabled = !full;
        CoinPrice.show(_tfCoinsCount, priceCoins);
    }
}
