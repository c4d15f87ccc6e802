using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using quorlin.text;

namespace pellatrove.windows.buyLifeDialog;

/// <summary>Money brings a time in which no life is lost, or more of it.</summary>
public class BuyUnlimitedLifeTile : UIElement
{
    [Element("tfText")] protected TextField _tfText;
    [Element("ButtonBuy")] protected UIButton _buttonBuy;
    [Element("ButtonBuy.tfPrice")] protected TextField _tfBuyLabel;

    /// <param name="time">In seconds.</param>
    /// <param name="haveUnlim">The player has such a time already.</param>
    public virtual void setContent(string? priceStr, int time, bool haveUnlim)
    {
        _tfBuyLabel.text = priceStr;
        _tfText.text = T.domainText(BuyLifeDialog.TRANSLATION_DOMAIN, haveUnlim ? "extendUnlimited" : "buyUnlimited")
            .Replace("{{time}}", TimeUtil.secondToString(time));
    }
}
