using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Tells that the time of unlimited lives is over. Where there is a store, it offers some more.</summary>
public class UnlimitedLifeExpiredDialog : DialogWithRewards
{
    public const string TRANSLATION_DOMAIN = "unlimitedLifeExpired";
    public const string TEMPLATE_NAME = "PopupUnlimLivesExpired.json";

    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescr;
    [Element("PopupCanvas.ButtonCancel")] protected UIButton _buttonCancel;
    [Element("PopupCanvas.ButtonExtend")] protected UIButton _buttonExtend;

    /// <summary>None when there is nothing to buy.</summary>
    protected BillingItem? _unlimitedLivesBillingItem;

    public UnlimitedLifeExpiredDialog() => useLayout(TEMPLATE_NAME);

    public override void initialize()
    {
        var offer = _repository.billingItemManager.getUnlimitedLivesOffer(
            ApplicationConfig.getInstance().testAB, _repository.user.shopProfileGroup);
        _unlimitedLivesBillingItem = offer is { isAvaliable: true, rewards.Count: > 0 } ? offer : null;
        _tfTitle.text = text("title");
        if (_unlimitedLivesBillingItem is { } item)
        {
            _tfDescr.text = text("text").Replace("{{price}}", item.priceText).Replace("{{time}}", TimeUtil.secondToString(item.rewards[0].count));
            _buttonCancel.label = text("btnCancel");
            _buttonExtend.label = text("btnExtend");
            _buttonExtend.addEventListener(Event.TRIGGERED, onBuyUnlimitedClick);
        }
        else
        {
            _tfDescr.text = text("txtOver");
            _buttonCancel.visible = false;
            _buttonExtend.label = T.domainText("common", "continue");
            _buttonExtend.setPosition((_buttonCancel.x + _buttonExtend.x) / 2, _buttonExtend.y);
            _buttonExtend.addEventListener(Event.TRIGGERED, onCloseClick);
        }
        _buttonCancel.addEventListener(Event.TRIGGERED, onCloseClick);
    }

    /// <summary>Whoever has had no time to read it is told again.</summary>
    public override void completeTweenOpen()
    {
        base.completeTweenOpen();
        _repository.user.lives.showUnlimitedExpired = false;
    }

    // Some more

    public virtual void onBuyUnlimitedClick(Event @event)
    {
        CategoryPayments.ITEM_TYPE = CategoryPayments.TYPE_LIFE;
        CategoryBooster.isLife = true;
        _billingApi.buy(_unlimitedLivesBillingItem!, buyUnlimitedButton_successHandler, buyButton_failHandler);
        CategoryInterface.buttonClickDialog("btnBuyUnlimited");
    }

    public virtual void buyUnlimitedButton_successHandler() => fly([new RewardAnimationData(Reward.TH_UNLIM_LIFE, _buttonExtend, 1)]);

    /// <summary>The player may try again.</summary>
    public virtual void buyButton_failHandler() { }

    // Closing

    public override void onCloseClick(Event? @event)
    {
        if (_closed) return;

        CategoryInterface.buttonClickDialog("btnClose");
        close();
    }

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
