using System.Globalization;
using injection;
using pellatrove.domain;
using pellatrove.graphics.layers;
using pellatrove.locale;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Thanks for a purchase and hands over what was bought.</summary>
public class PurchaseSuccessDialog : DialogWindowQuorlin
{
    public const string TEMPLATE = "PopupPurchaseSuccess.json";
    public const string TRANSLATION_DOMAIN = "purchaseSuccessDialog";

    [Injected] protected RewardEffectsLayer _rewardsLayer;

    [Element("PopupCanvas.ButtonClose")] protected UIButton _buttonClose;
    [Element("PopupCanvas.ButtonContinue")] protected UIButton _buttonContinue;
    [Element("PopupCanvas.ButtonContinue.tfLabel")] protected TextField _tfButtonContinue;
    [Element("PopupCanvas.tfTitle")] protected TextField _tfTitle;
    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescription;
    [Element("PopupCanvas.tfCount")] protected TextField _tfCount;
    [Element("PopupCanvas.CoinsFailed")] protected DisplayObject _coinsIcon;

    protected readonly TemplateData _templateLandscape;

    public PurchaseSuccessDialog()
    {
        _templateLandscape = layout(getTemplateLandscapeName());
        onResize(null);
    }

    PurchaseSuccessWindowParams purchase => (PurchaseSuccessWindowParams)_params!;

    public virtual string getTemplateLandscapeName() => TEMPLATE;
    public override TemplateData getTemplateSocialLandscape() => _templateLandscape;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "PurchaseSuccessDialog";
        _buttonClose.addEventListener(Event.TRIGGERED, onCloseClick);
        _buttonContinue.addEventListener(Event.TRIGGERED, onCloseClick);
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _tfDescription.text = T.domainText(TRANSLATION_DOMAIN, "txtLabel");
        _buttonContinue.label = T.domainText(TRANSLATION_DOMAIN, "btnOk");
    }

    public override void initialize()
    {
        if (purchase.rewards.Find(static reward => reward.name == Reward.TH_COINS) is { } coins)
            _tfCount.text = "+" + coins.countPlusExtras.ToString(CultureInfo.InvariantCulture);
    }

    public override void completeTweenOpen()
    {
        base.completeTweenOpen();
        showCoins();
    }

    /// <summary>Everything flies from the picture of the coins to the player.</summary>
    public virtual void showCoins()
    {
        var start = makeStart();
        _rewardsLayer.addEventListener(RewardEffectsLayer.COMPLETE, completeShowRewards);
        _rewardsLayer.showRewards(
            purchase.rewards.ConvertAll(reward => new RewardAnimationData(reward.name!, start, reward.countPlusExtras)));
    }

    public virtual void completeShowRewards(Event @event)
    {
        _rewardsLayer.removeEventListener(RewardEffectsLayer.COMPLETE, completeShowRewards);
        onCloseClick(null);
    }

    public virtual void onCloseClick(Event? @event) => close();

    public override void dispose()
    {
        _rewardsLayer?.removeEventListener(RewardEffectsLayer.COMPLETE, completeShowRewards);
        _rewardsLayer?.removeFromParent(dispose: true);
        base.dispose();
    }

    /// <summary>Half the size of the picture, in the middle of it: things grow on their way.</summary>
    Quad makeStart()
    {
        var place = _coinsIcon.getBounds(_coinsIcon.parent);
        var start = new Quad(place.width / 2, place.height / 2)
        {
            x = place.x + place.width / 4, y = place.y + place.height / 4, visible = false,
        };
        _coinsIcon.parent!.addChild(start);
        return start;
    }
}
