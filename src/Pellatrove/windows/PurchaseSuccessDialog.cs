using System.Globalization;
using injection;
using pellatrove.domain;
using pellatrove.graphics.layers;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;

namespace pellatrove.windows;

/// <summary>Thanks for a purchase and hands over what was bought.</summary>
public class PurchaseSuccessDialog : PurchaseResultDialog
{
    public const string TEMPLATE = "PopupPurchaseSuccess.json";
    public const string TRANSLATION_DOMAIN = "purchaseSuccessDialog";

    [Injected] protected RewardEffectsLayer _rewardsLayer;

    [Element("PopupCanvas.CoinsFailed")] protected DisplayObject _coinsIcon;

    public PurchaseSuccessDialog() => _analyticsKey = "PurchaseSuccessDialog";

    PurchaseSuccessWindowParams purchase => (PurchaseSuccessWindowParams)_params!;

    protected override string textDomain => TRANSLATION_DOMAIN;

    public override string getTemplateLandscapeName() => TEMPLATE;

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
        _rewardsLayer.showRewards(
            purchase.rewards.ConvertAll(reward => new RewardAnimationData(reward.name!, start, reward.countPlusExtras)),
            completeShowRewards);
    }

    public virtual void completeShowRewards(Event @event) => onCloseClick(null);

    public override void dispose()
    {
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
